/*
 * Checks the arrows and the scroll bar that tell how much of a list lies outside its view. The
 * fixture joins a list, its view, two arrows and a bar by hand; tests then fill the list, scroll
 * or press, let frames pass and read the sprites.
 */
#include "ui/lists/ScrollIndicator.h"
#include "tests/game/ui/ListFixture.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

class Indicator : public ListFixture<AdvenceListContent> {
protected:
    Indicator() : signs(Object::Make("signs", root).Add<ScrollIndicator>()) {
        signs.TargetList = list;
        signs.IconUpOrLeft = Put<Sprite>("up", signs.Owner(), {0, 0}, {50, 30}).Get<Sprite>();
        signs.IconDownOrRight = Put<Sprite>("down", signs.Owner(), {0, 0}, {50, 30}).Get<Sprite>();
        view.ScrollBar = Put<ScrollBar>("bar", root, {150, 0}, {12, 560}).Get<ScrollBar>();
    }
    std::string Arrows() const {
        return std::string(signs.IconUpOrLeft->Visible ? "up " : "") +
               (signs.IconDownOrRight->Visible ? "down" : "");
    }

    ScrollIndicator& signs;
};

TEST_F(Indicator, PointsToWhatIsHidden) {
    struct Case {
        int Count;
        float Scrolled;
        const char* Arrows;
        float BarValue;
    };
    // Ten rows take 1000 units, of which the view shows 560, so 440 are left to scroll and the
    // bar's part is 0.56. An arrow stays hidden while just 50 units are out of sight on its side,
    // and is there at 60. Five rows fit, so there is nothing to point to.
    for (const auto& [count, scrolled, arrows, value] :
         {Case{10, 0, "down", 0}, Case{10, 50, "down", 50 / 440.0f}, Case{10, 60, "up down", 60 / 440.0f},
          Case{10, 390, "up ", 390 / 440.0f}, Case{10, 440, "up ", 1}, Case{5, 0, "", 0},
          Case{0, 0, "", 0}}) {
        list.SetData(Names(count), true);
        view.ScrollBy(scrolled);
        Frame();
        EXPECT_EQ(Arrows(), arrows) << count << " at " << scrolled;
        EXPECT_FLOAT_EQ(view.ScrollBar->Value, value);
        EXPECT_FLOAT_EQ(view.ScrollBar->Part, count == 10 ? 0.56f : 1);
    }
}

TEST_F(Indicator, BlinksAtTheEndsOfTheView) {
    list.SetData(Names(10), true);
    view.ScrollBy(200);
    Frame();
    EXPECT_FLOAT_EQ(signs.IconDownOrRight->Alpha, 0.2f);
    // One blink goes from 0.2 to 1 in 40 frames of a 60th of a second, and back in another 40.
    Advance(40.0 / 60);
    EXPECT_NEAR(signs.IconDownOrRight->Alpha, 1, 1e-4);
    Advance(40.0 / 60);
    EXPECT_NEAR(signs.IconDownOrRight->Alpha, 0.2, 1e-4);
    // The view ends 280 units from its middle, and the arrows stand 10 units inside that.
    EXPECT_NEAR(root.ToLocal(signs.IconUpOrLeft->Owner().Position()).y, 270, 0.1);
    EXPECT_NEAR(root.ToLocal(signs.IconDownOrRight->Owner().Position()).y, -270, 0.1);
}

TEST_F(Indicator, TheBarIsSeenWhileTheViewMoves) {
    list.SetData(Names(10), true);
    Frame();
    EXPECT_EQ(view.ScrollBar->Alpha, 0);
    // A press without a drag is enough to show the bar.
    Press({0, 0});
    Advance(0.2);
    EXPECT_EQ(view.ScrollBar->Alpha, 1);
    Release();
    Advance(0.5);
    EXPECT_EQ(view.ScrollBar->Alpha, 0);
}

} // namespace inn
