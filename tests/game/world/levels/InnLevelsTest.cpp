// The levels in the running game.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/world/LevelActorSpecManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "shell/menu/MenuControl.h"
#include "tests/game/support/GameFixture.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/Facilities.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/Billboards.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/ui/LevelBaseUIForInn.h"
#include "world/levels/ui/LevelGauges.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/picking/PickingArrow.h"
#include "world/population/HeroSpawnManager.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActorAutoDoorManager.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorCollisionManager.h"
#include "world/scene/LevelActorManager.h"
#include "world/scene/LevelActorPropMatrix.h"
#include "world/scene/rooms/DimensionGateWormHoleControl.h"
#include "world/scene/rooms/DungeonGate_01_Actor.h"
#include "world/sound/LevelActorSoundVolumeControl.h"

namespace inn {
namespace {

using DoorState = LevelActorAnimation::OpenState;

// Works on the levels of the signed-in player, so EnterInn has to come first in a test that uses
// these helpers. Levels are looked up afresh on each call, because adding or removing one changes
// which level a floor number means.
class InnLevels : public GameFixture {
protected:
    static LevelDataManager& Levels() { return *Player().LevelManager; }
    static std::shared_ptr<LevelData> Room(LevelType type) { return Levels().FindLevel(type); }
    static std::shared_ptr<LevelData> OnFloor(int floor) {
        return Levels().FindById(Levels().InnLevelFloorMap.at(floor));
    }
    // Makes only the data, under a temporary ID. The level has no place and no scene object until
    // a test adds it.
    static std::shared_ptr<LevelData> NewLevel(std::string_view row) {
        return LevelData::Create(ClientConstants::GenerateTempID(), Specs().LevelSpec->FindByName(row));
    }

