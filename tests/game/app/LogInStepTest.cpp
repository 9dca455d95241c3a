// The log has a thread of its own. In all tests of the game, frames wait for it.
#include "foundation/log/LoggerYelt.h"
#include "tests/game/support/GameFixture.h"

#include <gmock/gmock.h>

#include <chrono>
#include <thread>

namespace inn {
namespace {

[[maybe_unused]] const auto inStep = EngineFixture::AwaitOtherThreads = &LoggerYelt::Flush;

class LogInStep : public GameFixture {};

TEST_F(LogInStep, AnErrorIsReportedInTheNextFrameHoweverSlowTheLoggerIs) {
    ReachTitle();
    const auto slow = LoggerYelt::NewMessage() +=
        [](auto...) { std::this_thread::sleep_for(std::chrono::milliseconds(50)); };
    LoggerYelt::Log("before it");
    LoggerYelt::Error("expected by this test");
    Frame();
    EXPECT_THAT(TakeReports(), testing::ElementsAre("expected by this test"));
    LoggerYelt::NewMessage().Remove(slow);
}

} // namespace
} // namespace inn
