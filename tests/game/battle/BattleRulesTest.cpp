// The formulas, buffs and conditions, between fighters who do nothing by themselves.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/overhead/DamageText.h"
#include "battle/rules/AccumManaProcedure.h"
#include "battle/rules/BattleProcedure.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "tactics/TacticsContext.h"
#include "tactics/targets/TargetProcedure.h"
#include "tests/game/support/BattleFixture.h"
#include "world/actors/states/HeroActorState.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum DamageContextType;

// Strikes, heals and buffs a few fighters with the dice fixed beforehand, so that damage, healing,
// mana and conditions come out as exact numbers. The fixture supplies one hero, one troll and two
// skills. Hit queues the rolls, takes the spread out and lets BattleProcedure strike, after which
// the tests read life, shield or buff names back from the actors. State carries on within a test:
// life lost, buffs and the sudden death flag stay until a line resets them, so the order of the
// steps matters.
class BattleRules : public BattleFixture {
protected:
    // The spread runs from its low end at 0 to its high end at 1, so 0.5 lands in the middle and
    // leaves the formula's own value.
    void WithoutSpread() { Looks.Values = {0.5f}; }

    // The rolls, in a hundred, that the hit will meet: 0 succeeds and 99 fails.
    DamageContext Hit(Ref<HeroActor> attacker, Ref<HeroActor> defender, const SkillSpec& skill,
                      std::deque<int> rolls = {99, 99, 99}) {
        // Assigning replaces the whole queue, so rolls an earlier hit left unused cannot leak into
        // this one. The call below also takes the damage off the defender's life, so calling Hit
        // twice hurts twice.
        Draws.Numbers = std::move(rolls);
        WithoutSpread();
        return BattleProcedure::CalculateDamageTo(*attacker, *defender, skill, false);
    }
    // Names come in list order, which lets the tests check which buff was pushed out as well as
    // which are left.
    static std::vector<std::string> NamesOf(const HeroActorBuffControl::Buffs& list) {
        std::vector<std::string> names;
        for (const auto& buff : list)
            names.emplace_back(buff->buffSpec->UniqueName);
        return names;
    }
    static auto BuffsOf(Ref<HeroActor> actor) { return NamesOf(actor->buffControl->BuffList); }
    static auto DebuffsOf(Ref<HeroActor> actor) { return NamesOf(actor->buffControl->DebuffList); }
    // Asks the parameters anew on each call, so a running buff or debuff shows in the result: 75
    // under Withered, 100 once it has ended.
    static int AttackOf(Ref<HeroActor> actor) {
        return actor->HeroData->Parameters.Attack(false, actor->HeroData->HeroType);
    }

    // 100 attack and 850 life against 50 defence, which takes a ninth off.
    const Ref<HeroActor> hero = Friend("11_RedHood_01"), troll = Enemy("TrollChief_01");
    const SkillSpec &dagger = Skill("Dagger"), &wolfBane = Skill("WolfBane");
};

