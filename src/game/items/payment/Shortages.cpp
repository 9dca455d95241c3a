#include "items/payment/Shortages.h"

#include "data/texts/ConstString.h"
#include "shell/topbar/MainTopPanel.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

static void Offer(ShortageNotice::Remedy remedy) {
    using enum ShortageNotice::Remedy;
    switch (remedy) {
    case None: return;
    case GemShop: return UiWinSimpleConfirm::ShowBuyGemPage();
    case StaminaRefill: return MainTopPanel::Instance->OnBuyStaminaClicked();
    case GoldShop: return UiWinJewelShop::Create(JewelShopPageType::GoldChargeShop);
    case PackageShop: return UiWinCashShop::Create(ShopPageType::PackageShop);
    }
}

void TellShortage(const ShortageNotice* notice) {
    if (!notice)
        return;
    if (notice->Offer == ShortageNotice::Remedy::None)
        UiWinSimpleNotification::CreateA1(notice->ToText());
    else
        UiWinSimpleConfirm::CreateB1(notice->ToText(), [remedy = notice->Offer] { Offer(remedy); });
}

void TellFullInventory(InventoryType type) {
    if (type == InventoryType::Hero)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughHeroInventorySizeMsg);
    else if (type == InventoryType::Equipment)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughEquipInventorySizeMsg);
    else if (type == InventoryType::Miscellaneous)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughMiscInventorySizeMsg);
}

} // namespace inn
