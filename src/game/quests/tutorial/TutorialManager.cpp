/*
 * Plays a tutorial as a row of steps. StartTutorial builds the steps with the map's creator and
 * runs the first. Each report through CurrentSequenceActionCompleted runs the next inside the same
 * call, until none is left and EndTutorial notes the name as cleared, rests and calls back. The
 * owner's object and the click shield are switched on for a start and off by Rest.
 */
#include "quests/tutorial/TutorialManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/constants/TutorialNames.h"
#include "engine/core/Bindable.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/tutorial/guides/TutorialHeroSkillActivator.h"
#include "quests/tutorial/guides/TutorialIndicator.h"
#include "quests/tutorial/guides/TutorialSimpleBoxDescUiController.h"
#include "quests/tutorial/guides/TutorialSwipe.h"
#include "shell/topbar/MainTopPanel.h"

namespace inn {

BINDABLE(TutorialManager, TutorialStage, ClickEater, DragHandler, SwipeController, ClickIndicatorOnUI,
         ClickConverterManager, SimpleBoxDescController, HeroSkillActivator);

bool TutorialManager::IsPlaying() {
    return GameInstance::Instance && SceneObjects().TutorialManager->IsPlayingTutorial();
}

void TutorialManager::Init(Tutorials tutorials) {
    Owner().SetActive(true);
    SwipeController->Hide();
    SimpleBoxDescController->Init(*this);
    TutorialMap = std::move(tutorials);
    Rest();
}

void TutorialManager::Rest() {
    SetEnabledClickShield(false);
    Owner().SetActive(false);
}

// --- Starting

void TutorialManager::ActivateTutorialObjectAndStart(std::string_view newTutoName,
                                                     std::function<void()> callback) {
    if (newTutoName.empty())
        return;
    TutorialManager& manager = *SceneObjects().TutorialManager;
    manager.Owner().SetActive(true);
    manager.StartTutorial(newTutoName);
    // Set after the start, so that if an unknown name ends the tutorial that plays, that end still
    // runs the old callback.
    if (callback)
        manager.SetCallback(std::move(callback));
}

void TutorialManager::ActivateTutorialObjectAndStartAfterSeconds(std::string_view newTutoName,
                                                                 float delayInS) {
    if (newTutoName.empty())
        return;
    TutorialManager& manager = *SceneObjects().TutorialManager;
    manager.Owner().SetActive(true);
    // Raised now, to catch taps during the delay as well.
    manager.SetEnabledClickShield(true);
    // The name is copied, since the view may not outlive the delay.
    manager.Start(manager.DelayAndStartTutorial(std::string(newTutoName), delayInS));
}

Routine TutorialManager::DelayAndStartTutorial(std::string newTutoName, float delayInS) {
    co_await Seconds(delayInS);
    ActivateTutorialObjectAndStart(newTutoName);
    // Nothing plays if the name was unknown, so the shield and the object go off again.
    if (!isPlayingTutorial)
        Rest();
}

void TutorialManager::StartTutorial(std::string_view newTutoName) {
    const auto builder = TutorialMap.find(newTutoName);
    if (builder == TutorialMap.end()) {
        if (isPlayingTutorial) {
            Player().MainQuestDataManager->CheckNewMainQuest();
            EndTutorial();
        }
        return;
    }
    currentTutorialName = builder->first;
    currentTutorial = builder->second();
    // The shield goes up where nothing played before; a tutorial that replaces another leaves it
    // as it is.
    if (!std::exchange(isPlayingTutorial, true))
        SetEnabledClickShield(true);
    sequenceIndex = 0;
    DoCurrentSequenceAction();
    // The player has not been asked for a name yet.
    if (currentTutorialName == TutorialNames::IntroTutorial ||
        currentTutorialName == TutorialNames::PortalTutorial)
        MainTopPanel::Instance->AccountNameLabel->Text = "????";
}

// --- From step to step

void TutorialManager::DoCurrentSequenceAction() {
    // A copy, since a step may start the next tutorial.
    if (const auto step = currentTutorial.GetSequenceAction(sequenceIndex))
        step();
    else
        EndTutorial();
}

void TutorialManager::CurrentSequenceActionCompleted() {
    // With three steps, the third report makes the index 3, which has no step, and the tutorial
    // ends.
    ++sequenceIndex;
    DoCurrentSequenceAction();
}

void TutorialManager::EndTutorial() {
    List<Text>& cleared = Player().AccountData.ClearedTutorialNames;
    if (isPlayingTutorial && !cleared.Contains(currentTutorialName))
        cleared.Add(currentTutorialName);
    isPlayingTutorial = false;
    currentTutorialName.clear();
    Rest();
    // Comes after Rest, and with the member already emptied, so that a callback may start another
    // tutorial: its object is not switched off afterwards, and a callback set for it is kept.
    if (const auto ended = std::exchange(callback, {}))
        ended();
}

} // namespace inn
