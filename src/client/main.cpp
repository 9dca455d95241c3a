// The game, from its title screen on.
#include "app/GameInstance.h"
#include "engine/program/Program.h"

int main(int count, char** words) {
    return engine::RunProgram({.Title = "Vornhollow",
                               .FirstScene = "MainScene",
                               .Prepare =
                                   [](const engine::ProgramOptions& options) {
                                       if (!options.Server.empty())
                                           inn::GameInstance::ServerURL = options.Server;
                                   }},
                              count, words);
}
