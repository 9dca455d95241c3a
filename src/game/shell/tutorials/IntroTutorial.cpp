// The storyteller's tale, which the sleeping innkeeper dreams: five heroes meet a dragon. Nobody can fall in
// it, and the server hears of nothing but its end.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "app/time/TimeScaleController.h"
#include "constants/ClientConstants.h"
#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/constants/TutorialNames.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"
#include "foundation/log/DebugQuorv.h"
#include "heroes/HeroData.h"
#include "heroes/parties/Party.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "quests/tutorial/guides/TutorialHeroSkillActivator.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuPanel.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shell/tutorials/TutorialSteps.h"
#include "ui/dialogs/WinPopUp2C1.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/levels/LevelDataManager.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

using namespace steps;

namespace {

using BattleData = ScenarioDungeonController::IntroBattleData;

constexpr int formationID = 101;
// Pairs of cell and hero name. The cells have gaps (4, 6 and 7 are not used here), so a hero's
// cell is not its place in the list. LendParty adds the heroes in this order.
constexpr std::pair<int, std::string_view> heroesByCell[] = {{1, "39_Tutorial_Archer"},
                                                             {2, "44_TheLittleMatchGirl_01"},
                                                             {3, "48_IronMaskKnight_01"},
                                                             {5, "54_Alice_01"},
                                                             {8, "78_NoNameYet1"}};

ScenarioDungeonController& Dungeon() { return *SceneObjects().ScenarioDungeonBehaviourHandler; }
InnEventCameraControl& EventCamera() { return *SceneObjects().InnEventCameraControl; }
LoadingScreen& Loading() { return *MainUiConnector::Instance->LoadingScreen; }

// Finds the skill buttons by way of the scenario screen. Neither the screen nor the result of the
// cast is checked, so this may be called only when that screen exists.
ModuleDungeonHeroSkillControlUI& SkillRow() {
    const Ref<Component> screen = Views().ScenarioDungeonView->ScreenFor(StageType::Scenario);
    return *As<ModuleDungeonPlayingUIBase>(*screen)->BattleUIController;
}
const auto& SkillButtons() { return SkillRow().SkillButtons; }

// Puts a time scale of 0 at the front, with no end of its own. Time stands still until RemoveFirst
// takes the entry away, so each call needs its counterpart: StartTheBattle ends the stop made by
// HoldTheBattle, and LetThePlayerFight the one made by PointAtFirstSkill.
void StopTime() { SceneObjects().TimeScaler->InsertExclusiveAtFirst(0, TimeScaleController::Endless); }

// --- In the inn

void PanDownToThePub() {
    // Hides the menus and the inn's name, places the camera above the innkeeper's room and lets it
    // travel to the pub in 4 seconds. The intro flag raised here stays up until Finish.
    constexpr float aboveTheRoof = 30, seconds = 4;
    MenuPanel::Instance->Owner().SetActive(false);
    MenuPanel::Instance->SetShowInnMenu(false);
    Menu().Owner().SetActive(false);
    TutorialManager::SetVisibleInnNameUI(false);
    Manager().IsPlayingIntroBattleTutorial = true;
    SetCameraPosToLevel(LevelType::InnOwnerRoom, aboveTheRoof);

    // The lobby stands in if there is no pub. With neither, the step completes at once, as no
    // camera move would be there to do it and the tutorial would hang.
    auto room = Player().LevelManager->FindLevel(LevelType::Pub);
    if (!room) {
        DebugQuorv::LogWarning("Failed to find Pub level for Tutorial Scene.1");
        room = Player().LevelManager->FindLevel(LevelType::Lobby);
    }
    if (!room) {
        DebugQuorv::LogError("Failed to find Lobby for Tutorial Scene.1");
        return Complete();
    }
    // Complete is handed over as the callback, so the next step waits for the camera to arrive.
    MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(room, Complete, seconds);
}

void MoveInOnTheBar() {
    EventCamera().ReadyForEvent(false);
    EventCamera().MoveCameraIn({0, -1, 21.5f}, 1.5f);
}

// Takes back the hiding of the menu and the inn's name from PanDownToThePub; the MenuPanel hidden
// there is not touched here.
void BringBackTheInterface() {
    LeaveCloseUp();
    Menu().Owner().SetActive(true);
    TutorialManager::SetVisibleInnNameUI(true);
}

// The popup is given a test instead of a time, because how long the stage takes to build in the
// following steps is not known beforehand.
void AskForPatience() {
    WinPopUp2C1::CreateC1WithoutTimer(
        ConstString.UI_ScenarioDungeon_EnterWaitTitle, ConstString.UI_ScenarioDungeon_EnterWatingMsg,
        ConstString.UI_ScenarioDungeon_EnterWatingDoneMsg, [] { return Dungeon().IsStageReady(); }, {}, 0.5f);
}

// --- The way into the dream

std::shared_ptr<PartyData> LendParty() {
    using ClientConstants::GenerateTempID;
    // Each hero goes into both the list and the cell map, which share the same hero data: the list
    // is for the party, the map for its formation. Heroes, party and formation all get temporary
    // IDs, as none of them belongs to the account.
    HeroDataList heroes;
    Party::HeroMap cells = Empty;
    for (const auto& [cell, name] : heroesByCell)
        cells.Set(cell, heroes.emplace_back(TutorialManager::CreateIntroHero(name, GenerateTempID())));
    const auto party = Player().PartyManager->CreateParty(
        GenerateTempID(), PartyType::ScenarioDungeon, heroes,
        &Specs().ScenarioDungeonStageSpec->FindByIndex(ClientConstants::IntroStageIndex), 0, 0, nullptr,
        false);
    // The formation is attached afterwards, and must be there before BuildStage hands the party to
    // the dungeon.
    party->Form = std::make_shared<Party>(GenerateTempID(), cells, formationID, "Tutorial Party");
    return party;
}

// The dungeon is set up in two halves. This one starts the A half with the party alone; EnterStage
// starts the B half with the same party and the battle data.
void BuildStage(std::shared_ptr<PartyData> party) {
    Loading().AddCurrentLoadingValue(1);
    Dungeon().Start(Dungeon().CreateDungeonAndAssignHeroesForIntroBattleOnly_A(std::move(party)));
}

// Leaves the pub's close-up and changes to the dungeon view before the second half is started. The
// battle data passed on here is the same object that StartTheBattle reads later.
void EnterStage(std::shared_ptr<PartyData> party, std::shared_ptr<BattleData> battle) {
    EventCamera().CloseEvent();
    Views().ChangeToNextRightView(false);
    Loading().Hide();
    Manager().StopFadeOut();
    // The bottom menu is told to hide only if its status says it is out.
    if (SceneObjects().DungeonBottomMenu->MenuStatus())
        SceneObjects().DungeonBottomMenu->HideBottomMenu();
    Loading().AddCurrentLoadingValue(1);
    Dungeon().Start(
        Dungeon().CreateDungeonAndAssignHeroesForIntroBattleOnly_B(std::move(party), std::move(battle)));
}

// --- The battle

void HoldTheBattle() {
    // Swiping stays blocked through the whole battle, until WakeUpInThePub allows it again.
    Views().BlockSwipe();
    StopTime();
}

// Time must run again before the battle starts. CheckFullMana is raised last; IsFirstSkillReady
// waits for it to drop, so without this line that test would not wait for a full gauge.
void StartTheBattle(const BattleData& battle) {
    SceneObjects().TimeScaler->RemoveFirst();
    Dungeon().BattleStart(battle.spawnedMonsters, battle.hasBoss, false);
    Manager().CheckFullMana = true;
}

// Any hero's full gauge clears the flag, but it is the first one's skill that will be pointed at.
bool IsFirstSkillReady() { return !Manager().CheckFullMana && SkillButtons().front()->HasUsableSkill(); }

// Runs once the pointed-at skill has been used. The top panel is locked before the click shield
// goes down, since from then on the shield no longer keeps taps away from it.
void LetThePlayerFight() {
    SceneObjects().TimeScaler->RemoveFirst();
    Manager().HeroSkillActivator->Hide();
    LockTopPanel();
    Manager().SetEnabledClickShield(false);
}

void PointAtFirstSkill() {
    // Readiness is asked for again here, because a dialog lies between the first wait and this
    // step. Time is stopped only when the skill can be used; stopping it earlier would keep the
    // gauge from filling.
    When(IsFirstSkillReady, [] {
        StopTime();
        Manager().CreateFirstSkillActivatorWithClickShield(*SkillButtons().front(),
                                                           Prepared(LetThePlayerFight, Pause(2)));
    });
}

// The flag must be raised before the wait is set up: the step completes when it is false, and
// would otherwise be over at once. The step list leaves this step out if the boss's special skill
// has been processed already.
void WaitForTheDragonsBlow() {
    Dungeon().UseFakeClearForTutorial = true;
    Manager().CheckIntroBossSkillActivated = true;
    Manager().CurrentSequenceActionCompleteWhenFalse([] { return Manager().CheckIntroBossSkillActivated; });
}

void LetTheStorytellerStrike() {
    // The shield goes up first, so that the player cannot open another window after they have been
    // closed.
    Manager().SetEnabledClickShield(true);
    SkillRow().DisableSkillButtons(); // none may glow that answers no tap
    CloseAllWindows();                // whatever the player has opened while the shield was down
    Manager().RepeatFlashForOskavinaAppearance();
}

// Everyone's tactics are stopped, so that nobody goes on fighting, but only the monsters are
// struck. The position is where the blow comes from, not where it lands.
void KnockDownTheMonsters() {
    constexpr Vec3 storyteller{0, 0, -27};
    Manager().StopGenHitEffectCoroutines();
    for (const Ref<HeroActor>& monster : Dungeon().AllEnemyList()) {
        monster->HeroData->StopTactics();
        monster->actionControl->StartPowerfullyHit(storyteller, false, false);
    }
    for (const Ref<HeroActor>& hero : Dungeon().AllFriendList())
        hero->HeroData->StopTactics();
}

// --- Waking up

void WakeUpInThePub() {
    // The counterpart of HoldTheBattle's block. The dungeon is cleared before the close-up of the
    // pub is prepared, and the flash is removed last, when the pub is ready to be seen.
    Views().UnblockSwipe();
    Dungeon().ClearTutorialDungeon();
    PrepareCloseUpOfThePub();
    Manager().RepeatFlashForScene06_RemoveFlash();
}

// The next tutorial is started by the server's answer, which also names it. The rest does not wait
// for that answer.
void Finish() {
    Manager().IsPlayingIntroBattleTutorial = false;
    Game().Network().Tutorial.FinishIntroTutorial(
        {TutorialNames::IntroTutorial},
        [](const IntroTutorialResultInfo& answer) { StartNextTutorial(answer.NewTutorialName); });
    // The buttons outlive the dream, so they are emptied to let go of its heroes. Slots without a
    // button are skipped.
    for (const auto& button : SkillButtons())
        if (button)
            button->Init(nullptr);
    AnalyticsEvent::TutorialCompleted(AnalyticsEvent::TutorialStep::IntroBattle);
}

} // namespace

