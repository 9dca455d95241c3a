/*
 * Ties a plain function to the process log: the constructor keeps the token of its subscription,
 * and the destructor needs that token to take the same function off again.
 */
#include "foundation/log/ConsoleWriteLogObserver.h"

#include "foundation/log/LoggerYelt.h"

#include <iostream>

namespace inn {

static void OnNewMessage(LogTypes type, const std::string& message, UTCDateTime time) {
    std::cout << Format("[{0:HH:mm:ss}]<{1}>:{2}\n", time, type, message) << std::flush;
}

ConsoleWriteLogObserver::ConsoleWriteLogObserver() {
    std::cout << "Write Log Observer Enabled!\n";
    subscription = LoggerYelt::NewMessage() += &OnNewMessage;
}

ConsoleWriteLogObserver::~ConsoleWriteLogObserver() { LoggerYelt::NewMessage().Remove(subscription); }

} // namespace inn
