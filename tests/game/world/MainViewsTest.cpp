#include "app/GlobalObjectHolder.h"
#include "tests/game/world/MainScreenFixture.h"

#include "shell/menu/MenuControl.h"
#include "ui/procedures/UiProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/views/PanelDragHandler.h"

#include <gmock/gmock.h>

namespace inn {

class MainViews : public MainScreenFixture {
protected:
    // Where a view stands on the screen, in widths of a view from the middle.
    float PlaceOf(ScreenType type) {
        return Views().GetView(type).Owner().Position().x * Root::UnitsInWorldUnit / ViewBase::Width;
    }
    bool IsOn(ScreenType type) { return Views().GetView(type).Owner().IsActive(); }
};

using enum ScreenType;

TEST_F(MainViews, StandInARing) {
    // Each way is the shorter one, and leads past the end: the view that comes is beside the current one.
    struct Way {
        ScreenType To;
        float ComesFrom;
    };
    for (const Way way : {Way{ScenarioDungeon, 1},
                          {Exploration, 1},
                          {Inn, 1},
                          {Exploration, -1},
                          {ScenarioDungeon, -1},
                          {Inn, -1}}) {
        const ScreenType from = Current();
        Views().ChangeViewTo(way.To);
        EXPECT_FLOAT_EQ(PlaceOf(way.To), way.ComesFrom) << ToText(from) << " to " << ToText(way.To);
        EXPECT_TRUE(IsOn(from) && IsOn(way.To));
        Advance(0.6);
        EXPECT_EQ(Current(), way.To);
        EXPECT_EQ(PlaceOf(way.To), 0);
        EXPECT_FALSE(IsOn(from));
    }
}

TEST_F(MainViews, TellOfEachChangeOnce) {
    std::vector<std::string> told;
    Views().OnViewChangedHandler +=
        [&](ScreenType type) { told.push_back("always " + std::string(ToText(type))); };
    Views().AddViewChangedVolatileCallback(
        [&](ScreenType type) { told.push_back("once " + std::string(ToText(type))); });
    Views().ChangeViewTo(Exploration);
    Views().ChangeViewTo(ScenarioDungeon); // is dropped: the first is still on its way
    Advance(0.6);
    Views().ChangeViewTo(Exploration); // is there already
    Views().BlockSwipe();
    Views().ChangeViewTo(Inn);
    EXPECT_THAT(told, testing::ElementsAre("once Exploration", "always Exploration", "always Exploration"));
}

TEST_F(MainViews, TakeTheirMenuAlong) {
    MainMenu& menu = *SceneObjects().InnBottomMenu;
    Views().ChangeToNextLeftView(false);
    EXPECT_FALSE(menu.MenuStatus());
    Views().ChangeToNextRightView(false);
    EXPECT_TRUE(menu.MenuStatus());
}

TEST_F(MainViews, FollowAFinger) {
    Press(Vec2(200, 0));
    Drag({-60, 0});
    EXPECT_TRUE(IsOn(ScenarioDungeon));
    EXPECT_LT(PlaceOf(Inn), 0);
    Drag({90, 0}); // back and past the middle
    EXPECT_TRUE(IsOn(Exploration));
    Release();
    Advance(0.3);
    EXPECT_EQ(PlaceOf(Inn), 0);
    EXPECT_FALSE(IsOn(ScenarioDungeon) || IsOn(Exploration));

    Press(Vec2(200, 0));
    for (int i = 0; i < 12; ++i)
        Drag({-60, 0}); // twice as far as a change needs: one press changes one view
    Release();
    Advance(1);
    EXPECT_EQ(Current(), ScenarioDungeon);
}

TEST_F(MainViews, StandOnBothSidesOfTheInnAfterTheWayHomePastAMap) {
    Views().ChangeToNextRightView(false);
    Views().ChangeToNextRightView(false);
    Views().ReturnToInn();
    Advance(0.6);
    ASSERT_EQ(Current(), Inn);
    Press(Vec2(200, 0));
    Drag({90, 0});
    EXPECT_FLOAT_EQ(PlaceOf(Exploration), PlaceOf(Inn) - 1);
}

TEST_F(MainViews, LetTheInnScrollBetweenItsEnds) {
    AddRooms(5);
    const float start = InnCamera().Position().y;
    Press(Vec2(0, 0));
    Drag({0, -128}); // a tenth of the screen
    EXPECT_NEAR(InnCamera().Position().y, start + 2.625f, 0.01f);
    EXPECT_FALSE(SceneObjects().InnBottomMenu->MenuStatus());
    for (int i = 0; i < 30; ++i)
        Drag({0, -128});
    EXPECT_FLOAT_EQ(InnCamera().Position().y, 52.5f);
    Release();
    Advance(1);
    EXPECT_FLOAT_EQ(InnCamera().Position().y, 33.75f) << "the roof";
    EXPECT_TRUE(SceneObjects().InnBottomMenu->MenuStatus());
}

TEST_F(MainViews, StandStillWhereARestingFingerLetsGo) {
    AddRooms(5);
    Press(Vec2(0, 0));
    Drag({0, -40});
    Advance(0.2);
    const float height = InnCamera().Position().y;
    Release();
    Advance(1);
    EXPECT_EQ(InnCamera().Position().y, height);
    EXPECT_TRUE(SceneObjects().InnBottomMenu->MenuStatus());
}

TEST_F(MainViews, LetTheWheelScrollTheInn) {
    AddRooms(5);
    Tap(Vec2(0, 0));
    Advance(1);
    const float start = InnCamera().Position().y;
    TurnWheel(2);
    Advance(0.6);
    EXPECT_NEAR(InnCamera().Position().y, start + 220 * 26.25f / 1280, 0.05f);
    EXPECT_TRUE(SceneObjects().InnBottomMenu->MenuStatus());
}

TEST_F(MainViews, GoWhereAFlickPointsWhateverWasDraggedBefore) {
    Press(Vec2(0, 0));
    Drag({140, 0});
    Drag({140, 0});  // nearly a change
    Drag({-230, 0}); // a flick back, which leaves the finger on the right
    Advance(0.6);
    EXPECT_EQ(Current(), ScenarioDungeon);
}

TEST_F(MainViews, LetAFlingRunOutWhileAnotherIsShown) {
    AddRooms(5);
    Press(Vec2(0, 0));
    Drag({0, -20});
    Release();
    Views().ChangeToNextLeftView(false);
    Advance(6);
    const float height = InnCamera().Position().y;
    Views().ChangeToNextRightView(false);
    Advance(1);
    EXPECT_EQ(InnCamera().Position().y, height);
}

TEST_F(MainViews, AreTappedWhereAFingerCameDownUnlessItHasPulledAtThem) {
    std::vector<float> taps;
    MainUiConnector::Instance->CameraDragHandler->OnClickedEvent +=
        [&](Vec2 place) { taps.push_back(place.x); };
    for (const float way : {2, 6}) { // 3 and 9 pixels, of which it goes back all but 3
        Press(Vec2(0, 0));
        Drag({way, 0});
        Drag({2 - way, 0});
        Release();
    }
    EXPECT_THAT(taps, testing::ElementsAre(540));
}

TEST_F(MainViews, AreTappedWhereEachThumbIs) {
    std::vector<float> taps;
    MainUiConnector::Instance->CameraDragHandler->OnClickedEvent +=
        [&](Vec2 place) { taps.push_back(place.x); };
    Press(Vec2(-200, 0), 0);
    Press(Vec2(200, 0), 1);
    Drag({0, 2}, 0); // neither holds quite still
    Drag({0, 2}, 1);
    Release(0);
    Release(1);
    EXPECT_THAT(taps, testing::ElementsAre(240, 840));

    Press(Vec2(-200, 0), 0);
    Drag({0, 60}, 0);
    Press(Vec2(200, 0), 1);
    Drag({0, 60}, 0);
    Release(0);
    Release(1);
    EXPECT_THAT(taps, testing::ElementsAre(240, 840, 840)) << "A drag is no tap.";
}

TEST_F(MainViews, HearNoTapBelowWhatAnotherThumbHasOpened) {
    int taps = 0;
    MainUiConnector::Instance->CameraDragHandler->OnClickedEvent += [&](Vec2) {
        ++taps;
        MainUiConnector::Instance->WindowStack->PushLoadingIndicator();
    };
    Press(Vec2(-200, 0), 0);
    Press(Vec2(200, 0), 1);
    Release(0);
    Release(1);
    EXPECT_EQ(taps, 1);
}

TEST_F(MainViews, AreSwipedThroughAnAreaThatPassesFingersOn) {
    auto& area = Object::Make("Area").Add<ViewDragHandler>();
    Frame();
    const auto drag = [&](Vec2 movement) {
        area.OnPress(true);
        area.OnDrag(movement);
        area.OnPress(false);
        Advance(0.6);
    };
    for (const Vec2 tooLittle : {Vec2(-100, 0), Vec2(0, -100)}) {
        drag(tooLittle);
        EXPECT_EQ(Current(), Inn);
        EXPECT_TRUE(SceneObjects().InnBottomMenu->MenuStatus());
    }

    AddRooms(5);
    Tap(Vec2(0, 0));
    drag({0, -4000});
    EXPECT_FLOAT_EQ(InnCamera().Position().y, 33.75f) << "the roof";

    int drags = 0;
    area.OnDragHorizontalEvent += [&](float) { ++drags; };
    drag({-400, 0});
    EXPECT_EQ(Current(), ScenarioDungeon);
    EXPECT_FALSE(SceneObjects().InnBottomMenu->MenuStatus());
    EXPECT_EQ(drags, 1) << "It has no fling.";
}

TEST_F(MainViews, CarryWhatStandsOverAPlaceOfTheirWorld) {
    const Camera& camera = *SceneObjects().CameraManager->InnCamera;
    const Vec3 place = camera.FromViewport({0.75f, 0.25f, 60});
    Object& mark = Object::Make("Mark");
    mark.SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(mark, place));
    for (const Vec3 shown : {mark.Position(), UiProcedure::ToUiRootPosition(place)}) {
        const Vec2 pixel = MainUiConnector::Instance->UiRoot->ToScreen(shown);
        EXPECT_NEAR(pixel.x, 810, 1);
        EXPECT_NEAR(pixel.y, 480, 1);
    }
}

} // namespace inn