TutorialData TutorialIntroBuilder::CreateIntroTutorial() {
    // The party is made only when its step runs, long after this function has returned. The outer
    // pointer gives both steps one common slot; capturing a plain party pointer would leave each
    // with its own empty copy.
    const auto party = std::make_shared<std::shared_ptr<PartyData>>();
    // Captured by two steps as well: EnterStage passes it to the dungeon, and StartTheBattle reads
    // the monsters and the boss flag from it.
    const auto battle = std::make_shared<BattleData>();
    return {{
        PanDownToThePub,
        Prepared(MoveInOnTheBar, Pause(2.5f)),
        Prepared(BringBackTheInterface, Dialog("Tutorial_Scenario_01", Clock::Runs, Do(AskForPatience))),
        [party] { BuildStage(*party = LendParty()); },
        [party, battle] { EnterStage(*party, battle); },
        Prepared(HoldTheBattle, Dialog("Tutorial_Scenario_02")),
        Dialog("Tutorial_Scenario_03"),
        Prepared([battle] { StartTheBattle(*battle); }, WaitUntil(IsFirstSkillReady)),
        Dialog("Tutorial_Scenario_04"),
        PointAtFirstSkill,
        Dialog("Tutorial_Scenario_05", 1),
        Dialog("Tutorial_Scenario_06"),
        Unless([] { return Manager().IsIntroBattleBossSpecialSkillProcessed; }, WaitForTheDragonsBlow),
        Pause(1),
        Prepared([] { Manager().IsIntroBossSkillLogicalHit = false; }, Dialog("Tutorial_Scenario_07", 3)),
        LetTheStorytellerStrike,
        Prepared(KnockDownTheMonsters, Pause(2)),
        Dialog("Tutorial_Scenario_08", Clock::Runs),
        Dialog("Tutorial_Scenario_09", Clock::Runs),
        [] { Manager().RepeatFlashForScene06(); },
        WakeUpInThePub,
        Finish,
    }};
}

} // namespace inn
