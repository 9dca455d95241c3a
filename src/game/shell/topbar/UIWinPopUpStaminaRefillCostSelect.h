// Asks whether stamina shall be filled up for gems or for friendship points. The caller buys it.
#pragma once

#include "ui/dialogs/UiDialog.h"
#include "wire/types/Shops.h"

namespace inn {

class UISelectBoxListItem;

class UIWinPopUpStaminaRefillCostSelect : public UiDialog {
public:
    using Handler = std::function<void(StaminaRefillType chosen)>;
    static Ref<UIWinPopUpStaminaRefillCostSelect> Create(Handler okHandler, Handler cancelHandler = {});

    Ref<UISelectBoxListItem> UseGemItem, UseFriendshipItem;
    Handler OkHandler, CancelHandler;

    void OnClicked_UseGem();
    void OnClicked_UseFriendship();
    void OnClicked_OK() { AnswerWithChoice(OkHandler); }
    void OnClicked_Cancel() { AnswerWithChoice(CancelHandler); }

private:
    void AnswerWithChoice(const Handler& handler);

    StaminaRefillType refillType = StaminaRefillType::FullGem;
};

} // namespace inn
