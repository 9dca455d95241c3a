// All scripts of content/Tactics, by the names of their files. Specs().TacticsManager.
//
// A script with a mistake is left out, or only its line where that does no harm; the others are loaded.
#pragma once

#include "tactics/script/Tactics.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class TacticsSpecManager {
public:
    static std::shared_ptr<TacticsSpecManager> Create();

    // Throws where there is no such script.
    const Tactics& FindByName(std::string_view uniqueName) const;

    std::map<std::string, Tactics, std::less<>> TacticsNameMap;
    std::vector<std::string> Mistakes; // all that were logged, as "Tactics/Name.txt:12: what"
};

} // namespace inn