// The main attack rolls for evasion, then critical, then block. A 5 evades and a 6 does not; a 14
// is critical and a 15 is not. The figures fit a critical of one and a half and a block that
// leaves three fifths, rounded at the end: about 75.6 gives 76, 113, 45, and 68 for both together.
// WolfBane has no evasion roll, so its first number already decides the critical.
TEST_F(BattleRules, AHitGoesByAttackArmourAndThreeRolls) {
    const struct {
        const char* What;
        const SkillSpec& Skill;
        std::deque<int> Rolls;
        int Damage;
        int Flags;
    } cases[] = {
        {"plain", dagger, {99, 99, 99}, 76, 0},
        {"evaded", dagger, {5, 0, 0}, 0, 2},
        {"just not evaded", dagger, {6, 99, 99}, 76, 0},
        {"critical", dagger, {99, 14, 99}, 113, 8},
        {"blocked", dagger, {99, 15, 4}, 45, 4},
        {"critical and blocked", dagger, {99, 0, 0}, 68, 12},
        {"only the main attack can miss", wolfBane, {0, 99}, 347, 8},
    };
    int told = 0;
    // The event is static and the listener holds a reference to a local, so it has to be removed
    // before the test ends. By then it has been told 725, the sum of the seven cases.
    const auto listener = BattleProcedure::Damage += [&](HeroData&, HeroData&, int value) { told += value; };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        const std::int64_t before = Life(troll);
        const DamageContext result = Hit(hero, troll, each.Skill, each.Rolls);
        EXPECT_EQ(result.FinalDamageValue, each.Damage);
        EXPECT_TRUE(result.DamageResult.And(static_cast<DamageContextType>(each.Flags)));
        EXPECT_EQ(before - Life(troll), each.Damage);
    }
    BattleProcedure::Damage.Remove(listener);
    EXPECT_EQ(told, Lost(troll));

    // With 5 in a hundred, a draw of 0 gives 95 and a draw of 1 gives 104, so the upper end, 105,
    // is not reached.
    Looks.Values = {0, 1};
    EXPECT_EQ(BattleProcedure::AddPercentRandDamge(100, 5), 95);
    EXPECT_EQ(BattleProcedure::AddPercentRandDamge(100, 5), 104);

    hero->Status.SetIsPvP(true);
    // Measured before sudden death is switched on, as the yardstick for the doubled hit. The
    // tolerance of 1 is there because doubling a rounded number may differ by one from rounding
    // the doubled one.
    const int calm = Hit(hero, troll, wolfBane).FinalDamageValue;
    screen->IsSuddenDeath = true;
    EXPECT_NEAR(Hit(hero, troll, wolfBane).FinalDamageValue, 2 * calm, 1);
    hero->Status.SetIsPvP(false);

    SkillSpec& armoured = Variant(Skill("Fist"));
    armoured.SuperArmorType = SuperArmorType::IgnoreDamage;
    troll->SetCurrentSkillSpec(&armoured);
    // The armour is put on while the skill that ignores damage is the current one. It comes off
    // again before the next check, so that being out of battle is the sole reason for that hit to
    // be ignored.
    troll->WearSuperArmor();
    EXPECT_TRUE(Hit(hero, troll, dagger).Is(Ignored));
    troll->RemoveSuperArmor();
    troll->Status.SetIsInBattle(false);
    EXPECT_TRUE(Hit(hero, troll, dagger).Is(Ignored));
    troll->Status.SetIsInBattle(true);

    troll->AddBuff(Buff("Petrified"), hero);
    Life(troll) = 10;
    Hit(hero, troll, dagger);
    EXPECT_FALSE(troll->AmIAlive);
    // The reference turns empty when the actor is destroyed, so this waits until the petrified
    // body has really left the scene.
    AdvanceUntil([&] { return !troll; });
}

// A hit larger than the remaining life must be swallowed whole while the shield is big enough, and
// what exceeds the shield goes on to life.
TEST_F(BattleRules, WhatAShieldTakesKillsNobody) {
    troll->AddBuff(Buff("BoneWalled"), {});
    Life(troll) = 10;
    const int shield = static_cast<int>(troll->GetShield());
    const int taken = Hit(hero, troll, dagger).FinalDamageValue;
    ASSERT_GT(taken, 10);
    ASSERT_TRUE(troll->AmIAlive);
    // After the hit the shield holds shield - taken. Nine more than that empties it and takes 9 of
    // the 10 life, which leaves the 1 expected below. The next hit then meets no shield and kills.
    BattleProcedure::DamageOverTime(*troll, hero, static_cast<float>(shield - taken + 9));
    EXPECT_EQ(Life(troll), 1);
    EXPECT_TRUE(troll->AmIAlive);
    Hit(hero, troll, dagger);
    EXPECT_FALSE(troll->AmIAlive);
}

// Two hits without a frame between them must not print over each other, so the second number
// stands more than 30 higher. After 0.35 seconds the third starts at the height of the first
// again. The index follows the order of the hits.
TEST_F(BattleRules, NumbersThatComeAtOnceStandAboveEachOther) {
    WatchStage();
    const auto heightOf = [&](std::size_t index) {
        return troll->HeroData->DamageTexts.at(index)->Owner().LocalPosition().y;
    };
    Hit(hero, troll, dagger);
    Hit(hero, troll, dagger);
    Advance(0.35);
    Screenshot("two-numbers");
    Hit(hero, troll, dagger);
    Frame();
    EXPECT_GT(heightOf(1), heightOf(0) + 30);
    EXPECT_NEAR(heightOf(2), heightOf(0), 1) << "the first has made room by then";
}

