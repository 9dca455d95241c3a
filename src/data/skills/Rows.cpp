// Describes the rows of this folder's tables.
#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecs.h"

#include "engine/records/Derive.h"

DESCRIBE_JOINED(inn::BuffSpec, inn::BuffColumns);

DESCRIBE(inn::CarpetEffectSpec);
DESCRIBE_JOINED(inn::SkillSpec, inn::SkillColumns);
DESCRIBE(inn::PassiveSkillSpec);
