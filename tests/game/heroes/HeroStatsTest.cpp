/*
 * Works out attack, defence, chances and battle power from a row of round numbers, so that each
 * expected value can be followed by hand. The fixture hires the hero first and rewrites the row
 * afterwards, which works because the values are computed from the row when they are asked for.
 * Teach and Wear then add a skill or an item, and the buff calls add the rest. Items and passive
 * skills stay until they are changed, while InitBuffs clears the buffs.
 */
#include "data/heroes/FormationSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "foundation/text/BBCodeType.h"
#include "heroes/stats/StatProcedure.h"
#include "tests/game/heroes/HeroTablesFixture.h"

namespace inn {
namespace {

using enum ParamType;

// A hero of round numbers, at level 1 and without passive skills.
class HeroStats : public HeroTablesFixture {
protected:
    HeroStats() {
        // A limit of 101 makes a hundred steps from level 1, so level 26 is exactly a quarter of
        // the way.
        row.LevelLimit = 101;
        row.HPMin = 1000, row.HPMax = 9000;
        row.PhysicalAtkMin = 100, row.PhysicalAtkMax = 900;
        row.PhysicalDefMin = 50, row.PhysicalDefMax = 54;
        row.ReinforcementLevelMod = 0, row.ReinforceCurveType = 1, row.ReinforceGrowthBonus = 1.5f;
        row.HitChance = 1, row.CriticalChance = 0.25f, row.CriticalDmgBonus = 2;
        row.DodgeChance = 0.125f, row.BlockChance = 0.25f, row.BlockDmgReduction = 0.5f;
    }

    // Gives the hero a passive skill that says exactly this.
    void Teach(HeroData& pupil, int id, PassiveSkillSpec skill) {
        // The shared table row is overwritten before the reset, which then has the pupil take up
        // the skill. The id must already have a row for level 1, since the result is used
        // unchecked.
        const_cast<PassiveSkillSpec&>(*specs.PassiveSkillSpec->GetSpecByIdAndLevel(id, 1)) = std::move(skill);
        pupil.HeroSkill.ResetSkill({.SkillLevel = 1, .PassiveSkillIDs = {id}});
    }
    ItemPtr Wear(int index, int slot, float mainValue, ItemInfo info = {}) {
        const ItemPtr item = Give(index, std::move(info));
        // Set after the item is made, so that its main value is exactly the one asked for.
        item->MainValue = mainValue;
        HeroProcedure::EquipItem(*hero, item, slot);
        return item;
    }

