// Makes the managers of this folder's tables.
#include "data/tables/SpecMaking.h"
#include "data/world/HeroActorSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "data/world/PropActorSpecManager.h"

namespace inn {

MAKE_SPECS(HeroActorSpecManager);
MAKE_SPECS(HeroActorPrefabSpecManager);

MAKE_SPECS(LevelActorSpecManager);

MAKE_SPECS(LevelUpSpecManager);
MAKE_SPECS(LobbySpecManager);
MAKE_SPECS(PlayerLevelSpecManager);

MAKE_SPECS(PropActorSpecManager);

} // namespace inn
