// What players call a stage, in their language.
#pragma once

#include <string>

namespace inn {

struct StageSpec;

struct StageSpecNameProcedure {
    static std::string FindUiName(const StageSpec& spec);
};

} // namespace inn
