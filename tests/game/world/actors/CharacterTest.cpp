// What a character does by itself, outside any level.
#include "data/skills/SkillSpecs.h"
#include "engine/world/Figure.h"
#include "tests/game/support/ActorFixture.h"
#include "world/actors/looks/HeroActorBackgroundImage.h"

namespace inn {
namespace {

using Doing = HeroActorStateType;

// The flag is set once before IsDirty is cleared, so the second identical call and the clearing of
// bits 0x3 have nothing to change and must leave the status clean.
TEST(ActorStatusFlags, AreDirtyOnlyAfterAChangeAndCountMasksWhole) {
    ActorStatus status;
    status.SetIsPickable(true);
    status.IsDirty = false;
    status.SetIsPickable(true);
    status.SetFlag(0x3, false);
    EXPECT_FALSE(status.IsDirty);
    status.SetFlag(0x3, true);
    EXPECT_TRUE(status.IsDirty && status.MustGoDungeonGate());
    // Both bits of 0x3 and the pickable flag are set by now, yet only bit 0x1 comes through in the
    // value for saving.
    EXPECT_EQ(status.SavingRawFlag(), 0x1u);
}

// Time that passes before the first reset counts for nothing, so even 100 leaves the skill
// unready. After a reset, 2 + 2 = 4 is below the CoolTime of 5 and 6 is past it. The second round
// shows that a reset drops the surplus: with the 1 left over from 6, the count would reach 5 after
// two updates.
TEST(ActorStatusFlags, SkillsCoolDownFromTheirReset) {
    SkillSpec skill;
    skill.SkillName = "Fireball";
    skill.Type = SkillType::Active;
    skill.CoolTime = 5;
    ActorStatus status;
    status.Update(100);
    EXPECT_FALSE(status.IsSkillCoolDowned(skill));
    for (int use = 0; use < 2; ++use) {
        status.ResetSkillCool(skill);
        status.Update(2);
        status.Update(2);
        EXPECT_FALSE(status.IsSkillCoolDowned(skill));
        status.Update(2);
        EXPECT_TRUE(status.IsSkillCoolDowned(skill));
    }
}

class ACharacter : public ActorFixture {
protected:
    Doing State() const { return actor.actorState->type; }
    int FramesUntilItStands() {
        return FramesUntil([&] { return State() == Doing::Stand; });
    }
    // Looked up anew on each call, so a test sees what the figure wears at that moment; a colour
    // needed for later comparison has to be copied.
    const Material& Looks() const { return *actor.Owner().GetInChildren<Figure>()->SharedMaterial; }

