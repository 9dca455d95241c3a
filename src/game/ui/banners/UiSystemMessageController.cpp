#include "ui/banners/UiSystemMessageController.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiSystemMessageController, Component);

void UiSystemMessageController::AddSystemMessage(UiSystemMessageBase& message) {
    message.Owner().SetParent(Owner(), Attach::ZeroPosition);
    message.Owner().SetLocalScale({1, 1, 1});
    message.Owner().SetActive(false);
    auto& queue = waiting[message.MessageType];
    queue.push_back(message);
    if (isStarted && queue.size() == 1)
        Start(ShowAll(message.MessageType));
}

void UiSystemMessageController::SetStarted() {
    if (std::exchange(isStarted, true))
        return;
    for (const auto& [kind, queue] : waiting)
        Start(ShowAll(kind));
}

Routine UiSystemMessageController::ShowAll(Kind kind) {
    auto& queue = waiting[kind];
    while (!queue.empty()) {
        const Ref<UiSystemMessageBase> message = queue.front();
        message->Owner().SetActive(true);
        message->Show();
        co_await RealSeconds(message->ShowingDurationSec);
        queue.pop_front();
        message->Hide();
    }
}

} // namespace inn
