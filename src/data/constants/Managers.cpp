// Makes the managers of this folder's tables.
#include "data/constants/VornhollowConstantSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(VornhollowConstantSpecManager);

} // namespace inn
