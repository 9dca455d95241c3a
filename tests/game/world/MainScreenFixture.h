// The main screen as the player finds it after the start: the inn is shown, and stands on the ground with
// as many rooms as the test adds. No server answers.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "net/NetworkAPI.h"
#include "net/RawClient.h"
#include "shell/menu/MenuControl.h"
#include "tests/net/ScriptedHttp.h"
#include "tests/support/EngineFixture.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

class MainScreenFixture : public EngineFixture {
protected:
    explicit MainScreenFixture(const HeadlessSettings& device = {.Width = 1080,
                                                                 .Height = 1920,
                                                                 .Language = "en"})
        : EngineFixture(Play::Game, device) {
        scene.CameraManager = Instantiate("World/Cameras")->Get<CameraManager>();
        Instantiate("UI2/MainUi");
        scene.InnBottomMenu = engine.FindComponent<MenuControl>(Search::All);
        scene.DungeonBottomMenu = engine.FindComponent<DungeonBottomMenu>(Search::All);
        scene.PostInitialize();
        Views().InitViewsOnPlay();
        Frame();
    }

    void AddRooms(int count) {
        static const LevelActorSpec room{
            {.Type = LevelType::Pub, .LevelCategory = LevelActorGroupType::Inn, .AssetName = "Pub_01"}};
        for (int floor = 1; floor <= count; ++floor) {
            const auto level = LevelData::Create(floor, room);
            level->Floor = floor;
            player.LevelManager->AddLevelDataWithoutActorCreation(level);
        }
    }

    MainViewTargetGroupController& Views() { return *MainViewTargetGroupController::Instance; }
    ScreenType Current() { return MainUiConnector::Instance->CurrentView; }
    Object& InnCamera() { return SceneObjects().CameraManager->InnCamera->Owner(); }

    GlobalObjectHolder& scene = Object::Make("GlobalObjects").Add<GlobalObjectHolder>();
    ScriptedHttp http;
    RawClient client{"http://server", {}, http, [](ServerFailureType) { return FailoverActions::NONE; }};
    NetworkAPI network{client};
    EventProcedure events;
    PlayerData player{network, events};
};

} // namespace inn
