// The kinds of dungeon, one row for each: the numbers that stand for it in stages, parties and records of
// unfinished runs, which all differ, and what else client and server must agree on.
//
//     DungeonMode::Of(stage.Type).Party
#pragma once

#include "wire/types/Heroes.h"
#include "wire/types/Levels.h"
#include "wire/types/Quests.h"

#include <optional>

namespace inn {

class StageSpecManager;

struct DungeonMode {
    StageType Stage;
    PartyType Party;
    std::optional<RetryDungeonType> Retry;      // none where a run cannot be resumed
    std::optional<QuestMissionTypes> PlayCount; // counts each entry
    const StageSpecManager* (*FindStages)();    // null while its table is not there

    // Its party is one of the infinite ones, with a bench.
    bool HasReserves() const { return Stage == StageType::Infinite || Stage == StageType::GuildRaid; }

    // They throw for the arena, which is no dungeon.
    static const DungeonMode& Of(StageType type);
    static const DungeonMode& Of(RetryDungeonType type);
};

} // namespace inn
