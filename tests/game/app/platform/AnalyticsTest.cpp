#include "app/platform/AnalyticsEvent.h"
#include "app/platform/PlatformServices.h"
#include "data/stages/StageSpecs.h"

#include <gtest/gtest.h>

namespace inn {

TEST(Analytics, TellsHowFarAPlayerIs) {
    PlatformServices services;
    auto& events = dynamic_cast<LocalAnalytics&>(*services.Analytics).Events;
    const auto quest = [](int index) { return [=] { AnalyticsEvent::MainquestCompleted(index); }; };
    const auto stage = [](const char* name) {
        return [=] {
            StageSpec spec;
            spec.UniqueName = name;
            AnalyticsEvent::ScenarioDungeonCleared(spec);
        };
    };
    const struct {
        std::function<void()> Report;
        const char* Event; // null: nobody needs to know
        std::int64_t Value;
    } cases[] = {
        {quest(24), "MainQuestCleared0", 24},
        {quest(25), "MainQuestCleared1", 25},
        {quest(74), "MainQuestCleared2", 74},
        {quest(75), nullptr, 0},
        {stage("Scenario01_15"), "DungeonCleared_E", 115},
        {stage("Scenario01_16"), "DungeonCleared_N", 101},
        {stage("Scenario03_20"), "DungeonCleared_N", 305},
        {stage("Scenario02_45"), "DungeonCleared_H", 215},
        {stage("Scenario02_46"), "DungeonCleared_", 246},
        {stage("Scenario2_05"), nullptr, 0},
        {stage("Scenario"), nullptr, 0},
        {stage("Weekly01_15"), nullptr, 0},
    };
    for (const auto& [report, event, value] : cases) {
        report();
        ASSERT_EQ(events.size(), event ? 1u : 0u);
        if (event) {
            EXPECT_EQ(events[0].Name, event);
            EXPECT_EQ(std::get<std::int64_t>(events[0].Parameters.at(0).Value), value);
        }
        events.clear();
    }
}

} // namespace inn
