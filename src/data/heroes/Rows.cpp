// Describes the rows of this folder's tables.
#include "data/heroes/HeroGrowthSpecs.h"
#include "data/heroes/HeroSpec.h"

#include "engine/records/Derive.h"

// Describes the columns only. The lists in heroes and formations have no column of their own, as
// their managers fill them from the numbered fields.
DESCRIBE_JOINED(inn::HeroSpec, inn::HeroColumns);

DESCRIBE(inn::HeroPersonalitySpec);
DESCRIBE_JOINED(inn::HeroEvolutionSpec, inn::HeroEvolutionColumns, inn::MaterialColumns);
DESCRIBE_JOINED(inn::HeroReinforceSpec, inn::HeroReinforceColumns, inn::MaterialColumns);
DESCRIBE(inn::SkillLevelUpSpec);
DESCRIBE_JOINED(inn::FormationSpec, inn::FormationColumns);
DESCRIBE(inn::ArenaDummySpecData);
