// The tutorials, by the names under which the server stores them.
#pragma once

#include "wire/types/Levels.h"

#include <string_view>
#include <utility>

namespace inn::TutorialNames {

constexpr std::string_view IntroTutorial = "Tutorial1";
constexpr std::string_view PortalTutorial = "Tutorial2";
constexpr std::string_view ScenarioDungeonTutorial = "Tutorial3";
constexpr std::string_view PubTutorial = "Tutorial4";
constexpr std::string_view ExplorationTutorial = "Exploration";
constexpr std::string_view ShopTutorial = "Shop";

// --- Not used by the game yet

constexpr std::string_view HeroReturnTutorial = "HeroReturn";

constexpr std::pair<LevelType, std::string_view> NewFloorTutorialNames[] = {
    {LevelType::Restaurant, "Tutorial_RestaurantRoom"}, {LevelType::Shop, "Tutorial_Shop"},
    {LevelType::TrainingRoom, "Tutorial_TrainingRoom"}, {LevelType::Blacksmith, "Tutorial_Blacksmith"},
    {LevelType::Bedroom, "Tutorial_Bedroom"},
};

} // namespace inn::TutorialNames
