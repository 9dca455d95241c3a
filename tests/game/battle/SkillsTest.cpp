// Skills from their firing to their last hit, and the finger that kicks.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/kick/BombGoblinActorControl.h"
#include "battle/kick/FingerKickGauge.h"
#include "battle/kick/FingerKickProcedure.h"
#include "battle/rules/BattleProcedure.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "battle/skills/ActiveSkillController.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "battle/skills/SkillRangeProcedure.h"
#include "data/world/ActorSpecs.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/keywords/Keywords.h"
#include "tactics/targets/AggroPointControl.h"
#include "tests/game/support/BattleFixture.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {
namespace {

// Plays single skills and finger taps on a battle stage and checks what they leave behind: hits,
// buffs, positions, effect objects and charges. A listener on the damage event counts blows per
// target in one map that is not reset within a test, so later counts include the earlier ones.
// Fire goes through the hero's own skill controller and waits for the end, while Use hands a
// chosen spec to the action control and returns at once. After Use a test therefore has to advance
// the game itself before it looks at the outcome.
class Skills : public BattleFixture {
protected:
    Skills() {
        // Attacker and amount are ignored: one call is one hit, however much life it took.
        listener = BattleProcedure::Damage += [this](HeroData&, HeroData& target, int) { ++hits[&target]; };
    }
    // The event is not part of the fixture and the listener holds this, so without the removal a
    // later blow would write into a map that is gone.
    ~Skills() override { BattleProcedure::Damage.Remove(listener); }

