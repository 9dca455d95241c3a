// Describes the rows of this folder's tables.
#include "data/stages/StageSpecs.h"
#include "data/stages/WaveSpec.h"

#include "engine/records/Derive.h"

// These columns are common to all kinds of stage, so StageSpec is also a part of each joined row
// below.
DESCRIBE(inn::StageSpec);
// The row type comes first, then the structs that hold its columns: the common ones and those of
// its kind.
DESCRIBE_JOINED(inn::ScenarioDungeonStageSpec, inn::StageSpec, inn::ScenarioDungeonStageColumns);
DESCRIBE_JOINED(inn::WeeklyDungeonStageSpec, inn::StageSpec, inn::WeeklyDungeonStageColumns);
DESCRIBE_JOINED(inn::GuerrillaDungeonStageSpec, inn::StageSpec, inn::GuerrillaDungeonStageColumns);
DESCRIBE_JOINED(inn::InfiniteDungeonStageSpec, inn::StageSpec, inn::InfiniteDungeonStageColumns);
DESCRIBE_JOINED(inn::GuildRaidDungeonStageSpec, inn::StageSpec, inn::GuildRaidDungeonStageColumns);
DESCRIBE_JOINED(inn::AdventDungeonStageSpec, inn::StageSpec, inn::AdventDungeonStageColumns);
DESCRIBE_JOINED(inn::EventDungeonStageSpec, inn::StageSpec, inn::EventDungeonStageColumns);

// Stages refer to waves by WaveGroupName.
DESCRIBE(inn::WaveSpec);
