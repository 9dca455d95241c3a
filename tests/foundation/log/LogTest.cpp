/*
 * Follows log lines from the writing call to the observers, then to JSON and to a file kept in
 * memory. Lines written while no logger runs wait and are delivered once one starts, which is why
 * the tests expect the notice of the previous end first. LogLines collects what the observers
 * receive, and TakeUntil blocks until the named line is the latest, so each test waits for the
 * last line it expects.
 */
#include "foundation/log/CommonLocalLogger.h"
#include "foundation/log/LoggerYelt.h"

#include "engine/records/Json.h"
#include "tests/foundation/LogLines.h"
#include "tests/foundation/TestClock.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <map>
#include <vector>

namespace inn {

using testing::ElementsAre;

// LogLines puts the type in front of the message, so these begin with "Notice".
constexpr const char* started = "Notice 로거가 초기화되었습니다.";
constexpr const char* startedAlready = "Notice 로거가 이미 초기화되었습니다.";
constexpr const char* ended = "Notice 로거가 종료되었습니다.";

// Each test begins with a logger that has ended: only the notice about that is waiting.
class LoggerTest : public testing::Test {
protected:
    LoggerTest() {
        LogLines lines;
        LoggerYelt::CreateSingletonLogger();
        // Waiting here takes away whatever earlier tests left behind, before the logger ends and
        // leaves its own notice.
        lines.TakeUntil(started);
        LoggerYelt::EndLogger();
    }
    // The body runs before the members are destroyed, so the logger ends while the clock still
    // exists.
    ~LoggerTest() override { LoggerYelt::EndLogger(); }

    const TestClock clock;
};

TEST_F(LoggerTest, DeliversInOrderAlsoWhatWasWrittenBeforeItStarted) {
    LogLines lines;
    // Without arguments the text is taken literally, braces included.
    LoggerYelt::Warning("{0} is not formatted");
    LoggerYelt::ReportSuspicious("{0:n0} gold", 1000);
    LoggerYelt::CreateSingletonLogger();
    LoggerYelt::CreateSingletonLogger();
    EXPECT_THAT(
        lines.TakeUntil(startedAlready),
        ElementsAre(ended, "Warning {0} is not formatted", "Suspicious 1,000 gold", started, startedAlready));
    std::vector<std::string> expected;
    for (int line = 0; line < 1000; ++line) {
        LoggerYelt::Log("{0}", line);
        expected.push_back("Log " + std::to_string(line));
    }
    EXPECT_EQ(lines.TakeUntil("Log 999"), expected);
}

TEST_F(LoggerTest, GoesOnWhenAnObserverThrowsOrLeaves) {
    LogObservers::Token leaving = 0;
    // The token is captured by reference and read when the observer is called. As no logger runs
    // yet, that happens after the assignment. It leaves in the middle of its own call and then
    // throws, and the other observer must still get all lines.
    leaving = LoggerYelt::NewMessage() += [&](auto...) {
        LoggerYelt::NewMessage().Remove(leaving);
        throw std::runtime_error("expected by this test");
    };
    LogLines lines;
    LoggerYelt::Log("one");
    LoggerYelt::CreateSingletonLogger();
    EXPECT_THAT(lines.TakeUntil(started), ElementsAre(ended, "Log one", started));
}

TEST_F(LoggerTest, LinesAreWrittenForTheServerByName) {
    const LogContent line{LogTypes::Error, "text", UTCDateTime(2024, 1, 1)};
    EXPECT_EQ(WriteJson(line), R"({"LogType":"Error","Message":"text","time":"2024-01-01T00:00:00+00:00"})");
}

// Keeps files in a map, whose transparent comparison allows lookups by string_view. Write replaces
// a whole file, and isFull makes it fail.
class MemoryFolder : public DataFolder {
public:
    std::optional<std::string> Read(std::string_view name) const override {
        const auto file = files.find(name);
        return file == files.end() ? std::nullopt : std::optional(file->second);
    }
    bool Exists(std::string_view name) const override { return files.contains(name); }
    bool Write(std::string_view name, std::string_view bytes, Privacy) override {
        if (isFull)
            return false;
        files[std::string(name)] = bytes;
        return true;
    }
    bool Remove(std::string_view name) override { return files.erase(std::string(name)) > 0; }
    std::vector<std::string> List(std::string_view) const override { return {}; }

    std::map<std::string, std::string, std::less<>> files;
    bool isFull = false;
};

TEST(CommonLocalLogger, AddsLinesToAFileThatStartsWithTheMarkOfItsEncoding) {
    MemoryFolder folder;
    CommonLocalLogger logger(folder, "Client");
    logger.Log("one");
    logger.Log("둘");
    // The mark stands once at the start, not before each line. As Write replaces the file, the
    // logger has to hand over the earlier lines again.
    EXPECT_EQ(folder.files["Client_Log.txt"], "\xEF\xBB\xBFone\n둘\n");
    folder.isFull = true;
    EXPECT_THROW(logger.Log("three"), std::runtime_error);
}

} // namespace inn
