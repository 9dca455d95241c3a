// What a program of the project is told on its command line. The top-level `play` lists and
// explains the same options for people.
#pragma once

#include <filesystem>
#include <span>
#include <stdexcept>
#include <string>

namespace engine {

struct ProgramOptions {
    std::string Server;         // its address; empty: none was given
    std::filesystem::path Data; // the folder of persistent files; without one they last as long as this run
    std::string Language;       // the system's, unless given
    int Width = 0;              // pixels; 0: whatever suits the screen
    int Height = 0;
    bool IsHeadless = false;
    bool IsFast = false;        // frames don't wait for the clock
    std::string Until;          // the state at which the program leaves; empty: it stays
    double Timeout = 120;       // real seconds that this may take
    std::filesystem::path Shot; // where the last frame goes as a PNG file
    bool IsTimed = false;       // says at the end where the time went
};

// Says in one line what is wrong with an option.
class BadOption : public std::invalid_argument {
    using std::invalid_argument::invalid_argument;
};

// The words without the program's own name.
ProgramOptions ReadOptions(std::span<const char* const> words);

} // namespace engine
