// From main() to the last frame. The command's options decide what the engine runs on.
//
//     int main(int count, char** words) {
//         return engine::RunProgram({.Title = "The Inn", .FirstScene = "Start"}, count, words);
//     }
//
// How far it has come is said by ReachState and GiveUp, see Progress.h.
#pragma once

#include "engine/program/Options.h"

#include <filesystem>
#include <functional>
#include <string>

namespace engine {

struct ProgramSettings {
    std::string Title;      // of the window
    std::string FirstScene; // below "Scene/" of the content folder
    std::filesystem::path Content = "content";
    // Runs once the engine does, before the first scene.
    std::function<void(const ProgramOptions&)> Prepare;
};

// The exit code: 0 when all went well, 1 with one line on the error stream when it did not, and 2
// for options that cannot be.
int RunProgram(const ProgramSettings& settings, int count, const char* const* words);

} // namespace engine
