// Describes the rows of this folder's tables.
#include "data/texts/TextSpecs.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::LangSpec);
DESCRIBE(inn::StatNameLangSpec);
