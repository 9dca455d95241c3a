#include "app/NetworkWindows.h"

#include "engine/platform/Devices.h"
#include "tests/game/ui/DialogFixture.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using Button = Notices::Button;

class NetworkWindowsTest : public DialogFixture {
protected:
    // What the application object adds.
    struct Host : NetworkWindows {
        using NetworkWindows::NetworkWindows;
        void RefreshInventory(InventoryType, const InventoryRefreshResultInfo&) override {}
        void OnSessionClosed() override {}
    };

    void Acknowledge(Button button) {
        host.ShowNotice(host.Message("UI_PaidGemAmount"), button);
        Frame();
        EXPECT_EQ(Shown("MessageLabel"), "Gems you bought");
        Tap("OKButton");
    }

    Host host{"https://inn.example/new"};
};

TEST_F(NetworkWindowsTest, NoticesLeadOn) {
    Content.Write("Scene/InitialScene.template.json", "{}");
    Acknowledge(Button::Close);
    EXPECT_EQ(engine.SceneName(), "");
    auto& device = dynamic_cast<HeadlessDevice&>(*engine.Platform().Device);
    EXPECT_THAT(device.Opened(), ElementsAre());
    Acknowledge(Button::OpenStore);
    EXPECT_THAT(device.Opened(), ElementsAre("https://inn.example/new"));
    Acknowledge(Button::Restart);
    Frame();
    EXPECT_EQ(engine.SceneName(), "InitialScene");
    host.PopLoadingIndicator(); // of a request that the old scene had sent
}

TEST_F(NetworkWindowsTest, TheGameRestartsWhoeverClosesTheNotice) {
    Content.Write("Scene/InitialScene.template.json", "{}");
    host.ShowNotice("Nobody answers.", Button::Restart);
    Frame();
    EXPECT_EQ(engine.SceneName(), "");
    Stack().CloseAllWindowStack();
    Advance(0.1);
    EXPECT_EQ(engine.SceneName(), "InitialScene");
}

TEST_F(NetworkWindowsTest, TheEndLeavesALineInTheLog) {
    host.TerminateApplication(ServerFailureType::SessionExpired);
    EXPECT_TRUE(engine.IsQuitting());
    EXPECT_THAT(TakeReports(), testing::ElementsAre(testing::HasSubstr("SessionExpired")));
}

} // namespace inn
