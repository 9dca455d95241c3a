// Difficulties in the reader's language, each in its colour.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Levels.h"

#include <string>

namespace inn {

// --- Not used by the game yet

struct DifficultyUIColorProcedure {
    static std::string GetColoredMessageByDifficulty(DifficultyType difficulty);
};

} // namespace inn
