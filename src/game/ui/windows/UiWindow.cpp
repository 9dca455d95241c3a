#include "ui/windows/UiWindow.h"

#include "app/GameInstance.h"
#include "app/assets/TextureManagers.h"
#include "engine/core/Bindable.h"
#include "shell/menu/MenuPanel.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(UiWindow, Component, ClickShield, PanelContents, ClickShieldAlphaZero, OnButtonClicked_Base_Close);

namespace {

constexpr float clickShieldAlphaVisible = 0.7f;
constexpr Vec3 outOfSight{0, -10000, 0};

} // namespace

UiWindow& UiWindow::Push(std::string_view templatePath, bool hideBackWindow, const ComponentClass& wanted) {
    UiWindowStack& stack = *MainUiConnector::Instance->WindowStack;
    UiWindow& window = *stack.PushWindow(templatePath, hideBackWindow);
    if (window.Class().IsA(wanted))
        return window;
    stack.RemoveWindowFromStack(window);
    throw std::runtime_error(std::string(templatePath) + " is no " + std::string(wanted.Name()));
}

void UiWindow::OnPushed(UiWindowStack& stack, int depth) {
    WindowStack = stack;
    PanelsInDepth = Owner().GetAllInChildren<Panel>(Search::All);
    std::ranges::stable_sort(PanelsInDepth, {}, [](const Ref<Panel>& panel) { return panel->Depth; });
    SetWindowDepth(depth);
    Park();
}

// Out of sight and of reach, until it opens.
void UiWindow::Park() {
    if (!originalPos)
        originalPos = PanelContents->LocalPosition();
    PanelContents->SetLocalPosition(outOfSight);
    ClickShield->Owner().SetActive(false);
}

int UiWindow::WindowDepth() const { return PanelsInDepth.empty() ? 0 : PanelsInDepth.front()->Depth; }

void UiWindow::SetWindowDepth(int depth) {
    for (const Ref<Panel>& panel : PanelsInDepth)
        if (panel)
            panel->Depth = depth++;
}

void UiWindow::Show() {
    if (currentState != WindowState::Opening && currentState != WindowState::Open) {
        currentState = WindowState::Opening;
        // Already catches what is meant for the windows behind it.
        ClickShield->Alpha = 0;
        ClickShield->Owner().SetActive(true);
        OnOpeningEvent();
    }
    if (PanelsInDepth.empty())
        return;
    // The window and its stack may be inactive, as in every cut-scene.
    const Ref<GameInstance> game = GameInstance::Instance;
    (game ? static_cast<Component&>(*game) : *MainUiConnector::Instance).Start(OpenNextFrame(this));
}

Routine UiWindow::OpenNextFrame(Ref<UiWindow> window) {
    co_await NextFrame();
    if (const Ref<GameInstance> game = GameInstance::Instance)
        co_await game->TextureResourceAllocationPendingList->WaitForAllAllocationDone();
    if (window && !window->Owner().IsMarkedForDestruction())
        window->Open();
}

void UiWindow::Open() {
    if (originalPos)
        PanelContents->SetLocalPosition(*originalPos);
    originalPos.reset();
    ClickShield->Alpha = ClickShieldAlphaZero ? 0 : clickShieldAlphaVisible;
    currentState = WindowState::Open;
    if (const Ref<MenuPanel> menus = MenuPanel::Instance)
        menus->InnMenuController->HideAllMenu();
    OnOpenEvent(false);
}

void UiWindow::Hide() {
    if (currentState == WindowState::Open)
        Leave();
}

void UiWindow::Leave() {
    ClickShield->Owner().SetActive(false);
    currentState = WindowState::Closing;
    const bool wasOnTop = WindowStack->Peek() == this;
    Guarded("Closing a window", [this] { OnClosingEvent(); }); // it leaves the stack in any case
    currentState = WindowState::Closed;
    if (wasOnTop && !Owner().IsMarkedForDestruction())
        WindowStack->RemoveWindowOnlyFromStack(*this); // what it opened as it closed stays
    else if (!wasOnTop)
        WindowStack->RemoveWindowFromStack(*this);
    OnClosedEvent();
}

void UiWindow::OnButtonClicked_Base_Close() { WindowStack->CloseTopWindow(); }

void UiWindow::ShowAgainWhenItBecomesTopWindow() {
    if (std::exchange(isHiddenByNewWindowStacked, false))
        OnShowAgainAnimationDone();
}

} // namespace inn
