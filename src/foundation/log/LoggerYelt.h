// The log of the whole process. Any thread writes a line and goes on at once; one worker thread
// hands the lines to the observers, one after the other, in the order they were written.
//
//     LoggerYelt::Warning("No such asset! {0}", name);
//
// With values the text is a format, alone it is the message. Lines wait while no logger runs. No
// secret belongs here: the serious lines go to the server.
#pragma once

#include "foundation/log/LogObservers.h"
#include "foundation/text/Format.h"

#include <string>
#include <string_view>

namespace inn {

class LoggerYelt {
public:
    template <class... T> static void Log(std::string_view text, const T&... values) {
        Add(LogTypes::Log, text, values...);
    }
    template <class... T> static void Notice(std::string_view text, const T&... values) {
        Add(LogTypes::Notice, text, values...);
    }
    template <class... T> static void Warning(std::string_view text, const T&... values) {
        Add(LogTypes::Warning, text, values...);
    }
    template <class... T> static void Exception(std::string_view text, const T&... values) {
        Add(LogTypes::Exception, text, values...);
    }
    template <class... T> static void Error(std::string_view text, const T&... values) {
        Add(LogTypes::Error, text, values...);
    }

    // Starts the worker thread; a second call only leaves a notice.
    static void CreateSingletonLogger();
    // Returns when the observers have had every line, or at once while no logger runs. Not for observers.
    static void Flush();

    static LogObservers& NewMessage();

    // --- Not used by the game yet
    template <class... T> static void ReportSuspicious(std::string_view text, const T&... values) {
        Add(LogTypes::Suspicious, text, values...);
    }
    // Ends it after the line in hand. Lines that it has not delivered wait for the next logger.
    static void EndLogger();

private:
    template <class... T> static void Add(LogTypes type, std::string_view text, const T&... values) {
        if constexpr (sizeof...(values) == 0)
            AddLog(type, std::string(text));
        else
            AddLog(type, Format(text, values...));
    }
    static void AddLog(LogTypes type, std::string message);
};

} // namespace inn
