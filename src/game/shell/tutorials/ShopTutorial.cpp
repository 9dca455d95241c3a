// Into the jewel shop, for a first hero that costs nothing.
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/shop/CashShopSpecs.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "quests/QuestStanding.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuPanel.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shell/tutorials/TutorialSteps.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/windows/ShopPages.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "shop/cashshop/windows/UICashShopItem.h"
#include "shop/gacha/GachaResultWindows.h"

namespace inn {

using namespace steps;

namespace {

using Question = UiWinSimpleConfirmUse;
using Cards = UiWinPopUpCashShopHeroGachaResult;

// The shield goes up first, so that no tap lands while windows close and the view changes. It does
// not report its own end; Do adds that.
void ClearTheWay() {
    Manager().SetEnabledClickShield(true);
    CloseAllWindows();
    ShowInn();
}

// A step in itself, since which row to point at is known only once the shop page stands open.
void PointAtTheFirstDraw() {
    const UiWinCashShopGachaShopPage& page = *Top<UiWinJewelShop>()->GachaTab;
    // The page has two lists, and the state of the event area decides which one is searched.
    const AdvenceListContent& list =
        page.EventArea->IsActive() ? *page.ProductListWithEvent : *page.ProductList;
    const Ref<UICashShopItem> row = list.FindRow<UICashShopItem>([](const UICashShopItem& item) {
        // Rows without a spec are passed over, so the row found can have its spec dereferenced
        // below.
        return item.ConnectedData.Spec && item.ConnectedData.Spec->ShopTabIndex == 1;
    });
    // Ends the whole tutorial and not just this step, because without a purchase the next one
    // would wait for a question that does not come.
    if (!row || !CashShopHelper::CheckRoomFor(*row->ConnectedData.Spec))
        return Manager().EndTutorial();
    // PointAt only makes a step, and the last pair of parentheses runs it. Its half second after
    // the tap then completes this one.
    PointAt([row] { return ActiveChild(row->Owner(), "PurchaseButton"); },
            [row] { row->PurchaseButtonClicked(); }, 0.5f)();
}

// No request is sent from here, so the end is reported directly by Complete and not from an
// answer.
void Finish() {
    Player().AccountData.IsShopTutoCleared = true;
    MenuPanel::Instance->SetShowInnMenu(true);
    RefreshQuestPanel();
    Complete();
    AnalyticsEvent::TutorialCompleted(AnalyticsEvent::TutorialStep::Shop);
}

} // namespace

// OpenCategory and ChooseItem belong together, as the first sets a flag on the menu that the
// second clears. The shield is raised again before the cards' OKButton, after their own event is
// done.
TutorialData SubTutorialBuilder::CreateShopTutorial() {
    return {{
        Do(ClearTheWay),
        OpenCategory("MenuCategory_CashShop", &MenuControl::ShopMenuCategoryForTutorial),
        ChooseItem("MenuItem_JewelShop_QOB", &MenuControl::CashShopMenuItemForTutorial),
        WaitFor<UiWinJewelShop>(),
        ShowScriptAndWaitComplete("MainScenario_01_03_02"),
        PointAtTheFirstDraw,
        WaitFor<Question>(),
        PointAt<Question>("RightButton", &Question::ConditionCheckSuccessHandler, 0.5f),
        WaitFor<Cards>(),
        WaitUntil([] { return Top<Cards>() && Top<Cards>()->TutorialEventDone(); }),
        Prepared([] { Manager().SetEnabledClickShield(true); },
                 PointAt<Cards>("OKButton", &UiWindow::OnButtonClicked_Base_Close, 0.5f)),
        ShowScriptAndWaitComplete("MainScenario_01_03_03"),
        Finish,
    }};
}

} // namespace inn
