// Makes the managers of this folder's tables.
#include "data/shop/CashShopSpecManager.h"
#include "data/shop/GachaSpecManager.h"
#include "data/shop/InfiniteShopSpecManagers.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(CashShopSpecManager);

MAKE_SPECS(GachaSpecManager);

MAKE_SPECS(InfiniteShopGachaTypeSpecManager);
MAKE_SPECS(InfiniteShopSpecManager);

} // namespace inn
