#include "data/world/PropActorSpec.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::PropActorSpec);
