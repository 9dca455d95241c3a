/*
 * Builds a notice with one button. The shorter overloads of CreateA1 lead to the full one here,
 * which picks how the window is opened, fills in its texts and binds button and back key to the
 * same OkHandler.
 */
#include "ui/dialogs/UiWinSimpleNotification.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(UiWinSimpleNotification, UiDialog, ButtonLabel, OnClicked_OK);

Ref<UiWinSimpleNotification> UiWinSimpleNotification::CreateA1(std::string_view title,
                                                               std::string_view message,
                                                               std::string_view buttonLabel,
                                                               CallbackDelegate handler, bool hideBack) {
    // Both ways of opening use the same template; hideBack counts only for Push, so it has no
    // effect while a tutorial plays.
    constexpr std::string_view path = "UI2/Window/PopUp/WinSimpleNotification";
    // No tutorial points at a notice, so behind the shield it would stay for good.
    const Ref<UiWinSimpleNotification> window =
        TutorialManager::IsPlaying()
            ? Ref(As<UiWinSimpleNotification>(
                  *MainUiConnector::Instance->WindowStack->PutTopWindowAboveEverything(path)))
            : Push<UiWinSimpleNotification>(path, hideBack);
    window->Say(Or(title, ConstString.UI_PopUp_NotificationTitle), message);
    window->ButtonLabel->Text = Or(buttonLabel, ConstString.Confirm);
    window->OkHandler = std::move(handler);
    // Going through OnClicked_OK means that key and button together still give one answer.
    window->AnswerBackKey([&window = *window] { window.OnClicked_OK(); });
    window->Show();
    return window;
}

Ref<UiWinSimpleNotification> UiWinSimpleNotification::CreateForMaxLevelHero(std::string_view message) {
    // The empty button text becomes the usual Confirm, and the empty handler means that the button
    // only closes the notice.
    return CreateA1(ConstString.UI_HeroMaxLevel, message, {}, {}, false);
}

} // namespace inn
