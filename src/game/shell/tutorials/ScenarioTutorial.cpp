// From the world map through the party editor into the first stage, and back. The party is saved only at the
// end, so that an interrupted tutorial finds none.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "app/time/TimeScaleController.h"
#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "dungeons/results/ResultWindows.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/screen/PlayingScreens.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/StageSelection.h"
#include "heroes/HeroData.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "net/NetworkAPI.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shell/tutorials/TutorialSteps.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

using namespace steps;

namespace {

using Stages = UiWinPopUpScenarioStageSelection;
using Parties = UIWinPopUpDungeonPartySelection;
using Editor = UIWinPopUpPartyModification;
using Result = UiWinPopUpScenarioDungeonResult;

ScenarioDungeonController& Dungeon() { return *SceneObjects().ScenarioDungeonBehaviourHandler; }
UiScenarioWorldMap& WorldMap() { return *Views().ScenarioDungeonView->WorldMap; }

// Null while the dungeon has no playing screen or one of another class, so a caller tests it or
// relies on an earlier step that did.
ScenarioDungeonPlayingUI* BattleScreenInUse() {
    const Ref<Component> screen = Dungeon().UIController->PlayingUI;
    return screen ? As<ScenarioDungeonPlayingUI>(*screen) : nullptr;
}

Step PointAtTheCellars() {
    // Looked up again at every poll, so the step simply waits until the flag under RockCave is
    // active. The tap goes to the first entry of DungeonFlags and not to the object found here, so
    // the two must stay the same flag.
    return PointAt([] { return ActiveChild(*WorldMap().Owner().Find("RockCave"), "Flag"); },
                   [] { WorldMap().DungeonFlags.front()->OnDungeonFlagClicked(); });
}

// Who was interrupted after the victory would be offered the second, and so on up to one that is lost.
void OfferTheFirstStage() {
    LockTopPanel();
    // Takes the first spec of the table, whatever the window has selected. Top is dereferenced
    // untested, so this may run only after the WaitFor<Stages> step.
    Top<Stages>()->ListItemClicked(Specs().ScenarioDungeonStageSpec->AllSpecs().front());
}

// Turns a class into a position in the editor's hero list, taking the first hero of that class.
// Only the class is captured, because the editor is not open yet when the tutorial is built.
Step PointAtHero(ClassType heroClass) {
    return [heroClass] {
        InventoryControllerHero& heroes = *Top<Editor>()->HeroController;
        const auto wanted = std::ranges::find_if(heroes.IconDataList, [=](const HeroContext& listed) {
            return listed->TargetData->HeroSpec->HeroClassType == heroClass;
        });
        // With no match the distance is the size of the list, say 5 for five heroes. A first row
        // of at most five has no such index, so the step completes without a pointer.
        CreateClickShieldForHeroInPartyModification(heroes, wanted - heroes.IconDataList.begin());
    };
}

void LetThePlayerFight() {
    // No pointer leads through the fight, so the shield has to go or it would swallow the player's
    // own taps. The top panel is then within reach again and is locked separately.
    Manager().SetEnabledClickShield(false);
    LockTopPanel();
    SceneObjects().TimeScaler->RemoveFirst();
    // Prepared runs this before the wait begins to poll. A flag still true would end that wait at
    // once, with the battle hardly begun.
    Dungeon().IsStageCleared = false; // that of an earlier run, until the server has let the party in
}

void RaiseShield() { Manager().SetEnabledClickShield(true); }
bool IsVictoryShown() { return BattleScreenInUse() && BattleScreenInUse()->IsVictoryShown(); }

// The shield and the swipe block come before Hide, so that nothing behind the window can be used
// while Finish waits for its answer. The answer's callback lifts the swipe block again.
void LeaveTheStages(Stages& window) {
    RaiseShield();
    Views().BlockSwipe();
    window.Hide();
}

// The last step does not call Complete. The tutorial ends in the callback, which starts the next
// one by the name in the answer.
void Finish() {
    RaiseShield();
    Game().Network().Tutorial.FinishScenarioDungeonTutorial(
        [](const ScenarioDungeonTutorialResultInfo& answer) {
            FormationDataManager& saved = *Player().FormationDataManager;
            // Read from the manager on which ClearPartyForTutorial was called before the battle.
            // Without a party the list stays as it was.
            if (const auto party = saved.GetBackPartyForTutorial())
                saved.partyList.Add(*party);
            Views().UnblockSwipe(); // whatever follows
            StartNextTutorial(answer.NewTutorialName);
            AnalyticsEvent::TutorialCompleted(AnalyticsEvent::TutorialStep::FirstBattle);
        });
}

} // namespace

// Each step starts when the one before has completed, so a window is awaited before a step
// dereferences it: WaitFor<Stages> before OfferTheFirstStage, WaitFor<Editor> before the heroes.
// The dialog after the fight completes only once IsVictoryShown holds, which is what lets the next
// step use BattleScreenInUse untested.
TutorialData TutorialIntroBuilder::CreateScenarioTutorial() {
    // The result is awaited twice, first for its window and then for its routine, so ExitButton is
    // pointed at only when that has run. The second wait tests Top because it is null while the
    // window still opens.
    return {{
        Do(HideInnControls),
        SwipeLeft,
        Prepared([] { Views().BlockSwipe(); }, ShowScriptAndWaitComplete("Tutorial_Scenario_13")),
        Prepared([] { Manager().RemoveOskavine(); }, PointAtTheCellars()),
        WaitFor<Stages>(),
        Prepared(OfferTheFirstStage, ShowScriptAndWaitComplete("Tutorial_Scenario_14")),
        Prepared([] { Player().FormationDataManager->ClearPartyForTutorial(); },
                 PointAt<Stages>("EnterButton", &Stages::BattleReadyButtonClickedForTutorial, 0.5f)),
        ShowScriptAndWaitComplete("Tutorial_Scenario_15"),
        WaitFor<Parties>(),
        PointAt<Parties>("PartySettingButton", &Parties::InvokeOnPartyModifyButtonClickedFromTutorial),
        WaitFor<Editor>(),
        PointAtHero(ClassType::Dealer), // the first three stand in front, and the second meets the monsters
        PointAtHero(ClassType::Tanker),
        PointAtHero(ClassType::Archer),
        PointAtHero(ClassType::Supporter),
        ShowScriptAndWaitComplete("Tutorial_Scenario_16"),
        PointAt<Editor>("RightButton", &Editor::OnClickedPartySave, 0.1f),
        ShowScriptAndWaitComplete("Tutorial_Scenario_17"),
        PointAt<Parties>("EnterButton", &Parties::InvokeConditionCheckSuccessHandlerForTutorial, 0.1f),
        Prepared(LetThePlayerFight, WaitUntil([] { return Dungeon().IsStageCleared; })),
        Prepared(RaiseShield, Dialog("Tutorial_Scenario_20", Clock::Stopped, WaitUntil(IsVictoryShown))),
        Prepared([] { BattleScreenInUse()->ClickedGetReward(); }, WaitFor<Result>()),
        WaitUntil([] { return Top<Result>() && Top<Result>()->IsRoutineCompleted(); }),
        PointAt<Result>("ExitButton", &Result::OnClickedReturn, 0.1f),
        WaitFor<Stages>(),
        PointAt<Stages>("CloseButton", LeaveTheStages, 0.5f),
        Finish,
    }};
}

} // namespace inn
