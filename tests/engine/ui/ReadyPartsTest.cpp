#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "tests/engine/ui/InterfaceFixture.h"

namespace engine {

class ReadyParts : public InterfaceFixture {
protected:
    Rect AreaOf(const Object& window, std::string_view part) const {
        return BoundsOf(*window.Find(part), root);
    }
};

TEST_F(ReadyParts, ADialogGrowsWithItsMessage) {
    const Ref<Object> dialog = Instantiate("UI2/Parts/Question", root);
    dialog->Find("MessageLabel")->Get<Label>()->Text = "Short.";
    Frame();
    const Rect before = AreaOf(*dialog, "PanelContents");

    dialog->Find("MessageLabel")->Get<Label>()->Text =
        "Your guests are still at their tables, and the cook has only just put the goose into the oven. "
        "Whoever leaves now will have to pay for it.";
    Frame();
    const Rect frame = AreaOf(*dialog, "PanelContents");
    EXPECT_GT(frame.Size().y, before.Size().y + 60);
    EXPECT_EQ(frame.Centre(), Vec2(0, 0));
    EXPECT_GE(AreaOf(*dialog, "OKButton").Min.y, frame.Min.y);
    EXPECT_LE(AreaOf(*dialog, "OKButton").Max.y, AreaOf(*dialog, "Body").Min.y);

    int clicks = 0;
    dialog->Find("OKButton")->Get<Button>()->Clicked += [&] { ++clicks; };
    Tap(AreaOf(*dialog, "OKButton").Centre());
    EXPECT_EQ(clicks, 1);
}

TEST_F(ReadyParts, ABodyThatIsTooHighScrolls) {
    const Ref<Object> dialog = Instantiate("UI2/Parts/Question", root);
    std::string& message = dialog->Find("MessageLabel")->Get<Label>()->Text;
    message = "First" + std::string(60, '\n') + "Last";
    Advance(0.1);
    const Rect header = AreaOf(*dialog, "Header"), button = AreaOf(*dialog, "OKButton");
    EXPECT_LT(header.Max.y, 640);
    EXPECT_GT(button.Min.y, -640);
    EXPECT_LT(AreaOf(*dialog, "MessageLabel").Max.y, header.Min.y);

    Tap({0, 0});
    TurnWheel(-50);
    EXPECT_NEAR(AreaOf(*dialog, "MessageLabel").Min.y, button.Max.y + 50, 20);

    message = "Short.";
    Advance(0.1);
    EXPECT_LT(AreaOf(*dialog, "Header").Max.y, 300);
    EXPECT_NEAR(AreaOf(*dialog, "MessageLabel").Centre().y, 0, 30);
}

} // namespace engine
