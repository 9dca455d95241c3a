#include "app/NetworkWindows.h"

#include "app/GlobalObjectHolder.h"
#include "app/NetworkAPIHelper.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/dialogs/InAnyCase.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/cutscenes/InnEventCameraControl.h"

namespace inn {

void NetworkWindows::PushLoadingIndicator() { NetworkAPIHelper::PushLoadingIndicator(); }

void NetworkWindows::PopLoadingIndicator() { NetworkAPIHelper::PopLoadingIndicator(); }

std::string NetworkWindows::Message(std::string_view key) const {
    return Specs().ConstStringDataSpecManager->GetValue(key, Specs().Reader.Language);
}

void NetworkWindows::ShowNotice(const std::string& message, Button button) {
    // A step would wait behind its shield for the answer that has failed.
    if (TutorialManager::IsPlaying()) {
        if (button == Button::Close)
            button = Button::Restart;
        if (InnEventCameraControl& closeUp = *SceneObjects().InnEventCameraControl; closeUp.IsEventOpen())
            closeUp.CloseEventForTutorial(); // it hides all windows
    }
    std::function<void()> next;
    if (button == Button::Restart)
        next = InAnyCase([] { Engine::Current().LoadScene("InitialScene"); });
    else if (button == Button::OpenStore)
        next = [store = storeAddress] { Engine::Current().Platform().Device->OpenAddress(store); };
    UiWinSimpleNotification::CreateA1(message, next);
}

void NetworkWindows::TerminateApplication(ServerFailureType reason) {
    UiWinErrorNotification::Create(Format("The server ended the session: {0}", reason));
}

void NetworkWindows::ExitSystemByInconsistency(std::string_view reason) {
    NetworkAPIHelper::ExitSystemByInconsistency(reason);
}

} // namespace inn
