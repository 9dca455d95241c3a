// A message with one button, which the back key stands for as well.
#pragma once

#include "ui/dialogs/UiDialog.h"

namespace inn {

class UiWinSimpleNotification : public UiDialog {
public:
    // An empty title or button gets the usual word. Without hideBack the window below does not hear that it
    // was covered.
    static Ref<UiWinSimpleNotification> CreateA1(std::string_view title, std::string_view message,
                                                 std::string_view buttonLabel, CallbackDelegate handler,
                                                 bool hideBack);
    static Ref<UiWinSimpleNotification> CreateA1(std::string_view message, CallbackDelegate handler = {}) {
        return CreateA1({}, message, {}, std::move(handler), true);
    }
    static Ref<UiWinSimpleNotification> CreateA1(std::string_view title, std::string_view message) {
        return CreateA1(title, message, {}, {}, true);
    }
    static Ref<UiWinSimpleNotification> CreateA1(std::string_view message, std::string_view buttonLabel,
                                                 CallbackDelegate handler) {
        return CreateA1({}, message, buttonLabel, std::move(handler), true);
    }
    static Ref<UiWinSimpleNotification> CreateForMaxLevelHero(std::string_view message);

    Ref<Label> ButtonLabel;
    CallbackDelegate OkHandler;

    void OnClicked_OK() { Answer(OkHandler); }
};

} // namespace inn
