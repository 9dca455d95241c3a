// Makes the managers of this folder's tables.
#include "data/heroes/FormationSpecManager.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(FormationSpecManager);

MAKE_SPECS(HeroEvolutionSpecManager);
MAKE_SPECS(HeroReinforceSpecManager);
MAKE_SPECS(SkillLevelUpSpecManager);

MAKE_SPECS(HeroSpecManager);

} // namespace inn
