#include "engine/ui/ScrollView.h"
#include "engine/ui/Button.h"
#include "engine/ui/Layout.h"
#include "tests/engine/ui/InterfaceFixture.h"

#include <cmath>

namespace engine {

// A view 400 units high onto ten rows of 100 units each, which hand on what they feel.
class Scrolling : public InterfaceFixture {
protected:
    Scrolling()
        : panel(Put<Panel, TouchBox, Column, ScrollView>("view", root, {0, 0}, {300, 400})),
          view(*panel.Get<ScrollView>()) {
        panel.Get<Panel>()->Clips = true;
        for (int i = 0; i < 10; ++i)
            Put<Widget, TouchBox, Button, DragForwarder>("row" + std::to_string(i), panel, {0, 0});
        LayOut(root);
        view.Stopped += [this] { ++stops; };
    }

    float Place() const { return panel.LocalPosition().y; }
    void Fling(float distance) {
        Press({0, 0});
        for (int i = 0; i < 5; ++i)
            Drag({0, distance / 5});
        Release();
    }

    Object& panel;
    ScrollView& view;
    int stops = 0;
};

TEST_F(Scrolling, RowsHandOnTheirDragsAndTheRegionStaysInPlace) {
    int clicks = 0;
    panel.Find("row1")->Get<Button>()->Clicked += [&] { ++clicks; };
    Press({0, 50});
    Drag({0, 120});
    EXPECT_EQ(Place(), 120);
    EXPECT_EQ(panel.Get<Panel>()->ClipRegion().Centre().y + Place(), 0);
    EXPECT_NE(panel.Find("row1")->Get<Button>()->State(), ButtonState::Pressed); // it will not click
    Release();
    EXPECT_EQ(clicks, 0);
}

TEST_F(Scrolling, RunsOnAndComesToRestOnce) {
    Fling(100);
    const float released = Place();
    EXPECT_GT(std::abs(view.Momentum()), 1);
    Advance(3);
    EXPECT_GT(Place(), released + 20);
    EXPECT_LE(Place(), 600);
    EXPECT_EQ(view.Momentum(), 0);
    EXPECT_EQ(stops, 1);
}

TEST_F(Scrolling, SpringsBackFromBeyondItsEnds) {
    Fling(-300);
    EXPECT_LT(Place(), 0);
    Advance(2);
    EXPECT_EQ(Place(), 0);

    view.ScrollBy(5000);
    EXPECT_EQ(Place(), 600);
    view.Reset();
    EXPECT_EQ(Place(), 0);
}

TEST_F(Scrolling, SpringsBackAlsoWhereTheRowUnderTheFingerIsTakenAway) {
    Press({0, 50});
    Drag({0, -300});
    panel.Find("row1")->Destroy();
    Release();
    Advance(2);
    EXPECT_EQ(Place(), 0);
}

TEST_F(Scrolling, GlidesToAChildAsFarAsTheEndsAllow) {
    view.CentreOn(*panel.Find("row4"));
    EXPECT_TRUE(view.IsSpringing());
    Advance(2);
    EXPECT_EQ(Place(), 250);
    view.CentreOn(*panel.Find("row9"));
    Advance(2);
    EXPECT_EQ(Place(), 600);
    EXPECT_EQ(stops, 2);
}

TEST_F(Scrolling, MayComeToRestWithAChildInTheMiddle) {
    panel.Add<CentreOnChild>();
    Fling(100);
    Advance(4);
    EXPECT_FLOAT_EQ(std::fmod(Place(), 100), 50);
    EXPECT_EQ(stops, 1);
}

TEST_F(Scrolling, AWheelMovesWhatIsUnderThePointer) {
    TurnWheel(-1);
    EXPECT_EQ(Place(), 0);
    Tap({0, 0});
    TurnWheel(-2);
    EXPECT_EQ(Place(), 220);
    TurnWheel(1);
    EXPECT_EQ(Place(), 110);
    TurnWheel(-20);
    EXPECT_EQ(Place(), 600);
}

TEST_F(Scrolling, KeysReachEveryRow) {
    for (int row = 0; row < 10; ++row) {
        Type({Key::Down});
        Advance(0.4);
        EXPECT_EQ(Touches().Chosen(), panel.Find("row" + std::to_string(row)));
    }
    EXPECT_EQ(Place(), 600);
}

// What is scrolled out of sight is out of reach.
TEST_F(Scrolling, FingersReachOnlyWhatTheRegionShows) {
    int clicks = 0;
    panel.Find("row5")->Get<Button>()->Clicked += [&] { ++clicks; };
    Tap({0, -350});
    EXPECT_EQ(clicks, 0);
    view.ScrollBy(300);
    Tap({0, -50});
    EXPECT_EQ(clicks, 1);
}

TEST_F(Scrolling, ALockedViewStandsStill) {
    view.SetEnabled(false);
    Fling(200);
    Advance(1);
    EXPECT_EQ(Place(), 0);
}

} // namespace engine
