// One hero is sent to the first spot of the map and called home at once, both for nothing.
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "facilities/exploration/UiExplorationRegionSpot.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationPartySelection.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationReady.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationResult.h"
#include "heroes/HeroData.h"
#include "items/lists/HeroPicker.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "shell/menu/MenuControl.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shell/tutorials/TutorialSteps.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

using namespace steps;

namespace {

using Ready = UiWinPopUpExplorationReady;
using Selection = UiWinPopUpExplorationPartySelection;
using Question = UiWinSimpleConfirmUse;
using Result = UiWinPopUpExplorationResult;

UiExplorationMap& WorldMap() { return *Views().ExplorationView->Map; }
// Region and spot are both taken at index 0, which matches the Region1Spot1 names the steps look
// for.
UiExplorationRegionSpot& FirstSpot() { return *WorldMap().RegionItems.at(0)->SpotList.at(0); }

// Gives the steps a known start, whatever the player had open. The swipe to the right that follows
// the first dialog waits until no view is changing any more.
void ClearTheWay() {
    WorldMap().ScrollTo(WorldMap().GetMaxY());
    CloseAllWindows();
    ShowInn();
}

// The best explorer comes first, but may be asleep or at work by now.
void PointAtAnIdleHero() {
    // The list is searched in its own order, so the first idle hero found is the best one
    // available. If nobody is idle, the index passed on equals the size of the list, and
    // ConfirmTheParty deals with the empty choice.
    InventoryControllerHero& heroes = *Top<Selection>()->Picker->Candidates;
    const auto idle = std::ranges::find_if(heroes.IconDataList, [](const HeroContext& listed) {
        return listed->TargetData->ActionType.IsActionType(HeroActionType::DoNothing);
    });
    CreateClickShieldForHeroInPartyModification(heroes, idle - heroes.IconDataList.begin());
}

void ConfirmTheParty() {
    // Without a chosen hero the remaining steps would have no expedition to wait for, so the whole
    // tutorial ends here instead of moving on.
    if (Windows().FindWindow<Selection>()->Picker->Chosen().IsEmpty()) // all are busy
        return Manager().EndTutorial();
    // PointAt only makes a step; the trailing call runs it at once, as part of this one.
    PointAt<Selection>("RightButton", &Selection::OnConfirmButtonClicked, 0.5f)();
}

// The party of a player who has taken their time is home already.
bool IsNothingAsked() { return !Windows().FindWindow<Question>(); }

// Uses the question window without a check, so in the step list it stands behind IsNothingAsked.
// The amount is set to 0 before ShowPrice, so that the price drawn is the new one.
void WaiveThePrice() {
    Top<Question>()->Cost->Amount = 0;
    Top<Question>()->ShowPrice();
}

// The flag is set before the window's exit handler runs, so whatever that handler starts already
// finds the tutorial cleared.
void LeaveTheResult(Result& window) {
    Player().AccountData.IsExplorationTutoCleared = true;
    window.OnExitButtonClicked();
    AnalyticsEvent::TutorialCompleted(AnalyticsEvent::TutorialStep::Exploration);
}

} // namespace

// Lists the steps in the order they run. A step that points into a window comes after one that
// waits for that window, because the pointing needs it to be there. The steps about the price
// question each carry the same condition, so if the party is home already they are skipped and the
// list goes on to the result.
TutorialData SubTutorialBuilder::CreateExplorationTutorial() {
    return {{
        Prepared(ClearTheWay, Dialog("MainScenario_01_15_01")),
        [] { When([] { return !Views().IsViewChanging(); }, SwipeRight); },
        Prepared([] { Menu().HideBottomMenu(); }, ShowScriptAndWaitComplete("MainScenario_01_15_02")),
        PointAt([] { return ActiveChild(FirstSpot().Owner(), "Region1Spot1FlagButton"); },
                [] { FirstSpot().OnSpotClicked(); }),
        WaitFor<Ready>(),
        ShowScriptAndWaitComplete("MainScenario_01_15_03"),
        PointAt<Ready>("PartyModifyButton", &Ready::OnClickedPartyModifyButton),
        WaitFor<Selection>(),
        PointAtAnIdleHero,
        ConfirmTheParty,
        ShowScriptAndWaitComplete("MainScenario_01_15_04"),
        PointAt<Ready>("EnterButton", &Ready::ConditionCheckSuccessHandler),
        WaitUntil([] {
            // Both conditions are needed: the button to be pointed at must be active, and no
            // window may still lie over the map.
            return Windows().Count() == 0 && WorldMap().ImmediateCompleteButtonForTutorial->IsActive();
        }),
        ShowScriptAndWaitComplete("MainScenario_01_15_05"),
        ShowScriptAndWaitComplete("MainScenario_01_15_06"),
        PointAt(
            [] {
                // The object to point at is looked up by name below the button, while the tap is
                // answered by the spot itself.
                return ActiveChild(*WorldMap().ImmediateCompleteButtonForTutorial,
                                   "Region1Spot1ImmediateCompleteButton");
            },
            [] { FirstSpot().OnImmediatelyCompleteButtonClicked(); }, 0.5f),
        Unless(IsNothingAsked, WaitFor<Question>()),
        Unless(IsNothingAsked, Prepared(WaiveThePrice, ShowScriptAndWaitComplete("MainScenario_01_15_07"))),
        Unless(IsNothingAsked,
               PointAt<Question>("RightButton", &Question::ConditionCheckSuccessHandler, 0.5f)),
        WaitFor<Result>(),
        WaitUntil([] { return Top<Result>() && Top<Result>()->IsRoutineCompleted(); }),
        PointAt<Result>("CancelButton", LeaveTheResult, 0.5f),
        SwipeLeft,
    }};
}

} // namespace inn
