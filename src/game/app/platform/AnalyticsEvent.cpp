#include "app/platform/AnalyticsEvent.h"

#include "app/platform/PlatformServices.h"
#include "data/stages/StageSpecs.h"

#include <regex>
#include <string>

namespace inn {

void AnalyticsProcedure::SendEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters) {
    if (!name.empty())
        Services().Analytics->LogEvent(name, parameters);
}

void AnalyticsEvent::TutorialCompleted(TutorialStep step) {
    AnalyticsProcedure::SendEvent("TutorialCompleted_" + ToText(step));
}

// In groups of 25, of which three are looked at.
void AnalyticsEvent::MainquestCompleted(int index) {
    if (index < 75)
        AnalyticsProcedure::SendEvent("MainQuestCleared" + std::to_string(index / 25),
                                      {{"QuestIndex", index}});
}

// The name says the region and the stage, "Scenario03_20". A difficulty has 15 stages: that one is the fifth
// of the normal ones.
void AnalyticsEvent::ScenarioDungeonCleared(const StageSpec& stageSpec) {
    static const std::regex form("Scenario(\\d{2}).(\\d{2}).*");
    const std::string name = stageSpec.UniqueName.Value();
    std::smatch parts;
    if (!std::regex_match(name, parts, form))
        return;
    const int region = std::stoi(parts[1]);
    int stage = std::stoi(parts[2]);
    std::string difficulty;
    constexpr int stagesOfOne = 15;
    if (stage <= 3 * stagesOfOne) {
        difficulty = "ENH"[std::max(stage - 1, 0) / stagesOfOne];
        stage = std::max(stage - 1, 0) % stagesOfOne + 1;
    }
    AnalyticsProcedure::SendEvent("DungeonCleared_" + difficulty, {{"Stage", region * 100 + stage}});
}

} // namespace inn