TEST_F(BattleRules, TheOpeningBattleSparesTheParty) {
    TutorialManager& tutorial = *SceneObjects().TutorialManager;
    // Both flags are needed for the scripted blow, which leaves 170, a fifth of the hero's 850.
    // With the second flag off, while the intro still plays, the same skill does 0 damage.
    tutorial.IsPlayingIntroBattleTutorial = tutorial.IsIntroBossSkillLogicalHit = true;
    Hit(troll, hero, wolfBane);
    EXPECT_EQ(Life(hero), 170);
    tutorial.IsIntroBossSkillLogicalHit = false;
    EXPECT_EQ(Hit(troll, hero, wolfBane).FinalDamageValue, 0);
    EXPECT_TRUE(hero->AmIAlive);
}

TEST_F(BattleRules, ThornsAndDrainedLifeReachOnlyTheLiving) {
    troll->AddBuff(Buff("Bristling"), troll);
    Hit(hero, troll, dagger);
    EXPECT_EQ(Lost(hero), 11); // 15 in a hundred of 76

    // The thorns have to go first: the leech is about to strike with 1 life, and returned damage
    // would kill it before the drain could be seen.
    troll->buffControl->ClearAll();
    const Ref<HeroActor> leech = Friend("13_Rumpel_03", 0);
    Life(leech) = 1;
    // Zeros are queued for the draws made as shares, apart from the rolls in a hundred that Hit
    // sets.
    Draws.Shares = {0, 0};
    Hit(leech, troll, wolfBane);
    EXPECT_GT(Life(leech), 1);

    BattleProcedure::DamageOverTime(*leech, troll, 9999);
    AdvanceUntil([&] { return leech->isKilled; });
    troll->AddBuff(Buff("Bristling"), troll);
    // A dead attacker strikes a thorny target. Neither the returned damage nor the drain may move
    // its life from 0 or take it out of the dying state.
    Hit(leech, troll, wolfBane);
    EXPECT_EQ(Life(leech), 0);
    EXPECT_EQ(leech->actorState->type, HeroActorStateType::Die);
}

TEST_F(BattleRules, HealingGoesByWhoHealsWhomAndManaByWhoStrikes) {
    const Ref<HeroActor> alice = Friend("54_Alice_01", 0), tanker = Friend("21_TinSoldier_01", 1),
                         piper = Friend("51_PiedPiper_01", 2);
    // The spread is set again before each heal, so that no heal depends on what the one before it
    // drew.
    const auto heal = [&](Ref<HeroActor> target) {
        WithoutSpread();
        return BattleProcedure::CalculateHealing(*alice->HeroData, *target->HeroData, 1).FinalDamageValue;
    };
    // Measured against the 96 for the hero, the healer itself gets seven tenths (67.2), the piper
    // four fifths (76.8) and the tin soldier thirteen tenths (124.8), each rounded.
    EXPECT_THAT((std::vector{heal(hero), heal(alice), heal(piper), heal(tanker)}),
                ElementsAre(96, 67, 77, 125));
    hero->AddBuff(Buff("Envenomed"), troll);
    // Envenomed halves the healing its bearer receives, 96 to 48, and is cleared so that the next
    // figures start from 96 again.
    EXPECT_EQ(heal(hero), 48);
    hero->buffControl->ClearAll();

    alice->Status.SetIsPvP(true);
    // 96 × 0.8 × 0.6 = 46.08, and sudden death then halves it to 23.
    EXPECT_EQ(heal(hero), 46); // four fifths of its attack, and three fifths of that
    screen->IsSuddenDeath = true;
    EXPECT_EQ(heal(hero), 23);
    alice->Status.SetIsPvP(false);

    // A party is made of the player's heroes: two of them borrow these characters.
    HeroData &first = *Player().HeroManager->AllHiredHeroes[0],
             &second = *Player().HeroManager->AllHiredHeroes[1];
    first.Actor = alice;
    second.Actor = piper;
    const auto party = std::make_shared<PartyData>(77, nullptr);
    // The 0 between the two ids stands for an empty place, which the search for living party
    // members has to pass over.
    party->HeroInstanceIdList = {first.InstanceID, 0, second.InstanceID};
    Player().PartyManager->RegisterParty(77, party);
    alice->HeroData->OwnerPartyID = 77;
    // Sudden death is still on here, yet the full 96 is back: it weighs on healing just while the
    // healer counts as PvP. The piper is alive, so alice is not the last of her party.
    EXPECT_EQ(heal(hero), 96);
    BattleProcedure::DamageOverTime(*piper, troll, 9999);
    AdvanceUntil([&] { return piper->isKilled; });
    EXPECT_EQ(heal(hero), 10) << "the last one standing heals a tenth";
    // The borrowed heroes and the party belong to the player's account, so the links to these
    // actors are undone before the mana part goes on with alice.
    alice->HeroData->OwnerPartyID = hero->HeroData->OwnerPartyID;
    first.Actor = second.Actor = nullptr;
    party->HeroInstanceIdList = Empty;
    Player().PartyManager->RemoveParty(77);

    AccumManaProcedure::AccumManaOnHitEachEnemy(hero, troll, dagger, true, false);
    AccumManaProcedure::AccumManaOnHitEachEnemy(troll, tanker, dagger, false, true);
    AccumManaProcedure::AccumManaOnHealOrBuffOnEachParyMember(alice, hero, dagger, 4);
    hero->Status.SetIsUsingFakeSkill(true);
    AccumManaProcedure::AccumManaOnHitEachEnemy(hero, troll, dagger, false, false);
    // The hero strikes twice, once openly and once with the fake skill flag set, and 24 is what
    // both leave together. The tin soldier gains 2.4 for being struck, and alice gains 6 for
    // healing the hero.
    EXPECT_FLOAT_EQ(screen->Mana[hero->HeroData.get()], 24);
    EXPECT_FLOAT_EQ(screen->Mana[tanker->HeroData.get()], 8 * 0.3f);
    EXPECT_FLOAT_EQ(screen->Mana[alice->HeroData.get()], 6);
}

