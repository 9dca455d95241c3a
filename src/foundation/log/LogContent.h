// One line of the log. The server's error log takes it as it is.
#pragma once

#include "engine/records/Describe.h"
#include "foundation/time/UTCDateTime.h"

namespace inn {

NAMED_ENUM(LogTypes, Log, Notice, Warning, Exception, Error, Suspicious);

struct LogContent {
    LogTypes LogType = LogTypes::Log;
    Text Message;
    UTCDateTime time; // when the line was written
};

} // namespace inn
