// Who listens to the log. Observers are called on the logger's thread, in the order in which they
// came. Once Remove has returned, the observer is not called any more and may die.
#pragma once

#include "foundation/log/LogContent.h"

#include <cstdint>
#include <functional>
#include <map>
#include <mutex>
#include <string>

namespace inn {

using LogMessageDeleagate = std::function<void(LogTypes type, const std::string& message, UTCDateTime time)>;

class LogObservers {
public:
    using Token = std::uint64_t;

    Token operator+=(LogMessageDeleagate observer);
    void Remove(Token observer);
    void operator()(const LogContent& line);

private:
    std::recursive_mutex lock; // an observer may add and remove others, and itself
    std::map<Token, LogMessageDeleagate> observers;
    Token last = 0;
};

} // namespace inn
