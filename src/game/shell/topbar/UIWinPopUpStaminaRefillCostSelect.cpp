/*
 * Builds a popup with two ways to pay for a stamina refill, keeps which one is selected, and hands
 * that choice to a handler given by the caller. Create fills the window and preselects gems. Each
 * click on an item moves the mark and changes refillType, which both OK and Cancel pass on through
 * AnswerWithChoice.
 */
#include "shell/topbar/UIWinPopUpStaminaRefillCostSelect.h"

#include "app/account/PlayerData.h"
#include "data/account/Stamina.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/payment/UISelectBoxListItem.h"

namespace inn {

BINDABLE(UIWinPopUpStaminaRefillCostSelect, UiDialog, UseGemItem, UseFriendshipItem, OnClicked_UseGem,
         OnClicked_UseFriendship, OnClicked_OK, OnClicked_Cancel);

Ref<UIWinPopUpStaminaRefillCostSelect> UIWinPopUpStaminaRefillCostSelect::Create(Handler okHandler,
                                                                                 Handler cancelHandler) {
    const int full = StaminaRules::Full(Player().AccountData.AccountLevel);
    const auto window =
        Push<UIWinPopUpStaminaRefillCostSelect>("UI2/Window/PopUp/WinPopUpStaminaRefillCostSelect");
    window->Say(Format(ConstString.UI_StaminaRefillMsg, full));
    window->UseGemItem->Init(CostType::Gem, VornhollowConstants.StaminaRefillGemCost);
    window->UseFriendshipItem->Init(CostType::FriendshipPoint,
                                    VornhollowConstants.StaminaRefillFriendshipCost);
    // Selecting through the click handler keeps the mark and refillType in step from the start;
    // both items must have had their Init by then.
    window->OnClicked_UseGem();
    window->OkHandler = std::move(okHandler);
    window->CancelHandler = std::move(cancelHandler);
    // The back key takes the same path as the cancel button, so CancelHandler hears of it too.
    window->AnswerBackKey(Bind(window.Get(), &UIWinPopUpStaminaRefillCostSelect::OnClicked_Cancel));
    window->Show();
    return window;
}

void UIWinPopUpStaminaRefillCostSelect::OnClicked_UseGem() {
    UseGemItem->SetSelectedIcon();
    UseFriendshipItem->ResetSelectedIcon();
    refillType = StaminaRefillType::FullGem;
}

void UIWinPopUpStaminaRefillCostSelect::OnClicked_UseFriendship() {
    UseGemItem->ResetSelectedIcon();
    UseFriendshipItem->SetSelectedIcon();
    refillType = StaminaRefillType::FullFriendshipPoint;
}

void UIWinPopUpStaminaRefillCostSelect::AnswerWithChoice(const Handler& handler) {
    Answer([&] {
        // CancelHandler is empty by default, and calling an empty std::function would throw.
        if (handler)
            handler(refillType);
    });
}

} // namespace inn
