// How a run begins, once the server has let the party in.
#include "dungeons/run/ModuleDungeonControllerBase.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "data/SpecManagers.h"
#include "data/presentation/StorySpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/run/DustControl.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Log.h"
#include "engine/program/Progress.h"
#include "foundation/ScopeExit.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/Party.h"
#include "heroes/parties/PartyDataManager.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorCollisionManager.h"
#include "world/sound/LevelsSoundManager.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

namespace {

void AddLoadingUnits(int units) { MainUiConnector::Instance->LoadingScreen->AddCurrentLoadingValue(units); }

// Takes the first two hired heroes whose UniqueName holds neither "10" nor "04" anywhere, so a
// name with "104" in it is left out too. Fewer matches give a shorter list, down to an empty one.
HeroDataList HeroesForStressTest() {
    HeroDataList heroes;
    for (const auto& hero : Player().HeroManager->AllHiredHeroes) {
        const std::string_view name = hero->HeroSpec->UniqueName;
        if (heroes.size() < 2 && name.find("10") == name.npos && name.find("04") == name.npos)
            heroes.push_back(hero);
    }
    return heroes;
}

} // namespace

// SetUpStage has to be done first: it makes the stage, waveList and waveControl that the later
// steps read. Where ShowEntry has locked the screen, it stays locked through the story, the
// monsters' appearance and the engage banner.
Routine ModuleDungeonControllerBase::CreateDungeonAndAssignHeroes(std::shared_ptr<PartyData> partyData,
                                                                  bool isInvokedFromTutorial) {
    GlobalEffectSoundManager::PlayDungeonEnterSound();
    co_await SetUpStage(partyData);
    BeginCameraPositionUpdator();
    co_await OpenScreenAndEnter();
    const Actors monsters = waveControl->MonsterActorLoadControl.GetWaveMonsterList(waveList.front());
    co_await BeginWaves(monsters);
    UnlockScreen();
    OnWaveStarted();
    BattleStart(monsters, WaveMonsterCountProcedure::HasBoss(waveList.front()), isInvokedFromTutorial);
}

// Leaves the stage built and the starters standing, but opens no screen. The _B half relies on the
// stage, waveList and waveControl made here.
Routine ModuleDungeonControllerBase::CreateDungeonAndAssignHeroesForIntroBattleOnly_A(
    std::shared_ptr<PartyData> partyData) {
    AddLoadingUnits(1);
    co_await SetUpStage(partyData);
    AddLoadingUnits(4);
    SceneObjects().TutorialManager->CurrentSequenceActionCompleted();
}

// Goes on from _A and ignores its party argument. Instead of calling BattleStart it hands the
// monsters and the boss flag over in `result`, filled before the tutorial is told. Unlike the
// ordinary start, it unlocks the screen before the story.
Routine ModuleDungeonControllerBase::CreateDungeonAndAssignHeroesForIntroBattleOnly_B(
    std::shared_ptr<PartyData>, std::shared_ptr<IntroBattleData> result) {
    BeginCameraPositionUpdator();
    OpenScreen();
    Screen().HideAutoSkillMark();
    if (IsWatched()) {
        co_await ShowEntry();
        UnlockScreen();
        co_await ShowDungeonBeginningStory();
    } else {
        cameraMoveControl.SkipEnterCamera();
    }
    result->spawnedMonsters = waveControl->MonsterActorLoadControl.GetWaveMonsterList(waveList.front());
    result->hasBoss = WaveMonsterCountProcedure::HasBoss(waveList.front());
    co_await BeginWaves(result->spawnedMonsters);
    SceneObjects().TutorialManager->CurrentSequenceActionCompleted();
}

// Each pass builds a new stage and party, brings in the first wave and goes straight to the
// clearing handler without a fight. The passes run one after another.
Routine ModuleDungeonControllerBase::CreateDungeonAndAssignHeroesForStressTest(int count) {
    constexpr std::int64_t partyID = 999999;
    const StageSpec* const first = Specs().ScenarioDungeonStageSpec->AllSpecs().at(0);
    for (int pass = 0; pass < count; ++pass) {
        co_await SetUpStage(Player().PartyManager->CreateParty(
            partyID, PartyType::ScenarioDungeon, HeroesForStressTest(), first, 0, 0, nullptr, false));
        co_await BeginWaves(waveControl->MonsterActorLoadControl.GetWaveMonsterList(waveList.front()));
        ModuleDungeonControllerBase::OnDungeonCleared(LevelData());
        Report(Severity::Note, Format("TEST ing.. {0}", pass));
    }
    Report(Severity::Note, Format("TEST DONE {0}", count));
}

