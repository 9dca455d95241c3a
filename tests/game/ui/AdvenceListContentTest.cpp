#include "ui/lists/AdvenceListContent.h"
#include "tests/game/ui/ListFixture.h"

namespace inn {

BINDABLE(NameRow, BaseListItem);

using testing::ElementsAre;

class RecyclingList : public ListFixture<AdvenceListContent> {
protected:
    using ListFixture::ListFixture;

    void ScrollBy(float units) {
        view.ScrollBy(units);
        Frame();
    }
    NameRow& Row(int place) const { return static_cast<NameRow&>(*list.getItemList()[place]); }
};

TEST_F(RecyclingList, BindsItsRowsAnewWhileItScrolls) {
    int resets = 0;
    list.OnDataReset += [&] { ++resets; };
    list.SetData(Names(100), true);
    EXPECT_EQ(Shown(), "0 1 2 3 4 5 6 "); // at once
    EXPECT_EQ(Places(), (std::vector<float>{230, 130, 30, -70, -170, -270, -370}));
    EXPECT_EQ(Row(0).Owner().Get<Widget>()->Size, Vec2(300, 90));
    EXPECT_EQ(resets, 1);

    ScrollBy(2050);
    EXPECT_EQ(list.index(), 20);
    EXPECT_EQ(Shown(), "21 22 23 24 25 26 20 ");
    EXPECT_EQ(Places()[3], 280 - 2450);
    ScrollBy(50);
    EXPECT_EQ(Row(3).Bindings, 2); // those that stay in view are left alone

    ScrollBy(1e6);
    EXPECT_EQ(Shown(), "98 99 23 94 95 96 97 ");
    EXPECT_EQ(list.Scrolled(), 10000 - 560);
    list.SetIndex(0);
    Frame();
    EXPECT_EQ(Shown(), "0 1 2 3 4 5 6 ");
}

TEST_F(RecyclingList, AShorterListMovesTheViewBackToItsEnd) {
    struct Case {
        int Count;
        float Scrolled;
        const char* Shown;
    };
    for (const auto& [count, scrolled, shown] : {Case{5, 0, "0 1 2 3 4 "}, Case{10, 440, "7 8 9 3 4 5 6 "},
                                                 Case{50, 4000, "42 43 44 45 46 40 41 "}, Case{0, 0, ""}}) {
        list.SetData(Names(50), true);
        ScrollBy(4000);
        list.SetData(Names(count), false);
        EXPECT_EQ(list.Scrolled(), scrolled) << count;
        EXPECT_EQ(Shown(), shown) << count;
    }
}

// Ends that a finger pulls at show nothing that is not there.
TEST_F(RecyclingList, PullingBeyondAnEndBindsNothing) {
    list.SetData(Names(8), true);
    Press({0, 0});
    Drag({0, -300});
    EXPECT_LT(list.Scrolled(), 0);
    EXPECT_EQ(Shown(), "0 1 2 3 4 5 6 ");
    Drag({0, 900});
    Drag({0, 480});
    EXPECT_EQ(list.Scrolled(), 540);
    EXPECT_EQ(Shown(), "7 1 2 3 4 5 6 ");
    Release();
    Advance(3);
    EXPECT_EQ(list.Scrolled(), 240);
    EXPECT_EQ(Row(0).Stops, 2);
}

TEST_F(RecyclingList, WhatIsAddedSlidesInAndMovesTheViewByARowAtMost) {
    const List<std::string> names = Names(4);
    list.SetData(names, true);
    list.AddData(std::string("four"));
    EXPECT_EQ(names.Count(), 5); // the caller's own list
    EXPECT_EQ(Row(4).Owner().Get<Widget>()->Alpha, 0);
    Advance(0.1);
    EXPECT_LT(Places()[4], -170);
    Advance(1);
    EXPECT_EQ(Places()[4], -170);
    EXPECT_EQ(Row(4).Owner().Get<Widget>()->Alpha, 1);
    EXPECT_EQ(list.Scrolled(), 0);

    for (const float scrolled : {40, 140, 240}) {
        list.AddData(std::string("more"));
        Advance(2);
        EXPECT_EQ(list.Scrolled(), scrolled);
    }
    list.AddData(Names(20));
    Advance(1);
    EXPECT_EQ(list.GetDataLength(), 28);
    EXPECT_EQ(list.Scrolled(), 240);
}

// After an empty list the old elements must not come back.
TEST_F(RecyclingList, AnEmptyListCanGrow) {
    list.SetData(Names(50), true);
    list.SetData({}, true);
    EXPECT_FALSE(list.IsReady());
    EXPECT_EQ(list.GetDataLength(), 0);
    list.AddData(std::string("first"));
    EXPECT_EQ(Shown(), "first ");
}

TEST_F(RecyclingList, AMarginLeavesItsEndFree) {
    list.SetData(Names(20), true);
    ScrollBy(1e6);
    list.SetMargin(390);
    Advance(1);
    EXPECT_EQ(list.Scrolled(), 1440);
    ScrollBy(1e6);
    EXPECT_EQ(list.Scrolled(), 1440 + 390);
    EXPECT_EQ(view.Panel().ClipRegion().Max.y, 280 - 1830);
    list.SetMargin(0);
    Advance(2);
    EXPECT_EQ(list.Scrolled(), 1440);
    EXPECT_EQ(view.Panel().Size, Vec2(300, 560));

    // The last element goes while something covers the list.
    list.SetMargin(390);
    list.SetData(Names(0), true);
    list.SetMargin(0);
    EXPECT_EQ(view.Panel().Size, Vec2(300, 560));
}

TEST_F(RecyclingList, FocusBringsTheNextElementIntoViewToo) {
    for (const auto& [n, scrolled] : {std::pair{0, 0}, {5, 140}, {19, 1440}}) {
        list.SetData(Names(20), true);
        list.SetFocusItem(n);
        Frame();
        EXPECT_EQ(list.Scrolled(), scrolled) << n;
    }
}

// A tab's page gets its size only when it opens.
TEST_F(RecyclingList, FillsAViewThatGrows) {
    view.Panel().Size = {10, 10};
    list.SetData(Names(20), true);
    EXPECT_EQ(Shown(), "0 1 ");
    view.Panel().Size = {300, 560};
    Frame();
    EXPECT_EQ(Shown(), "0 1 2 3 4 5 6 ");
    EXPECT_EQ(Places()[0], 230);
    EXPECT_EQ(Row(6).Owner().Get<Widget>()->Size, Vec2(300, 90));
}

TEST_F(RecyclingList, WithoutARowOrAViewItOnlyComplains) {
    list.item = {};
    list.SetData(Names(3), true);
    list.scrollView = nullptr;
    list.SetData(Names(3), true);
    EXPECT_THAT(TakeReports(),
                ElementsAre(testing::HasSubstr("no row named item"), testing::HasSubstr("no scroll view")));
}

class SidewaysList : public RecyclingList {
protected:
    SidewaysList() : RecyclingList(engine::Axis::Horizontal) {}
};

TEST_F(SidewaysList, DoesTheSame) {
    list.SetData(Names(20), true);
    EXPECT_EQ(Shown(), "0 1 2 3 ");
    EXPECT_EQ(Places(), (std::vector<float>{-100, 0, 100, 200}));
    ScrollBy(950);
    EXPECT_EQ(Shown(), "12 9 10 11 ");
    ScrollBy(1e6);
    EXPECT_EQ(list.Scrolled(), 1700);

    list.SetMargin(100);
    ScrollBy(1e6);
    EXPECT_EQ(list.Scrolled(), 1800);
    list.SetMargin(0);
    Advance(2);
    EXPECT_EQ(list.Scrolled(), 1700);
    list.SetData(Names(4), false);
    EXPECT_EQ(list.Scrolled(), 100);
}

} // namespace inn
