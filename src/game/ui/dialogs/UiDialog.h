// A small window that says something and waits for an answer. The first answer counts: it takes the
// dialog off the stack, even while that still opens, and then tells who asked, who may open the next one.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <string_view>

namespace inn {

class UiDialog : public UiWindow {
public:
    using CallbackDelegate = std::function<void()>;

    Ref<Label> TitleLabel;
    Ref<Label> MessageLabel;

protected:
    // Colours inside the message keep their strength. Without a title, that of the template stays.
    void Say(std::string_view message);
    void Say(std::string_view title, std::string_view message);
    void Answer(const CallbackDelegate& handler);
    static std::string_view Or(std::string_view text, std::string_view usual) {
        return text.empty() ? usual : text;
    }
    // The back key answers too, while the dialog is on top.
    void AnswerBackKey(std::function<void()> answer);
};

} // namespace inn
