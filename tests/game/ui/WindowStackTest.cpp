/*
 * Checks the window stack: the order of a window's events, depths, the ways of removing windows,
 * failed pushes and the loading indicator. Most tests open notices with one-letter names, act on
 * the stack, and compare the notes the notices wrote with the names of those still alive. Opening
 * takes a frame, so whether a test calls Open or Create decides if the window is already open.
 */
#include "tests/game/ui/WindowFixture.h"

#include "engine/core/Bindable.h"

namespace inn {

using testing::ElementsAre;
using testing::HasSubstr;

class Windows : public WindowFixture {
protected:
    Ref<UiWinTestNotice> Open(const char* name) {
        const auto window = UiWinTestNotice::Create(name);
        Frame();
        return window;
    }
    // Asks the engine and not the stack, so windows that were popped but still live are counted
    // too. Those marked for destruction may still be found, and are left out.
    std::string Names() const { // from the bottom
        std::string names;
        for (const Ref<UiWinTestNotice>& window : engine.FindComponents<UiWinTestNotice>())
            if (!window->Owner().IsMarkedForDestruction())
                names += window->Name;
        return names;
    }
};

TEST_F(Windows, LiveFromShowToClose) {
    const auto a = UiWinTestNotice::Create("a");
    EXPECT_EQ(a->CurrentState(), UiWindow::WindowState::Opening);
    // No frame has passed since a was created, so both windows note their opening before the
    // single frame in Open opens them.
    Open("b");
    EXPECT_EQ(TakeLife(), "a opening; b opening; a open; b open; ");
    EXPECT_EQ(a->CurrentState(), UiWindow::WindowState::Open);

    Tap("OKButton");
    // The window below is shown again and refreshed before the upper one has finished closing.
    EXPECT_EQ(TakeLife(), "b closing; a again; a refreshed; b closed; ");
    EXPECT_EQ(Names(), "a");
    Tap("OKButton");
    EXPECT_EQ(TakeLife(), "a closing; a closed; ");
    EXPECT_EQ(Stack().Count(), 0);
    EXPECT_FALSE(a);
}

TEST_F(Windows, OneThatOpensLetsNoFingerThroughAndStays) {
    const auto a = Open("a");
    const auto b = UiWinTestNotice::Create("b");
    EXPECT_FALSE(IsInReach("OKButton")); // neither's
    // Has no effect, as b is still opening; the same call after a frame closes it.
    Stack().CloseTopWindow();
    EXPECT_EQ(Stack().Peek(), b);
    Frame();
    EXPECT_TRUE(IsInReach("OKButton"));
    Stack().CloseTopWindow();
    EXPECT_EQ(Stack().Peek(), a);
}

TEST_F(Windows, StandAboveOneAnother) {
    const auto a = Open("a");
    const auto b = Open("b");
    EXPECT_EQ(a->WindowDepth(), 100);
    EXPECT_EQ(b->WindowDepth(), 200);
    // Depths rise by 100 from the top window, so once b is gone its 200 is free again.
    b->Hide();
    EXPECT_EQ(Open("c")->WindowDepth(), 200);
    EXPECT_EQ(Stack().PutTopWindowAboveEverything("UI2/Window/Notice")->WindowDepth(), 2000);
    EXPECT_EQ(Open("d")->WindowDepth(), 2100);
    EXPECT_EQ(UiWinGuestBook::Create({})->PanelsInDepth.at(1)->Depth, 2201); // that of its list
    Stack().Peek()->PanelsInDepth.at(1)->Depth = 2901;                       // as a story's, which is higher
    // The next window must also clear the highest panel below it: 2200 + 100 would lie under 2901,
    // so it gets 2902. The one after that is back to steps of 100.
    EXPECT_EQ(Open("e")->WindowDepth(), 2902);
    EXPECT_EQ(Stack().PutTopWindowAboveEverything("UI2/Window/Notice")->WindowDepth(), 3002);
}

TEST_F(Windows, LeaveWithOrWithoutThoseAbove) {
    struct Case {
        void (UiWindowStack::*Remove)(UiWindow&);
        const char* Left;
        const char* Life;
    };
    // From the stack a, b, c, d, the three ways take away b with those above, b alone, or only
    // those above. Removed windows note neither closing nor closed. The window left on top is
    // refreshed, and notes "again" only if it was covered before.
    for (const auto& [remove, left, life] :
         {Case{&UiWindowStack::RemoveWindowFromStack, "a", "a again; a refreshed; "},
          Case{&UiWindowStack::RemoveWindowOnlyFromStack, "acd", "d refreshed; "},
          Case{&UiWindowStack::RemoveUpperWindowsFromStack, "ab", "b again; b refreshed; "}}) {
        Open("a");
        const auto b = Open("b");
        Open("c");
        Open("d");
        TakeLife();
        (Stack().*remove)(*b);
        EXPECT_EQ(Names(), left);
        EXPECT_EQ(TakeLife(), life);
        EXPECT_EQ(Stack().Count(), static_cast<int>(std::string(left).size()));
        Stack().CloseAllWindowStack();
        Frame();
    }
}

TEST_F(Windows, OneOutsideTheStackIsDestroyedWithAComplaint) {
    const auto a = Open("a");
    Stack().Pop();
    // With an empty stack there is only a complaint and the window lives on. Once the stack holds
    // another window, the same call destroys it.
    Stack().RemoveWindowFromStack(*a);
    EXPECT_TRUE(a);
    Open("b");
    Stack().RemoveWindowFromStack(*a);
    EXPECT_EQ(Names(), "b");
    EXPECT_THAT(TakeReports(),
                ElementsAre(HasSubstr("No Windows in stack"), HasSubstr("non-existent window")));
}

namespace {

// Asks whether one is sure, each time it is to close.
class UiWinStubborn : public UiWinTestNotice {
    // Hiding adds a window instead of taking one away, so a loop that hid the top one until the
    // stack was empty would not end.
    void Hide() override { UiWinTestNotice::Create("sure?"); }
};
BINDABLE(UiWinStubborn, UiWinTestNotice);

} // namespace

TEST_F(Windows, AllCloseEvenThoseThatStillOpenOrAskBack) {
    Content.Write("UI2/Window/Stubborn.template.json",
                  R"json({"From": "UI2/Parts/Notice", "UiWinStubborn": {}})json");
    Open("a");
    Stack().PushWindow("UI2/Window/Stubborn")->Show();
    UiWinTestNotice::Create("b");
    Stack().CloseAllWindowStack();
    EXPECT_EQ(Stack().Count(), 0);
    Frame();
    EXPECT_EQ(Names(), "");
}

TEST_F(Windows, WhatIsNoWindowLeavesTheStackAlone) {
    Content.Write("UI2/Window/GuestBook.template.json",
                  R"json({"From": "UI2/Parts/Notice", "UiWinTestNotice": {}})json");
    const auto a = Open("a");
    EXPECT_THROW(Stack().PushWindow("UI2/Window/Missing"), std::runtime_error);
    EXPECT_THROW(Stack().PushWindow("UI2/Parts/Notice"), std::runtime_error);
    // The template was replaced above and now yields a notice, which is not the type that Create
    // asks for.
    EXPECT_THROW(UiWinGuestBook::Create({}), std::runtime_error);
    EXPECT_EQ(Stack().Peek(), a);
    EXPECT_EQ(TakeReports().size(), 1u); // the missing one
    Tap("OKButton");
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(Windows, TheLoadingIndicatorCountsItsRequests) {
    // The indicator is noticed by what it does: it keeps touches from the button.
    const auto isShown = [this] {
        Frame();
        return !IsInReach("OKButton");
    };
    Open("a");
    Stack().PushLoadingIndicator();
    Stack().PushLoadingIndicator();
    Stack().PopLoadingIndicator();
    EXPECT_TRUE(isShown());
    Stack().PopLoadingIndicator();
    EXPECT_FALSE(isShown());

    // The surplus pop must not take the count below zero. At -1, the pushes and the pop that
    // follow would end at 0, and the indicator would not return when the block is lifted.
    Stack().PopLoadingIndicator(); // one too many
    Stack().PushLoadingIndicator();
    Stack().BlockLoadingIndicator(true);
    EXPECT_FALSE(isShown());
    Stack().PopLoadingIndicator();
    Stack().PushLoadingIndicator();
    EXPECT_FALSE(isShown());
    Stack().BlockLoadingIndicator(false);
    EXPECT_TRUE(isShown());
    Stack().PopLoadingIndicator();
    EXPECT_FALSE(isShown()) << "one whose request began before the block, or below it, does not stay";
}

TEST_F(Windows, OpenWhileACutSceneHidesThem) {
    // The stack's object is inactive here, yet a window pushed onto it must still reach its open
    // state.
    Stack().Owner().SetActive(false);
    EXPECT_EQ(Open("a")->CurrentState(), UiWindow::WindowState::Open);
}

} // namespace inn
