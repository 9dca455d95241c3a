/*
 * Asks the player to confirm a price and runs one of two handlers with the answer. Each Create
 * pushes its own window, fills in what is special to it and hands the rest to Ask, which stores
 * the handlers and shows the dialog. The dialog for guild points also compares the price with the
 * guild's balance, on opening and again on the click. The table of shop currencies kept here also
 * decides, for the shop, which prices can be paid.
 */
#include "guild/services/GuildPriceDialogs.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildDataManager.h"
#include "guild/services/UiWinGuildShop.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <algorithm>

namespace inn {

BINDABLE(GuildPriceDialog, UiDialog, CostLabel, OnClicked_Confirm, OnClicked_Cancel);
BINDABLE(UiWinSimpleConfirmUseGuildPoint, GuildPriceDialog, UseMessageTemplateLabel, CostSprite);
BINDABLE(UiWinSimpleConfirmUseGuildGem, GuildPriceDialog, ConfirmButtonSprite, CheckConditions);
BINDABLE(UiWinSimpleConfirmUseGuildToken, GuildPriceDialog);

const GuildShopCurrency* GuildShopCurrency::Find(CostType type) {
    using Messages = InterfaceMessages;
    // Name and Shortage are pointers to members, so the table can be constant while the texts are
    // read from ConstString at the time of use. Being static, its entries can be handed out by
    // pointer.
    static constexpr GuildShopCurrency taken[] = {
        {CostType::Gold, &Messages::Gold, &Messages::UI_CannotBuyPopUp_NotEnoughGoldMsg},
        {CostType::Gem, &Messages::Gem, &Messages::UI_CannotBuyPopUp_NotEnoughGemMsg},
        {CostType::Mileage, &Messages::Mileage, &Messages::UI_CannotBuyPopUp_NotEnoughMileageMsg},
        {CostType::FriendshipPoint, &Messages::FriendshipPoint,
         &Messages::UI_CannotBuyPopUp_NotEnoughFriendshipPointMsg},
    };
    const auto found = std::ranges::find(taken, type, &GuildShopCurrency::Type);
    // The end of the table is turned into null, which callers test before following the pointer.
    return found == std::end(taken) ? nullptr : found;
}

void GuildPriceDialog::Ask(int cost, std::string_view message, CallbackDelegate onOk,
                           CallbackDelegate onCancel) {
    // Everything is in place before Show, the handlers included, so that an answer finds them set.
    Say(message);
    CostLabel->Text = Format("{0:n0}", cost);
    okHandler = std::move(onOk);
    cancelHandler = std::move(onCancel);
    Show();
}

void UiWinSimpleConfirmUseGuildPoint::Create(CostType costType, int cost, std::string_view message,
                                             CallbackDelegate okHandler, CallbackDelegate cancelHandler) {
    const auto window =
        Push<UiWinSimpleConfirmUseGuildPoint>("UI2/Window/PopUp/WinSimpleConfirmUseGuildPoint");
    const GuildShopCurrency* const currency = GuildShopCurrency::Find(costType);
    // Find gives null for a currency outside the table, so the name is looked up only when there
    // is one.
    window->UseMessageTemplateLabel->Text = Format(ConstString.UI_UseGuildPointMessageTemplate,
                                                   currency ? ConstString.*currency->Name : Text(""), cost);
    window->CostSprite->Name = UiGuildShopListItem::CostTypeToSpriteName(costType);
    window->Ask(cost, message, std::move(okHandler), std::move(cancelHandler));
}

void UiWinSimpleConfirmUseGuildGem::Create(int cost, std::string_view message, CallbackDelegate okHandler,
                                           CallbackDelegate cancelHandler) {
    const auto window = Push<UiWinSimpleConfirmUseGuildGem>("UI2/Window/PopUp/WinSimpleConfirmUseGuildGem");
    // Set before Ask shows the window, because OnOpenEvent compares the guild's points with it.
    window->price = cost;
    window->Ask(cost, message, std::move(okHandler), std::move(cancelHandler));
}

// Reads the guild's points afresh at each call; a balance equal to the price is enough. With 300
// points, a price of 300 passes and 301 does not.
bool UiWinSimpleConfirmUseGuildGem::CanPay() const { return Player().GuildDataManager->GuildPoint >= price; }

void UiWinSimpleConfirmUseGuildGem::OnOpenEvent(bool) {
    if (CanPay())
        ButtonSpriteProcedure::SetOkButtonSprite(*ConfirmButtonSprite);
    else
        ButtonSpriteProcedure::SetDisabledButtonSprite(*ConfirmButtonSprite);
}

// Tests again rather than relying on the button's look, which was set at opening and may be out of
// date. On a shortage neither handler runs.
void UiWinSimpleConfirmUseGuildGem::CheckConditions() {
    if (CanPay())
        OnClicked_Confirm();
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughGuildPoint);
}

void UiWinSimpleConfirmUseGuildToken::Create(int cost, std::string_view message, CallbackDelegate okHandler,
                                             CallbackDelegate cancelHandler) {
    Push<UiWinSimpleConfirmUseGuildToken>("UI2/Window/PopUp/WinSimpleConfirmUseGuildToken")
        ->Ask(cost, message, std::move(okHandler), std::move(cancelHandler));
}

} // namespace inn
