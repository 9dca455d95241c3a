#include "data/account/InnLevel.h"

#include "data/SpecManagers.h"
#include "data/world/PlayerLevelSpecManagers.h"

#include <limits>

namespace inn {

std::int64_t InnLevel::ExpToNext(int level) {
    const PlayerLevelSpecManager& levels = *Specs().PlayerLevelSpec;
    if (level >= levels.MaxLevel())
        return std::numeric_limits<int>::max();
    // A level's row says what it took to reach it. The list begins with level 1.
    return levels.LevelUpExp.ExpTable.at(static_cast<std::size_t>(level));
}

InnLevel::Growth InnLevel::After(int level, std::int64_t exp) {
    Growth growth{.Level = level, .Exp = exp};
    while (growth.Level < Specs().PlayerLevelSpec->MaxLevel()) {
        const std::int64_t need = growth.Needs.emplace_back(ExpToNext(growth.Level));
        if (growth.Exp < need)
            break;
        growth.Exp -= need;
        ++growth.Level;
    }
    return growth;
}

} // namespace inn
