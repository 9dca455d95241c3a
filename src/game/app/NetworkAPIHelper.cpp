#include "app/NetworkAPIHelper.h"

#include "data/texts/ConstString.h"
#include "foundation/log/DebugQuorv.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

// None while one scene gives way to the next, which has an indicator of its own.
static Ref<UiWindowStack> Windows() {
    const Ref<MainUiConnector> connector = MainUiConnector::Instance;
    return connector ? connector->WindowStack : nullptr;
}

void NetworkAPIHelper::PushLoadingIndicator() {
    if (const auto windows = Windows())
        windows->PushLoadingIndicator();
}

void NetworkAPIHelper::PopLoadingIndicator() {
    if (const auto windows = Windows())
        windows->PopLoadingIndicator();
}

void NetworkAPIHelper::ExitSystemByInconsistency(std::string_view reason) {
    DebugQuorv::LogError(reason);
    UiWinErrorNotification::Create(ConstString.UI_ErrorMsgTitle, ConstString.UI_ErrorMsgDefault);
}

void NetworkAPIHelper::ExitSystemByInconsistency(ServerFailureType failureType) {
    ExitSystemByInconsistency(ToText(failureType));
}

} // namespace inn
