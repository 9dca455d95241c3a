#include "engine/templates/FirstTemplate.h"
#include "tests/game/ui/WindowFixture.h"

namespace inn {

class FirstWindow : public WindowFixture {};

// What the tool writes for a window's class opens, holds a list and closes.
TEST_F(FirstWindow, WorksAsItIs) {
    Content.Write("UI2/Window/GuestBook.template.json", WriteFirstTemplate(ClassOf<UiWinGuestBook>()));
    const auto window = Stack().PushWindow("UI2/Window/GuestBook");
    window->Show();
    Frame();
    EXPECT_TRUE(static_cast<UiWinGuestBook&>(*window).GuestList->scrollView);
    Tap("CloseButton");
    EXPECT_EQ(Stack().Count(), 0);
}

} // namespace inn
