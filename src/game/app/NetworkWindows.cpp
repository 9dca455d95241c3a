#include "app/NetworkWindows.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/core/Engine.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

// None while one scene gives way to the next, which has an indicator of its own.
static Ref<UiWindowStack> Windows() {
    const Ref<MainUiConnector> connector = MainUiConnector::Instance;
    return connector ? connector->WindowStack : nullptr;
}

void NetworkWindows::PushLoadingIndicator() {
    if (const auto windows = Windows())
        windows->PushLoadingIndicator();
}

void NetworkWindows::PopLoadingIndicator() {
    if (const auto windows = Windows())
        windows->PopLoadingIndicator();
}

std::string NetworkWindows::Message(std::string_view key) const {
    return Specs().ConstStringDataSpecManager->GetValue(key, Specs().Reader.Language);
}

void NetworkWindows::ShowNotice(const std::string& message, Button button) {
    UiWinSimpleNotification::CreateA1(message, [button, store = storeAddress] {
        if (button == Button::Restart)
            Engine::Current().LoadScene("InitialScene");
        else if (button == Button::OpenStore)
            Engine::Current().Platform().Device->OpenAddress(store);
    });
}

void NetworkWindows::TerminateApplication() {
    UiWinErrorNotification::Create("The connection to the server ended the game.");
}

} // namespace inn
