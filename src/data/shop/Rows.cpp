// Describes the rows of this folder's tables.
#include "data/shop/CashShopSpecs.h"
#include "data/shop/GachaSpecs.h"
#include "data/shop/SmallShopSpecs.h"

#include "engine/records/Derive.h"

// OpenDate and CloseDate are outside CashShopColumns, so loading a row leaves them at their
// defaults.
DESCRIBE_JOINED(inn::CashShopSpec, inn::CashShopColumns);
// Contents is filled afterwards by CashShopSpecManager, from the three numbered sets of columns.
DESCRIBE_JOINED(inn::PackageProductSpec, inn::PackageProductColumns);

DESCRIBE(inn::GachaHeroSpec);
DESCRIBE(inn::GachaEquipSpec);

DESCRIBE(inn::LuckyShopSpec);
DESCRIBE(inn::LuckyShopPackageSpec);
DESCRIBE(inn::LuckyShopGoldGachaSpec);
DESCRIBE(inn::LuckShopEquipGachaSpec);
DESCRIBE(inn::InfiniteShopSpec);
DESCRIBE(inn::InfiniteShopGachaTypeSpec);
