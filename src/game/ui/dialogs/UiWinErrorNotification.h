// The end of a game that cannot go on. Nothing is shown: what went wrong stands in the log, and the process
// ends with an error.
#pragma once

#include "foundation/Names.h"

#include <string_view>

namespace inn {

struct UiWinErrorNotification {
    static void Create(std::string_view message);
    static void Create(std::string_view title, std::string_view message);
};

} // namespace inn
