#include "world/cutscenes/InnEventCameraControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "tests/game/support/GameFixture.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

class InnEventCamera : public GameFixture {};

TEST_F(InnEventCamera, FilmsARoomAndGivesTheScreenBack) {
    EnterInn();
    UiWinSimpleNotification::CreateA1("A window that waits");
    Settle();
    const Ref<UiWindow> window = TopWindow();
    InnEventCameraControl& rig = *SceneObjects().InnEventCameraControl;
    const Object& camera = rig.InnCamera->Owner();
    const float blur = rig.InnCamera->Blur;
    const auto room = Player().LevelManager->FindLevel(LevelType::Blacksmith);
    InnEventCameraCompanion& companion = rig.BlacksmithControl;
    int movesIn = 0, movesOut = 0;
    companion.OnCameraMoveInDone += [&] { ++movesIn; };
    companion.OnCameraMoveOutDone += [&] { movesOut += !rig.IsEventOpen(); };

    companion.BeginCameraWork(room, 1.5f);
    companion.ShowFocusEffect();
    const Vec3 start = camera.LocalPosition();
    EXPECT_NEAR(start.y, room->LvRendering->Owner().Position().y + 9.65f, 0.001f);
    Advance(1.4);
    EXPECT_EQ(movesIn, 0);
    Advance(0.2);
    EXPECT_EQ(movesIn, 1);
    EXPECT_EQ(camera.LocalPosition(), start + Vec3(0, 0, 21.5f));
    EXPECT_EQ(rig.InnEventControlUI->CameraTargetTexture->Picture, rig.InnEventCamera->Target);
    EXPECT_EQ(rig.InnCamera->Blur, 0);
    EXPECT_FALSE(window->Owner().IsActive());
    Screenshot("event_camera");
    Type({Key::Back});

    companion.HideFocusEffect();
    companion.FinCameraWork(1.5f);
    Advance(1.6);
    EXPECT_EQ(movesOut, 1);
    EXPECT_EQ(camera.LocalPosition(), start);
    EXPECT_FALSE(rig.InnEventCamera->Target || rig.InnEventCamera->IsEnabled());
    EXPECT_EQ(rig.InnCamera->Blur, blur);
    EXPECT_EQ(TopWindow(), window);
    for (const auto& layer :
         rig.InnEventControlUI->Owner().GetAllInChildren<InnEventFocusEffectFadeInOutControl>(Search::All))
        EXPECT_EQ(layer->Owner().Get<Widget>()->Alpha, 0);
}

// A hero's details lead from any party selection to the blacksmith, whose smith only moves while he is seen.
TEST_F(InnEventCamera, ComesToTheInnFromAMap) {
    EnterInn();
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Exploration);
    Advance(1);
    UiWinSimpleNotification::CreateA1("A window over the map");
    Settle();
    const auto room = Player().LevelManager->FindLevel(LevelType::Blacksmith);
    InnEventCameraControl& rig = *SceneObjects().InnEventCameraControl;
    rig.BlacksmithControl.BeginCameraWork(room, 1.5f);
    Advance(2);
    EXPECT_EQ(MainUiConnector::Instance->CurrentView, ScreenType::Inn);
    EXPECT_TRUE(room->Status.IsMainCamVisible());
    EXPECT_EQ(rig.InnCamera->Blur, 0);
}

} // namespace inn
