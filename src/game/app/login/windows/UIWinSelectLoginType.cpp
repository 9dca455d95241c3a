#include "app/login/windows/UIWinSelectLoginType.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UIWinSelectLoginType, UiWindow, SocialLoginLabel, DataTransferLogin, OnSocialLoginClicked,
         OnLocalLoginClicked, OnDataTransferClicked, OnBackButtonClicked);

// A setting of the build: on this one nobody plays as a guest.
constexpr std::string_view refusedDevice = "7b1f03ce52d94a6e8f20c7d15ab3e469";

Ref<UIWinSelectLoginType> UIWinSelectLoginType::Create(PlatformTypes platform, Ways ways) {
    const bool isApple = platform == PlatformTypes::APPLE;
    const auto window = Push<UIWinSelectLoginType>("UI2/Window/LogInTypeSelection/WinSelectLoginType");
    window->SocialLoginLabel->Text =
        isApple ? ConstString.UI_GameStartWithGameCenter : ConstString.UI_GameStartWithGoogle;
    window->DataTransferLogin->SetActive(!isApple);
    window->ways = std::move(ways);
    window->Show();
    return window;
}

void UIWinSelectLoginType::Go(const std::function<void()>& way) {
    Hide();
    way();
}

void UIWinSelectLoginType::OnLocalLoginClicked() {
    if (Engine::Current().Platform().Device->Identifier() == refusedDevice)
        UiWinSimpleNotification::CreateA1(ConstString.UI_LocalLoginNotAccepted);
    else
        Go(ways.Local);
}

} // namespace inn