    // Runs a routine to its end by letting game time pass. It is started on the scene's
    // LevelActorManager, so a scene must be loaded.
    void Await(Routine work) {
        const RoutineHandle running = SceneObjects().LevelActorManager->Start(std::move(work));
        AdvanceUntil([&] { return !running.IsRunning(); });
    }
    // One who stands nowhere, and runs no script.
    std::shared_ptr<HeroData> NewGuest() {
        const auto guest = Player().HeroManager->CreateHeroDataWithActor(
            "Citizen_Baker", ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false);
        // The data is returned before its actor is ready, and callers use guest->Actor straight
        // away.
        Await(Player().HeroManager->WaitForActorCreationgDone(guest));
        return guest;
    }
    void LookAt(const std::shared_ptr<LevelData>& level, float yOffset = -7.5f) {
        MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(level, {}, false, yOffset, 0);
        // A moment has to pass before the levels react to the new position of the camera.
        Advance(0.05);
    }
    static float Height(const LevelData& level) { return level.LvRendering->Owner().Position().y; }
    static float Loudness(int floor) { return OnFloor(floor)->LvRendering->soundControl->soundVolume(); }
};

TEST_F(InnLevels, AreSeenAndHeardNearTheCamera) {
    EnterInn();
    const int top = Levels().InnLevelCount();
    // Fatal on purpose: the checks below look up floors by number and need at least one floor
    // above 7 that is not drawn.
    ASSERT_GE(top, 8);
    // A floor is 7.5 high and floor n starts at (n - 0.5) * 7.5, so floor 3 starts at 2.5 * 7.5 =
    // 18.75.
    EXPECT_EQ(Height(*OnFloor(3)), 18.75f);
    EXPECT_EQ(Find("Roof").Position().y, Height(*OnFloor(top)) + 9.95f);
    Screenshot("inn-low");

    LookAt(OnFloor(5)); // its middle
    // From floor 5 the two floors above and the two below are drawn, the rest are not.
    for (int floor = 0; floor <= top; ++floor)
        EXPECT_EQ(OnFloor(floor)->Status.IsLevelRendered(), floor >= 3 && floor <= 7) << floor;
    Press(Vec2(0, 0));
    // The two drags cancel out, so the loudness is measured with the camera back on floor 5: full
    // there, a third one floor away and nothing three floors away.
    Drag({0, 20});
    Drag({0, -20});
    EXPECT_NEAR(Loudness(5), 1, 0.01);
    EXPECT_NEAR(Loudness(4), 1 / 3.0, 0.01);
    EXPECT_EQ(Loudness(2), 0);
    Drag({0, 0});
    Release();
    Screenshot("inn-middle");
    LookAt(OnFloor(top));
    Screenshot("inn-top");

    // An offset of 100 would carry the camera far above the house. It is held at the ceiling of
    // the top floor, for 8 floors at 8.5 * 7.5 = 63.75, and is there without a frame passing.
    MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(OnFloor(top), {}, true, 100, 0);
    EXPECT_EQ(SceneObjects().CameraManager->InnCamera->Owner().Position().y, (top + 0.5f) * 7.5f);

    // A shorter shake does not cut a longer one short.
    CameraManager& cameras = *SceneObjects().CameraManager;
    cameras.SetShaking(ScreenType::Inn, 1, 2);
    Advance(0.5);
    // Half a second of the first shake is left, more than the 0.3 asked for here, so this request
    // must not replace it.
    cameras.SetShaking(ScreenType::Inn, 0.3f, 2);
    Advance(0.05);
    EXPECT_NE(cameras.InnCamera->Shake, Vec3(0));
    cameras.SetShaking(ScreenType::Inn, 0.6f, 2);
    Advance(0.1);
    EXPECT_EQ(cameras.InnCamera->Shake, Vec3(0));

    // The pairs sit on the borders: 3.75 already belongs to floor 1 and 11.25 to floor 2. Below
    // ground the count starts right under 0, so -0.1 is floor -1, not a part of floor 0.
    for (const auto [height, floor] : {std::pair{3.74f, 0}, {3.75f, 1}, {11.25f, 2}, {-0.1f, -1}, {-8.f, -2}})
        EXPECT_EQ(SceneObjects().LevelActorManager->GetFloorOfGlobalHeight(height), floor) << height;
}

TEST_F(InnLevels, WearSignsThatTellAndCanBeTapped) {
    EnterInn();
    ExpectToDiffer("floors");
    const auto pub = Room(LevelType::Pub);
    LookAt(pub);
    pub->Level = 7;
    LevelActorManager::AddOrChangeLevelSignDeco(*pub);
    MainMenu& menu = *SceneObjects().InnBottomMenu;
    menu.SetNewEvent(MenuItemType::Pub);
    menu.SetNewMainQuest(MenuCategoryType::Inn, MenuItemType::Pub, LevelType::Pub);
    PickingArrowForObjectControl arrow(pub->LvRendering->Dummy("SpawnNpc_01"), pub);
    arrow.Show({0, 50, 0});
    Screenshot("pub-sign");
    const Object& pointer = Find("PickingArrowForObject(Clone)");
    // Whatever height the offset of 50 asks for, the arrow ends 39 below the upper limit of the
    // level.
    EXPECT_NEAR(pointer.LocalPosition().y, pub->LvRendering->UiLimit().y - 39, 0.01) << "below the ceiling";
    arrow.Hide();

    const auto stars = [&] {
        std::vector<float> widths;
        for (const Ref<Sprite>& star : Find("UI-Pub_01/Stars").GetAllInChildren<Sprite>())
            if (!star->Name.empty())
                widths.push_back(star->Size.x);
        return widths;
    };
    // A wide star stands for five levels and a narrow one for one: 7 is 5 + 1 + 1, and level 2
    // below is two narrow ones.
    EXPECT_EQ(stars(), (std::vector<float>{42, 23, 23}));
    pub->Level = 2;
    // The changed level is picked up by the next frame, with no call to redraw the sign.
    Frame();
    EXPECT_EQ(stars(), (std::vector<float>{23, 23}));
    // The sign was made over more than once, and each time the old frame has to go, or they would
    // pile up.
    EXPECT_EQ(pub->LvRendering->Owner().FindAll("SignFrame_").size(), 1);
    EXPECT_TRUE(Find("UI-Pub_01/CompleteNotiDot").IsActive() &&
                Find("UI-Pub_01/MainQuestNotiDot").IsActive());
    menu.ClearNewEvent(MenuItemType::Pub);
    // Clearing the event takes its dot away at once, without a frame in between.
    EXPECT_FALSE(Find("UI-Pub_01/CompleteNotiDot").IsActive());

    pub->CloseCurtain();
    Advance(1);
    EXPECT_EQ(pub->LevelUi->FadingState, LevelBaseUI::FaderState::Closed);
    Screenshot("curtain");
    pub->LevelUi->OpenLevel();
    Advance(1);
    // Once open, the fader is switched off altogether and not just left transparent.
    EXPECT_FALSE(pub->LevelUi->LevelFader->IsActive());

    // A guest answers a tap; the keeper only flinches; one who cannot be picked does neither.
    const auto guest = NewGuest();
    pub->AddActor(*guest->Actor, ActorFoeType::Citizen, pub->LvRendering->Dummy("Line_04"));
    int taps = 0;
    for (HeroActor* const actor : {guest->Actor.Get(), pub->NpcActors.at(0).Get()}) {
        // The keeper gets the handler too, so a count of 1 shows that the handler is passed over
        // for keepers and not merely absent.
        actor->SetClickEventHandler([&] { ++taps; });
        Tap((actor->Owner().Name() + "/PickingBox").c_str());
    }
    EXPECT_EQ(taps, 1);
    guest->Actor->DisablePicking();
    Tap((guest->Actor->Owner().Name() + "/PickingBox").c_str());
    EXPECT_EQ(taps, 1);

    TapAndSettle((pub->LvRendering->Owner().Name() + "/Room_Sign").c_str());
    EXPECT_TRUE(TopWindow());
}

TEST_F(InnLevels, LetPeopleInThroughDoorsAndCountThoseOnTheWay) {
    EnterInn();
    const auto room = NewLevel("Pub_01"); // no floor of the inn, so that nobody else comes in
    Await(SceneObjects().LevelActorManager->AddLevelActor(room, 30, true));
    LevelActorAutoDoorManager& door = *room->LvRendering->DoorFeature()->DoorManagers[0];
    const auto state = [&] { return door.DoorAnimation->State; };

    const auto first = NewGuest(), second = NewGuest();
    room->ReserveToBeAdded(first);
    // Reserving twice for one hero must count once, or the room would seem fuller than it is.
    room->ReserveToBeAdded(first);
    EXPECT_EQ(room->CurrentPeopleCount(), 1);
    for (const auto& guest : {first, second})
        room->AddEnteringHeroFromDoor(*guest, ActorFoeType::Friend, "", 0);
    // The first moves from the reserved to the entering without being counted in both, so two
    // people make 2.
    EXPECT_EQ(room->CurrentPeopleCount(), 2);

    // One walks in. The door stays open for the other, until it has waited long enough.
    first->Actor->moveControl->SetWalkDirectTargetPosition(door.InitPositionObject->Position());
    // The door is held for the second guest, who never comes: still open after 5.5 seconds, it
    // starts to close within the 3 that follow.
    Advance(5.5);
    EXPECT_EQ(state(), DoorState::Started);
    AdvanceUntil([&] { return state() == DoorState::Terminating; }, 3);
    // A request made while the door is closing turns it round, and the door need not be shut
    // first.
    door.RequestOpenDoor(first->Actor);
    AdvanceUntil([&] { return state() == DoorState::Started; }, 1);
    door.RequestCloseDoor(first->Actor);
    AdvanceUntil([&] { return state() == DoorState::Ready; }, 1);

    // It does not shut in the face of one who follows while it is still opening.
    door.RequestOpenDoor(first->Actor);
    // Arrives while the door is still opening, so it has to wait. If it were simply carried out
    // once the door is open, it would overrule the second guest's request, which comes after it.
    door.RequestCloseDoor(first->Actor);
    door.RequestOpenDoor(second->Actor);
    Advance(2);
    EXPECT_EQ(state(), DoorState::Started);

    // A way to the place behind the bar leads around it.
    LevelActorPropMatrix& grid = *room->LvRendering->PropMatrix();
    const Vec3 seat = room->LvRendering->GetFeature(LevelFeatureType::Sit)->EventInits[0]->Position();
    std::vector<Vec3> way;
    // The result does not tell whether a way was found: it is false here although the way is
    // filled in.
    EXPECT_FALSE(grid.FindPath(way, door.InitPositionObject->Position(), seat, {}));
    EXPECT_GT(way.size(), 2);
    // The way is stored backwards, from the goal to the start, so whoever walks it has to begin at
    // its end. More than two points mean at least one bend.
    EXPECT_EQ(way.front(), seat);
    for (const Vec3 point : way)
        EXPECT_TRUE(grid.IsValidPosition(point));

    // A friend who moves on leaves seat and list behind; one who fights in the arena stays.
    auto& holders = room->LvRendering->GetFeature(LevelFeatureType::Sit)->EventStates;
    // The seat index of the actor and the holder list of the room describe the same seat and are
    // set together, so that leaving can find the seat and free it.
    holders[first->Actor->SeatIndex = 0] = first->Actor;
    second->ActionType.AddActionType(HeroActionType::PvP);
    for (const auto& guest : {first, second})
        Room(LevelType::Lobby)->AddActor(*guest->Actor, ActorFoeType::Friend);
    // Joining the lobby takes the first out of this room's list, while the fighter stays listed
    // here although he was added there as well.
    EXPECT_EQ(room->FriendActors, LevelData::Actors{second->Actor});
    EXPECT_FALSE(holders[0]);
}

TEST_F(InnLevels, MakeRoomForANewFloorAndStackStagesApart) {
    EnterInn();
    ExpectToDiffer("floors");
    // Held from before the insertion, since floor 2 is the new bedroom afterwards and this level
    // has become floor 3.
    const auto lifted = OnFloor(2);
    const auto walker = NewGuest();
    lifted->AddActor(*walker->Actor, ActorFoeType::Citizen, lifted->LvRendering->Dummy("Line_03"));
    const Object& goal = lifted->LvRendering->Dummy("Line_04");
    // The target is given while the level is still at its old height. The walker has to be lifted
    // along with his target, or he would head for a place 7.5 below the goal.
    walker->Actor->moveControl->SetWalkDirectTargetPosition(goal.Position());
    Await(Levels().AddLevelDataAt(NewLevel("Bedroom_01"), 2, true));
    EXPECT_EQ(Height(*lifted), 18.75f);
    // The goal is read again on every step, so it is the lifted place that has to be reached.
    AdvanceUntil([&] { return ActorMoveControl::IsSamePosition(walker->Actor->Position(), goal.Position()); },
                 10);

    std::shared_ptr<LevelData> stage;
    for (int section = 0; section < 3; ++section) {
        stage = NewLevel("Cave01_01");
        // Set before the level is added, as it decides that the stage is kept in the map of
        // scenario floors and not among the floors of the inn.
        stage->TypeOfStage = StageType::Scenario;
        Await(Levels().AddLevelDataAtTop(stage));
    }
    // Variable stage now holds the last of the three. Stages are set apart in depth, and the third
    // stands at 72.
    EXPECT_EQ(stage->LvRendering->Owner().LocalPosition(), Vec3(0, 0, 72));

    // The wave ends with its last fighter; one who was not in the battle ends nothing.
    std::string told;
    stage->OnEnemyDiedEvent += [&](LevelData&, HeroData&) { told += "enemy "; };
    stage->OnAllWaveEnemyDiedEvent += [&](LevelData&, HeroData&) { told += "wave "; };
    const HeroDataList monsters{NewGuest(), NewGuest(), NewGuest()};
    for (const auto& monster : monsters) {
        stage->AddActor(*monster->Actor, ActorFoeType::Enemy);
        // The last monster is an enemy in the level but takes no part in the battle.
        monster->Actor->Status.SetIsInBattle(monster != monsters.back());
    }
    LevelActorCollisionManager::AddTo(*stage->LvRendering);
    const Vec3 centre = stage->LvRendering->BoxConnector->StageCenter->Position();
    monsters[0]->Actor->moveControl->SetPosition(centre);
    // Two bodies only 0.1 apart overlap, so they are pushed away from each other and the left one
    // moves to a smaller x. The third stands 6 away, out of their reach.
    monsters[1]->Actor->moveControl->SetPosition(centre + Vec3(0.1f, 0, 0));
    monsters[2]->Actor->moveControl->SetPosition(centre + Vec3(0, 0, 6));
    Advance(1);
    EXPECT_LT(monsters[0]->Actor->Position().x, centre.x) << "they give way to each other";

    for (const auto& monster : monsters) {
        // Marked as dead before the level is told, so that the search for remaining fighters no
        // longer finds this one.
        monster->Actor->AmIAlive = false;
        stage->OnEnemyKilled(*monster);
    }
    // The second death ends the wave although the third monster still lives, and the third death
    // does not end it again.
    EXPECT_EQ(told, "enemy enemy wave enemy ");
    // Actors on this stage are drawn at 0.7 of the size they have in the inn.
    EXPECT_EQ(monsters[0]->Actor->Owner().LocalScale(), walker->Actor->Owner().LocalScale() * 0.7f);

    const Ref<LevelActor> object = stage->LvRendering;
    Levels().RemoveLevelData(stage);
    // Removal takes effect with the frame. After it, the references to the level and to the actors
    // inside it must both read as empty.
    Frame();
    EXPECT_FALSE(object || monsters[0]->Actor);
    EXPECT_EQ(Levels().ScenarioDgnLevelFloorMap.size(), 2);

    // The gate's worm hole counts its users, and shows one look at a time.
    auto& gate = *As<DungeonGate_01_Actor>(*Room(LevelType::DungeonGate)->LvRendering);
    LookAt(gate.LvData);
    gate.SetDungeonAsRaidDungeon();
    EXPECT_TRUE(gate.Dummy("WormHole_03").IsActive() && !gate.Dummy("WormHole_01").IsActive());
    // Closing when nobody uses the hole must leave no debt. The four calls give 0, 1, 2, 1, so the
    // effect is still playing; the close after the picture brings 0 and stops it. A count of -1
    // here would have stopped it one call too early.
    gate.CloseWormHole();
    gate.OpenWormHole();
    gate.OpenWormHole();
    gate.CloseWormHole();
    Advance(0.5);
    EXPECT_TRUE(gate.WormHoleEffect->IsPlaying());
    Screenshot("gate");
    gate.CloseWormHole();
    EXPECT_FALSE(gate.WormHoleEffect->IsPlaying());

    // The rings of a broker's gate turn by the frame.
    DimensionGateWormHoleControl hole;
    hole.Init(*gate.LvData, *Instantiate("Prop/DimensionGate_01/Set", gate.Owner()));
    EXPECT_FALSE(Find("WormHoleLarge").IsActive());
    hole.OpenWormHole();
    // Nine frames, counted and not timed. The angle of 310 is the same as -50, against 30 for the
    // large ring.
    for (int frame = 1; frame < 10; ++frame)
        Frame();
    EXPECT_NEAR(Find("WormHoleLarge").LocalEulerAngles().z, 30, 0.01);
    EXPECT_NEAR(Find("WormHoleSmall").LocalEulerAngles().z, 310, 0.01);
    hole.DestroyWormHole();
}

TEST_F(InnLevels, TakeCitizensGaugesBillboardsAndADeeperCellar) {
    EnterInn();
    ExpectToDiffer("floors");
    const auto pub = Room(LevelType::Pub);
    LookAt(pub);

    const auto citizen = Player().HeroManager->CreateHeroDataWithoutActor(
        "11_RedHood_01", ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false, true);
    // Only data exists so far; spawning finds it by its ID and gives it an actor in the pub.
    Await(SceneObjects().HeroSpawnManager->SpawnCitizenOnInit(pub, {.InstanceID = citizen->InstanceID}));
    EXPECT_EQ(pub->CitizenActors, LevelData::Actors{citizen->Actor});
    // The count goes by the name of the actor, not by the ID of this one citizen.
    EXPECT_TRUE(SceneObjects().InnCitizenCountManager->IsInInn(citizen->HeroSpec->ActorName));

    // Put together by hand, so the bar and both labels have to be in place before Initialize is
    // called.
    auto& life = Object::Make("Life", pub->LevelUi->Contents).Add<LevelBaseUIBossLifeGauge>();
    life.Contents = Object::Make("Contents", life.Owner());
    life.LifeProgressBar = life.Contents->Add<ProgressBar>();
    life.NameLabel = Object::Make("Name", life.Contents).Add<Label>();
    life.LifeLabel = Object::Make("Points", life.Contents).Add<Label>();
    life.Initialize(citizen);
    // Nobody tells the gauge about this; it has to follow the points by itself while time passes
    // below.
    citizen->Parameters.CurHP = citizen->Parameters.MaxHP() / 2;

    auto& gauge = Object::Make("Gauge").Add<LevelGaugeInSignBase>();
    gauge.ProgressBar = gauge.Owner().Add<ProgressBar>();
    gauge.Init(*pub->LvRendering);
    const auto outline = [&] {
        return pub->LvRendering->BoxConnector->MainSign->Get<Renderer>()->Material().Colour("_OutlineColor");
    };
    // Taken before the warning starts, since the warning recolours the sign and Reset has to bring
    // back exactly this colour.
    const Colour ordinary = outline();
    gauge.WarningBegin();

    Object& upright = Object::Make("Upright").Add<UpBillboard>().Owner();
    Object& flat = Object::Make("Flat").Add<MeshBillboard>().Owner();
    pub->LvRendering->PropMatrix()->PrintMatrix__DEBUG();
    citizen->Actor->DebugDrawCollisionCircle();
    Advance(0.3);
    Screenshot("aids");

    EXPECT_NEAR(life.LifeProgressBar->Value, 0.5, 0.01);
    EXPECT_NE(outline(), ordinary);
    gauge.Reset();
    EXPECT_EQ(outline(), ordinary);
    const CameraManager& cameras = *SceneObjects().CameraManager;
    // The object stands at the origin, so the negated camera position is the direction from the
    // camera to it: it faces directly away from the inn camera. The other one goes by the
    // direction of the dungeon camera, not by its place, and faces against it.
    EXPECT_NEAR(AngleBetween(upright.Forward(), -cameras.InnCamera->Owner().Position()), 0, 0.1);
    EXPECT_NEAR(AngleBetween(flat.Forward(), cameras.DungeonCamera->Owner().Forward()), 180, 0.1);

    // Removes only the actor, so the next call has to cope with a citizen who has data but no
    // body. After that call the manager no longer knows the ID and throws.
    HeroProcedure::RemoveHeroActorOnly(*citizen);
    SceneObjects().HeroSpawnManager->RemoveImmediately(*citizen);
    EXPECT_THROW(Player().HeroManager->FindById(citizen->InstanceID), std::exception);
    Await(Levels().AddInnDecoration(-1));
    Frame();
    // The gauge hides its contents once its hero is gone, though the gauge itself stays.
    EXPECT_FALSE(life.Contents->IsSelfActive());
    EXPECT_FLOAT_EQ(Height(*OnFloor(-1)), -7.2f);
    // The cellar starts at -7.2, so its top frame lies at -7.2 + 6.7 = -0.5, just under the
    // ground.
    EXPECT_EQ(OnFloor(-1)->LvRendering->TopFrameObject->LocalPosition().y, 6.7f);
}

TEST_F(InnLevels, ThatCannotBeBuiltEndTheStartWithANotice) {
    Seed([](server::Account& account) {
        // Adds another lobby to the account on the server. This has to be done before signing in,
        // which is when the levels are loaded.
        account.Info.LevelInventory["990"] = {.InstanceID = 990, .SpecName = "Lobby_01", .floor = 20};
    });
    ReachTitle();
    SignInAsGuest();
    AdvanceUntil([this] { return !givenUp.empty(); });
    // The player gets a general notice, while the exact cause goes into a single report.
    EXPECT_EQ(givenUp, ConstString.UI_ErrorNotificationMessage);
    const auto reports = TakeReports();
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports[0].ends_with("too many lobby level")) << reports[0];
}

} // namespace
} // namespace inn
