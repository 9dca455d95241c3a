// A text file in the game's data folder to which lines are added.
#pragma once

#include "engine/platform/DataFolder.h"
#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

class CommonLocalLogger {
public:
    // The file is called like the prefix with "_Log.txt" after it. The folder must outlive this.
    CommonLocalLogger(DataFolder& folder, std::string_view prefix)
        : folder(folder), fileName(std::string(prefix) + "_Log.txt") {}

    // Throws where the file cannot be written.
    void Log(std::string_view msg);

private:
    DataFolder& folder;
    std::string fileName;
};

} // namespace inn
