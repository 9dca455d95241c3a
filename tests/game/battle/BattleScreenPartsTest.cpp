// What battle lends to a run: its queue, its gauges and icons, and its camera moves.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "battle/BattleEventManager.h"
#include "battle/cameras/BattleCameras.h"
#include "battle/kick/FingerKickGauge.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "battle/skills/SkillMoves.h"
#include "battle/skills/SkillRangeProjector.h"
#include "battle/widgets/BuffIcons.h"
#include "battle/widgets/ManaGauge.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "tests/game/support/BattleFixture.h"
#include "world/views/MainViewTargetGroupController.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using testing::ElementsAre;

// Puts the battle's interface parts on the live stage and drives them by hand: the event queue,
// the mana gauge, the row of buff icons and the kick gauge. Put builds a part from its prefab
// inside the current view, and the tests then call it directly and read what it shows. A second,
// lighter fixture needs no battle and moves cameras and a meteor through the engine's clock alone.
class BattleScreenParts : public BattleFixture {
protected:
    template <class T> T& Put(const char* path, Vec2 place) {
        Object& view = MainViewTargetGroupController::Instance->GetCurrnetViewTexture()->Owner();
        T& part = *Instantiate<T>(path, Object::Make("Place", view));
        // Moves the holder instead of the part, so the part keeps whatever offset its prefab gives
        // it.
        part.Owner().Parent()->SetLocalPosition(Vec3(place, 0));
        // The word template is required because the type of part depends on T. Raising every
        // widget by the same 100 puts the part above the stage and keeps the order within it.
        for (const Ref<Widget>& widget : part.Owner().template GetAllInChildren<Widget>(Search::All))
            widget->Depth += 100;
        return part;
    }
};

// Turns a plain function into a battle event, so a test can see when the queue runs it. The
// function is moved in, and the event owns it until it has been processed.
struct CallingEvent : BattleEventBase {
    explicit CallingEvent(std::function<void()> call)
        : BattleEventBase({}, StageType::Scenario), call(std::move(call)) {}
    void Process(GameInstance&) override { call(); }
    std::function<void()> call;
};

// Events wait, without being lost, while the game has not started. Once it has, one frame empties
// the queue, including the event that the first one posts while it runs; that one goes to the end,
// after the second.
TEST_F(BattleScreenParts, EventsRunInTheNextFrameInTheOrderOfPosting) {
    const auto post = [](std::function<void()> call) {
        SceneObjects().BattleEventManager->Add(std::make_unique<CallingEvent>(std::move(call)));
    };
    std::string order;
    post([&] {
        order += "first ";
        post([&] { order += "third"; });
    });
    post([&] { order += "second "; });
    Game().IsGameStarted = false;
    Frame();
    EXPECT_EQ(order, "");
    Game().IsGameStarted = true;
    Frame();
    EXPECT_EQ(order, "first second third");
}

