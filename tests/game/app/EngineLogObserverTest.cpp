/*
 * Exercises the observer that passes serious log lines on to the engine's reports and to the
 * server. Each test logs some lines, lets the observer run for a frame and compares what the
 * scripted HTTP was sent. The server is told only in frames with a login.
 */
#include "app/log/EngineLogObserver.h"

#include "engine/core/Log.h"
#include "foundation/log/LoggerYelt.h"
#include "net/RawClient.h"
#include "net/services/Accounts.h"
#include "tests/foundation/LogLines.h"
#include "tests/net/ScriptedHttp.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class EngineLogObserverTest : public testing::Test {
protected:
    EngineLogObserverTest() {
        // The listener captures this fixture, so the destructor has to remove it before the
        // fixture is gone.
        SetReportListener([this](Severity, std::string_view text) { reported.emplace_back(text); });
    }
    ~EngineLogObserverTest() override { SetReportListener(nullptr); }

    // One frame, and what the server is told in it.
    std::vector<std::string> Frame(bool isLoggedIn) {
        log.Take(); // the lines have come
        observer.UpdateMainThread(server, isLoggedIn);
        std::vector<std::string> told;
        // An answer may let the next waiting line go out, so the loop goes on until nothing is
        // outstanding.
        while (http.Outstanding() > 0) {
            told.push_back(http.Last().Body);
            http.Reply(ResponsePacket("1"));
        }
        return told;
    }

    TestLog log;
    EngineLogObserver observer;
    ScriptedHttp http;
    RawClient client{"", {}, http, [](ServerFailureType) { return FailoverActions::Retry; }};
    services::LogError server{client};
    std::vector<std::string> reported;
};

TEST_F(EngineLogObserverTest, TellsTheServerOfSeriousLines) {
    LoggerYelt::Log("quiet");
    LoggerYelt::Warning("odd");
    LoggerYelt::Error("broken");
    LoggerYelt::ReportSuspicious("cheat");
    EXPECT_THAT(Frame(true), ElementsAre(HasSubstr("broken"), HasSubstr("cheat")));
    // The suspicious line goes to the server but is not reported in the engine.
    EXPECT_THAT(reported, ElementsAre("broken"));
}

TEST_F(EngineLogObserverTest, DropsASeriousLineAFrameBeforeTheLogin) {
    LoggerYelt::Notice("lost");
    LoggerYelt::Error("still here");
    // Of the two waiting lines this frame discards the first, "lost", and keeps the second for the
    // next frame.
    EXPECT_THAT(Frame(false), IsEmpty());
    EXPECT_THAT(Frame(true), ElementsAre(HasSubstr("still here")));
}

TEST_F(EngineLogObserverTest, DoesNotInsist) {
    LoggerYelt::Error("broken");
    log.Take();
    observer.UpdateMainThread(server, true);
    // The client is set to Retry, yet a refused log line must not be sent again.
    http.Refuse("Default");
    EXPECT_EQ(http.Outstanding(), 0);
}

} // namespace inn
