#include "engine/ui/TextInput.h"
#include "tests/engine/ui/InterfaceFixture.h"

namespace engine {

class TextInputs : public InterfaceFixture {
protected:
    TextInputs() : input(*Put<Widget, TouchBox, TextInput>("input", root, {0, 0}).Get<TextInput>()) {
        input.Changed += [this] { ++changes; };
        input.Submitted += [this] { ++submits; };
    }

    TextInput& input;
    int changes = 0;
    int submits = 0;
};

TEST_F(TextInputs, TakeKeysOnlyWhileTheyHaveTheFocus) {
    Type({}, "lost");
    EXPECT_EQ(input.Value, "");
    Tap({0, 0});
    Type({}, "Gosse");
    Type({Key::Left, Key::Left, Key::Left, Key::Erase});
    Type({}, "oo");
    EXPECT_EQ(input.Value, "Goosse");
    Type({Key::End, Key::Confirm});
    EXPECT_EQ(submits, 1);
    EXPECT_EQ(changes, 3);
    EXPECT_FALSE(input.HasFocus());
    Tap({0, 0});
    Tap({300, 300});
    EXPECT_FALSE(input.HasFocus());
}

TEST_F(TextInputs, WhatIsTypedReplacesASelectedValue) {
    Tap({0, 0});
    Type({}, "Gosse");
    Type({Key::SelectAll, Key::Left});
    Type({}, "!");
    EXPECT_EQ(input.Value, "Goss!e");
    Type({Key::SelectAll});
    Type({}, "Inn");
    EXPECT_EQ(input.Value, "Inn");
    Type({Key::SelectAll, Key::Erase});
    EXPECT_EQ(input.Value, "");
}

TEST_F(TextInputs, TabGoesRoundThem) {
    const auto below = Put<Widget, TouchBox, TextInput>("below", root, {0, -200}).Get<TextInput>();
    const auto above = Put<Widget, TouchBox, TextInput>("above", root, {0, 200}).Get<TextInput>();
    Tap({0, 0});
    Type({Key::Next});
    EXPECT_TRUE(below->HasFocus());
    Type({Key::Next});
    EXPECT_TRUE(above->HasFocus());
    Type({Key::Previous});
    EXPECT_TRUE(below->HasFocus());
}

TEST_F(TextInputs, ShowAndKeepWhatIsStillBeingPutTogether) {
    const auto compose = [&](std::string_view text, std::string_view typed = "") {
        dynamic_cast<HeadlessInput&>(*engine.Platform().Input).Compose(text);
        Type({}, typed);
        return input.Value;
    };
    Tap({0, 0});
    EXPECT_EQ(compose("ㅇ"), "ㅇ");
    EXPECT_EQ(compose("안"), "안");
    EXPECT_EQ(compose("녀", "안"), "안녀");
    EXPECT_EQ(compose("녕"), "안녕");
    Tap({300, 300}); // perhaps on "Send"
    EXPECT_EQ(input.Value, "안녕");
    Tap({0, 0});
    EXPECT_EQ(compose("!"), "안녕!");
    EXPECT_EQ(compose(""), "안녕");
}

// A crown counts two, as it does for the server.
TEST_F(TextInputs, CountTheirLengthInUtf16Units) {
    input.MaxLength = 4;
    Tap({0, 0});
    Type({}, "여관👑관");
    EXPECT_EQ(input.Value, "여관👑");
    Type({Key::Erase});
    EXPECT_EQ(input.Value, "여관");
}

TEST_F(TextInputs, NumbersTakeOnlyDigits) {
    input.Keyboard = Keyboard::Number;
    Tap({0, 0});
    Type({}, "1a2-3");
    EXPECT_EQ(input.Value, "123");
}

// The label of an empty one shows the placeholder while it is copied.
TEST_F(TextInputs, CopiesShowWhatIsTypedInItsOwnColour) {
    Label& label = Object::Make("value", input.Owner()).Add<Label>();
    label.Tint = {1, 0, 0, 1};
    input.ValueLabel = label;
    Frame();
    EXPECT_EQ(label.Tint, input.PlaceholderTint);
    const auto copy = Instantiate(input.Owner())->Get<TextInput>();
    copy->Value = "Goose";
    Frame();
    EXPECT_EQ(copy->ValueLabel->Tint, Colour(1, 0, 0, 1));
}

TEST_F(TextInputs, SubmittingMayCloseTheWindow) {
    input.Submitted += [this] { input.Owner().DestroyNow(); };
    Tap({0, 0});
    Type({Key::Confirm}, "x");
    EXPECT_FALSE(engine.Touch().Writing);
}

} // namespace engine
