#include "shell/start/StartUpOrder.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountCalendar.h"
#include "app/account/PlayerData.h"
#include "app/assets/AtlasLoader.h"
#include "app/sound/SoundControl.h"
#include "app/tables/TextAssetManager.h"
#include "app/time/TimeScaleController.h"
#include "arena/honor/Boasting.h"
#include "battle/skills/SkillRangeProjector.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/entry/DungeonRecoverControl.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/broker/MercenaryBrokerManager.h"
#include "facilities/exploration/ExplorationManager.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/floors/FloorReinforce.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/gameroom/GameRoomDay.h"
#include "facilities/production/ProductionDataManager.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "guild/GuildDataManager.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/training/TrainingDataManager.h"
#include "items/ItemInventoryData.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/missions/MissionManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuItemNewIconControlProcedure.h"
#include "shell/menu/MenuPanel.h"
#include "shell/start/GameInitializer.h"
#include "shell/topbar/MainTopPanel.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "wire/Facilities.h"
#include "world/actors/sound/PropActorSoundPreloader.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/cameras/ResolutionSetting.h"
#include "world/effects/CommonEffectManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/LevelInitializer.h"
#include "world/population/InnHeroCountManager.h"
#include "world/props/HeroActorDumpPropChanceControl.h"
#include "world/props/PropActorEffectPreloader.h"
#include "world/sound/LevelsSoundManager.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

namespace {

using Info = const AccountInfo&;

MainUiConnector& Interface() { return *MainUiConnector::Instance; }
BGMManager& Music() { return SceneObjects().SoundControl->BGMManager; }

void AddUnits(int units) { Interface().LoadingScreen->AddCurrentLoadingValue(units); }

// Goes on beside the steps that follow; one of them waits for it.
void Begin(Routine work) { SceneObjects().GameInitializer->Start(std::move(work)); }

// --- Tables

constexpr int tableFileUnits = 20;

Routine DecipherTables() {
    TextAssetManager& tables = Game().TextAssets();
    Begin(tables.PreLoadAsset());
    int shown = 0;
    // Where one cannot be deciphered, a notice leads back to the title.
    while (tables.LoadCurrentCount < tables.LoadTargetCount) {
        const int reached = tables.LoadCurrentCount * tableFileUnits / tables.LoadTargetCount;
        AddUnits(reached - std::exchange(shown, reached));
        co_await NextFrame();
    }
    AddUnits(tableFileUnits - shown);
}

Routine LoadTables() {
    Begin([]() -> Routine {
        for (int shown = 0; shown < GameInstance::SpecLoadedCountMax; co_await NextFrame())
            AddUnits(Game().SpecLoadedCount - std::exchange(shown, Game().SpecLoadedCount));
    });
    return Game().LoadSpecsRoutine(false); // as a part of the start, which ends with a table that fails
}

// --- What is seen and heard

constexpr int levelUnits = 2;
constexpr int atlasUnits = 2;
constexpr int allAtlasesUnits = 11; // however many there are
constexpr int musicUnits = 10;

Routine LoadAtlases(Record<EventInfo> events) {
    int rest = allAtlasesUnits;
    co_await Game().AtlasLoader().LoadAtlasAssetsCoroutine(std::move(events), [&rest] {
        const int units = std::min(atlasUnits, rest);
        rest -= units;
        AddUnits(units);
    });
    AddUnits(rest);
}

Routine LoadMusic() {
    co_await Music().LoadBGMs();
    AddUnits(musicUnits);
}

Routine WaitForAtlasLoading() {
    co_await Until([] { return Game().AtlasLoader().UIAssetLoadDone; });
}

Routine WaitForLevels(decltype(AccountInfo::LevelInventory) levels) {
    for (const auto& [id, level] : levels) {
        co_await SceneObjects().GameInitializer->levelInitializer.WaitForLevelBuildAndAttachUI(level);
        AddUnits(levelUnits);
    }
}

// What was parted with on another device keeps no mark here.
void LoadMarks(Info account) {
    LocalStorageDataManager& marks = Player().LocalStorage;
    marks.Load(account.userId);
    for (const std::int64_t hero : marks.NewHeroStroage.GetDataList().Copy())
        if (!Player().HeroManager->ContainsId(hero))
            marks.NewHeroStroage.Remove(hero);
    for (const std::int64_t piece : marks.NewEquipmentStorage.GetDataList().Copy())
        if (!Player().InventoryData->FindEquipmentItem(piece))
            marks.NewEquipmentStorage.Remove(piece);
}

void ShowLevels(Info) {
    MainUiConnector::Instance->CameraDragHandler->CheckVisibleLevelsForMainCamera(true);
    Player().LevelManager->ForEachLevelData([](LevelData& level) { level.OnFirstAppeared(ScreenType::Inn); });
    SceneObjects().SoundControl->innLevelManager->AdjustSoundsExplicitly();
}

void RegisterInitialTimerEvents(Info) {
    constexpr float period = InnHeroCountManager::CheckInterval;
    SceneObjects().InGameTimeEventManager->RegisterPermanentEvent(
        period, period, [] { SceneObjects().InnHeroCountManager->InGameTimeEventCallBack(); });
}

Routine Pause(float seconds) { co_await Seconds(seconds); }
Routine Gap(Info) { return Pause(0); }

} // namespace

