/*
 * Pairs each tutorial's name with the function that builds its steps, for TutorialManager to hold.
 * The functions are stored uncalled, so making the table builds no step and touches neither
 * windows nor scene.
 */
#include "shell/tutorials/TutorialBuilders.h"

#include "data/constants/TutorialNames.h"

namespace inn {

TutorialManager::Tutorials AllTutorials() {
    using namespace TutorialNames;
    return {
        {std::string(IntroTutorial), TutorialIntroBuilder::CreateIntroTutorial},
        {std::string(PortalTutorial), TutorialIntroBuilder::CreatePortalTutorial},
        {std::string(ScenarioDungeonTutorial), TutorialIntroBuilder::CreateScenarioTutorial},
        {std::string(PubTutorial), TutorialIntroBuilder::CreatePubTutorial},
        {std::string(ShopTutorial), SubTutorialBuilder::CreateShopTutorial},
        {std::string(ExplorationTutorial), SubTutorialBuilder::CreateExplorationTutorial},
    };
}

} // namespace inn
