// Makes the managers of this folder's tables.
#include "data/tables/SpecMaking.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/StatNameLangSpecManager.h"

namespace inn {

MAKE_SPECS(ConstStringDataSpecManager);

MAKE_SPECS(LangSpecManager);
MAKE_SPECS(ItemNameLangSpecManager);

MAKE_SPECS(StatNameLangSpecManager);

} // namespace inn
