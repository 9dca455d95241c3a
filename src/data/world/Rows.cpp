// Describes the rows of this folder's tables.
#include "data/world/ActorSpecs.h"
#include "data/world/LevelSpecs.h"
#include "data/world/PlayerLevelSpecs.h"

#include "engine/records/Derive.h"

DESCRIBE_JOINED(inn::LevelActorSpec, inn::LevelActorColumns);
DESCRIBE(inn::LevelActorFeatureSpec);
DESCRIBE(inn::LevelAnimSpec);
DESCRIBE(inn::InnCustomLevelBuildSpec);
DESCRIBE(inn::InnCustomLevelEnhanceSpec);

DESCRIBE_JOINED(inn::PropActorSpec, inn::PropActorColumns);
DESCRIBE_JOINED(inn::HeroActorSpec, inn::HeroActorColumns);
DESCRIBE(inn::HeroActorPrefabSpec);

DESCRIBE(inn::LobbySpec);
DESCRIBE(inn::PlayerLevelSpec);
DESCRIBE(inn::LevelUpSpec);
DESCRIBE(inn::D5RetentionSpec);
