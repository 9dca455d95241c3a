#include "engine/platform/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "tests/engine/ui/InterfaceFixture.h"

namespace engine {

// What a person sees, on a small screen.
class PictureOfInterface : public InterfaceFixture {
protected:
    PictureOfInterface()
        : InterfaceFixture({.Width = 360, .Height = 640, .IsDrawn = true, .Language = "en"}) {}

    Sprite& Box(Object& parent, Vec2 place, Vec2 size, Colour tint) {
        Sprite& sprite = *Put<Sprite>("box", parent, place, size).Get<Sprite>();
        sprite.Name = "Plain";
        sprite.Tint = tint;
        return sprite;
    }
    // In hexadecimal digits: red, green, blue.
    std::string At(Vec2 place) {
        const Image image = engine.Platform().Screen->Read();
        const std::uint32_t pixel = image.Pixels[(320 - place.y / 2) * image.Width + 180 + place.x / 2];
        char digits[8];
        std::snprintf(digits, sizeof digits, "%02X%02X%02X", pixel & 0xFF, pixel >> 8 & 0xFF,
                      pixel >> 16 & 0xFF);
        return digits;
    }

    const Colour red{1, 0, 0, 1}, green{0, 1, 0, 1};
};

TEST_F(PictureOfInterface, ShowsWhatLiesAboveAndInsideItsRegion) {
    Object& list = Put<Panel>("list", root, {0, 0}, {200, 200});
    list.Get<Panel>()->Clips = true;
    Box(list, {0, 0}, {400, 400}, red);
    Sprite& half = Box(list, {0, 0}, {100, 100}, green);
    half.Fill = 0.5f;
    Frame();
    EXPECT_EQ(At({-20, 0}), "00FF00");
    EXPECT_EQ(At({20, 0}), "FF0000");
    EXPECT_EQ(At({90, 90}), "FF0000");
    EXPECT_EQ(At({110, 0}), "000000");

    half.Depth = -1;
    list.Get<Panel>()->Alpha = 0.5f;
    Frame();
    EXPECT_EQ(At({-20, 0}), "804000"); // both at half strength, the red one above

    list.SetActive(false);
    Frame();
    EXPECT_EQ(At({-20, 0}), "000000");
}

TEST_F(PictureOfInterface, ABarThatIsNotEmptyShowsSome) {
    ProgressBar& bar = *Put<ProgressBar>("bar", root, {0, 0}, {200, 20}).Get<ProgressBar>();
    bar.Back = "";
    bar.Filling = "Plain";
    Frame();
    EXPECT_EQ(At({-96, 0}), "000000");
    bar.Value = 0.001f;
    Frame();
    EXPECT_EQ(At({-96, 0}), "FFFFFF");
    EXPECT_EQ(At({-80, 0}), "000000");
}

TEST_F(PictureOfInterface, ButtonsShowThatTheyAreChosenOrDisabled) {
    Object& button = Put<Widget, TouchBox, Button>("button", root, {0, 0});
    Box(button, {0, 0}, {80, 80}, {1, 1, 1, 1});
    Frame();
    EXPECT_EQ(At({0, 0}), "FFFFFF");
    Type({Key::Next});
    EXPECT_NE(At({51, 0}), "000000"); // a mark around the one that keys have chosen
    button.Get<Button>()->SetEnabled(false);
    Frame();
    EXPECT_EQ(At({0, 0}), "999999");
}

// A dialog that is not quite opaque hides nothing, and looks the same.
TEST_F(PictureOfInterface, LeavingOutHiddenPixelsLeavesNoSeam) {
    Sprite& back = *Put<Sprite>("back", root, {0, 0}, {720, 1280}).Get<Sprite>();
    back.Name = "Plain";
    const Ref<Object> dialog = Instantiate("UI2/Parts/Question", root);
    dialog->Find("MessageLabel")->Get<Label>()->Text = std::string(8, '\n');
    const auto pixelsWith = [&](float alpha) {
        dialog->Get<Widget>()->Alpha = alpha;
        Frame();
        return Engine::Current().Platform().Screen->Read().Pixels;
    };
    const auto spared = pixelsWith(1), whole = pixelsWith(0.9999f);
    int worst = 0;
    for (std::size_t i = 0; i < whole.size(); ++i)
        worst =
            std::max(worst, std::abs(static_cast<int>(spared[i] & 0xFF) - static_cast<int>(whole[i] & 0xFF)));
    EXPECT_LE(worst, 3);
}

// The first text of all brings the fonts in while it is drawn.
TEST_F(PictureOfInterface, LettersTakeTheColoursOfTheirTags) {
    Label& label = *Put<Label>("label", root, {0, 0}, {0, 0}).Get<Label>();
    label.FontSize = 200;
    label.Text = "[FF0000]I[-]I";
    Frame();
    EXPECT_EQ(At({-label.TextSize().x / 4, 0}), "FF7561"); // the readable red
    EXPECT_EQ(At({label.TextSize().x / 4, 0}), "FFFFFF");
}

} // namespace engine
