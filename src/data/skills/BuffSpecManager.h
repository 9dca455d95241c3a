// Buffs and debuffs, by name.
#pragma once

#include "data/skills/BuffSpec.h"
#include "data/tables/SpecMap.h"

#include <string_view>

namespace inn {

class BuffSpecManager {
public:
    explicit BuffSpecManager(std::string_view table);

    // Null, with a line in the log, where there is no such buff.
    const BuffSpec* Find(std::string_view buffName) const;
    // What the buff's description names: the first value that it has, shares as a percentage.
    static float FindMainValue(const BuffSpec& buff);

private:
    SpecLoader<BuffSpec> buffs;
    SpecMap<BuffSpec, &BuffSpec::UniqueName> byName{buffs, Repeated::IsNoted,
                                                    "버프스펙에 유니크 네임이 겹칩니다. 수정해야합니다. {0}"};
};

} // namespace inn
