// The events that the server switches on for a time, as the account heard of them last.
#pragma once

#include "wire/types/Shops.h"

namespace inn {

bool IsEventOn(LimitedEventType type);

} // namespace inn
