#include "engine/ui/Label.h"
#include "engine/ui/text/LineBreaks.h"
#include "engine/ui/text/TextLayout.h"
#include "tests/engine/ui/InterfaceFixture.h"

namespace engine {

class Labels : public InterfaceFixture {
protected:
    Labels() : label(Object::Make("label", root).Add<Label>()) {}

    Vec2 SizeOf(std::string text) {
        label.Text = std::move(text);
        return label.TextSize();
    }

    Label& label;
};

TEST_F(Labels, AreMeasuredAtOnceAndWithoutTheirTags) {
    const Vec2 plain = SizeOf("Gold 120");
    EXPECT_GT(plain.x, SizeOf("Gold").x);
    EXPECT_EQ(SizeOf("Gold [FFD100]120[-]"), plain);
    EXPECT_GT(SizeOf("Gold [not a colour]").x, plain.x);
    label.HasTags = false;
    EXPECT_GT(SizeOf("Gold [FFD100]120[-]").x, plain.x);
}

// Every language of the game has letters of its own: a missing one would be a plain block, and all
// of those are equally wide.
TEST_F(Labels, BreakIntoLinesByTheRulesOfEachScript) {
    const float line = SizeOf("x").y;
    const struct {
        const char* Text;
        int Lines;
    } cases[] = {
        {"The inn is full of guests tonight", 3},  // between words
        {"여관은 오늘 밤 손님으로 가득합니다", 3}, // Korean keeps its words whole
        {"今夜の宿はお客様でいっぱいです", 3},     // anywhere between letters
        {"Gold\n\nand silver", 3},
        {"short", 1},
    };
    label.Size = {180, 0};
    for (const auto& [text, lines] : cases) {
        const Vec2 size = SizeOf(text);
        EXPECT_FLOAT_EQ(size.y, line * static_cast<float>(lines)) << text;
        EXPECT_LE(size.x, 180) << text;
    }
}

TEST_F(Labels, KeepAnAmountWithWhatItCounts) {
    const std::u32string text = U"sword +7, bread ×2 + a 5성 빵";
    std::u32string firsts; // of the lines that may begin
    for (std::size_t i = 0; const bool mayBegin : LineBreaksIn(text))
        if (++i; mayBegin)
            firsts += text[i - 1];
    EXPECT_EQ(firsts, U"b+a5빵");
}

TEST_F(Labels, LeaveNoWordAloneInTheMiddle) {
    label.Size = {400, 0};
    label.Align = Side::Left;
    const Vec2 ragged = SizeOf("What the guests will call you, for ever and a day");
    label.Align = Side::Centre;
    const Vec2 even = SizeOf(label.Text);
    EXPECT_EQ(even.y, ragged.y);
    EXPECT_LT(even.x, 0.9f * ragged.x);
}

TEST_F(Labels, ShrinkUntilTheyFit) {
    const Vec2 free = SizeOf("A very long name for a small button");
    label.Size = {free.x * 0.8f, free.y};
    const Vec2 fitted = SizeOf(label.Text);
    EXPECT_LE(fitted.x, free.x * 0.8f);
    EXPECT_LE(fitted.y, free.y);
    EXPECT_EQ(label.ShownSize(), label.Size);
    EXPECT_EQ(label.FontSize, 26); // what was set stays as it was
}

TEST_F(Labels, AreCutRatherThanMadeTooSmallToRead) {
    const TextLayout text({.Text = "A very long name for a small button", .FontSize = 26, .Room = {120, 30}});
    EXPECT_EQ(text.FontSize(), leastFontSize);
    EXPECT_LE(text.TextSize().x, 120);
    EXPECT_GT(text.TextSize().x, 100);
    EXPECT_LE(text.TextSize().y, 30);
    EXPECT_EQ(text.Glyphs().back().Look.Index, FontNamed("Text").Find(U'…').Index);
}

} // namespace engine
