// The six tutorials. Each is built anew when it starts, from the steps of TutorialSteps.h.
#pragma once

#include "quests/tutorial/TutorialManager.h"

namespace inn {

// A new player's line. Each ends with a request, whose answer names the next.
struct TutorialIntroBuilder {
    static TutorialData CreateIntroTutorial();    // a dream of a battle, with lent heroes
    static TutorialData CreatePortalTutorial();   // the storyteller asks for the player's name
    static TutorialData CreateScenarioTutorial(); // a first party, and its first run
    static TutorialData CreatePubTutorial();      // the first main quest is accepted
};

// Main quests start these. The server learns of them from the draw and the expedition themselves.
struct SubTutorialBuilder {
    static TutorialData CreateShopTutorial();
    static TutorialData CreateExplorationTutorial();
};

TutorialManager::Tutorials AllTutorials();

} // namespace inn
