/*
 * Holds the table that ties together the numbers of each kind of dungeon, and finds its rows by
 * stage type or by retry type. Both look-ups share one search that differs only in the column
 * compared, and both return references into the constant table, which stay valid throughout.
 */
#include "data/stages/DungeonMode.h"

#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

// Each table has its own manager class, so this gives them all one signature. It asks Specs() at
// the time of the call, which lets the table below be a compile-time constant.
template <auto Table> const StageSpecManager* Stages() { return (Specs().*Table).get(); }

// Names need not match across a row: Weekly counts as DailyDungeonPlayCount, and Infinite as
// MimicDungeonPlayCount.
constexpr DungeonMode modes[] = {
    {StageType::Scenario, PartyType::ScenarioDungeon, RetryDungeonType::ScenarioDungeon,
     QuestMissionTypes::ScenarioDungeonPlayCount, &Stages<&SpecManagers::ScenarioDungeonStageSpec>},
    {StageType::Weekly, PartyType::WeeklyDungeon, RetryDungeonType::WeeklyDungeon,
     QuestMissionTypes::DailyDungeonPlayCount, &Stages<&SpecManagers::WeeklyDungeonStageSpec>},
    {StageType::Guerrilla, PartyType::GuerrillaDungeon, RetryDungeonType::GuerrillaDungeon,
     QuestMissionTypes::GuerrillaDungeonPlayCount, &Stages<&SpecManagers::GuerrillaDungeonStageSpec>},
    {StageType::Advent, PartyType::AdventDungeon, {}, {}, &Stages<&SpecManagers::AdventDungeonStageSpec>},
    {StageType::Infinite, PartyType::InfiniteDungeon, RetryDungeonType::InfiniteDungeon,
     QuestMissionTypes::MimicDungeonPlayCount, &Stages<&SpecManagers::InfiniteDungeonStageSpec>},
    {StageType::GuildRaid,
     PartyType::GuildRaidDungeon,
     RetryDungeonType::GuildRaidDungeon,
     {},
     &Stages<&SpecManagers::GuildRaidDungeonStageSpec>},
};

// An empty optional equals no value, so a search by retry type passes over Advent.
template <class Type> const DungeonMode& Find(Type type, auto column) {
    const auto found =
        std::ranges::find_if(modes, [&](const DungeonMode& mode) { return mode.*column == type; });
    if (found == std::end(modes))
        throw std::out_of_range("No kind of dungeon: " + ToText(type));
    return *found;
}

} // namespace

const DungeonMode& DungeonMode::Of(StageType type) { return Find(type, &DungeonMode::Stage); }
const DungeonMode& DungeonMode::Of(RetryDungeonType type) { return Find(type, &DungeonMode::Retry); }

} // namespace inn
