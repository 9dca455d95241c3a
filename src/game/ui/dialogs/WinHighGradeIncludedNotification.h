// Asks once more before something rare is used up.
#pragma once

#include "ui/dialogs/UiDialog.h"

namespace inn {

// Keeps a handler for each button, and Answer lets only the first click through to one of them.
class WinHighGradeIncludedNotification : public UiDialog {
public:
    static Ref<WinHighGradeIncludedNotification> Create(std::string_view notiMessage,
                                                        std::string_view confirmMessage,
                                                        CallbackDelegate okHandler,
                                                        CallbackDelegate cancelHandler);

    // Holds the notice about the grade; the question itself goes into the MessageLabel of
    // UiDialog.
    Ref<Label> GradeIncludedMessageLabel;
    CallbackDelegate OkHandler;
    CallbackDelegate CancelHandler;

    // An empty OkHandler is allowed and only closes the dialog.
    void OnClicked_OK() { Answer(OkHandler); }
    void OnClicked_Cancel() { Answer(CancelHandler); }
};

} // namespace inn
