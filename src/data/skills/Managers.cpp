// Makes the managers of this folder's tables.
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(PassiveSkillSpecManager);

} // namespace inn