// Buffs and debuffs have separate room. The fourth buff pushes out the oldest, StandingFast, while
// the stun takes the debuff place and costs no buff its own.
TEST_F(BattleRules, ThreeBuffsAndOneDebuffFindRoom) {
    const Ref<HeroActor> giver = {};
    for (const char* const name : {"StandingFast", "Warded", "Rallied", "Bristling", "Stunned"})
        hero->AddBuff(Buff(name), giver);
    EXPECT_THAT(BuffsOf(hero), ElementsAre("Warded", "Rallied", "Bristling"));

    hero->AddBuff(Buff("BoneWalled"), giver); // lifts the stun, and wards off the next
    hero->AddBuff(Buff("Stunned"), giver);
    EXPECT_THAT(DebuffsOf(hero), IsEmpty());
    Hit(troll, hero, wolfBane);
    EXPECT_EQ(Lost(hero), 0);
    EXPECT_LT(hero->GetShield(), hero->GetShieldMax());

    hero->AddBuff(Buff("Silenced"), troll);
    // Doses one to three leave a single Poisoned, and the fourth turns it into Envenomed.
    // Silenced, which gave way to poison before, cannot displace the stronger venom afterwards.
    for (int dose = 1; dose <= 4; ++dose) {
        hero->AddBuff(Buff("Poisoned"), troll);
        EXPECT_THAT(DebuffsOf(hero), ElementsAre(dose < 4 ? "Poisoned" : "Envenomed"));
    }
    hero->AddBuff(Buff("Silenced"), troll);
    EXPECT_THAT(DebuffsOf(hero), ElementsAre("Envenomed"));

    hero->buffControl->ClearAll();
    // Clearing has to take back everything the buffs lent: attack, shield and immunities. A
    // leftover would also distort the Tolled damage below.
    EXPECT_EQ(AttackOf(hero), 100);
    EXPECT_EQ(hero->GetShield(), 0);
    EXPECT_FALSE(hero->Is(ImmuneType::Stun) || hero->Is(ImmuneType::None));
    hero->AddBuff(Buff("Tolled"), troll);
    // 850 less 722 is 128, about 15 in a hundred of full life (127.5). Tolled acts at once and
    // takes up no debuff place.
    EXPECT_EQ(Life(hero), 722);
    EXPECT_THAT(DebuffsOf(hero), IsEmpty());
}