// --- The steps

Routine ModuleDungeonControllerBase::SetUpStage(std::shared_ptr<PartyData> partyData, int skipWave,
                                                float skipTime) {
    isBuildingStage = true;
    // The flag has to stay up across the awaits below. The guard lowers it when the scope is left,
    // also by an exception.
    const ScopeExit built([this] { isBuildingStage = false; });
    Init();
    ResetDeathFlag(false);
    co_await BuildStageForParty(partyData->TargetStageSpec);
    ShowDungeonWallBG();
    MainUiConnector::Instance->CameraDragHandler->CheckVisibleLevelsForMainCamera(true);
    co_await BringInParty(partyData, skipWave, skipTime);
}

// Clears what an earlier run left behind. InitToStoryBeginCheckerForTutorial stays true until
// ShowDungeonBeginningStory begins, which lowers it for stages of other types too.
void ModuleDungeonControllerBase::Init() {
    isStageReady = finalBossAppeared = IsBossDefeated = isRewardDue = false;
    InitToStoryBeginCheckerForTutorial = true;
    cameraMoveControl.Reset();
    MainViewTargetGroupController::Instance->ScenarioDungeonView->TurnOnCamera();
}

// After a rebirth the camera move is started but not awaited, so the caller goes on while it
// plays. SetUpStage passes false, as the entry has its own camera.
void ModuleDungeonControllerBase::ResetDeathFlag(bool fromRebirth) {
    IsStageCleared = AllPartyDied = false;
    if (fromRebirth)
        Start(cameraMoveControl.PlayRebirthCamera());
}

Routine ModuleDungeonControllerBase::BuildStageForParty(const StageSpec* targetStageSpec) {
    stage = std::make_shared<StageData>();
    co_await Player().StageManager->CreateStage(targetStageSpec, stage);
    // CreateStage makes the level, so there is nothing to bind to earlier. Each run binds to a new
    // level, so handlers don't pile up.
    BindLevelEvents();
    LevelData().LvRendering->CreateDungeonDustControl();
}

void ModuleDungeonControllerBase::BindLevelEvents() {
    using Self = ModuleDungeonControllerBase;
    inn::LevelData& level = LevelData();
    level.OnPartyMemberDiedEvent += Bind(this, &Self::OnPartyMemberDied);
    level.OnAllPartyMemberDiedEvent += Bind(this, &Self::OnAllPartyMemberDied);
    level.OnEnemyDiedEvent += Bind(this, &Self::OnEnemyDied);
    level.OnBossEnemyDiedEvent += Bind(this, &Self::OnBossEnemyDied);
    level.OnAllWaveEnemyDiedEvent += Bind(this, &Self::OnAllWaveEnemyDied);
    level.OnDungeonClearedEvent += Bind(this, &Self::OnDungeonCleared);
}

List<std::int64_t> ModuleDungeonControllerBase::GetHeroInstanceIdArray(const PartyData& partyData) const {
    return partyData.HeroInstanceIdList.Copy();
}

// Makes actors for the whole party but puts only the starters on the level. With five members, one
// of them in reserve, five actors are made, four are assigned and stand, and all five get usable
// active skills. Without a Form everybody starts.
Routine ModuleDungeonControllerBase::BringInParty(std::shared_ptr<PartyData> partyData, int skipWave,
                                                  float skipTime) {
    const List<std::int64_t> ids = GetHeroInstanceIdArray(*partyData);
    co_await HeroProcedure::RemoveHeroActorsOfParty(ids);
    Actors party;
    co_await HeroProcedure::WaitCreatingHeroActorsOfParty(HeroProcedure::GenHeroActorsOfParty(ids), &party);
    Actors starters = party;
    std::erase_if(starters, [&form = partyData->Form](const Ref<HeroActor>& hero) {
        return form && form->IsReserve(*hero->HeroData);
    });
    HeroProcedure::AssignActorsTo(LevelData(), starters, ActorFoeType::Friend,
                                  LevelActorConnectorType::SpawnPc);
    LevelActorCollisionManager::AddTo(*LevelData().LvRendering);
    for (const Ref<HeroActor>& hero : starters)
        hero->ChangeState(HeroActorStateType::BStand);
    for (const Ref<HeroActor>& hero : party)
        hero->Status.SetIsActiveSkillUsable(true);
    // After the party, whose passive skills weaken the monsters as those are parked.
    waveList = Specs().WaveSpec->GetWaveData(stage->StageSpec->WaveGroupName);
    waveControl = std::make_unique<WaveControl>(*this);
    // Callers ask for the first wave's monsters as soon as SetUpStage is done, so it must not
    // finish before the preloading has.
    co_await waveControl->WaitForWaveMonsterPreloading(
        waveControl->PrepareWaveThatShouldBePreloaded(skipWave, skipTime));
}

