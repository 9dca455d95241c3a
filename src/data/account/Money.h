// Money of which the player may have bought a part.
#pragma once

#include <algorithm>
#include <cstdint>

namespace inn::MoneyRules {

// A total holds its bought part, which is used up first.
inline void Use(std::int64_t& total, std::int64_t& bought, std::int64_t amount) {
    total -= amount;
    bought -= std::min(bought, amount);
}

} // namespace inn::MoneyRules
