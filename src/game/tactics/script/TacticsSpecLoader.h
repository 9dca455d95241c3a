// Turns the text of a script into its Tactics. The text is described in docs/tactics.md.
#pragma once

#include "tactics/script/Tactics.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class TacticsSpecManager;

struct TacticsSpecLoader {
    static void LoadFromFiles(TacticsSpecManager& manager);
    // None for a header, and for a script that a mistake has spoilt. Mistakes are logged and noted.
    static std::optional<Tactics> LoadFromTextAsset(std::string_view name,
                                                    std::vector<std::string>& mistakes);
};

} // namespace inn