std::span<const StartUpStep> StartUpOrder() {
    static const StartUpStep order[] = {
        {"table files", [](Info) { return DecipherTables(); }},
        {"tables", [](Info) { return LoadTables(); }},

        // --- Begun together, and awaited one after the other
        {"pictures of the interface", [](Info account) { Begin(LoadAtlases(account.EventInfo)); }},
        {"music", [](Info) { Begin(LoadMusic()); }},
        {"the innkeeper's figure", [](Info) { Game().CreateUserActor(); }},
        {"effects of props", [](Info) { Begin(Game().PropActorEffectPreloader->Preload()); }},
        {"sounds of props", [](Info) { Begin(Game().PropActorSoundPreloader->Preload()); }},
        {"account",
         [](Info account) {
             Player().AccountData.InitAccountData(account);
             Player().AccountData.AttendCheckSyncronizer.Make();
         }},
        {"sounds of the interface",
         [](Info) { SceneObjects().SoundControl->GlobalEffectSoundManager->Init(Game().EventProcedure()); },
         1},
        {"common effects", [](Info) { Begin(Game().CommonEffectManager->LoadEffects()); }},
        {"levels",
         [](Info account) {
             for (const auto& [id, level] : account.LevelInventory)
                 Begin(SceneObjects().GameInitializer->levelInitializer.BuildLevelInstance(level, true));
         }},
        {"cellar", [](Info) { return LevelInitializer::InitLevelBottomDeco(); }, levelUnits},
        {"effects of props are there", [](Info) { return Game().PropActorEffectPreloader->WaitPreload(); }},
        {"sounds of props are there", [](Info) { return Game().PropActorSoundPreloader->WaitPreload(); }},
        {"music is there", [](Info) { return Music().WaitLoadBGMs(); }, 1},
        {"common effects are there", [](Info) { return Game().CommonEffectManager->WaitLoadDone(); }},
        {"pictures of the interface are there", [](Info) { return WaitForAtlasLoading(); }, 1},
        {"the innkeeper's figure is there",
         [](Info) { return Game().WaitForUserActorCreationAndFinalizeStatus(); }, 1},
        {"levels are there", [](Info account) { return WaitForLevels(account.LevelInventory); }},

        // --- What each feature has of the account
        {"workbenches", [](Info) { Game().BlacksmithWorkbenchManager->Init(); }},
        {"heroes", [](Info account) { Player().HeroManager->LoadFromServer(account); }},
        {"items", [](Info account) { Player().InventoryData->LoadFromServer(account); }},
        {"gap", Gap, 1},
        {"marks of what is new", LoadMarks},
        {"formations", [](Info account) { Player().FormationDataManager->LoadFromServer(account); }},
        {"restaurant", [](Info account) { Player().RestaurantDataManager->LoadFromServer(account); }},
        {"gap", Gap, 1},
        {"blacksmith's work", [](Info account) { Player().BlacksmithLaborManager->LoadFromServer(account); }},
        {"main quests", [](Info account) { Player().MainQuestDataManager->LoadFromServer(account); }},
        {"bottom menu",
         [](Info) {
             MenuControl& menu = *As<MenuControl>(*SceneObjects().InnBottomMenu);
             menu.InitializeUIMenu(
                 [](LevelType floor) { return Player().LevelManager->FindLevel(floor) != nullptr; });
             menu.FollowNewMarks(Player().LocalStorage);
             menu.HideBottomMenu();
         }},
        {"marks of pub requests", [](Info) { Player().PubRequestDataManager->SetNewIcon(); }},
        {"alchemy", [](Info account) { Player().AlchemyDataManager->LoadFromServer(account); }},
        {"pub requests", [](Info account) { Player().PubRequestDataManager->LoadFromServer(account); }},
        {"training", [](Info account) { Player().TrainingDataManager->LoadFromServer(account); }},
        {"gap", Gap, 1},
        {"missions",
         [](Info account) {
             MissionManager& missions = *Player().MissionManager;
             missions.LoadFromServer(account);
             missions.LoadCanClearInfoFromLocalData();
             missions.CheckCanClear();
         }},
        {"props dropped by heroes",
         [](Info account) {
             Game().DumpPropControl->Init(account.TouchEventGoldAcquiredCount,
                                          account.TouchEventGemAcquiredCount, account.LastTouchEventGoldTime,
                                          account.LastTouchEventGemTime);
         }},
        {"advent quests", [](Info account) { Player().AdventQuestDataManager->LoadFromServer(account); }},
        {"advent stages", [](Info account) { Player().AdventStageDataManager->LoadFromServer(account); }},
        {"scenario stages",
         [](Info account) {
             Player().ScenarioDungeonStageDataManager->LoadFromServer(account);
             Game().StageClearInfoManager->OpenScenarioStages(account);
             Game().StageClearInfoManager->OpenAdventStages(account);
         }},
        {"exploration regions",
         [](Info account) { Player().ExplorationRegionDataManager->LoadFromServer(account); }},
        {"dungeons entered last",
         [](Info account) { Player().RecentlyEnteredDungeonDataManager->LoadFromServer(account); }},
        {"bedrooms", [](Info account) { SceneObjects().BedManager->LoadFromServer(account); }, 1},
        {"game machines",
         [](Info account) {
             SceneObjects().GameMachineManager->LoadFromServer(account);
             GameRoomDay::ScheduleResets();
         }},
        {"explorations", [](Info account) { Game().ExplorationManager->LoadFromServer(account); }},
        {"guild and its raids",
         [](Info account) {
             Player().GuildDataManager->LoadFromServer(account);
             Player().GuildRaidDataManager->LoadFromServer(account);
         }},
        {"chat",
         [](Info account) {
             const AccountData& own = Player().AccountData;
             Game().InitializeChat(own.AccessToken, own.UserID, own.UserName(), account.guildId);
         }},
        {"winners of the arena",
         [](Info account) {
             Game().HonorArenaBoastingManager->SetWinnerCharacter();
             Game().HonorArenaGrandSlamRuneShoppingManager->CheckSuperGrandSlamRuneToSell();
             if (account.ArenaRewardEventActivated)
                 SceneObjects().DungeonBottomMenu->SetPvPRewardUpEventIcon();
         }},
        {"mercenary brokers", [](Info account) { Game().MercenaryBrokerManager->LoadFromServer(account); }},
        {"work on the floors", [](Info) { FloorReinforce::MakeHeroesWork(); }},
        {"exploration map", [](Info) { MainViewTargetGroupController::Instance->ExplorationView->Init(); }},
        {"speed of time", [](Info) { SceneObjects().TimeScaler->Clear(); }},
        {"music of the inn and the map",
         [](Info) {
             Music().InitScenarioDungeonBGMType(false);
             Music().PlayBGM(BGMType::Tavern);
         }},
        {"level that was shown last",
         [](Info) { Player().AccountData.LoadLastShownLevelUpDataFromLocalData(); }},
        {"ranges of skills", [](Info) { return SceneObjects().SkillRangeProjector->initialize(); }, 1},

        // --- The inn stands
        {"levels that are seen and heard", ShowLevels},
        {"game", [](Info) { Game().IsGameStarted = true; }},
        {"dungeons of the week",
         [](Info account) {
             Game().AdventDungeonDataManager->Init(account);
             InnMenu& menu = *MenuPanel::Instance->InnMenuController;
             menu.ShowAdvent(Specs().AdventSpecManager->AdventDungeonStatus());
             Game().AdventDungeonDataManager->PhaseBegun += Bind(&menu, &InnMenu::ShowAdvent);
             Game().WeeklyDungeonDataManager->Init(account);
             Game().GuerrillaDungeonDataManager->Init(account);
         }},
        {"days to come",
         [](Info) {
             AccountCalendar::Follow(Player().AccountData.APIKeyTimeStamp);
             // A window that outlasts a day or an event shows the next.
             Player().AccountData.OnEventInfoLoaded +=
                 Bind(MainUiConnector::Instance->WindowStack.Get(), &UiWindowStack::RefreshTop);
         }},
        {"views",
         [](Info) {
             MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
             views.ScenarioDungeonView->Init();
             views.InitViewsOnPlay();
             SceneObjects().GameInitializer->OnLoadingScreenClosed +=
                 Bind(SceneObjects().DungeonBottomMenu.Get(), &DungeonBottomMenu::OnLoadComplete);
         }},
        {"a moment for the world to settle", [](Info) { return Pause(1); }},
        {"main screen",
         [](Info) {
             MainTopPanel::Instance->Owner().SetActive(true);
             SceneObjects().InnBottomMenu->ShowBottomMenu();
             Interface().SystemMessageController->SetStarted();
         }},
        {"heroes who come and go", RegisterInitialTimerEvents},
        {"timers",
         [](Info) {
             SceneObjects().InGameTimeEventManager->ProcessEvents();
             SceneObjects().RealTimeEventManager->ProcessEvents();
         }},
        {"number of heroes in the inn",
         [](Info) { SceneObjects().InnHeroCountManager->AdjustMaxInnHeroesCount(); }},
        {"tutorial",
         [](Info account) {
             SceneObjects().TutorialManager->Init(AllTutorials());
             if (!Player().AccountData.APIKey.IsMissing()) // or else a notice leads back to the title
                 TutorialManager::ActivateTutorialObjectAndStart(account.CurrentTutorialName);
         }},
        {"marks of the menu", [](Info) { MenuItemNewIconControlProcedure::Init(); }, 1},
        {"next main quest",
         [](Info account) {
             if (account.CurrentTutorialName.IsEmpty())
                 Player().MainQuestDataManager->CheckNewMainQuest();
         },
         1},
        {"who waits for the game",
         [](Info) {
             GameInitializer& initializer = *SceneObjects().GameInitializer;
             initializer.InitializeRoutineEnd();
             initializer.IsInitializeRoutineEnd = true;
         }},
        {"prices of the shop", [](Info) { CashShopCostProcedure::GetAllProductsCost(); }},
        {"gap", Gap},

        // --- And is seen
        {"loading screen",
         [](Info) {
             Interface().LoadingScreen->Hide();
             SceneObjects().GameInitializer->OnLoadingScreenClosed();
         }},
        {"pictures of the views", [](Info) { ResolutionSetting::InitRenderTexture(); }},
        {"dungeons that go on by themselves",
         [](Info) { SceneObjects().AutoRetryScenarioDungeonManager->Init(); }},
        {"back key", [](Info) { SceneObjects().GameInitializer->IsInitialized = true; }},
        {"dungeon that was left",
         [](Info account) {
             if (account.HasUnfinishedDungeonRecord)
                 Game().DungeonRecoverControl->AskDungeonRetry();
         }},
    };
    return order;
}

} // namespace inn
