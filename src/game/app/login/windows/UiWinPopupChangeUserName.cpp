#include "app/login/windows/UiWinPopupChangeUserName.h"

#include "app/account/PlayerData.h"
#include "app/login/UserNameRequests.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiWinPopupChangeUserName, UiWindow, NickNameBlockDescriptionLabel, UserNameInput, GemCost,
         OnClickIsExistButton, OnClickConfirmButton, OnClickCancelButton);

constexpr int longestName = 24; // in UTF-16 units

Ref<UiWinPopupChangeUserName> UiWinPopupChangeUserName::Create(std::function<void()> callback) {
    const auto window = Push<UiWinPopupChangeUserName>("UI2/Window/Account/WinPopupChangeUserName");
    window->NickNameBlockDescriptionLabel->Text =
        Format(ConstString.UI_UserNameBlockDescriptionLabel, SharedConstants::ChangeNameBlockTimeDay);
    window->GemCost->CostType = CostType::Gem;
    window->GemCost->SetAmount(VornhollowConstants.ChangeNameGemCost);
    window->UserNameInput->Placeholder = ConstString.UI_PleaseInputName;
    window->UserNameInput->MaxLength = longestName;
    window->callback = std::move(callback);
    window->Show();
    window->UserNameInput->Focus();
    return window;
}

void UiWinPopupChangeUserName::CheckNewName(std::function<void()> whenFree) {
    const std::string& name = UserNameInput->Value;
    if (Player().AccountData.UserName() == name)
        UiWinSimpleNotification::CreateA1(ConstString.UI_UserNameNotVerified);
    else
        CheckUserName(name, std::move(whenFree));
}

void UiWinPopupChangeUserName::OnClickIsExistButton() {
    CheckNewName([] { UiWinSimpleNotification::CreateA1(ConstString.UI_YouCanUseThatUserName); });
}

void UiWinPopupChangeUserName::OnClickConfirmButton() {
    if (!GemCost->CanPass())
        return GemCost->AfterFailure();
    const std::string name = UserNameInput->Value;
    if (RefuseUserNameOfStaff(name))
        return;
    const auto tell = [callback = callback, close = Bind(this, &UiWindow::Hide)] {
        UiWinSimpleNotification::CreateA1(ConstString.UI_UserNameChangedMsg, close);
        if (callback)
            callback();
    };
    CheckNewName([=, cost = GemCost->Amount] { ChangeUserName(name, cost, tell); });
}

} // namespace inn
