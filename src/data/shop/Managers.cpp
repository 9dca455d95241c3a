// Makes the managers of this folder's tables.
#include "data/shop/GachaSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(GachaSpecManager);

} // namespace inn
