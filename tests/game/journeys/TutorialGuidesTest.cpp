// The guides and effects that the six tutorials have no use for, in tutorials of the tests' own.
#include "app/GlobalObjectHolder.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "engine/world/Collider.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "quests/tutorial/guides/TutorialIndicator.h"
#include "quests/tutorial/guides/TutorialSimpleBoxDescUiController.h"
#include "shell/topbar/MainTopPanel.h"
#include "shell/tutorials/TutorialSteps.h"
#include "social/chat/windows/ChatUIController.h"
#include "tests/game/journeys/JourneyFixture.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"

namespace inn {
namespace {

class TutorialGuides : public JourneyFixture {
protected:
    void EnterInnAt(std::string tutorial) {
        Seed([=](server::Account& account) { account.Info.CurrentTutorialName = tutorial; });
        EnterInn();
    }
    static void Begin(steps::Step only) {
        Tutorials().TutorialMap["Test"] = [only] { return TutorialData{{only}}; };
        TutorialManager::ActivateTutorialObjectAndStart("Test");
    }
    static bool IsOver() { return !Tutorials().IsPlayingTutorial(); }
    Vec2 PlaceOf(const Object& object) { return Vec2(Find("TutorialManager").ToLocal(object.Position())); }
};

TEST_F(TutorialGuides, BoxesConvertersAndBannersLeadOn) {
    EnterInnAt("");
    Object& shop = Find("MenuCategory_CashShop");
    const Ref<TutorialSimpleBoxDescUiController> box = Tutorials().SimpleBoxDescController;
    const Sprite& frame = Find<Sprite>("SimpleBoxDescController/Box");

    // Twice: a tap completes one step, and only once the words are there.
    for (int time = 0; time < 2; ++time) {
        Begin([&] {
            box->ShowWithDescription(shop, {160, 160}, "Heroes are hired here, for gems or for nothing.",
                                     -300);
        });
        Tap(Vec2{0, 0});
        Advance(0.4);
        Screenshot("described");
        EXPECT_FALSE(IsOver());
        EXPECT_NEAR(PlaceOf(frame.Owner()).x, PlaceOf(shop).x, 1);
        Tap(Vec2{0, 0});
        EXPECT_TRUE(IsOver());
        EXPECT_EQ(Tutorials().SequenceIndex(), 1);
        EXPECT_EQ(frame.Alpha, 0);
    }

    int taps = 0;
    const ColliderTransform area = TutorialManager::GetColliderTransform(shop, false);
    Begin([&] {
        box->ShowOnlyBox(shop, {160, 160});
        Tutorials().ClickConverterManager->AddClickConverter(shop, area, [&] { ++taps; });
    });
    Advance(0.4);
    EXPECT_EQ(frame.Alpha, 1);
    const Vec2 place = PlaceOf(*area.ColliderObject);
    Tap(place);
    Tap(place);
    EXPECT_FALSE(TopWindow()); // the shop would say that it is locked
    EXPECT_NEAR(shop.LocalScale().x, 1, 0.001);
    shop.SetActive(false);
    Tap(place);
    shop.SetActive(true);
    Tutorials().ClickConverterManager->Clear();
    box->HideBox();
    Advance(0.2);
    Tap(place);
    EXPECT_EQ(taps, 2);
    EXPECT_EQ(frame.Alpha, 0);

    Begin([] { TutorialManager::ShowLevelUpMsgAndWaitUntilMsgHidden(2); });
    Advance(0.5);
    EXPECT_FALSE(IsOver());
    AdvanceUntil(IsOver);
}

TEST_F(TutorialGuides, ASwipeIsTakenAtThePaceOfTheHandThatShowsIt) {
    EnterInnAt("");
    for (const float way : {-430.0f, 430.0f}) {
        Begin(way < 0 ? steps::SwipeLeft : steps::SwipeRight);
        constexpr int frames = 36;
        Press({-way / 2, -70});
        for (int frame = 0; frame < frames; ++frame)
            Drag({way / frames, 0});
        Release();
        AdvanceUntil(IsOver, 2);
    }
}

TEST_F(TutorialGuides, AStoryLeavesInViewWhatItSpeaksOf) {
    EnterInnAt("");
    Begin(steps::Dialog("Tutorial_Scenario_22")); // "Open the inn's menu"
    Settle();
    Screenshot("menu_in_view");
    const Object& screen = Find("TutorialManager");
    EXPECT_GT(BoundsOf(Find("ScriptBg"), screen).Min.y, BoundsOf(Find("MenuCategory_Inn"), screen).Max.y);
}

TEST_F(TutorialGuides, ADialogStaysLightWhileTheArrowPointsAtItsButton) {
    EnterInnAt("");
    const auto isDark = [this] {
        Advance(0.2);
        return Find<Sprite>("ClickIndicatorOnUI/ShadeAbove").Visible;
    };
    Begin(steps::PointAt([this] { return Ref(Find("MapSign")); }, steps::Complete));
    EXPECT_TRUE(isDark());
    UiWinSimpleConfirm::CreateB1("To be read first", {});
    Settle();
    Begin(steps::PointAt<UiWinSimpleConfirm>("OKButton", [](UiWinSimpleConfirm&) { steps::Complete(); }));
    EXPECT_FALSE(isDark());
    Screenshot("dialog_pointed_at");
}

TEST_F(TutorialGuides, AStoryThatGoesWithTheWindowBelowItCountsAsTold) {
    EnterInnAt("");
    UiWinSimpleConfirm::CreateB1("Open as the story begins", {});
    Settle();
    const Ref<UiWindow> below = TopWindow();
    Begin(steps::Dialog("Tutorial_Scenario_05"));
    below->Hide();
    AdvanceUntil(IsOver, 1);
    EXPECT_EQ(Time().Scale(), 1);
}

TEST_F(TutorialGuides, LayersComeAndGoAndBodiesHaveTouchAreas) {
    EnterInnAt("");
    TutorialManager& stage = Tutorials();
    Begin([&] {
        stage.StartFadeOutUsingFader(0.5f, 0.8f);
        stage.SetBlackTexture(0.5f);
        stage.Flash({1, 0, 0, 1});
    });
    AdvanceUntil([&] { return stage.FlashTexture->Alpha == 1; }, 0.2);
    Advance(0.6);
    EXPECT_FLOAT_EQ(stage.ClickShieldFader->Alpha, 0.8f);
    EXPECT_EQ(stage.BlackTexture->Alpha, 1);
    EXPECT_EQ(stage.FlashTexture->Alpha, 0);
    stage.StopFadeOutAfterFrames(3);
    stage.ClearBlackTexture(0.5f);
    stage.GenHitEffectsOnHero();
    EXPECT_TRUE(stage.ClickShieldFader->Visible);
    AdvanceUntil(IsOver, 1.1);
    EXPECT_FALSE(stage.ClickShieldFader->Visible);
    EXPECT_EQ(stage.BlackTexture->Alpha, 0);

    Object& thing = Find("LeftSwipeStartPosition");
    EXPECT_THROW(TutorialManager::GetColliderTransform(thing, true), std::invalid_argument);
    CapsuleCollider& capsule = thing.Add<CapsuleCollider>();
    capsule.Radius = 10;
    capsule.Height = 50;
    for (const auto& [axis, size] : {std::pair(CapsuleAxis::X, Vec3{50, 20, 0}),
                                     {CapsuleAxis::Y, {20, 50, 0}},
                                     {CapsuleAxis::Z, {20, 20, 0}}}) {
        capsule.Axis = axis;
        EXPECT_EQ(TutorialManager::GetColliderTransform(thing, true).Size, size);
    }
}

TEST_F(TutorialGuides, TheTopBarStaysLockedInAFightAndTheWayLeadsOutOfItsResult) {
    EnterInnAt("Tutorial3");
    const auto& dungeon = SceneObjects().ScenarioDungeonBehaviourHandler;
    FollowGuidesUntil([this] {
        return !Tutorials().ClickEater->IsActive() && TopWindow() && As<UiWinStoryPlayer>(*TopWindow());
    });
    FollowGuidesUntil([&] { return !TopWindow() && !dungeon->AllEnemyList().empty(); });
    MainTopPanel::Instance->OnBuyGoldClicked();
    EXPECT_FALSE(TopWindow());
    Tap("ChatLine/Bubble");
    EXPECT_FALSE(MainTopPanel::Instance->ChatBar->CloseChatWindow());
    for (const Ref<HeroActor>& monster : dungeon->AllEnemyList()) {
        ASSERT_TRUE(TutorialManager::CheckHeroActorHitBox(monster));
        Tutorials().Start(TutorialManager::GenHitEffectsRandomlyOnce(monster));
    }

    FollowGuidesUntil([] { return Tutorials().ClickIndicatorOnUI->Indicator->IsRunning(); });
    UiWinSimpleConfirm::CreateB1("In the way", {});
    UiWinSimpleConfirm::CreateB1("In the way, too", {});
    Begin([] { Tutorials().DoSomethingComplexUntilUiWinPopUpScenarioDungeonResultIsClosed(); });
    FollowTutorials();
    Settle();
    EXPECT_FALSE(TopWindow());
}

} // namespace
} // namespace inn