TEST_F(BattleRules, ABuffRunsItsCyclesAndEndsOnce) {
    BuffSpec& wound = Variant(Buff("Bleeding"));
    wound.Duration = 3;
    WithoutSpread();
    troll->AddBuff(wound, hero);
    Advance(0.9);
    EXPECT_EQ(Lost(troll), 0);
    // That makes 3.1 seconds in all. The wound works once a second, not at the start, so a
    // duration of 3 gives three cycles of 22, and the one at the very end still counts.
    Advance(2.2);
    EXPECT_EQ(Lost(troll), 3 * 22);
    EXPECT_THAT(DebuffsOf(troll), IsEmpty());

    // The relay needs the room of the debuff that ends.
    BuffSpec& curse = Variant(Buff("Withered"));
    curse.Duration = 0.5f;
    curse.RelayBuffSpec = &Buff("Silenced");
    hero->AddBuff(curse, {});
    EXPECT_EQ(AttackOf(hero), 75);
    Advance(0.6);
    EXPECT_THAT(DebuffsOf(hero), ElementsAre("Silenced"));
    EXPECT_EQ(AttackOf(hero), 100);

    // A last damage that kills lets its victim fall, also after its giver has gone.
    const Ref<HeroActor> spider = Enemy("Spider_01", 0);
    BuffSpec& venom = Variant(Buff("Envenomed"));
    // With no damage in its cycles, the venom cannot kill the hero early. The blow under test is
    // the one Envenomed deals as it ends.
    venom.DamageValue = 0;
    hero->AddBuff(venom, spider);
    BattleProcedure::DamageOverTime(*spider, hero, 9999);
    Life(hero) = 1;
    // Waits until the spider is destroyed, not merely dead, so that the venom ends with a giver
    // that no longer exists.
    AdvanceUntil([&] { return !spider; });
    EXPECT_TRUE(hero->AmIAlive);
    AdvanceUntil([&] { return hero->isKilled; }, 6);
}

// Each row pairs a debuff with its condition and with a visible effect of it, checked both while
// it lasts and after it is cleared. The three target rows need this exact cast: Confused turns the
// hero on its ally, Provoked on the giver, and Blinded on the enemy who is not the giver.
TEST_F(BattleRules, EachConditionHoldsWhileItsBuffLasts) {
    using enum UnusualCondition;
    const Ref<HeroActor> other = Friend("31_Wren_01", 0), rat = Enemy("Rat_01", 8);
    const auto targets = [&] {
        return TargetProcedure::GetTargetGroupAliveActors(*hero, TargetingGroup::Enemy);
    };
    const struct {
        const char* Buff;
        UnusualCondition Condition;
        std::function<bool()> Shows;
    } cases[] = {
        {"Stunned", Stun, [&] { return hero->actorState->IsStunned() && hero->Tactics->IsSuspended(); }},
        {"Petrified", Petrify, [&] { return hero->Status.IsPaused() && hero->Is(LimitedAction::Skill); }},
        {"Frozen", Freezing, [&] { return hero->CurrentActorSpeed < 0.5f; }},
        {"Silenced", Silence, [&] { return hero->Is(LimitedAction::Skill); }},
        {"Confused", Confusion, [&] { return targets() == std::vector{other}; }},
        {"Provoked", Aggro, [&] { return targets() == std::vector{troll}; }},
        {"Blinded", ClearAggro, [&] { return targets() == std::vector{rat}; }},
        {"Burning", Burn, [&] { return static_cast<bool>(hero->Owner().Find("fx_burn_01", Match::Prefix)); }},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Buff);
        hero->AddBuff(Buff(each.Buff), troll);
        EXPECT_TRUE(hero->Is(each.Condition));
        EXPECT_TRUE(each.Shows());
        hero->buffControl->ClearDebuff();
        // Stopped so that the hero, freed of its condition, starts no fight of its own before the
        // next row.
        hero->Tactics->StopTactics();
        Frame();
        EXPECT_FALSE(hero->Is(each.Condition));
        EXPECT_FALSE(each.Shows());
    }

    // Stone has no armour and no luck, and the third blow frees it.
    hero->AddBuff(Buff("Petrified"), troll);
    Life(hero) = 850;
    for (int blow = 1; blow <= 3; ++blow) {
        EXPECT_TRUE(hero->Is(Petrify));
        // Three zeros would mean evasion, critical and block for anyone else. Against stone the
        // damage stays 34 each time, and the condition still holds when the third blow falls.
        EXPECT_EQ(Hit(troll, hero, Skill("Fist"), {0, 0, 0}).FinalDamageValue, 34);
    }
    EXPECT_FALSE(hero->Is(Petrify));
    troll->On(Petrify); // without a debuff it is hit like any other
    EXPECT_EQ(Hit(hero, troll, dagger).FinalDamageValue, 76);
    troll->Off(Petrify);

    hero->AddBuff(Buff("Confused"), troll);
    BattleProcedure::DamageOverTime(*hero, troll, 9999);
    EXPECT_EQ(hero->Tactics->ActiveTactics, nullptr) << "the end of its confusion lets no dead hero fight on";
}

} // namespace
} // namespace inn
