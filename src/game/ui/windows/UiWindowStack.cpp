#include "ui/windows/UiWindowStack.h"

#include "app/GameInstance.h"
#include "app/assets/TextureManagers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/drawing/Layers.h"
#include "foundation/log/DebugQuorv.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWindowStack, Component, MinPanelDepth, PanelDepthIncrement, LoadingIndicatorPanelDepth,
         AboveEverythingPanelDepth);

// --- Pushing

Ref<UiWindow> UiWindowStack::PushWindow(std::string_view windowPrefabPath, bool hideBackWindow) {
    const Ref<Object> object = Instantiate(windowPrefabPath, Owner());
    const Ref<UiWindow> window = object ? object->GetInChildren<UiWindow>(Search::All) : nullptr;
    if (!window) {
        if (object)
            object->Destroy();
        throw std::runtime_error("There is no window " + std::string(windowPrefabPath));
    }
    window->OnPushed(*this, NextPanelDepth());
    if (hideBackWindow && !windows.empty())
        windows.back()->HideTemporarilyByNewWinddowStacked();
    windows.push_back(window);
    return window;
}

Ref<UiWindow> UiWindowStack::PutTopWindowAboveEverything(std::string_view windowPrefabPath) {
    const Ref<UiWindow> window = PushWindow(windowPrefabPath);
    window->SetWindowDepth(std::max(AboveEverythingPanelDepth, window->WindowDepth()));
    return window;
}

int UiWindowStack::NextPanelDepth() const {
    if (windows.empty())
        return MinPanelDepth + PanelDepthIncrement;
    int depth = Peek()->WindowDepth() + PanelDepthIncrement;
    for (const Ref<Panel>& panel : Peek()->PanelsInDepth)
        if (panel) // a story's second one stands above tutorials
            depth = std::max(depth, panel->Depth + 1);
    return depth;
}

bool UiWindowStack::IsInReach() const {
    const Layers layers; // what covers the windows covers the middle of the screen
    const ShownBox* const touched = layers.BoxAt(MainUiConnector::Instance->UiRoot->ToScreen({0, 0, 0}));
    // Over a story, what opens next stands above the loading indicator, too.
    return Owner().IsActive() && !IsLoadingIndicatorShown() &&
           (!touched || touched->Place.PanelDepth < NextPanelDepth());
}

// --- Removing

Ref<UiWindow> UiWindowStack::Pop() {
    const Ref<UiWindow> top = Peek();
    if (top)
        windows.pop_back();
    return top;
}

void UiWindowStack::DestroyWindowObject(UiWindow& window) const {
    window.Owner().Destroy();
    if (const Ref<GameInstance> game = GameInstance::Instance; game && windows.empty())
        game->TextureResourceCacheRemoveReservationPool->ReleaseAll();
}

void UiWindowStack::DestroyTop() { DestroyWindowObject(*Pop()); }

bool UiWindowStack::IsKnown(UiWindow& window) {
    if (windows.empty()) {
        DebugQuorv::LogError("[DoWindowClosing] No Windows in stack");
        return false;
    }
    if (std::ranges::find(windows, &window, &Ref<UiWindow>::Get) != windows.end())
        return true;
    DebugQuorv::LogError("[DoWindowClosing] Tries to close non-existent window");
    DestroyWindowObject(window);
    return false;
}

void UiWindowStack::RemoveWindowFromStack(UiWindow& window) {
    if (!IsKnown(window))
        return;
    while (Peek() != &window)
        DestroyTop();
    DestroyTop();
    RefreshTop();
}

void UiWindowStack::RemoveWindowOnlyFromStack(UiWindow& window) {
    if (!IsKnown(window))
        return;
    std::erase(windows, Ref(window));
    DestroyWindowObject(window);
    RefreshTop();
}

void UiWindowStack::RemoveUpperWindowsFromStack(UiWindow& window) {
    if (!IsKnown(window) || Peek() == &window)
        return;
    while (Peek() != &window)
        DestroyTop();
    RefreshTop();
}

void UiWindowStack::CloseTopWindow() {
    if (const Ref<UiWindow> top = Peek())
        top->Hide();
}

void UiWindowStack::CloseAllWindowStack() {
    while (const Ref<UiWindow> top = Peek()) {
        top->OnButtonClicked_Base_Close();
        // One that is still opening, or asks back, does not close by itself.
        if (std::ranges::find(windows, top) != windows.end())
            RemoveWindowFromStack(*top);
    }
}

void UiWindowStack::RefreshTop() {
    const Ref<UiWindow> top = Peek();
    if (!top)
        return;
    top->ShowAgainWhenItBecomesTopWindow();
    top->Refresh();
}

// --- Loading indicator

void UiWindowStack::PushLoadingIndicator() {
    if (loadingIndicatorRequested++ > 0)
        return;
    loadingIndicatorWindow = Instantiate("UI2/Window/WinLoadingIndicator", Owner());
    loadingIndicatorWindow->Get<Panel>()->Depth = LoadingIndicatorPanelDepth;
    loadingIndicatorWindow->SetActive(!isLoadingIndicatorBlocked);
}

void UiWindowStack::PopLoadingIndicator() {
    if (loadingIndicatorRequested == 0)
        return DebugQuorv::LogWarning("Not-Paired LoadingIndicator Pop");
    if (--loadingIndicatorRequested == 0)
        loadingIndicatorWindow->Destroy();
}

void UiWindowStack::BlockLoadingIndicator(bool isBlocked) {
    isLoadingIndicatorBlocked = isBlocked;
    if (loadingIndicatorRequested > 0)
        loadingIndicatorWindow->SetActive(!isBlocked);
}

} // namespace inn
