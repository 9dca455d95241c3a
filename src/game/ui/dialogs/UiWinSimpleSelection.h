// Two ways to go on, each with its own button, and a cross to go neither.
#pragma once

#include "ui/dialogs/UiDialog.h"

namespace inn {

class UiWinSimpleSelection : public UiDialog {
public:
    static Ref<UiWinSimpleSelection> CreateB2(std::string_view title, std::string_view message,
                                              std::string_view leftText, CallbackDelegate leftHandler,
                                              std::string_view rightText, CallbackDelegate rightHandler,
                                              CallbackDelegate cancleHandler);

    Ref<Label> LeftText;
    Ref<Label> RightText;
    CallbackDelegate LeftHandler;
    CallbackDelegate RightHandler;
    CallbackDelegate CancleHandler;

    void OnClicked_Left() { Answer(LeftHandler); }
    void OnClicked_Right() { Answer(RightHandler); }
    void OnClicked_Cancle() { Answer(CancleHandler); }
};

} // namespace inn