TEST_F(BattleScreenParts, ManaMayRunIntoDebtAndIconsCloseTheirGaps) {
    const Ref<HeroActor> hero = Friend("11_RedHood_01");
    WatchStage();
    ManaGauge& mana = Put<ManaGauge>("UI2/Battle/ManaGauge", {-150, 300});
    const ProgressBar& bar = *mana.Owner().GetInChildren<ProgressBar>();
    mana.Init(hero->HeroData);
    mana.AddManaWithAnimation(40);
    mana.UseMana(100);
    // The balance goes 40, then -60, then -10. The bar shows 0 for a debt, but the debt itself is
    // kept: the next 60 brings 50 and half a bar, not 60. The 500 after that stops at 100.
    mana.AccumMana(50);
    EXPECT_EQ(bar.Value, 0);
    mana.AccumMana(60);
    EXPECT_FLOAT_EQ(bar.Value, 0.5f);
    mana.AccumMana(500);
    EXPECT_EQ(mana.ManaCount(), 100);
    mana.SetFullGauge();

    BuffIconGroupControl& row = Put<BuffIconGroupControl>("UI2/Battle/BuffIcons", {-150, 340});
    row.Init(hero->HeroData.get());
    hero->buffIconController = row;
    const auto shown = [&] {
        std::vector<std::string> names;
        // An icon without a buff yields an empty name, so the list keeps its length and shows
        // where the gaps are.
        for (const Ref<BuffIcon>& icon : row.BuffIcons)
            names.emplace_back(icon->Shown() ? icon->Shown()->UniqueName : "");
        return names;
    };
    for (const char* const name : {"Bristling", "StandingFast", "Warded", "Silenced"})
        hero->AddBuff(Buff(name), {});
    Advance(4);
    row.Follow(*hero, 0);
    EXPECT_THAT(shown(), ElementsAre("Bristling", "StandingFast", "Warded"));
    // Half of StandingFast is left after 4 seconds, so it lasts about 8.
    EXPECT_NEAR(row.BuffIcons[1]->RemainingShare(), 0.5f, 0.01f);

    FingerKickGaugeControl& kicks =
        Put<FingerKickGaugeControl>("UI2/FingerKickGauge/FingerKickGauge", {0, 420});
    // From here to the screenshot nothing is compared; these parts are set up to be seen in the
    // picture.
    kicks.Init();
    kicks.Use();
    SceneObjects().SkillRangeProjector->ShowRangeCircle(3, 100);
    SceneObjects().SkillRangeProjector->SetPosition(hero->Position() + Vec3(0, 10, 0),
                                                    YawOf(hero->Forward()));
    SkillRangeDebugDrawer::DebugDrawSkillRange(*hero, Skill("Dragon_01_Skill_01"));
    Screenshot("parts");

    // At 5.1 seconds Bristling has run out, and the other two move up one place each.
    Advance(1.1);
    row.Follow(*hero, 0);
    EXPECT_THAT(shown(), ElementsAre("StandingFast", "Warded", ""));
    // Takes the older of the two remaining buffs, so the 1 is not a position counted from zero.
    // The row closes up without another call to Follow.
    hero->buffControl->Remove(BuffType::Buff, 1);
    EXPECT_THAT(shown(), ElementsAre("Warded", "", ""));
}

class BattleMoves : public EngineFixture {};

TEST_F(BattleMoves, TheCameraDrawsBackAtADeathAndTurnsRoundAtARebirth) {
    Object& camera = Object::Make("Camera");
    const Vec3 home{1, 2, 3};
    camera.SetPosition(home);
    DeathRebirthCameraMover mover(camera);
    mover.MoveForDeath();
    Advance(1.1);
    EXPECT_EQ(camera.Position(), Vec3(1, 2, 0));
    mover.MoveForRebirth();
    Advance(1.1);
    // Breaks off a second death move halfway. The rebirth must end at the place from before the
    // first death, within 0.6 seconds, and not take the halfway point for home.
    mover.MoveForDeath();
    Advance(0.5);
    mover.MoveForRebirth();
    Advance(0.6);
    EXPECT_FALSE(mover.IsMoving());
    EXPECT_EQ(camera.Position(), home);
}

TEST_F(BattleMoves, TheCameraReturnsInAnArcWhileTimeStandsStill) {
    MeteoMove& host = Object::Make("Host").Add<MeteoMove>();
    Object& camera = Object::Make("Camera");
    SkillCameraRestoreMover mover(camera);
    mover.Init({0, 0, 8}, FromEuler({0, 90, 0}), {});
    // With the scale at 0 the routine can get on only by unscaled time. The host merely lends a
    // component to run it on.
    Time().SetScale(0);
    host.Start(mover.Restore());
    Advance(0.1);
    // The way begins and ends at x = 0, so an x above 1.5 shows the arc; a straight return would
    // never leave 0.
    EXPECT_GT(camera.Position().x, 1.5f);
    Advance(0.3);
    EXPECT_EQ(camera.Position(), Vec3(0, 0, 8));
}

TEST_F(BattleMoves, AMeteorBurstsWhereItLands) {
    Object& meteor = Object::Make("Meteor");
    meteor.SetEulerAngles({-90, 0, 0});
    MeteoMove& fall = meteor.Add<MeteoMove>();
    fall.speed = 10;
    fall.startHeight = 5;
    fall.boomEffect = Ref<Object>(Object::Make("Boom"));
    Advance(0.6);
    EXPECT_FALSE(Has("Meteor"));
    // At speed 10 a fall of 5 takes half a second. The burst sits exactly at -5, not at the -6
    // that 0.6 seconds of falling would reach.
    EXPECT_FLOAT_EQ(Find("Boom(Clone)").Position().y, -5);
    Advance(5);
    EXPECT_FALSE(Has("Boom(Clone)"));
}

} // namespace
} // namespace inn
