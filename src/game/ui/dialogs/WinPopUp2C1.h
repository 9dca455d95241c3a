// Asks for patience until something is done. The player cannot close it.
#pragma once

#include "engine/ui/Sprite.h"
#include "ui/dialogs/UiDialog.h"

#include <string>

namespace inn {

class WinPopUp2C1 : public UiDialog {
public:
    // awaitFunc is asked once a frame, after minWaitTime seconds at the earliest. What the callback opens
    // stays when this closes.
    static Ref<WinPopUp2C1> CreateC1WithoutTimer(std::string_view title, std::string_view messageBef,
                                                 std::string_view messageAft, std::function<bool()> awaitFunc,
                                                 CallbackDelegate onCompletedCallback, float minWaitTime);

    Ref<Sprite> LoadingIcon;
    Ref<Label> LoadingLogLabel;
    std::string MessageAfter;
    CallbackDelegate OnCompleted;

    bool ClosesByBackKey() const override { return false; }
    void OnClosingEvent() override;

    // --- Not used by the game yet
    // For developers, who see it where a constant of the game says so.
    void AppendLog(std::string_view msg);

private:
    Routine WaitAndClose(std::function<bool()> awaitFunc, float minWaitTime);

    bool isDone = false;
};

} // namespace inn
