/*
 * Fills the window that offers three ways into the game and runs the caller's function for the one
 * that is touched. Each accepted choice passes through Go, which closes the window first; the
 * guest's button may refuse instead.
 */
#include "app/login/windows/UIWinSelectLoginType.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UIWinSelectLoginTypeGoogle, UiWindow, GusetLoginLabel, GoogleSocialLoginLabel,
         DataTransferLoginLabel, OnSocialLoginClicked, OnLocalLoginClicked, OnDataTransferClicked,
         OnBackButtonClicked);

// A setting of the build: on this one nobody plays as a guest.
constexpr std::string_view refusedDevice = "7b1f03ce52d94a6e8f20c7d15ab3e469";

Ref<UIWinSelectLoginTypeGoogle> UIWinSelectLoginTypeGoogle::Create(Ways ways) {
    const auto window =
        Push<UIWinSelectLoginTypeGoogle>("UI2/Window/LogInTypeSelection/WinSelectLoginType_Google");
    window->GusetLoginLabel->Text = ConstString.UI_GameStart;
    window->GoogleSocialLoginLabel->Text = ConstString.UI_GameStartWithGoogle;
    window->DataTransferLoginLabel->Text = ConstString.UI_GameStartWithDataTransfer;
    // Set before Show, so that no button can be touched while its function is still empty: calling
    // an empty std::function throws.
    window->ways = std::move(ways);
    window->Show();
    return window;
}

void UIWinSelectLoginTypeGoogle::Go(const std::function<void()>& way) {
    // Hidden first, so that a window which the way opens does not meet this one.
    Hide();
    way();
}

void UIWinSelectLoginTypeGoogle::OnLocalLoginClicked() {
    // A refusal leaves this window open, and the player can still take another way.
    if (Engine::Current().Outside().Device->Identifier() == refusedDevice)
        UiWinSimpleNotification::CreateA1(ConstString.UI_LocalLoginNotAccepted);
    else
        Go(ways.Local);
}

} // namespace inn
