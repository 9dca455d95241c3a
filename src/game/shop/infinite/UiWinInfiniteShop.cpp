/*
 * Lists the boxes of the infinite shop and carries a purchase from the button to the result.
 * Create makes one row for each spec, and a row's button calls ConfirmBuying, as does the result
 * window's offer to buy again. From there the path is the inventory check, the player's
 * confirmation, the request and the server's answer, which sets the coins and opens the result.
 * The spec is passed on by reference or pointer the whole way, so it must outlive the request and
 * the windows.
 */
#include "shop/infinite/UiWinInfiniteShop.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/shop/InfiniteShopSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "items/ItemInventoryData.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "shell/topbar/MainTopPanel.h"
#include "shop/StarRange.h"
#include "shop/gacha/GachaResultWindows.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/procedures/CommonProcedure.h"

namespace inn {

BINDABLE(UiWinInfiniteShop, UiWindow, ProductList);
BINDABLE(UiInfiniteShopItem, BaseListItem, NameLabel, DescLabel, CostLabel, ItemBackgroundTexture, Stars,
         PurchaseButtonClicked);

namespace {

// A group's number holds its stars in the hundreds.
std::vector<int> StarsIn(InfiniteGachaType box) {
    std::vector<int> stars;
    // A group numbered 2300 gives 2300 % 1000 = 300, and 300 / 100 = 3 stars. Digits outside 1 to
    // 5 are left out, so 2000 adds nothing.
    for (const InfiniteShopGachaTypeSpec* group : Specs().InfiniteShopGachaTypeSpec->GetTableList(box))
        if (const int hundreds = group->ItemGachaID % 1000 / 100; 1 <= hundreds && hundreds <= 5)
            stars.push_back(hundreds);
    return stars;
}

void Purchase(const InfiniteShopSpec& spec) {
    Game().Network().InfiniteShop.Purchase({spec.GachaType}, [&spec](const InfiniteShopResponseInfo& answer) {
        // Takes the balance from the server's answer instead of subtracting the price here, so the
        // client cannot drift from the account.
        Player().AccountData.SetInfiniteCoin(answer.ResultInfinitePoint);
        UiWinPopUpInfiniteShopGachaResult::Present(ReceiveItems(answer.ResultItems), &spec);
    });
}

} // namespace

Ref<UiWinInfiniteShop> UiWinInfiniteShop::Create() {
    const auto window = Push<UiWinInfiniteShop>("UI2/Window/InfiniteShop/WinInfiniteShop");
    List<UiInfiniteShopItem::Data> boxes = Empty;
    for (const InfiniteShopSpec& box : Specs().InfiniteShopSpec->GetAllList())
        boxes.Add(UiInfiniteShopItem::Data{&box});
    // Boxes of the same type keep the order of the table, since the sort is stable.
    std::ranges::stable_sort(boxes.Edit(), {}, [](const auto& box) { return box.Spec->GachaType; });
    window->ProductList->SetData(boxes, true);
    // The top bar outlives this window, so what is switched here has to be switched back in
    // OnClosedEvent.
    MainTopPanel::Instance->ShowMimicCoin();
    window->Show();
    return window;
}

void UiWinInfiniteShop::OnClosedEvent() { MainTopPanel::Instance->ShowHonorPoint(); }

void UiInfiniteShopItem::OnSetItemData(int, ListEntry data) {
    // Kept for PurchaseButtonClicked, which dereferences it and so relies on the row having been
    // filled first.
    spec = data.As<Data>().Spec;
    NameLabel->Text = Specs().InfiniteShopLang->FindByName(spec->UiNameID);
    DescLabel->Text = Specs().InfiniteShopLang->FindByName(spec->UiNameSubTextID);
    ItemBackgroundTexture->Picture = LoadTexture(spec->IconName);
    CostLabel->Text = Format("{0:#,##0}", spec->Price);
    Stars->Set(StarsIn(spec->GachaType));
}

void UiInfiniteShopItem::PurchaseButtonClicked() { InfiniteShopConfirmBuyingProcedure::ConfirmBuying(*spec); }

void InfiniteShopConfirmBuyingProcedure::ConfirmBuying(const InfiniteShopSpec& spec) {
    // Comes before the confirmation, so that a player whose inventory has run into temporary slots
    // is turned away before anything is requested.
    if (Player().InventoryData->IsUsingTemporarySlots(InventoryType::Miscellaneous))
        return CommonProcedure::CreateNotEnoughInventoryPopUp(InventoryType::Miscellaneous);
    const std::string name = Specs().InfiniteShopLang->FindByName(spec.UiNameID);
    UiWinSimpleConfirmUseMimicCoin::Create(
        spec.Price, Format(ConstString.UI_InfiniteShop_BuyItemMsgFormat, name), [&spec] { Purchase(spec); });
}

} // namespace inn
