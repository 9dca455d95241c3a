// The game, from its title screen on.
#include "app/GameInstance.h"
#include "app/platform/PlatformServices.h"
#include "client/PlaysByItself.h"
#include "engine/platform/SystemClock.h"
#include "engine/program/Program.h"
#include "foundation/profiling/ProfileAccumulator.h"
#include "shell/start/GameInitializer.h"

#include <algorithm>
#include <cstdio>

namespace {

// Written by Prepare, which gets the options, and read by main after the run.
bool isTimed = false;

void Prepare(const engine::ProgramOptions& options) {
    // Without this option the address that GameInstance already has stays in force.
    if (!options.Server.empty())
        inn::GameInstance::ServerURL = options.Server;
    // PlayByItself needs the headless input and would throw with another.
    if (options.IsHeadless && !options.Until.empty() &&
        options.Until != "title") // that comes without a touch
        inn::PlayByItself();
    isTimed = options.IsTimed;
}

// The longest first.
void PrintTimings() {
    // The last line is the sum of the rows: 300 and 500 are printed as 500, 300 and then 800.
    auto rows = inn::ProfileAccumulator::GetProfileAccumulator(inn::GameInitializer::Timings).GetResult();
    std::ranges::sort(rows, std::ranges::greater(), &inn::AccumulateTable::Total);
    float sum = 0;
    for (const inn::AccumulateTable& row : rows) {
        std::printf("%8.1f ms  %s\n", row.Total, row.Key.c_str());
        sum += row.Total;
    }
    std::printf("%8.1f ms  from the touch to the inn\n", sum);
}

} // namespace

int main(int count, char** words) {
    engine::KeepTimeZone();
    // Made before the run and destroyed after it, so that the services outlast everything
    // RunProgram does.
    const inn::PlatformServices services;
    const int exitCode = engine::RunProgram(
        {.Title = "Vornhollow", .FirstScene = "MainScene", .Prepare = Prepare}, count, words);
    // Printed once the run is over; the exit code is already kept and does not change.
    if (isTimed)
        PrintTimings();
    return exitCode;
}
