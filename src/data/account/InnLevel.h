// The inn's level, and the experience that the account has gathered within it.
#pragma once

#include <cstdint>
#include <vector>

namespace inn::InnLevel {

std::int64_t ExpToNext(int level); // the most that an int holds where there is no next one

struct Growth {
    int Level = 0;
    std::int64_t Exp = 0;
    std::vector<std::int64_t>
        Needs; // of each level that was gained, and of the current one unless it is the last
};
// What so much experience makes of a level.
Growth After(int level, std::int64_t exp);

} // namespace inn::InnLevel