    // Must stay above the two references below it: members are initialised in the order of their
    // declaration, and both read from actor.
    HeroActor& actor = MakeActor();
    HeroActorMoveControl& move = *actor.moveControl;
    HeroActorActionControl& act = *actor.actionControl;
};

TEST_F(ACharacter, GoesAtItsSpeedAndEndsExactlyOnItsTarget) {
    move.SetWalkDirectTargetPosition({0, 0, 2});
    // At 60 frames a second, the way of 2 less 0.1 is walked at WalkSpeed, and one more frame ends
    // it on the target. A speed of 1.9 would give 60 + 1 = 61 frames.
    EXPECT_NEAR(FramesUntilItStands(), (2 - 0.1) / actor.HeroActorSpec->WalkSpeed * 60 + 1, 1.5);
    EXPECT_EQ(actor.Position(), Vec3(0, 0, 2));

    // Whatever the direction, also close behind it, it does not circle the target.
    for (const Vec3 target : {Vec3(0, 0, 1.7f), Vec3(-3, 0, 1), Vec3(-2.7f, 0, 1.2f), Vec3(4, 0, -2)}) {
        // Each run starts where the last one ended. The first target lies 0.3 behind the character
        // and the third about 0.36 from the second, close enough for a wide turn to miss them.
        move.SetRunDirectTargetPosition(target);
        EXPECT_LT(FramesUntilItStands(), 180);
        EXPECT_EQ(actor.Position(), target);
    }
}

TEST_F(ACharacter, PassesWaypointsWithoutStoppingAndHoldsWhilePaused) {
    move.SetWalkDirectTargetPosition({0, 0, 1});
    move.AddTargetPosition({1, 0, 1});
    move.AddTargetPosition({1, 0, 2});
    // Kept to compare by identity: a stop at a waypoint would replace the state object, and the
    // wait below would then end short of (1, 0, 2).
    const auto walk = actor.actorState;
    Advance(0.5);
    const Vec3 paused = actor.Position();
    actor.Status.SetIsPaused(true);
    Advance(1);
    EXPECT_EQ(actor.Position(), paused);

    actor.Status.SetIsPaused(false);
    FramesUntil([&] { return actor.actorState != walk; });
    EXPECT_EQ(actor.Position(), Vec3(1, 0, 2));
}

TEST_F(ACharacter, TurnsTheShorterWay) {
    move.SetRotateTargetAngle({-1, 0, 0});
    EXPECT_EQ(State(), Doing::TurnL);
    Frame();
    // A left turn from yaw 0 wraps to just under 360, while a turn the long way round would give a
    // small yaw here. The limit of 340 also allows at most 20 degrees in the first frame.
    EXPECT_GT(YawOf(actor.Forward()), 340);
    FramesUntilItStands();
    EXPECT_NEAR(YawOf(actor.Forward()), 270, 0.1);
    EXPECT_EQ(actor.Position(), Vec3(0));
}

TEST_F(ACharacter, EndsATurnTowardsWhatIsStraightAhead) {
    // The goal lies at yaw 0 or a hair to either side, where angles jump between 360 and 0.
    // Starting level with it, right of it and left of it covers each approach to that seam; what
    // is checked is that the turn ends.
    for (const float yaw : {0.f, 20.f, 340.f})
        for (const float aside : {-1e-4f, 0.f, 1e-4f}) {
            move.ImmediateRotate(yaw);
            move.SetRotateTargetAngle({aside, 0, 5});
            FramesUntilItStands();
        }
}

TEST_F(ACharacter, MovesAgainAfterFlinchingUnderAFinger) {
    actor.ChangeState(Doing::Stand);
    for (int tap = 0; tap < 2; ++tap) {
        Advance(0.25);
        act.StartPickingAnimation(false);
    }
    // Shows that the taps did interrupt the standing clip, without which the last check would
    // prove nothing.
    EXPECT_FALSE(act.IsPlaying("Stand_01"));
    Advance(1);
    EXPECT_TRUE(act.IsPlaying("Stand_01"));
}

TEST_F(ACharacter, BacksIntoAChairDrinksThereAndGetsUp) {
    move.SitBegin({0, 0, -1});
    FramesUntil([&] { return actor.actorState->IsSat(); });
    EXPECT_EQ(actor.Position(), Vec3(0, 0, -1));

    act.DrinkingMotionBegin();
    EXPECT_TRUE(actor.actorState->IsDrinking());
    // Drinking ends by itself and returns to sitting, after more than 60 frames.
    EXPECT_GT(FramesUntil([&] { return actor.actorState->IsSat(); }), 60);

    move.StandUpFromChairBegin({0, 0, 0});
    FramesUntilItStands();
    EXPECT_EQ(actor.Position(), Vec3(0));
}

TEST_F(ACharacter, IsAwakeHoweverItLeavesItsBed) {
    const std::function<void()> waysOut[] = {[&] { act.StandUpFromBedBegin(); }, [&] { move.Stop(); }};
    for (const auto& leave : waysOut) {
        actor.ChangeState(Doing::SleepL);
        // The flag does not come with the change of state but more than 10 frames later, so the
        // test waits for it before leaving the bed.
        EXPECT_GT(FramesUntil([&] { return actor.Status.IsSleeping(); }), 10);
        leave();
        FramesUntilItStands();
        EXPECT_FALSE(actor.Status.IsSleeping());
    }
}

TEST_F(ACharacter, StandsAgainAfterShortStatesEvenWithoutTheirClip) {
    for (const Doing type : {Doing::Idle, Doing::Hit, Doing::Teleport, Doing::BattleCry}) {
        actor.ChangeState(type);
        EXPECT_GT(FramesUntilItStands(), 10) << ToText(type);
    }
    // With the clip gone there is no length to wait for, so the idle state must give up after a
    // single frame instead of lasting forever.
    HeroActor::DeleteAnimationClip(*act.Animation, "Idle_01");
    act.IdleMotionBegin();
    EXPECT_EQ(FramesUntilItStands(), 1);
}

TEST_F(ACharacter, FliesBackWhenStruckDownAndTakesUpItsScriptAgain) {
    actor.Tactics->StartTactics("JustStay", true);
    actor.Status.SetIsActiveSkillUsable(true);
    act.StartPowerfullyHit({0, 0, 1}, 3, false, true);
    EXPECT_TRUE(actor.Tactics->IsSuspended());
    EXPECT_FALSE(actor.Status.IsActiveSkillUsable());

    FramesUntilItStands();
    EXPECT_NEAR(actor.Position().z, -1, 1e-4);
    EXPECT_FALSE(actor.Tactics->IsSuspended());
    // Compares the field and not the accessor, so anything but exactly 1 after the lock and its
    // release fails.
    EXPECT_EQ(actor.Status.FlagIsActiveSkillUsable, 1);
}

TEST_F(ACharacter, FlinchesInRealTimeUnderAnActiveSkill) {
    // Scaled time stands still from here on. The hit started with true still runs out, while the
    // one started with false is stuck in its state after two seconds.
    Time().SetScale(0);
    act.StartHit(true);
    EXPECT_GT(FramesUntilItStands(), 10);
    act.StartHit(false);
    Advance(2);
    EXPECT_EQ(State(), Doing::Hit);
}

TEST_F(ACharacter, SlidesIntoAFusionUntilItIsDone) {
    act.FusionMotionBegin(FusionMotionType::Right);
    FramesUntil([&] { return actor.Status.IsFusionMoveBegun(); });
    Advance(1);
    actor.Status.SetIsFusionMoveDone(true);
    // The second after the end must add nothing: the distance stays that of one second at
    // FusionMoveSpeed, not two.
    Advance(1);
    EXPECT_NEAR(actor.Position().x, -actor.HeroActorSpec->FusionMoveSpeed, 0.05);
}

TEST_F(ACharacter, UsesUpShieldsInTheirOrderBeforeItIsHurt) {
    // The assignment yields the field itself, so hp follows every later change to CurHP.
    std::int64_t& hp = actor.HeroData->Parameters.CurHP = 100;
    actor.Shield = {{.value = 0.5f}, {.value = 30}, {.value = 50}};
    // The shields hold 80.5 together, so 60 leaves 20.5. The next 30 uses that up and 9.5 gets
    // through; 100 - 9.5 = 90.5 becomes 90 in whole points.
    actor.Damage(60);
    EXPECT_EQ(hp, 100);
    EXPECT_EQ(actor.Shield.size(), 2u);
    EXPECT_EQ(actor.GetShield(), 20.5f);
    actor.Damage(30);
    EXPECT_EQ(hp, 90);
    actor.Damage(1000);
    EXPECT_EQ(hp, 0);
    // Damage stops at 0 and leaves AmIAlive alone, so death has to be settled by the caller.
    EXPECT_TRUE(actor.AmIAlive);
}

TEST_F(ACharacter, WearsItsConditionAgainAfterATapAndAlone) {
    const HeroActor& twin = MakeActor();
    const Colour own = Looks().Colour("_OutlineColor"), burning{1, 0.6f, 0}, red{1, 0, 0};
    actor.WearBurn();
    actor.MaterialControl.OutlineControl.ShowPickingOutlineWithDuration(red, 0.4f, 0);
    EXPECT_EQ(Looks().Colour("_OutlineColor"), red);
    // The red outline lasts 0.4, so it is over by now, and what returns is the burn's colour, not
    // the original one.
    Advance(0.5);
    EXPECT_EQ(Looks().Colour("_OutlineColor"), burning);
    // A second actor of the same kind must keep its plain colour, which fails if the burn is
    // written into a material they share.
    EXPECT_EQ(twin.Owner().GetInChildren<Figure>()->SharedMaterial->Colour("_Color"), Colour());

    actor.RemovePoison();
    EXPECT_EQ(Looks().Colour("_OutlineColor"), own);
    EXPECT_EQ(Looks().Colour("_Color"), Colour());
}

TEST_F(ACharacter, BecomesAStillSilhouetteOnceItIsBroughtIn) {
    // Both callbacks capture by reference, so the change to isComing below reaches the routine
    // that is already running.
    bool isComing = true;
    actor.Start(HeroActorBackgroundImage::SetHeroActorAsBackgroundImgage([&] { return isComing; },
                                                                         [&] { return Ref(actor); }));
    Frame();
    EXPECT_EQ(Looks().Shader, "");
    isComing = false;
    Advance(0.1);
    EXPECT_EQ(Looks().Shader, "Unlit/Color");
    EXPECT_EQ(Looks().Colour("_Color"), HeroActorBackgroundImage::GrayColor);
    EXPECT_FALSE(act.Animation->IsEnabled());
}

} // namespace
} // namespace inn
