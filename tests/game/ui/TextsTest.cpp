/*
 * Checks how texts for labels are made: colour tags are written, found, removed and wrapped around
 * untagged parts, and time spans become words or a ticking clock. The tag tests need no engine but
 * for the one that changes a real label, while the durations take their unit names from the loaded
 * language.
 */
#include "engine/ui/Label.h"
#include "tests/game/ui/DialogFixture.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

using BBCode = BBCodeProcedure;

TEST(ColourTags, AreWrittenFoundAndRemoved) {
    EXPECT_EQ(BBCode::SetBBCode(BBCodeType::Red, "x"), "[FF0000]x[-]");
    EXPECT_EQ(BBCode::SetBBCode(static_cast<BBCodeType>(8), "x"), "x");
    // Of two known colours the later one is the answer here, and a colour outside the known ones
    // counts as none.
    EXPECT_EQ(BBCode::GetBBCodeTypeInTheString("[FF0000]a[-][FFE776]b"), BBCodeType::Lemon);
    EXPECT_EQ(BBCode::GetBBCodeTypeInTheString("[123456]a[-]"), std::nullopt);
    // Tags of unknown colours stay in the text, but the closing [-] goes even after them.
    EXPECT_EQ(BBCode::RemoveBBCode("[FF0000]a[-] [B20000]b[-] [00DEFF]c"), "a [B20000]b c");
}

TEST(ColourTags, KeepALabelsOwnColourForTheRest) {
    // Parts outside 0 to 1 are clamped and the rest is cut down to a byte: 0.5 gives 7F, 2 gives
    // FF and -1 gives 00.
    const Colour half{0.5f, 2, -1, 1};
    struct Case {
        const char* Text;
        const char* Coloured;
    };
    // The stretch after a closed tag is wrapped even when it is empty, hence the [7FFF00][-] at
    // the end.
    for (const auto& [text, coloured] :
         {Case{"A[FF0000]B[-]C", "[7FFF00]A[-][FF0000]B[-][7FFF00]C[-]"}, Case{"", "[7FFF00][-]"},
          Case{"A[32FF00]B[-]", "[7FFF00]A[-][32FF00]B[-][7FFF00][-]"},
          // Nothing is lost where a colour stands twice.
          Case{"A[FF0000]B[FF0000]C[-]", "[7FFF00]A[-][FF0000]B[FF0000]C[-][7FFF00][-]"}})
        EXPECT_EQ(BBCode::AddColorExceptBBCodedString(half, text), coloured);
}

class LabelColours : public EngineFixture {};

TEST_F(LabelColours, MoveIntoATextThatHasTags) {
    Label& label = Object::Make("label").Add<Label>();
    label.Tint = {0, 0, 1, 1};
    label.Text = "plain";
    BBCode::ReconfigureBBCodeWithinColor(label);
    EXPECT_EQ(label.Text, "plain");
    EXPECT_EQ(label.Tint, (Colour{0, 0, 1, 1}));
    // The tint moves into the text and is then reset. The open red tag runs to the end and gets
    // its closing.
    label.Text = "[FF0000]red";
    BBCode::ReconfigureBBCodeWithinColor(label);
    EXPECT_EQ(label.Text, "[0000FF][-][FF0000]red[-]");
    EXPECT_EQ(label.Tint, Colour());
}

class Durations : public DialogFixture {};

TEST_F(Durations, HaveOneFormInTheWordsOfTheLanguage) {
    struct Case {
        TimeSpan Time;
        std::string Still, Left, Ticking;
    };
    const auto expectAll = [](std::initializer_list<Case> cases) {
        for (const auto& [time, still, left, ticking] : cases) {
            EXPECT_EQ(DurationUIProcedure::GetDurationLabel(time), still);
            EXPECT_EQ(DurationUIProcedure::GetTimeLeftLabel(time), left);
            EXPECT_EQ(DurationUIProcedure::GetCountdownLabel(time), ticking);
        }
    };
    // Time left rounds seconds up to a whole minute and then shows the two largest units: 3h 59m
    // 1s becomes 4h, while 3h 0m 7s stays 3h. The full form leaves out units that are zero.
    expectAll({{TimeSpan(2, 3, 0, 7), "2d 3h 7s", "2d 3h", "2d 03:00:07"},
               {TimeSpan(0, 27, 59, 1), "1d 3h 59m 1s", "1d 4h", "1d 03:59:01"},
               {TimeSpan(0, 2, 0, 0), "2h", "2h", "02:00:00"},
               {TimeSpan::FromSeconds(0.9), "0", "1m", "00:00:00"}});
    specs.ConstStringDataSpecManager->Reload(LanguageType::Indonesian);
    // Here "hr" stands for days, and "jam" for hours.
    expectAll({{TimeSpan(1, 2, 3, 4), "1 hr 2 jam 3 mnt 4 dtk", "1 hr 2 jam", "1 hr 02:03:04"}});
}

TEST_F(Durations, ShowMasteryByTheirColour) {
    const TimeSpan duration = TimeSpan::FromSeconds(3 * 3600 + 7);
    const auto label = [&](bool isMastered, int members) {
        return DurationUIProcedure::GetDurationLabelWithMasteryColor(duration, isMastered, members, 3);
    };
    EXPECT_EQ(label(false, 2), "3h 7s");
    EXPECT_EQ(label(false, 3), "[FF9000]3h 7s[-]");
    EXPECT_EQ(label(true, 1), "[32FF00]3h 7s[-]");
}

} // namespace inn
