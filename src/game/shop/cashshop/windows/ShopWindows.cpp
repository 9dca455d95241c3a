#include "shop/cashshop/windows/ShopWindows.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "quests/main/ContentLocks.h"
#include "shop/cashshop/windows/ShopPages.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(ShopWindow, UiWindow, TitleLabel, TabController, Pages, HelpTextID,
         TabController_OnCloseButtonClicked, OnMoreInfoButtonClicked);
BINDABLE(UiWinCashShop, ShopWindow);
BINDABLE(UiWinJewelShop, ShopWindow, GachaTab);

void ShopWindow::OpenAt(int page) {
    TabController->Initialize(static_cast<int>(Pages.size()), page);
    TabController->SetTabButtonClickHandler(Bind(this, &ShopWindow::TabController_OnTabButtonClicked));
    RefreshPage();
    Show();
}

void ShopWindow::Select(int page) {
    TabController->SetSelected(page);
    RefreshPage();
}

void ShopWindow::RefreshPage() {
    Pages.at(static_cast<std::size_t>(TabController->SelectedTabIndex()))->Refresh();
}

void ShopWindow::OnMoreInfoButtonClicked() { UiWinMoreInfo::Create(TitleLabel->Text, HelpTextID); }

void UiWinCashShop::Create(ShopPageType selectedPage) {
    UiWindowStack& stack = *MainUiConnector::Instance->WindowStack;
    if (const auto open = stack.FindWindow<UiWinCashShop>()) {
        stack.RemoveUpperWindowsFromStack(*open);
        open->MoveTargetShopPage(selectedPage);
    } else {
        Push<UiWinCashShop>("UI2/Window/CashShop/WinCashShop")->OpenAt(static_cast<int>(selectedPage));
    }
}

void UiWinCashShop::Refresh() {
    UiWindow::Refresh();
    RefreshPage();
}

void UiWinJewelShop::Create(JewelShopPageType selectedPage) {
    if (ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::CashShop, true))
        return;
    AccountData& account = Player().AccountData;
    if (!account.IsShopTutoCleared || !account.NeedToUpdateEventInfo())
        return CreateWithoutReloadEventInfo(selectedPage);
    account.ReloadEventInfo([selectedPage] { CreateWithoutReloadEventInfo(selectedPage); });
}

void UiWinJewelShop::CreateWithoutReloadEventInfo(JewelShopPageType selectedPage) {
    Push<UiWinJewelShop>("UI2/Window/CashShop/WinJewelShop")->OpenAt(static_cast<int>(selectedPage));
}

} // namespace inn
