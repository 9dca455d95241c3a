// How a player gets about in the game by touch: between its views, into its windows, and out of whatever they
// lead to. Only scrolling takes no finger. A step that finds no way on throws, and says what was on top.
#pragma once

#include "tests/game/journeys/JourneyFixture.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class Hands : public JourneyFixture {
protected:
    // --- Fingers. They wait until they reach the thing, and then for the server.
    void Touch(const char* name);
    void Touch(const Object& thing);
    void Touch(const Component& part) { Touch(part.Owner()); }
    Object& RowAt(AdvenceListContent& list, int index); // scrolled into view

    // --- Ways
    void GoTo(ScreenType view);                             // with no window open
    void Open(const char* category, const char* item = {}); // of the inn's menu
    // Reads past stories, shows and results, and closes every window.
    void CloseWindows();
    void DismissUntil(const std::function<bool()>& holds);
    // The same, down to a window of that class.
    template <class T> T& BackTo() {
        DismissUntil([this] { return IsOnTop<T>(); });
        return Top<T>();
    }
    // Only stories are skipped until it opens.
    template <class T> T& Await() {
        WatchUntil([this] { return IsOnTop<T>(); });
        Settle();
        return Top<T>();
    }
    template <class T> bool IsOnTop() const {
        const Ref<UiWindow> top = TopWindow();
        return top && As<T>(*top) && top->CurrentState() == UiWindow::WindowState::Open;
    }

    // --- Time
    // In the long frames of a slow phone, of which a fight needs a quarter as many. Stories are skipped.
    void WatchUntil(const std::function<bool()>& holds, double seconds = 30);
    void Watch(double seconds);
    void Wait(double hours); // with the game put away

    [[noreturn]] void GiveUp(const std::string& reason);

private:
    bool IsAtRest() const;
};

} // namespace inn
