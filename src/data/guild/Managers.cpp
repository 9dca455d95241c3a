// Makes the managers of this folder's tables.
#include "data/guild/GuildRaidSpecManager.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(GuildAttendSpecManager);
MAKE_SPECS(GuildLevelSpecManager);
MAKE_SPECS(GuildReinforceSpecManager);
MAKE_SPECS(GuildShopSpecManager);

MAKE_SPECS(GuildRaidSpecManager);

} // namespace inn
