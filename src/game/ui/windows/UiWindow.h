// The base of every window. A class and a template make a new one:
//
//     class UiWinGuestBook : public UiWindow {
//     public:
//         static Ref<UiWinGuestBook> Create(List<Guest> guests);
//         Ref<Label> TitleLabel;
//         Ref<AdvenceListContent> GuestList;
//     };
//     BINDABLE(UiWinGuestBook, UiWindow, TitleLabel, GuestList);
//
//     Ref<UiWinGuestBook> UiWinGuestBook::Create(List<Guest> guests) {
//         const auto window = Push<UiWinGuestBook>("UI2/Window/WinGuestBook");
//         window->GuestList->SetData(guests, true);
//         window->Show();
//         return window;
//     }
//
// The template builds on one of the ready parts, which bring what is bound here; docs/templates.md
// shows one.
//
// A window appears a frame after Show. Until then it lets no finger through, and cannot be closed.
// Once it has left the stack it is destroyed at the end of the frame.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Panel.h"
#include "foundation/Names.h"

#include <optional>
#include <string_view>
#include <vector>

namespace inn {

class UiWindowStack;

class UiWindow : public Component {
public:
    NAMED_MEMBER_ENUM(WindowState, Opening, Open, Closing, ClosingForced, Closed);

    Ref<Widget> ClickShield;               // the darkness behind the contents
    Ref<Object> PanelContents;             // all but the shield
    bool ClickShieldAlphaZero = false;     // the shield stays unseen
    std::vector<Ref<Panel>> PanelsInDepth; // all its panels, from the back to the front
    Ref<UiWindowStack> WindowStack;

    WindowState CurrentState() const { return currentState; }
    // That of its first panel; the others follow.
    int WindowDepth() const;
    void SetWindowDepth(int depth);

    virtual void Show();
    // Only an open window closes.
    virtual void Hide();
    // Fills it anew: once no other window covers it, and on top also by itself, each midnight and as a
    // guerrilla period or its hot time ends. What is half typed has to stay.
    virtual void Refresh() { OnOpenEvent(true); }
    // Closes the top window, whichever it is.
    void OnButtonClicked_Base_Close();
    // Whether the back key closes it.
    virtual bool ClosesByBackKey() const { return true; }

    // --- Hooks, in the order of a window's life
    virtual void OnOpeningEvent() {}
    virtual void OnOpenEvent(bool /*isByRefresh*/) {} // visible now, or to be filled anew
    virtual void OnShowAgainAnimationDone() {}        // no other window covers it any more
    virtual void OnClosingEvent() {}
    virtual void OnClosedEvent() {} // off the stack

    // --- For the stack
    void HideTemporarilyByNewWinddowStacked() { isHiddenByNewWindowStacked = true; }
    void ShowAgainWhenItBecomesTopWindow();
    void OnPushed(UiWindowStack& stack, int depth);

    // --- Not used by the game yet
    void HideImmediately() { UiWindow::Hide(); }

protected:
    // Off the stack, with its closing hooks, even while it still opens.
    void Leave();

    // A new window on top of the stack. Throws where the template is missing or of another class.
    template <class T> static Ref<T> Push(std::string_view templatePath, bool hideBackWindow = true) {
        return static_cast<T&>(Push(templatePath, hideBackWindow, ClassOf<T>()));
    }

private:
    static UiWindow& Push(std::string_view templatePath, bool hideBackWindow, const ComponentClass& wanted);
    static Routine OpenNextFrame(Ref<UiWindow> window);
    void Park();
    void Open();

    WindowState currentState = WindowState::Closed;
    bool isHiddenByNewWindowStacked = false;
    std::optional<Vec3> originalPos; // of the contents, while they are parked
};

} // namespace inn
