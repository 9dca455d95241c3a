#include "wire/AccountInfo.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::AccountInfo);
