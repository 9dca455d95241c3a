// Makes the managers of this folder's tables.
#include "data/skills/BuffSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(BuffSpecManager);
MAKE_SPECS(PassiveSkillSpecManager);
MAKE_SPECS(SkillSpecManager);

} // namespace inn
