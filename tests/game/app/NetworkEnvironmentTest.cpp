#include "app/NetworkEnvironment.h"

#include "engine/core/Log.h"
#include "engine/platform/DeviceClock.h"
#include "engine/platform/ManualClock.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/time/TimeManager.h"
#include "tests/net/ScriptedHttp.h"
#include "wire/Account.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::IsEmpty;

class NetworkEnvironmentTest : public testing::Test, protected NetworkHost {
protected:
    NetworkEnvironmentTest() {
        SetDeviceClock(&clock);
        SetReportListener([this](Severity, std::string_view text) { reported = text; });
    }
    ~NetworkEnvironmentTest() override {
        SetReportListener(nullptr);
        SetDeviceClock(nullptr);
    }

    void PushLoadingIndicator() override {}
    void PopLoadingIndicator() override {}
    std::string Message(std::string_view key) const override { return std::string(key) + " {0}"; }
    void ShowNotice(const std::string& message, Button) override { heard.push_back(message); }
    void RefreshInventory(InventoryType type, const InventoryRefreshResultInfo& inventory) override {
        heard.push_back(ToText(type) + " " + std::to_string(inventory.InvenSize));
    }
    void OnSessionClosed() override { heard.push_back("closed"); }
    void TerminateApplication(ServerFailureType) override { heard.push_back("end"); }
    void ExitSystemByInconsistency(std::string_view reason) override {
        DebugQuorv::LogError(reason);
        heard.push_back("end");
    }

    ManualClock clock;
    ScriptedHttp http;
    NetworkEnvironment environment{"127.0.0.1:1", {}, http, *this};
    std::vector<std::string> heard;
    std::string reported;
};

TEST_F(NetworkEnvironmentTest, AsksForTheInventoryThatItWasWrongAbout) {
    const std::pair<const char*, std::vector<std::string>> cases[] = {
        {"BusyHero", {"Hero 40", "UI_BusyHeroInPartyMsg {0}"}},
        {"NoMiscInventorySpace", {"Miscellaneous 40", "UI_NotEnoughMiscInventorySizeMsg {0}"}},
    };
    for (const auto& [type, reaction] : cases) {
        environment.NetworkAPI.Arena.Enter();
        http.Refuse(type);
        EXPECT_EQ(http.Last().Address, "http://127.0.0.1:1/inventory/refreshinventory");
        EXPECT_THAT(heard, IsEmpty());
        http.Reply(R"({"ReturnValue":{"InvenSize":40}})");
        EXPECT_EQ(std::exchange(heard, {}), reaction);
    }
}

TEST_F(NetworkEnvironmentTest, GoesOnWhereAWindowHasOfferedWhatIsGone) {
    environment.NetworkAPI.Arena.Enter();
    http.Refuse("NoTargetItem");
    EXPECT_THAT(heard, ElementsAre("UI_Handle_QuestNotYet {0}"));
    EXPECT_EQ(http.Outstanding(), 0);
    EXPECT_EQ(reported, "NoTargetItem");
}

TEST_F(NetworkEnvironmentTest, GivesUpAfterFiveRepeatsWithoutAnyAnswer) {
    const auto fail = [this](int times) {
        for (int i = 0; i < times; ++i)
            http.Refuse("Unknown");
    };
    environment.NetworkAPI.Arena.Enter();
    fail(4);
    http.Reply(R"({"ReturnValue":null})");
    environment.NetworkAPI.Arena.Enter();
    fail(5);
    EXPECT_THAT(heard, IsEmpty());
    EXPECT_EQ(http.Outstanding(), 1);
    fail(1);
    EXPECT_THAT(heard, ElementsAre("closed", "end"));
    EXPECT_EQ(reported, "Unknown");
}

TEST_F(NetworkEnvironmentTest, TakesItsClockFromEveryAnswerAndChecksTheEcho) {
    environment.NetworkAPI.Arena.Enter([this] { heard.push_back("applied"); });
    http.Reply({.Status = 200,
                .Body = R"({"ReturnValue":null})",
                .Headers = {{"server_time", "2030-01-01T00:00:00Z"}, {"packetindex", " 7 "}}});
    EXPECT_EQ(TimeManager::Now().Year(), 2030);
    EXPECT_THAT(heard, ElementsAre("Network Error:ServerResponseUnmatchedPacketID {0}", "applied"));

    environment.NetworkAPI.Arena.Enter([this] { heard.push_back("never"); });
    http.Reply({.Status = 200, .Body = R"({"ReturnValue":null})", .Headers = {}});
    EXPECT_EQ(heard.back(), "end");
    TimeManager::SetServerTimeDifference(UTCDateTime::Now().ToText());
}

} // namespace inn
