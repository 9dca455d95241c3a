/*
 * Fills a pushed confirmation window from its currency's record and shows it. Create sets the
 * texts, handlers and cost first, then calls ShowPrice, which reads them back, and Show comes
 * last. A later opening by refresh goes through ShowPrice again, so price text, gem count and
 * button sprite follow the player's present means.
 */
#include "items/payment/UiWinSimpleConfirmUse.h"

#include "app/account/Currencies.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/windows/UiWindowStack.h"

#include <stdexcept>

namespace inn {

BINDABLE(UiWinSimpleConfirmUse, UiDialog, UseMessageTemplateLabel, Cost, CostIcon, CostValue,
         ConfirmButtonSprite, PaidGem, PaidGemCountLabel, ConditionCheckSuccessHandler, OnClicked_Cancel);

Ref<UiWinSimpleConfirmUse> UiWinSimpleConfirmUse::Create(CostType type, int cost, std::string_view message,
                                                         CallbackDelegate okHandler,
                                                         CallbackDelegate cancelHandler, Wording wording) {
    const Currency& currency = CurrencyOf(type);
    // Checked before Push, so that a currency without a sentence throws while no window is on the
    // stack yet.
    if (!currency.UseMessage)
        throw std::invalid_argument(Format("Nothing is confirmed in {0}", type));
    const auto window = Push<UiWinSimpleConfirmUse>("UI2/Window/PopUp/WinSimpleConfirmUse");
    window->MessageLabel->Text = message;
    window->UseMessageTemplateLabel->Text = ConstString.*currency.UseMessage;
    // Must stay ahead of ShowPrice, which hides this same label when the price is 0.
    window->UseMessageTemplateLabel->Owner().SetActive(wording == Wording::Usual);
    window->okHandler = std::move(okHandler);
    window->cancelHandler = std::move(cancelHandler);

    window->Cost->CostType = type;
    window->Cost->Amount = cost;
    window->CostIcon->Name = currency.Icon;
    window->PaidGem->SetActive(type == CostType::PaidGem);
    window->ShowPrice();

    // The lambda refers to the window itself, not to the local Ref, which is gone once Create
    // returns.
    if (type == CostType::Gem)
        window->AnswerBackKey([&window = *window] { window.OnClicked_Cancel(); });
    window->Show();
    return window;
}

void UiWinSimpleConfirmUse::OnOpenEvent(bool isByRefresh) {
    if (isByRefresh) // perhaps from a shop
        ShowPrice();
}

void UiWinSimpleConfirmUse::ShowPrice() {
    Cost->SetAmount(Cost->Amount);
    // Comes after SetAmount, so that the word for a free purchase is what remains in CostValue.
    if (Cost->Amount == 0) {
        CostValue->Text = ConstString.UI_FreePurchaseDefault;
        UseMessageTemplateLabel->Owner().SetActive(false);
    }
    PaidGemCountLabel->Text = Format("{0:n0}", Player().AccountData.ChargedGemCount);
    if (Cost->CanPass())
        ButtonSpriteProcedure::SetOkButtonSprite(*ConfirmButtonSprite);
    else
        ButtonSpriteProcedure::SetDisabledButtonSprite(*ConfirmButtonSprite);
}

} // namespace inn
