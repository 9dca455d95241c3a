// A run between its two ends: what it knows, what the fight tells it, and what it shows.
#include "dungeons/run/ModuleDungeonControllerBase.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/time/TimeScaleController.h"
#include "battle/BattleScreen.h"
#include "data/SpecManagers.h"
#include "data/constants/TutorialNames.h"
#include "data/presentation/StorySpecManagers.h"
#include "data/stages/DungeonMode.h"
#include "dungeons/run/InsistOnEnd.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/run/StageShow.h"
#include "dungeons/waves/DungeonBattleEvents.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Bindable.h"
#include "foundation/ScopeExit.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/missions/MissionManager.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/topbar/MainTopPanel.h"
#include "social/chat/windows/ChatUIController.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/Dungeons.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"

#include <stdexcept>

namespace inn {

BINDABLE(ModuleDungeonControllerBase, Component, UIController);

ModuleDungeonControllerBase::ModuleDungeonControllerBase(StageType type) : type(type) {}
ModuleDungeonControllerBase::~ModuleDungeonControllerBase() = default;

void ModuleDungeonControllerBase::OnCreate() { ModuleDungeonControllerProcedure::Register(type, *this); }

// --- What it knows

ModuleDungeonControllerBase& ModuleDungeonControllerBase::Of(StageType type) {
    // Without a registered controller the lookup throws; one that is not derived from this class
    // makes the cast throw std::bad_cast.
    return dynamic_cast<ModuleDungeonControllerBase&>(
        ModuleDungeonControllerProcedure::DungeonControllerByStageType(type));
}

bool ModuleDungeonControllerBase::IsWatched() {
    return MainUiConnector::Instance->CurrentView == ScreenType::ScenarioDungeon;
}

LevelData& ModuleDungeonControllerBase::LevelData() const {
    if (!stage || !stage->LevelData)
        throw std::logic_error("There is no run of the type " + ToText(type));
    return *stage->LevelData;
}

const StageData::Actors& ModuleDungeonControllerBase::AllEnemyList() const { return LevelData().EnemyActors; }
const StageData::Actors& ModuleDungeonControllerBase::AllFriendList() const {
    return LevelData().FriendActors;
}

// Looks the party up anew at each call, by the party type of the mode. ReleaseParty removes that
// party, so this throws once a run has been taken down.
PartyData& ModuleDungeonControllerBase::RunParty() const {
    const std::shared_ptr<PartyData> party =
        Player().PartyManager->FindPartyData(DungeonMode::Of(type).Party);
    if (!party)
        throw std::logic_error("There is no party in a run of the type " + ToText(type));
    return *party;
}

RunScreen& ModuleDungeonControllerBase::Screen() const { return UIController->Screen(); }

bool ModuleDungeonControllerBase::IsPlaying() const {
    return UIController->IsPlaying && Screen().CurrentStage == stage; // several modes share one screen
}

BattleScreen* ModuleDungeonControllerBase::GetBattleScreen() const {
    return IsPlaying() && UIController->PlayingUI ? As<BattleScreen>(*UIController->PlayingUI) : nullptr;
}

// Looks at the stage directly, because LevelData() would throw between two runs, where the answer
// here is simply no.
bool ModuleDungeonControllerBase::IsCurrentStageSetReadyForTutorial() const {
    return stage && stage->LevelData && stage->LevelData->Status.IsSectionInBattle();
}

// --- The fight

void ModuleDungeonControllerBase::BattleStart(const Actors& waveMonsters, bool hasBoss,
                                              bool isInvokedFromTutorial) {
    // In that tutorial the story comes first and nothing of the battle has begun when this
    // returns. The callback calls the method again with false, which passes this check. It holds
    // its own copy of the monsters, since the caller's list may be gone by then.
    if (isInvokedFromTutorial &&
        SceneObjects().TutorialManager->CurrentTutorialName() == TutorialNames::ScenarioDungeonTutorial) {
        UiWinStoryPlayer::Create(
            Specs().StoryScriptManager->GetScriptList("Tutorial_Scenario_19", StoryEntryPoint::Beginning),
            Bind(this, [this, waveMonsters, hasBoss] { BattleStart(waveMonsters, hasBoss, false); }));
        return;
    }
    // They count from now on, or the last of the wave before could end this one ahead of its event.
    for (const Ref<HeroActor>& monster : waveMonsters)
        if (monster && monster->AmIAlive)
            monster->Status.SetIsInBattle(true);
    CreateMonstersHeadEvents(waveMonsters);
    SceneObjects().BattleEventManager->Add(std::make_unique<EventDungeonStartBattle>(stage, waveMonsters));
    // Stays set once a wave had a boss: false, true, false over three waves leaves true. From then
    // on OnWaveCleared ends the run instead of waiting for another wave.
    finalBossAppeared |= hasBoss;
}

void ModuleDungeonControllerBase::OnBossEnemyDied() { Start(KillAllMonsters()); }

// Those who have fallen leave the level's list meanwhile, so that it is searched anew for each.
Routine ModuleDungeonControllerBase::KillAllMonsters() {
    const auto isAlive = [](const Ref<HeroActor>& monster) { return monster && monster->AmIAlive; };
    // Strikes down at most one monster a frame, so three of them take at least three frames.
    while (std::ranges::any_of(AllEnemyList(), isAlive)) {
        co_await NextFrame();
        const auto found = std::ranges::find_if(AllEnemyList(), isAlive);
        // The last one may have fallen by itself during the frame just waited for, though the
        // loop's condition still saw it alive.
        if (found == AllEnemyList().end())
            break;
        StageShow::StrikeDown(**found);
    }
}

void ModuleDungeonControllerBase::OnAllWaveEnemyDied(inn::LevelData&, HeroData& lastEnemy) {
    OnWaveCleared(&lastEnemy);
}

// A null lastEnemy is allowed: the ending then has no fall to wait for. Otherwise the shared
// pointer keeps the enemy's data alive while the ending's routine polls it.
void ModuleDungeonControllerBase::OnWaveCleared(HeroData* lastEnemy) {
    if (finalBossAppeared)
        BeginEnding(lastEnemy ? lastEnemy->shared_from_this() : nullptr);
    else
        SceneObjects().BattleEventManager->Add(std::make_unique<EventDungeonWaitBattle>(stage));
}

void ModuleDungeonControllerBase::OnPartyMemberDied(inn::LevelData& lvData, HeroData& hero) {
    if (IsStageCleared || AllPartyDied) // a party that has given up fights on until it is removed
        return;
    // Nothing waits for the answer. Each death has a delegate of its own, and with it its own
    // count of retries.
    Game().Network().DungeonHeroDeath.HeroDeath(
        {.PartyType = DungeonMode::Of(type).Party, .PartyID = hero.OwnerPartyID, .HeroID = hero.InstanceID},
        {}, InsistOnEnd());
    Player().MissionManager->AddMissionCount(QuestMissionTypes::DeadHeroCount, 1);
    WithdrawPartyBuffs(lvData, hero);
}

// Takes what the fallen hero gave to the party off each friend still in the level's list. Empty
// entries are skipped.
void ModuleDungeonControllerBase::WithdrawPartyBuffs(const inn::LevelData& lvData, const HeroData& fallen) {
    for (const Ref<HeroActor>& member : lvData.FriendActors)
        if (member)
            member->HeroData->Parameters.RemovePartyBuffPassiveSkillValue(fallen);
}

// --- What is seen

Routine ModuleDungeonControllerBase::ShowActiveSkillCamera(Ref<HeroActor> skillUser) {
    constexpr float slowMotion = 1.f / 6;
    // Asked only once, at the start. A player who leaves during the clip doesn't keep the routine
    // from undoing its own lock.
    if (!IsWatched())
        co_return;
    LockScreen();
    {
        const Ref<TimeScaleController> timeScaler = SceneObjects().TimeScaler;
        // The entry is endless and would slow the game for good if it stayed. The guard takes it
        // out at the end of this block, before the screen is unlocked, and also when the routine
        // is destroyed in the middle of the clip. At a sixth of the speed, one second of the fight
        // lasts six.
        timeScaler->InsertExclusiveAtFirst(slowMotion, TimeScaleController::Endless);
        const ScopeExit speedUp(Bind(timeScaler.Get(), &TimeScaleController::RemoveFirst));
        co_await cameraMoveControl.PlayDungeonUseActiveSkillCamera(skillUser);
    }
    UnlockScreen();
}

// The flag records that this controller holds the lock. OnDungeonCleared reads it to undo a lock
// whose routine won't get to its own UnlockScreen.
void ModuleDungeonControllerBase::LockScreen() {
    isScreenLocked = true;
    UIController->HideUI();
    StageShow::SetLocked(LevelData(), true);
}

void ModuleDungeonControllerBase::UnlockScreen() {
    // The exchange makes a second call harmless to the stage's lock, while the UI below is brought
    // back in either case.
    if (std::exchange(isScreenLocked, false)) // or else the lock is somebody else's
        StageShow::SetLocked(LevelData(), false);
    if (!UIController->IsShown())
        UIController->ShowUI();
}

void ModuleDungeonControllerBase::CloseWindowsIfWatched() {
    if (!IsWatched())
        return;
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    MainTopPanel::Instance->ChatBar->CloseChatWindow(); // which is on no stack
}

void ModuleDungeonControllerBase::CreateHeroesHeadEvents() const {
    for (const Ref<HeroActor>& hero : AllFriendList())
        hero->CombatHeadEvent->MoveInToDungeon();
}

// Ordinary monsters get a mark over their heads, a boss the life meter of the screen instead.
// While no screen plays, Screen() is one that shows nothing, so the meter needs no check here.
void ModuleDungeonControllerBase::CreateMonstersHeadEvents(const Actors& enemies) const {
    for (const Ref<HeroActor>& monster : enemies) {
        if (!monster)
            continue;
        if (!monster->HeroData->HeroSpec->IsBoss) {
            monster->CombatHeadEvent->MoveInToDungeon();
            continue;
        }
        Screen().ShowBossLifeMeter(*monster->HeroData);
        // Only a scenario's boss has a dialog of the main quest, looked up by the stage's name.
        if (type == StageType::Scenario)
            MainQuestDialogProcedure::ShowDialogInScenarioDungeon(MainQuestDescType::FindBoss,
                                                                  stage->StageSpec->UniqueName, {});
    }
}

void ModuleDungeonControllerBase::TurnOffHPGaugeOfHeroes() const { StageShow::ClearHPGauges(LevelData()); }

void ModuleDungeonControllerBase::ShowDungeonWallBG() const { StageShow::ShowWallBG(*stage); }

void ModuleDungeonControllerBase::SetDungeonWallFG(bool isShown) const {
    StageShow::SetWallFG(LevelData(), isShown);
}

// Hands over a plain pointer, which is null between two runs, where the methods above that use
// LevelData() or the stage itself need a run.
void ModuleDungeonControllerBase::StartDustShaking() const { StageShow::ShakeDust(stage.get(), true); }

void ModuleDungeonControllerBase::StopDustShaking() const { StageShow::ShakeDust(stage.get(), false); }

} // namespace inn
