// Asks before something is paid for: what it is, and the price in its currency. The confirm button is grey
// where the player cannot pay; pressed all the same, it says what is missing, and the question stays.
#pragma once

#include "engine/ui/Sprite.h"
#include "items/payment/CheckCost.h"
#include "ui/dialogs/UiDialog.h"

#include <string>

namespace inn {

class UiWinSimpleConfirmUse : public UiDialog {
public:
    // The price stands below a sentence that it will be paid, unless the message says it all by itself.
    enum class Wording { Usual, MessageOnly };
    // Throws for a currency that nothing is bought with in this way. The back key means no for gems, as the
    // cancel handler hears; for all others it closes the question without an answer.
    static Ref<UiWinSimpleConfirmUse> Create(CostType type, int cost, std::string_view message,
                                             CallbackDelegate okHandler, CallbackDelegate cancelHandler = {},
                                             Wording wording = Wording::Usual);

    Ref<Label> UseMessageTemplateLabel;
    Ref<CheckCost> Cost;
    Ref<Sprite> CostIcon;
    Ref<Label> CostValue;
    Ref<Sprite> ConfirmButtonSprite;
    // What was bought of the currency, where only that counts.
    Ref<Object> PaidGem;
    Ref<Label> PaidGemCountLabel;
    CallbackDelegate okHandler;
    CallbackDelegate cancelHandler;

    void ConditionCheckSuccessHandler() { Answer(okHandler); }
    void OnClicked_Cancel() { Answer(cancelHandler); }
    void OnOpenEvent(bool isByRefresh) override;
    void ShowPrice(); // anew, once its amount has changed
};

// The same under the currency's name: UiWinSimpleConfirmUseGem::Create(cost, message, okHandler).
template <CostType Type> struct ConfirmUseOf {
    using Window = UiWinSimpleConfirmUse;
    static Ref<Window> Create(int cost, std::string_view message, Window::CallbackDelegate okHandler,
                              Window::CallbackDelegate cancelHandler = {}, bool useCustom = false) {
        return Window::Create(Type, cost, message, std::move(okHandler), std::move(cancelHandler),
                              useCustom ? Window::Wording::MessageOnly : Window::Wording::Usual);
    }
};
using UiWinSimpleConfirmUseGem = ConfirmUseOf<CostType::Gem>;
using UiWinSimpleConfirmUsePaidGem = ConfirmUseOf<CostType::PaidGem>;
using UiWinSimpleConfirmUseGold = ConfirmUseOf<CostType::Gold>;
using UiWinSimpleConfirmUseMedal = ConfirmUseOf<CostType::Medal>;
using UiWinSimpleConfirmUseMileage = ConfirmUseOf<CostType::Mileage>;
using UiWinSimpleConfirmUseMimicCoin = ConfirmUseOf<CostType::InfiniteCoin>;

} // namespace inn
