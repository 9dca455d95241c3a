// Prints every line of the log to the console, for as long as it lives.
#pragma once

#include "foundation/log/LogObservers.h"

namespace inn {

// --- Not used by the game yet

class ConsoleWriteLogObserver {
public:
    ConsoleWriteLogObserver();
    ~ConsoleWriteLogObserver();
    ConsoleWriteLogObserver(const ConsoleWriteLogObserver&) = delete;
    ConsoleWriteLogObserver& operator=(const ConsoleWriteLogObserver&) = delete;

private:
    LogObservers::Token subscription;
};

} // namespace inn
