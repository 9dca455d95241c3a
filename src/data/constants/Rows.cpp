// Describes the rows of this folder's tables.
#include "data/constants/ConstantSpec.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::VornhollowConstantSpec);