// Ends an earlier updator first, so that two loops don't move the camera at once. The loop has no
// exit of its own. It reads `stage` anew each frame, so it follows a replaced stage and passes
// null while there is none.
void ModuleDungeonControllerBase::BeginCameraPositionUpdator() {
    EndCameraPositionUpdator();
    cameraPositionUpdator = Start([this]() -> Routine {
        for (;; co_await NextFrame())
            cameraMoveControl.UpdateCameraPosition(stage.get());
    });
}

void ModuleDungeonControllerBase::OnStageInit() {
    MainViewTargetGroupController::Instance->ScenarioDungeonView->HideWorldMap();
    SceneObjects().DungeonBottomMenu->HideBottomMenu();
}

// `firstWave` is an index into waveList, from 0, so SetUpStage must have filled that list.
void ModuleDungeonControllerBase::OpenScreen(int firstWave) {
    OnStageInit();
    UIController->InitUI(stage);
    Screen().SetWaveMonsterCount(WaveMonsterCountProcedure::GetMonsterCountInWave(waveList.at(firstWave)),
                                 WaveMonsterCountProcedure::GetMaxMonsterCount(*stage));
}

void ModuleDungeonControllerBase::ApplyAutoSkillFlag() const {
    Screen().SetAutoBattle(Player().AccountData.AutoSkillFlagManager.GetUseAutoSkillFlagByType(type));
}

Routine ModuleDungeonControllerBase::OpenScreenAndEnter(bool isRaid) {
    OpenScreen();
    ApplyAutoSkillFlag();
    if (IsWatched()) {
        co_await ShowEntry(isRaid);
        co_await ShowDungeonBeginningStory();
    } else {
        cameraMoveControl.SkipEnterCamera();
    }
}

// Leaves the screen locked; the caller has to unlock it when its own steps allow. The foreground
// wall stands only while the camera moves.
Routine ModuleDungeonControllerBase::ShowEntry(bool isRaid) {
    LockScreen();
    isStageReady = true;
    co_await NextFrame();
    ShowDungeonWallFG();
    co_await (isRaid ? cameraMoveControl.PlayRaidDungeonEnterCamera()
                     : cameraMoveControl.PlayDungeonEnterCamera());
    HideDungeonWallFG();
    SceneObjects().SoundControl->AdjustLevelSounds();
}

Routine ModuleDungeonControllerBase::ShowDungeonBeginningStory() {
    InitToStoryBeginCheckerForTutorial = false;
    if (type != StageType::Scenario)
        co_return;
    const StageSpec& row = *stage->StageSpec;
    const auto story = Specs().StoryScriptManager->GetScriptList(row.UniqueName, StoryEntryPoint::Beginning);
    // The story plays only where the stage has one and is not yet cleared. Otherwise the start
    // dialog takes its place.
    if (story.empty() || Game().StageClearInfoManager->IsCleared(row)) {
        MainQuestDialogProcedure::ShowDialogInScenarioDungeon(MainQuestDescType::QuestStageStart,
                                                              row.UniqueName, {});
        co_return;
    }
    // Raised before the player is created: if the callback came at once, raising it afterwards
    // would undo that and prolong the wait.
    InStoryMode = true;
    const Ref<UiWinStoryPlayer> player =
        UiWinStoryPlayer::Create(story, Bind(this, [this] { InStoryMode = false; }));
    // The second condition ends the wait if the player is gone without having called back. The
    // flag is then still up, hence the line after.
    co_await Until([this, player] { return !InStoryMode || !player; });
    InStoryMode = false;
}

// The monsters appear first, which takes the spawn effect's time, and only then does the wave
// begin. The routine ends after the engage banner, so what its callers do next waits for that too.
Routine ModuleDungeonControllerBase::BeginWaves(Actors firstMonsters, int firstWave, float skipTime) {
    co_await stage->PositioningAndSetEffectOnMonster(firstMonsters, 0);
    // The number handed over is one above the index into waveList: a start at index 0 passes 1.
    waveControl->BeginWave(firstWave + 1, skipTime);
    CreateHeroesHeadEvents();
    ReachState("battle");
    co_await Screen().ShowAndHideEngage();
}

} // namespace inn
