// Describes the rows of this folder's tables.
#include "data/guild/GuildRaidSpecs.h"
#include "data/guild/GuildSpecs.h"

#include "engine/records/Derive.h"

// Describes the plain rows directly and the two raid rewards through their base structs, because
// those two declare no fields of their own.
DESCRIBE(inn::GuildLevelSpec);
DESCRIBE(inn::GuildAttendSpec);
DESCRIBE(inn::GuildReinforceSpec);
DESCRIBE(inn::GuildReinforceAccelerateSpec);
DESCRIBE(inn::GuildShopSpec);
DESCRIBE(inn::GuildShopGachaSpec);

DESCRIBE(inn::GuildExplorationSpec);
DESCRIBE_JOINED(inn::GuildRaidGuildRewardSpec, inn::GuildRaidRewardColumns, inn::GuildPointColumn);
DESCRIBE_JOINED(inn::GuildRaidRewardSpec, inn::GuildRaidRewardColumns, inn::GoldColumn);
DESCRIBE(inn::GuildRaidRewardGachaSpec);
