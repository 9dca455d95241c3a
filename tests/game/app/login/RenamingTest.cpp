// The example of CONTRIBUTING.md.
#include "app/account/PlayerData.h"
#include "app/login/windows/UiWinPopupChangeUserName.h"
#include "tests/game/support/GameFixture.h"

namespace inn {
namespace {

class Renaming : public GameFixture {};

TEST_F(Renaming, CostsGemsAndLasts) {
    Seed([](server::Account& account) { account.Info.gem = 130; });
    EnterInn();
    UiWinPopupChangeUserName::Create();
    Settle();
    Type({}, "Marigold");
    Screenshot("renaming");
    TapAndSettle("ConfirmButton");
    LogInAgain();
    EXPECT_EQ(TextOf("AccountNameLabel"), "Marigold");
    EXPECT_EQ(Player().AccountData.GemCount, 30);
}

} // namespace
} // namespace inn
