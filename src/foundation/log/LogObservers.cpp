/*
 * Keeps the observers in a map under rising tokens, so that walking the map calls them in order of
 * arrival.
 */
#include "foundation/log/LogObservers.h"

#include "engine/core/Log.h"

namespace inn {

LogObservers::Token LogObservers::operator+=(LogMessageDeleagate observer) {
    std::lock_guard guard(lock);
    observers.emplace(++last, std::move(observer));
    return last;
}

void LogObservers::Remove(Token observer) {
    std::lock_guard guard(lock);
    observers.erase(observer);
}

void LogObservers::operator()(const LogContent& line) {
    std::lock_guard guard(lock);
    for (auto next = observers.begin(); next != observers.end();) {
        // A copy, so that an observer that removes itself does not destroy the function being run.
        const auto [token, observer] = *next;
        Guarded("A log observer",
                [&, &observer = observer] { observer(line.LogType, line.Message, line.time); });
        // Searched anew by token, because the call may have erased the entry that an iterator
        // points to.
        next = observers.upper_bound(token);
    }
}

} // namespace inn
