/*
 * Lets a new player type a name, test it and take it. Both buttons go through CheckUserName with a
 * follow-up: the test ends in a notice, while confirming goes on to ChangeUserName and from there
 * to the caller's callback, which gets the access token kept since Create.
 */
#include "app/login/windows/UiWindowCreateNickName.h"

#include "app/login/UserNameRequests.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiWindowCreateNickName, UiWindow, UserIDText, OnClickIsExistButton, OnClicked_Confirm);

Ref<UiWindowCreateNickName> UiWindowCreateNickName::Create(std::string accessToken,
                                                           CallbackDelegate callback) {
    const auto window = Push<UiWindowCreateNickName>("UI2/Window/Account/WinCreateNickName");
    window->UserIDText->Placeholder = ConstString.UI_PleaseInputName;
    window->accessToken = std::move(accessToken);
    window->callback = std::move(callback);
    window->Show();
    window->UserIDText->Focus();
    return window;
}

void UiWindowCreateNickName::OnClickIsExistButton() {
    CheckUserName(UserIDText->Value,
                  [] { UiWinSimpleNotification::CreateA1(ConstString.UI_YouCanUseThatUserName); });
}

void UiWindowCreateNickName::OnClicked_Confirm() {
    const std::string name = UserIDText->Value;
    if (RefuseUserNameOfStaff(name))
        return;
    // Copies of the name, token and callback travel in the lambda, so the later steps neither read
    // the input again nor use this window.
    const auto goOn = [name, token = accessToken, callback = callback] { callback(token, name); };
    CheckUserName(name, [=] { ChangeUserName(name, 0, goOn); });
}

} // namespace inn
