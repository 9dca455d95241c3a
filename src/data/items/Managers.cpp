// Makes the managers of this folder's tables.
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(ItemDropSetSpecManager);
MAKE_SPECS(ItemGenSpecManager);

} // namespace inn
