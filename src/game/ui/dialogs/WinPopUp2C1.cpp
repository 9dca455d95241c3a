/*
 * Shows a waiting window until a condition holds, then a second message, and closes by itself.
 * Create starts WaitAndClose, which polls awaitFunc and sets isDone before Hide; OnClosingEvent
 * reads that flag to decide whether OnCompleted is called.
 */
#include "ui/dialogs/WinPopUp2C1.h"

#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/resources/Resources.h"

namespace inn {

BINDABLE(WinPopUp2C1, UiDialog, LoadingIcon, LoadingLogLabel);

Ref<WinPopUp2C1> WinPopUp2C1::CreateC1WithoutTimer(std::string_view title, std::string_view messageBef,
                                                   std::string_view messageAft,
                                                   std::function<bool()> awaitFunc,
                                                   CallbackDelegate onCompletedCallback, float minWaitTime) {
    const auto window = Push<WinPopUp2C1>("UI2/Window/WinPopUp_2_C_1");
    window->TitleLabel->Text = Or(title, ConstString.Confirm);
    window->MessageLabel->Text = messageBef;
    window->MessageAfter = messageAft;
    window->OnCompleted = std::move(onCompletedCallback);
    window->Show();
    window->Start(window->WaitAndClose(std::move(awaitFunc), minWaitTime));
    return window;
}

Routine WinPopUp2C1::WaitAndClose(std::function<bool()> awaitFunc, float minWaitTime) {
    constexpr float moment = 0.15f; // long enough to be seen
    co_await Seconds(moment);
    // The least wait passes before awaitFunc is first asked. With a minWaitTime of 1 the window
    // stays about 1.3 seconds at least, counting the moment before and the one after.
    co_await Seconds(minWaitTime);
    Files().ReleaseUnused();

    constexpr float step = -3; // degrees a frame
    Object& icon = LoadingIcon->Owner();
    // Asked once a frame and without a time limit, so awaitFunc must be quick and must become true
    // at some point.
    while (!awaitFunc()) {
        icon.SetLocalRotation(icon.LocalRotation() * FromEuler({0, 0, step}));
        co_await NextFrame();
    }
    icon.SetActive(false);
    MessageLabel->Text = MessageAfter;
    co_await Seconds(moment);
    // Has to be set before Hide, or OnClosingEvent would skip OnCompleted.
    isDone = true;
    Hide();
}

void WinPopUp2C1::OnClosingEvent() {
    // A window closed before the wait is over does not report completion.
    if (isDone && OnCompleted)
        OnCompleted();
}

void WinPopUp2C1::AppendLog(std::string_view msg) {
    if (VornhollowConstants.TurnOnBattleStartMessages != 1)
        return;
    LoadingLogLabel->Owner().SetActive(true);
    // Each message starts a new line below the text already there.
    LoadingLogLabel->Text.append("\n").append(msg);
}

} // namespace inn
