// What windows say about a floor and about what its levels are good for, in the reader's language.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Inn.h"
#include "wire/types/Levels.h"

#include <string>
#include <vector>

namespace inn {

struct FloorTexts {
    struct Function {
        std::string Description, Value;
    };

    static std::string GetLevelName(LevelType levelType); // without spaces; empty for what is no room
    static std::string NameAndLevel(LevelType levelType, int level);
    static std::string PlainNameAndLevel(LevelType levelType, int level); // without its colour
    // For a floor that is not built: its name alone, and the main quest that brings it.
    static std::string LockedName(LevelType levelType);
    static std::string HowToOpen(LevelType levelType);

    // Two at most; none for a level without a row.
    static std::vector<Function> GetUiDescAndValue(LevelType levelType, int level);
    // Empty where the floor has no such value.
    static std::string GetUiValue(LevelType levelType, FloorInfoDataType dataType, int level);
    static std::string LevelLabel(int level);
    static std::string Description(LevelType levelType, int level); // its functions, one in a line
    static std::string Summary(LevelType levelType, int level);     // the same, to compare two levels
};

} // namespace inn