    // Somebody never struck gets a fresh entry of 0. The actor is dereferenced, so it must still
    // exist when its hits are asked for.
    int HitsOn(Ref<HeroActor> actor) { return hits[actor->HeroData.get()]; }
    static ActiveSkillController& SkillOf(Ref<HeroActor> actor) {
        return *actor->HeroData->ActiveSkillController;
    }
    // Returns when the controller no longer counts the skill as in use, which is also so after a
    // cancelled one.
    void Fire(Ref<HeroActor> actor) {
        SkillOf(actor).UseSkill();
        AdvanceUntil([&] { return !SkillOf(actor).IsSkillUsing; });
    }
    static void Use(Ref<HeroActor> actor, const SkillSpec& skill, Ref<HeroActor> target) {
        actor->TargetChange(target);
        actor->actionControl->UseSkill(skill);
    }
    // Moves the second actor, never the first. A negative distance puts it behind the first one's
    // back.
    static void PutBefore(Ref<HeroActor> actor, Ref<HeroActor> other, float distance) {
        other->moveControl->SetPosition(actor->Position() + actor->Forward() * distance);
    }
    // Reads the condition from text as a script would hold it and evaluates it on the actor's own
    // tactics. Whatever is not Success counts as false.
    static bool Holds(Ref<HeroActor> actor, std::string_view condition) {
        TacticsLexer words = TacticsLexer::CreateFrom(condition);
        return CreateCondition(words)->Evaluate(*actor->Tactics) == TacticsReturn::Success;
    }
    bool HasObject(std::string_view prefix) const {
        return static_cast<bool>(Game().EffectBase->Find(prefix, Match::Prefix));
    }

private:
    // Keyed by the hero's data and not by the actor. The address serves only as a key and is not
    // followed.
    std::map<const HeroData*, int> hits;
    Event<>::Token listener = 0;
};

TEST_F(Skills, AFiredOneTakesTheHeroFromItsTacticsAndGivesItBack) {
    const Ref<HeroActor> hero = Friend("11_RedHood_01"), troll = Enemy("TrollChief_01");
    Fire(hero);
    // The exchange empties the row as it is read, so that the next comparison sees only what came
    // after.
    EXPECT_EQ(std::exchange(screen->SkillRow, ""), "start fire finish ");
    EXPECT_EQ(HitsOn(troll), 1);
    EXPECT_TRUE(troll->Is(UnusualCondition::Bleed));
    EXPECT_EQ(troll->AggroPointControl->MaxAggroPointTarget(), hero);
    EXPECT_FALSE(hero->Status.IsUsingActiveSkill());
    EXPECT_FALSE(hero->Tactics->IsSuspended());

    // Called directly and not through Fire, which would wait for the end: the stun has to come
    // while the skill is still in its start, so "fire" is missing from the row.
    SkillOf(hero).UseSkill();
    hero->AddBuff(Buff("Stunned"), troll);
    Advance(0.5);
    EXPECT_EQ(std::exchange(screen->SkillRow, ""), "start finish ");
    EXPECT_TRUE(hero->Tactics->IsSuspended()) << "a cancelled skill does not shake off the stun";

    const Ref<HeroActor> soldier = Friend("21_TinSoldier_01", 0);
    Fire(soldier);
    Fire(soldier); // its buff is still on: no clip, and its time begins anew
    EXPECT_EQ(screen->SkillRow, "start fire finish start finish ");
    EXPECT_LT(soldier->buffControl->BuffList.at(0)->elapsedTime, 0.1f);

    Life(hero) = 800;
    Life(soldier) = 100;
    Fire(Friend("54_Alice_01", 8));
    EXPECT_EQ(Lost(hero), 0);
    EXPECT_GT(Life(soldier), 300);
}

TEST_F(Skills, AWhirlwindChasesALeapLandsAndABlowCanBeBrokenOff) {
    const Ref<HeroActor> dwarf = Friend("13_Rumpel_01"), troll = Enemy("TrollChief_01");
    PutBefore(dwarf, troll, 4);
    SkillSpec& poisoned = Variant(Skill("SpinningAxes"));
    poisoned.TargetBuffSpec = &Buff("Poisoned");
    poisoned.TargetBuffChance = 2;
    Use(dwarf, poisoned, troll);
    AdvanceUntil([&] { return !dwarf->actorState->IsAttacking(); });
    // They began 4 apart, so the dwarf must have moved with its whirl until only the troll's body
    // radius lies between them.
    EXPECT_NEAR(glm::distance(dwarf->Position(), troll->Position()), troll->HeroActorSpec->BodyRadius, 0.3f);
    // Three hits but a stack of 1: a higher stack would mean that single hits had offered the buff
    // as well.
    EXPECT_EQ(HitsOn(troll), 3);
    EXPECT_EQ(troll->buffControl->DebuffList.at(0)->stackCount, 1) << "one attack offers its buff once";

    const Ref<HeroActor> leaper = Friend("23_BridgeTroll_01", 0);
    const float reach = SkillRangeProcedure::GetMaxDistanceOfSkillRange(Skill("TrollToll"));
    // Reach and body radius together are the farthest distance at which the blow still lands, so
    // the extra 2 is what the leap has to cover. With a reach of 1.5 and a radius of 0.5 the troll
    // would stand at 4.
    PutBefore(leaper, troll, 2 + reach + troll->HeroActorSpec->BodyRadius);
    const Vec3 start = leaper->Position();
    Use(leaper, Skill("TrollToll"), troll);
    // A quarter of a second in, the leaper must not have stirred; the leap itself falls into the
    // next 1.5 seconds.
    Advance(0.25);
    EXPECT_EQ(leaper->Position(), start);
    Advance(1.5);
    // The expected way is 1.946, so anything from 1.916 to 1.976 passes.
    EXPECT_NEAR(glm::distance(leaper->Position(), start), 2 * 0.973f, 0.03f);

    // Takes away what the earlier attacks left on the troll, so that the stun below is what breaks
    // its blow.
    troll->buffControl->ClearAll();
    Advance(1);
    Use(troll, Skill("TrollSmash"), leaper);
    Advance(0.5);
    troll->AddBuff(Buff("Stunned"), leaper);
    // Goes on past the stun, so that a blow that was merely delayed would still show up in the
    // hits.
    Advance(1.2);
    EXPECT_EQ(screen->BrokenWarnings, 1);
    EXPECT_EQ(HitsOn(leaper), 0);
    EXPECT_FALSE(HasObject("Quake_01"));
}

TEST_F(Skills, OneWhoIsKnockedDownGetsUpForItsSkill) {
    const Ref<HeroActor> hero = Friend("11_RedHood_01"), troll = Enemy("TrollChief_01");
    const Vec3 start = hero->Position();
    hero->actionControl->boxConnector->Body()->PowerfulHit(troll->Position(), false, true);
    Advance(0.3);
    // An assert, since getting up for a skill proves nothing unless the hero really lies there.
    ASSERT_EQ(hero->actorState->type, HeroActorStateType::Down);
    EXPECT_GT(glm::distance(hero->Position(), troll->Position()), glm::distance(start, troll->Position()));
    Fire(hero);
    EXPECT_EQ(HitsOn(troll), 1);
    // Compared exactly: the skill must leave the hero at its old height, not a little above or
    // below it.
    EXPECT_EQ(hero->Position().y, start.y);

    SkillOf(hero).LevelUpSkill();
    EXPECT_EQ(SkillOf(hero).GetSkillSpec()->Level, 2);

    SkillSpec& early = Variant(Skill("Dagger"));
    early.EffectHitStartType = EffectHitStartType::OnBeginning;
    Advance(2);
    // No time passes between this call and the check, so the effect must be made within the call
    // itself.
    Use(hero, early, troll);
    EXPECT_TRUE(HasObject(early.EffectHit));
}

TEST_F(Skills, TauntsAndTricksTurnAScriptToAnotherTarget) {
    const Ref<HeroActor> dealer = Friend("11_RedHood_01", 0, 20), tanker = Friend("21_TinSoldier_01", 2, 20);
    const Ref<HeroActor> troll = Enemy("TrollChief_01", 4, 20), rat = Enemy("Rat_01", 8, 20);
    // Asks for target and attack in the same moment, because a script that only turns its target
    // without striking would not be enough.
    const auto comesToStrike = [&](Ref<HeroActor> actor, Ref<HeroActor> target) {
        AdvanceUntil([&] { return actor->ActionTargetActor() == target && actor->actorState->IsAttacking(); },
                     4);
    };
    // The points are given before the script starts, so that its first choice is already the
    // dealer.
    troll->AggroPointControl->AddPoint(200, *dealer);
    troll->HeroData->StartTactics("BattleMonster");
    comesToStrike(troll, dealer);

    SkillSpec& oath = Variant(Skill("IronOath"));
    oath.EffectHit = oath.CastingEffect = "None";
    oath.TargetBuffChance = 2;
    // The tanker stands 2 behind the troll's back, so the troll has to turn from the dealer to
    // reach it.
    PutBefore(troll, tanker, -2);
    Use(tanker, oath, troll);
    comesToStrike(troll, tanker);
    // The buff's name is written once small and once with a capital, and both must be understood.
    // The second condition looks at the tanker's target, which Use has set to the troll.
    EXPECT_TRUE(Holds(troll, "CheckMyBuff provoked") && Holds(tanker, "CheckTargetBuff Provoked"));
    EXPECT_FALSE(Holds(tanker, "CheckMyBuff Provoked"));
    troll->Tactics->StopTactics();

    dealer->TargetChange(troll);
    dealer->HeroData->StartTactics();
    comesToStrike(dealer, troll);
    BuffSpec& dust = Variant(Buff("Blinded"));
    // Much longer than the waits of 4, so the blindness is still on when the confusion is laid
    // over it. The dealer goes from the troll to the rat and then to its own tanker.
    dust.Duration = 60;
    dealer->AddBuff(dust, troll);
    comesToStrike(dealer, rat);
    BuffSpec& stench = Variant(Buff("Confused"));
    stench.Duration = 60;
    dealer->AddBuff(stench, troll);
    comesToStrike(dealer, tanker);
}

TEST_F(Skills, ABomberWhoArrivesHurtsThePartyAndOneWhoIsSilencedOnItsWayLives) {
    const Ref<HeroActor> hero = Friend("21_TinSoldier_01", 4, 20);
    // Returns the goblin as soon as it runs, so that the caller can still meddle with it before it
    // arrives.
    const auto send = [&] {
        const Ref<HeroActor> goblin = Enemy("BombGoblin_01", 7);
        goblin->Status.AccumAllActiveSkillCool(9);
        goblin->HeroData->StartTactics();
        AdvanceUntil([&] { return goblin->actorState->IsRunning(); });
        return goblin;
    };
    const Ref<HeroActor> loud = send();
    // A Ref turns false when its object is gone, which here means that the goblin went with its
    // bomb.
    AdvanceUntil([&] { return !loud; });
    EXPECT_EQ(HitsOn(hero), 1);

    const Ref<HeroActor> quiet = send();
    BuffSpec& hush = Variant(Buff("Silenced"));
    hush.Duration = 60;
    quiet->AddBuff(hush, hero);
    Advance(4);
    EXPECT_TRUE(quiet->AmIAlive);
    EXPECT_EQ(TakeReports().size(), 1u);
    // With the silence lifted the same goblin goes off after all, and the running count rises from
    // 1 to 2.
    quiet->buffControl->ClearDebuff();
    AdvanceUntil([&] { return !quiet; });
    EXPECT_EQ(HitsOn(hero), 2);

    hero->AddBuff(Buff("Bristling"), hero);
    const Ref<HeroActor> stung = send();
    Life(stung) = 1;
    // Ends on death or on disappearance, whichever comes first; the assert below tells the two
    // apart.
    AdvanceUntil([&] { return !stung || !stung->AmIAlive; });
    Advance(0.1);
    ASSERT_TRUE(stung) << "its own blast throws it, though the thorns have killed it";
    EXPECT_EQ(stung->actorState->type, HeroActorStateType::Down);
}

TEST_F(Skills, AShotStopsAtTheFirstUnlessItPierces) {
    const Ref<HeroActor> archer = Friend("38_Huntsman_01");
    const Ref<HeroActor> near = Enemy("TrollChief_01", 0), far = Enemy("TrollChief_01", 1);
    PutBefore(archer, near, 4);
    PutBefore(archer, far, 8);
    const auto shoot = [&](const SkillSpec& skill) {
        Use(archer, skill, far);
        // Waits for the arrow to appear first. Without this the next wait could end at once,
        // before anything was shot.
        AdvanceUntil([&] { return HasObject("Straight"); });
        AdvanceUntil([&] { return !HasObject("Straight") && archer->actorState->IsAttackable(); }, 2);
    };
    shoot(Variant(Skill("Bow")));
    // The far troll was the target, yet the near one at 4 stands in the way and takes the arrow.
    // The piercing shot then adds one to each, giving 2 and 1.
    EXPECT_EQ(std::pair(HitsOn(near), HitsOn(far)), std::pair(1, 0));
    shoot(Skill("PinningShot"));
    EXPECT_EQ(std::pair(HitsOn(near), HitsOn(far)), std::pair(2, 1));

    const Ref<HeroActor> other = Friend("11_RedHood_01", 0);
    PutBefore(archer, other, 5);
    archer->On(UnusualCondition::Confusion);
    Use(archer, Variant(Skill("Bow")), other);
    Advance(1.5);
    EXPECT_EQ(std::pair(HitsOn(archer), HitsOn(other)), std::pair(0, 1)) << "it does not shoot itself";
    Use(archer, Variant(Skill("Bow")), other);
    AdvanceUntil([&] { return HasObject("Straight"); });
    // The confusion ends while the arrow flies. Whom it may strike was settled when it was shot,
    // so the friend is hit a second time.
    archer->Off(UnusualCondition::Confusion);
    AdvanceUntil([&] { return !HasObject("Straight"); });
    EXPECT_EQ(HitsOn(other), 2) << "nobody can call back an arrow";
}

TEST_F(Skills, AGroundEffectOutlivesItsOwnerButNotItsRun) {
    const Ref<HeroActor> hero = Friend("21_TinSoldier_01", 4, 20);
    // Returns when the effect object exists, so that its owner can be killed or removed while the
    // rain still falls.
    const auto rain = [&] {
        const Ref<HeroActor> archer = Enemy("31_Wren_01");
        PutBefore(archer, hero, 2);
        Use(archer, Skill("ArrowRain"), hero);
        AdvanceUntil([&] { return HasObject("ArrowRain_01"); });
        return archer;
    };
    const Ref<HeroActor> slain = rain();
    slain->actionControl->StartPowerfullyHit(hero->Position(), 0, false, true);
    slain->CheckAsDead();
    AdvanceUntil([&] { return slain->isKilled; });
    AdvanceUntil([&] { return !slain; }, 4);
    EXPECT_EQ(HitsOn(hero), 6);
    // The rain gets one frame more than its owner to disappear.
    Frame();
    EXPECT_FALSE(HasObject("ArrowRain_01"));

    // Removal differs from death: the rain goes with its owner, so the count stays at 6. The lich
    // is removed right after its cast begins and must leave neither a hit nor a cast effect.
    HeroProcedure::RemoveHero(*rain()->HeroData);
    const Ref<HeroActor> lich = Enemy("Lich_01");
    Use(lich, Skill("GraveCold"), hero);
    HeroProcedure::RemoveHero(*lich->HeroData);
    Advance(1);
    EXPECT_EQ(HitsOn(hero), 6);
    EXPECT_FALSE(HasObject("ArrowRain_01"));
    EXPECT_FALSE(HasObject("Cast_01"));
}

TEST_F(Skills, AFingerKicksMonstersAndSetsOffBombs) {
    Object::Make("Gauge", screen->Owner()).Add<FingerKickGaugeGenerator>();
    FingerKickGaugeControl& gauge = *screen->FingerKickGauge;
    gauge.Init();
    const Ref<HeroActor> hero = Friend("11_RedHood_01"), mud = Enemy("Mudcrawler_01", 0),
                         goblin = Enemy("BombGoblin_01", 8);
    BombGoblinActorControl::AddBombSparkEffect(*goblin);
    goblin->CreatePickingNotiIndicator();
    mud->AddBuff(Buff("Bristling"), mud);
    WatchStage();
    // Aims 0.7 above the actor's position, at the body and not at the feet.
    const auto tap = [&](Ref<HeroActor> actor) {
        Tap(Vec2(UiProcedure::WorldToMainRenderTextureRelative(actor->Position() + Vec3(0, 0.7f, 0))));
    };

    const std::int64_t innkeepersLife = Game().User->Parameters.CurHP;
    tap(hero);
    tap(mud);
    // The loss follows the account level within a tenth and one point: at level 10 anything from 8
    // to 12 passes.
    EXPECT_NEAR(Lost(mud), Player().AccountData.AccountLevel, 0.1 * Player().AccountData.AccountLevel + 1);
    EXPECT_EQ(Game().User->Parameters.CurHP, innkeepersLife) << "thorns do not hurt a finger";
    EXPECT_EQ(gauge.Charges(), 99);
    Screenshot("kick");

    for (int kick = 1; kick <= 3; ++kick) {
        // Checked before each tap, so two kicks must leave the goblin unhurt and the third sets it
        // off. Each takes one charge, from 99 down to 96.
        EXPECT_TRUE(goblin->AmIAlive && Lost(goblin) == 0);
        tap(goblin);
    }
    EXPECT_FALSE(goblin->AmIAlive);
    EXPECT_EQ(Lost(hero), 0);
    EXPECT_EQ(gauge.Charges(), 96);
    AdvanceUntil([&] { return !goblin; });
    EXPECT_FALSE(Has("PickingIndicator(Clone)"));

    while (gauge.Charges() > 0)
        gauge.Use();
    tap(mud);
    // The count is still that of the first kick, so a tap on an empty gauge does not reach the
    // monster.
    EXPECT_EQ(mud->PickingCount, 1);
    gauge.UpdateGauge(2.5f);
    EXPECT_EQ(gauge.Charges(), 1);

    screen->IsAuto = true;
    EXPECT_FALSE(FingerKickProcedure::IsFingerBlockedByDungeonType(*mud));
    stage->TypeOfStage = StageType::Pvp;
    EXPECT_TRUE(FingerKickProcedure::IsFingerBlockedByDungeonType(*mud));
    // Set back so that the fixture ends with the kind of stage it began with.
    stage->TypeOfStage = StageType::Scenario;
}

} // namespace
} // namespace inn
