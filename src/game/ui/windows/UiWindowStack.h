// The open windows, the newest on top. It owns them: what leaves the stack is destroyed, and takes
// all that lies above it along. A covered window stays drawn; it is refreshed when it is on top
// again.
//
// Besides, it shows that a request is under way, above all windows.
#pragma once

#include "ui/windows/UiWindow.h"

#include <string_view>
#include <vector>

namespace inn {

class UiWindowStack : public Component {
public:
    int MinPanelDepth = 0; // windows stand above it
    int PanelDepthIncrement = 100;
    int LoadingIndicatorPanelDepth = 1000;
    int AboveEverythingPanelDepth = 2000;

    // The window is there and unseen until its Show. Throws where the template is missing or is no
    // window.
    Ref<UiWindow> PushWindow(std::string_view windowPrefabPath, bool hideBackWindow = true);
    Ref<UiWindow> PutTopWindowAboveEverything(std::string_view windowPrefabPath);

    int Count() const { return static_cast<int>(windows.size()); }
    Ref<UiWindow> Peek() const { return windows.empty() ? nullptr : windows.back(); }
    Ref<UiWindow> Pop();                          // takes it off without an end; it is the caller's now
    template <class T> Ref<T> FindWindow() const; // the uppermost of its class
    // Whether a finger reaches the top window, or one that opened now: no cut-scene hides them, and no show,
    // advert or loading indicator covers them.
    bool IsInReach() const;

    // With all above it, which end without their closing hooks.
    void RemoveWindowFromStack(UiWindow& window);
    void RemoveWindowOnlyFromStack(UiWindow& window);
    void RemoveUpperWindowsFromStack(UiWindow& window); // it stays itself

    void CloseTopWindow();
    void CloseAllWindowStack();
    void RefreshTop();

    // --- Loading indicator: shown while it was pushed more often than popped. While blocked it
    // counts on, unseen.
    void PushLoadingIndicator();
    void PopLoadingIndicator();
    void BlockLoadingIndicator(bool isBlocked);
    bool IsLoadingIndicatorShown() const {
        return loadingIndicatorRequested > 0 && !isLoadingIndicatorBlocked;
    }

private:
    int NextPanelDepth() const;
    bool IsKnown(UiWindow& window); // or else complains, and destroys it
    void DestroyTop();
    void
    DestroyWindowObject(UiWindow& window) const; // with the last one go the pictures that were given back

    std::vector<Ref<UiWindow>> windows;
    int loadingIndicatorRequested = 0;
    bool isLoadingIndicatorBlocked = false;
    Ref<Object> loadingIndicatorWindow;
};

template <class T> Ref<T> UiWindowStack::FindWindow() const {
    for (auto window = windows.rbegin(); window != windows.rend(); ++window)
        if (T* const found = As<T>(**window))
            return found;
    return {};
}

} // namespace inn
