/*
 * Follows hired heroes through the roster: how records are made, replaced, refreshed, copied and
 * removed, and how items, skills, hit points and experience change them. Many checks compare
 * pointers rather than values, because parties and other holders share the record of a hero, so a
 * refresh has to change it in place. Heroes come from Hire, which enters them into the roster; the
 * tests that need a hero outside it call the manager themselves. The first test stands apart and
 * covers the activity flags that mark a hero as busy.
 */
#include "data/skills/SkillSpecs.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/time/TimeManager.h"
#include "tests/game/heroes/HeroTablesFixture.h"

namespace inn {
namespace {

using enum HeroActionType;

TEST(HeroActivities, AreFlagsThatTellTheirChanges) {
    HeroActionTypeStatus status;
    int changes = 0;
    status.OnTypeChanged += [&changes] { ++changes; };
    EXPECT_EQ(status.GetRepresentativeType(), DoNothing);

    status.AddActionType(InBed);
    status.AddActionType(static_cast<HeroActionType>(512 | 256)); // one of them is there already
    EXPECT_TRUE(status.IsActionType(InBed));
    status.AddActionType(Cooking);
    // Three additions were made but two changes told: adding what is there already does not fire.
    EXPECT_EQ(changes, 2);
    // Has finds one activity among several, while Is fails for Cooking as InBed is set beside it.
    EXPECT_TRUE(status.HasActionType(Cooking));
    EXPECT_FALSE(status.IsActionType(Cooking));
    EXPECT_EQ(status.GetRepresentativeType(), InBed);

    // Dungeon was not set, and still the event fires. A handler must therefore cope with a call
    // after which nothing is different.
    status.ClearActionType(Dungeon);
    EXPECT_EQ(changes, 3);
    EXPECT_EQ(status.Type, 768);
}

class HeroRoster : public HeroTablesFixture {};

TEST_F(HeroRoster, HoldsOneRecordForEachHiredHero) {
    const HeroInfo info = InfoOf("11_RedHood_01");
    roster.CreateHeroDataFromHeroInfo(info, true);
    // The same instance id again: the idle hero's record is replaced, so one entry is left and it
    // is the newer.
    const Hero newer = roster.CreateHeroDataFromHeroInfo(info, true);
    EXPECT_EQ(roster.AllHiredHeroes, HeroDataList{newer});
    EXPECT_TRUE(account.CollectedHeroSet.Contains("11_RedHood_01"));
    EXPECT_EQ(newer->Parameters.CurHP, newer->Parameters.MaxHP());

    // A busy hero keeps its record. With PvP set, the third call for this id must leave the
    // pointer in the roster as it was.
    newer->ActionType.AddActionType(PvP);
    roster.CreateHeroDataFromHeroInfo(info, true);
    EXPECT_EQ(roster.FindById(info.InstanceID), newer);
    EXPECT_EQ(roster.AllHiredHeroes, HeroDataList{newer});

    // With false the hero is made but not entered, so looking up its id throws.
    const Hero stranger = roster.CreateHeroDataFromHeroInfo(InfoOf("31_Wren_01"), false);
    EXPECT_THROW(roster.FindById(stranger->InstanceID), std::out_of_range);
    // This one can be found by its id of -1 and adds to HeroCount, but it is not a hired hero: the
    // count for its grade stays at 1.
    roster.CreateHeroDataWithoutActor("54_Alice_01", -1, 1, 0, 0, {}, false, false, true);
    EXPECT_TRUE(roster.ContainsId(-1));
    EXPECT_EQ(HiredHeroCountProcedure::HiredHeroCount(HeroGrade::Grade1), 1);

    roster.RemoveHeroData(info.InstanceID);
    EXPECT_EQ(roster.HeroCount(), 1);
    EXPECT_TRUE(roster.AllHiredHeroes.empty());
}

TEST_F(HeroRoster, ARefreshKeepsTheRecordsOfKnownHeroes) {
    const Hero fighter = Hire("11_RedHood_01");
    const Hero gone = Hire("31_Wren_01");
    fighter->OwnerPartyID = 7;
    fighter->ActionType.AddActionType(Dungeon);
    fighter->Parameters.CurHP = 5;
    // Starting from the fighter's own record keeps the instance id, by which the refresh
    // recognises the hero.
    HeroInfo grown = HeroInfoExtensions::ToHeroInfo(*fighter);
    grown.CurrentLevel = 9;
    grown.EquipmentsPacked[0] = Make(blade)->Pack();
    const HeroInfo newcomer = InfoOf("54_Alice_01");
    saved.partyList = {std::make_shared<Party>(1, Party::HeroMap{{1, fighter}, {2, gone}}, 101, "")};

    // The map is the whole new inventory. Whoever is missing from it, here wren, leaves the roster
    // and the saved party as well.
    roster.RefreshHeroInventory(33, {{grown.InstanceID, grown}, {newcomer.InstanceID, newcomer}});

    EXPECT_EQ(account.HeroInventorySize, 33);
    EXPECT_EQ(roster.AllHiredHeroes, (HeroDataList{fighter, roster.FindById(newcomer.InstanceID)}));
    EXPECT_EQ(roster.FindById(grown.InstanceID), fighter);
    EXPECT_FALSE(roster.ContainsId(gone->InstanceID) || saved.IsHeroInParty(*gone));
    EXPECT_TRUE(saved.IsHeroInParty(*fighter));
    // Level and equipment come from the server, while the party id and the current hit points of
    // the known record are kept.
    EXPECT_EQ(fighter->CurrentLevel, 9);
    EXPECT_EQ(fighter->EquipedItemsCount(), 1);
    EXPECT_EQ(fighter->OwnerPartyID, 7);
    EXPECT_EQ(fighter->Parameters.CurHP, 5);
}

TEST_F(HeroRoster, AMascotKeepsTheHighestGradeOfItsLine) {
    HeroRow("11_RedHood_02").Grade = HeroGrade::Grade3;
    // The third hire is of the lower grade again and must not pull the stored grade 3 down.
    for (const char* const name : {"11_RedHood_01", "11_RedHood_02", "11_RedHood_01"})
        Hire(name);
    ASSERT_EQ(account.AccountMascotUnlockState.Count(), 1);
    EXPECT_EQ(account.AccountMascotUnlockState.At(HeroRow("11_RedHood_01").SetID).Grade, HeroGrade::Grade3);
}

TEST_F(HeroRoster, WornItemsLeaveTheInventoryAndCopiesWearTheirOwn) {
    const Hero hero = Hire("11_RedHood_01");
    const ItemPtr armour = Give(mail);
    HeroProcedure::EquipItem(*hero, armour, 1);
    EXPECT_TRUE(inventory.EquipItemList.empty());
    // A worn item is no longer in the inventory list, so finding it takes the lookup that searches
    // the heroes too.
    EXPECT_EQ(inventory.FindEquipmentItemWithHeroInventory(armour->InstanceID), armour);
    EXPECT_EQ(armour->OwnerHeroInstanceId, hero->InstanceID);

    const Hero copy = roster.CopyHeroDataWithoutActor(*hero, -5);
    // The copy wears an item of its own with equal values, so changing one hero's armour does not
    // touch the other's.
    EXPECT_NE(copy->Equipments[1], armour);
    EXPECT_EQ(copy->Parameters.Defence(false, HeroType::Physical),
              hero->Parameters.Defence(false, HeroType::Physical));
    EXPECT_FALSE(roster.ContainsId(-5));

    // An empty slot gives back null and not an error.
    EXPECT_EQ(HeroProcedure::UnequipItem(*hero, 0), nullptr);
    EXPECT_EQ(HeroProcedure::UnequipItem(*hero, 1), armour);
    EXPECT_EQ(inventory.EquipItemList, ItemList{armour});
    EXPECT_EQ(armour->OwnerHeroInstanceId, 0);
    EXPECT_EQ(hero->EquipedItemsCount(), 0);
}

TEST_F(HeroRoster, SkillsComeFromTheKindOrFromTheServer) {
    for (const auto& [name, passives] :
         {std::pair("54_Alice_02", 0u), {"54_Alice_04", 1u}, {"54_Alice_05", 2u}})
        EXPECT_EQ(Hire(name)->HeroSkill.PassiveSkills().size(), passives) << name;
    const Hero alice = Hire("54_Alice_01");
    EXPECT_EQ(alice->HeroType, HeroType::Magical);
    EXPECT_EQ(alice->FindUsableSkill(SkillType::Active)->SkillName, "DrinkMe");
    EXPECT_THROW(alice->FindUsableSkill("Bow"), std::out_of_range);

    // "Lost" has no skill behind it: it is logged and left out of the usable skills, but its name
    // is kept, so GenSkillInfo returns the list just as it was told.
    const SkillInfo told{.SkillLevel = 5, .ActiveSkillNames = {"Wand", "Lost"}, .PassiveSkillIDs = {1005}};
    alice->HeroSkill.ResetSkill(told);
    EXPECT_EQ(log.Take().back(), "Error No Such Skill : Lost, level: 5");
    // The reset replaced the earlier skills, DrinkMe among them. A search by type then gives null,
    // whereas a search by name throws.
    EXPECT_EQ(alice->FindUsableSkill(SkillType::Active), nullptr);
    EXPECT_EQ(alice->FindMainAttackSkill()->SkillName, "Wand");
    EXPECT_EQ(alice->HeroSkill.GenSkillInfo().ActiveSkillNames, told.ActiveSkillNames);
    EXPECT_TRUE(alice->HeroSkill.IsMaxLevel());
}

TEST_F(HeroRoster, EveryHeroHasABasicAttackFirstAndAnotherSkill) {
    for (const HeroSpec* const spec : specs.HeroSpec->CollectableHeroSpecs()) {
        const Hero hero = HeroDataManager::CreateDummyHeroData(*spec, 1);
        EXPECT_EQ(hero->FindMainAttackSkill()->Type, SkillType::Base) << spec->UniqueName;
        EXPECT_TRUE(hero->FindUsableSkill(SkillType::Active)) << spec->UniqueName;
    }
}

TEST_F(HeroRoster, HitPointsStayWithinTheirRange) {
    const Hero hero = Hire("11_RedHood_01");
    const std::int64_t full = hero->Parameters.MaxHP();
    // Each step starts from what the last one left: a loss of 0.9 is cut to nothing, the huge loss
    // stops at 0, a gain of 10.9 from there gives 10, and the huge gain stops at the maximum.
    for (const auto& [change, left] : {std::pair(-0.9f, full), {-1e9f, 0}, {10.9f, 10}, {1e9f, full}}) {
        HeroProcedure::ModifylHp(*hero, change);
        EXPECT_EQ(hero->Parameters.CurHP, left) << change;
    }
}

TEST_F(HeroRoster, ExperienceRaisesLevelsUpToTheLast) {
    // The row of a level holds what it takes to get there, so the need of level 5 is read from row
    // 6.
    const auto need = [this](int level) { return specs.LevelUp->GetExp(level + 1)->Exp2; };
    // Every hero starts with 10 points. Needed lists the thresholds that were looked at, including
    // a last one not reached: gaining need(5) + need(6) from level 5 ends at 7 with the 10 left
    // over, and need(7) is listed too. Landing exactly on a level, as in the third case, looks no
    // further. At the last level the surplus is dropped, and a hero who is there already gains
    // nothing.
    const struct {
        int Level;
        std::int64_t Gain;
        int NewLevel;
        std::int64_t Exp;
        std::vector<std::int64_t> Needed;
    } cases[] = {
        {5, 0, 5, 10, {}},
        {5, 1, 5, 11, {need(5)}},
        {5, need(5) - 10, 6, 0, {need(5)}},
        {5, need(5) + need(6), 7, 10, {need(5), need(6), need(7)}},
        {19, 1'000'000'000, 20, 0, {need(19)}},
        {20, 500, 20, 10, {}},
    };
    for (const auto& [level, gain, newLevel, exp, needed] : cases) {
        const Hero hero = Hire("12_BraveTailor_01", level);
        hero->CurrentExp = 10;
        EXPECT_EQ(HeroProcedure::HandleExpGained(*hero, gain), needed) << gain;
        EXPECT_EQ(std::pair(hero->CurrentLevel, hero->CurrentExp), std::pair(newLevel, exp)) << gain;
    }
    EXPECT_THROW(HeroProcedure::ForceToLevelUp(*Hire("12_BraveTailor_01", 20)), std::logic_error);
}

TEST_F(HeroRoster, TheLastLevelCountsForTheEventOnlyWhileItRuns) {
    const Hero master = Hire("11_RedHood_01", 20);
    HeroMaxLevelEventController::UpdateHeroMaxLevelEventProgress(*master);
    EXPECT_EQ(account.HeroMaxLevelCount, 0);

    const UTCDateTime now = TimeManager::Now();
    account.SetEventInfo(EventInfo{.HeroMaxLevelEventInfo = EventTimeInfo{.EventBeginTime = now.AddDays(-1),
                                                                          .EventEndTime = now.AddDays(1)}});
    // Master is passed twice and counts twice, but the name is stored once. Wren at 19 is below
    // the last level and adds nothing.
    for (const Hero& hero : {master, master, Hire("31_Wren_01", 19)})
        HeroMaxLevelEventController::UpdateHeroMaxLevelEventProgress(*hero);
    EXPECT_EQ(account.HeroMaxLevelCount, 2);
    EXPECT_EQ(account.MaxLevelHeroSet, List<Text>{"11_RedHood_01"});
}

} // namespace
} // namespace inn