    static constexpr int attackOption = 1, criticalOption = 3;
    HeroSpec& row = HeroRow("11_RedHood_01");
    const Hero hero = Hire("11_RedHood_01");
    ActorParameter& stats = hero->Parameters;
};

TEST_F(HeroStats, GrowWithLevelAndReinforcement) {
    // At level 26 the hit points are 1000 + 8000 / 8 = 2000. Reinforcement 33 multiplies by 1.5,
    // after rounding: defence is 50 * 1.5 = 75, where 50.5 * 1.5 would have given 76.
    const struct {
        int Level, Reinforcement, HP, Attack, Defence;
    } cases[] = {
        {1, 0, 1000, 100, 50},
        {26, 0, 2000, 200, 50},  // a quarter of the way gives an eighth; half a point goes to the even number
        {101, 0, 9000, 900, 54}, // the end of the line, not of this stage
        {26, 33, 3000, 300, 75},
    };
    for (const auto& [level, reinforcement, hp, attack, defence] : cases) {
        hero->CurrentLevel = level;
        hero->ReinforceLevel = reinforcement;
        EXPECT_EQ(stats.MaxHP(false), hp) << level;
        EXPECT_EQ(stats.Attack(false, HeroType::Physical), attack) << level;
        EXPECT_EQ(stats.Defence(true, HeroType::Physical), defence) << level;
    }
    // An attack without a valid type is zero, not an error.
    EXPECT_EQ(stats.Attack(false, HeroType::Invalid), 0);
}

TEST_F(HeroStats, PassiveSkillsMultiplyAttackButAreAddedLastToChances) {
    Wear(blade, 0, 40, {.Options = {attackOption, criticalOption}, .OptionValues = {10, 0.125f}});
    Teach(*hero, 1001, {.Attack = 0.25f, .CriticalRatio = 0.0625f});
    stats.AddBuffSpecValue(BuffType::Buff, PhysicalAtk, 50);
    stats.MulBuffSpecValue(BuffType::Debuff, PhysicalAtk, 0.5f);
    stats.AddBuffSpecValue(BuffType::Buff, Critical, 0.125f);
    // A multiplying buff is added to a base of one, so this 1 doubles the chance. The 7 below has
    // no buff type and must leave no trace.
    stats.MulBuffSpecValue(BuffType::Buff, Critical, 1);
    stats.MulBuffSpecValue(BuffType::None, Critical, 7);

    EXPECT_EQ(stats.Attack(false, HeroType::Physical), 150); // (100 + 40 + 10 + 50) * (0.5 + 0.25)
    EXPECT_EQ(stats.Critical(false), 1.0625f);               // (0.25 + 0.125 + 0.125) * 2 + 0.0625
    // With true, items, skills and buffs are left out and the value of the row remains.
    EXPECT_EQ(stats.Attack(true, HeroType::Physical), 100);
    EXPECT_EQ(stats.Critical(true), 0.25f);

    stats.InitBuffs();
    // Item and skill are still there: (100 + 40 + 10) * 1.25 = 187.5, rounded to 188.
    EXPECT_EQ(stats.Attack(false, HeroType::Physical), 188);
}

TEST_F(HeroStats, OddItemsAddWhatTheyHave) {
    const ItemPtr sword = Wear(blade, 0, 40, {.Options = {attackOption, attackOption}});
    sword->OptionValues = {10}; // shorter than its options
    // The second option has no value and is passed over: 40 + 10.
    EXPECT_EQ(stats.AddItemValue(PhysicalAtk), 50);

    // With a main value of this type the item gives nothing at all; even the 10 of its option is
    // gone.
    Row(blade).MainValueType = ItemMainValueType::Food;
    EXPECT_EQ(stats.AddItemValue(PhysicalAtk), 0);
}

TEST_F(HeroStats, BattlePowerIgnoresDefence) {
    // Offence 75 + 50 + 10.8; guard 50 - 18.75 + 6.25, twice.
    EXPECT_EQ(stats.BattlePower(), 708);
    stats.AddBuffSpecValue(BuffType::Buff, PhysicalAC, 5000);
    EXPECT_EQ(stats.BattlePower(), 708);
    Wear(blade, 0, 50);
    EXPECT_EQ(stats.BattlePower(), 1012);
}

TEST_F(HeroStats, PartySkillsServeTheOthers) {
    const Hero leader = Hire("21_TinSoldier_01");
    Teach(*leader, 1012,
          {.Attack = 0.5f,
           .EvadeChance = 0.25f,
           .SkillType = PassiveSkillType::Advanced,
           .FirstTarget = SkillTargetType::PartyAll,
           .FirstParameter = PhysicalAtk,
           .SecondTarget = SkillTargetType::PartyAll,
           .SecondParameter = Dodge});
    const HeroDataList party{leader, hero};
    // Each member is handed the whole party, itself included, and has to sort out which skills
    // apply to it.
    for (const Hero& member : party)
        member->Parameters.SetPartyBuffPassiveSkillValue(party);
    // The leader's attack share multiplies, 100 * (1 + 0.5), while the dodge share is added, 0.125
    // + 0.25.
    EXPECT_EQ(stats.Attack(false, HeroType::Physical), 150);
    EXPECT_EQ(stats.Dodge(false), 0.375f);
    // The leader has the second value as its own skill, and the first not at all.
    EXPECT_EQ(leader->Parameters.mulBuffs[PhysicalAtk], 1);
    EXPECT_EQ(leader->Parameters.AddPassiveSkillValue(PhysicalAtk), 0);
    EXPECT_EQ(leader->Parameters.AddPassiveSkillValue(Dodge), 0.25f);

    stats.RemovePartyBuffPassiveSkillValue(*leader);
    EXPECT_EQ(stats.Attack(false, HeroType::Physical), 100);
    EXPECT_EQ(stats.Dodge(false), 0.125f);
}

TEST_F(HeroStats, EveryFormationAndHelpItemHasItsSkills) {
    for (const int first : specs.FormationSpecManager->GetAllFirstFormationID())
        for (int id = first; const FormationSpec* formation = specs.FormationSpecManager->FindByIndex(id);
             ++id)
            EXPECT_NO_THROW(stats.SetFormationBuff(*formation)) << id;
    // The buffs of every formation have piled up by now. Without clearing them the attack would
    // not start from 100 below.
    stats.InitBuffs();

    stats.SetItemBuff(&Row(tonic));
    EXPECT_GT(stats.Attack(false, HeroType::Physical), 100);
    stats.RemoveItemBuff(&Row(tonic));
    EXPECT_EQ(stats.Attack(false, HeroType::Physical), 100);
    EXPECT_THROW(stats.SetItemBuff(&Row(wheat)), std::runtime_error);
}

TEST(RequiredPoints, AreColouredByWhatCanStillBeDone) {
    // The first two arguments are the numbers written. The others choose the colours: 3 of 5 is
    // red with 2, 4 and false, but orange with 4, 4 and true, which colours the 5 as well.
    const auto label = &MasteryPointProcedure::GetRequiredPointLabel;
    const auto tag = [](BBCodeType colour) { return Format("[{0}]", GetBBCode(colour)); };
    EXPECT_EQ(label(5, 5, 0, 4, false), "5/5");
    EXPECT_EQ(label(6, 5, 4, 4, false), tag(BBCodeType::Green) + "6[-]/5");
    EXPECT_EQ(label(3, 5, 2, 4, false), tag(BBCodeType::Red) + "3[-]/5");
    EXPECT_EQ(label(3, 5, 4, 4, true), tag(BBCodeType::Orange) + "3[-]/" + tag(BBCodeType::Lemon) + "5[-]");
}

} // namespace
} // namespace inn
