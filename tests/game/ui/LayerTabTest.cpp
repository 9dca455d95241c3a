/*
 * Drives the guest book's tabs, its list and its text box by taps, keys and direct calls, and
 * checks what the window shows afterwards. The fixture opens the window with three of its four
 * tabs in use, keeps the index of each tab its click handler is told of, and lets one frame pass
 * before a test begins.
 */
#include "tests/game/ui/WindowFixture.h"

#include "engine/ui/Touch.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/lists/UiScrollTextBox.h"

namespace inn {

class Tabs : public WindowFixture {
protected:
    Tabs() : window(UiWinGuestBook::Create({"Ada"})), tabs(*window->Tabs) {
        tabs.SetTabButtonClickHandler([this](LayerTab& tab) { clicked.push_back(tab.TabIndex); });
        Frame();
    }
    bool IsShown(const char* name) const { return Find(name).IsActive(); }

    Ref<UiWinGuestBook> window;
    LayerTabController& tabs;
    std::vector<int> clicked;
};

TEST_F(Tabs, AChosenOneShowsItsPage) {
    EXPECT_TRUE(IsShown("GuestPage"));
    EXPECT_FALSE(IsShown("HousePage"));
    EXPECT_TRUE(IsShown("DebtTab"));
    EXPECT_FALSE(IsShown("SpareTab"));

    Tap("HouseTab");
    EXPECT_FALSE(IsShown("GuestPage"));
    EXPECT_TRUE(IsShown("HousePage"));
    EXPECT_EQ(Find<Sprite>("HouseTab").Name, "ui_img_tab2");
    EXPECT_EQ(Find<Sprite>("GuestTab").Name, "ui_img_tab1");
    EXPECT_EQ(Find<Label>("HouseTab/TabLabel").FontSize, 30);
    // The page has its room at once.
    EXPECT_EQ(Find<Widget>("HousePage").Size, Find<Widget>("GuestPage").Size);

    // The tab is already selected, so by default this second tap does not reach the handler and
    // the list still holds a single 1. With the flag off the same tap is reported again.
    Tap("HouseTab");
    EXPECT_EQ(clicked, std::vector{1});
    tabs.IgnoreClickedSelectedTabButton = false;
    Tap("HouseTab");
    EXPECT_EQ(clicked, (std::vector{1, 1}));

    // The template has four tabs, so five cannot be set up, and 4 is the first index past the end.
    EXPECT_THROW(tabs.Initialize(5, 0), std::out_of_range);
    EXPECT_THROW(tabs.SetTabNameLabel(4, ""), std::out_of_range);
}

// With keys alone: from the guests to the house's page, and down a long list.
TEST_F(Tabs, AndListsObeyKeys) {
    List<std::string> guests;
    for (int i = 0; i < 30; ++i)
        guests.Add("Guest " + std::to_string(i));
    window->GuestList->SetData(guests, true);
    Frame();
    for (int i = 0; i < 3; ++i) // the cross, a tab, the first guest
        Type({Key::Down});
    // Rows are told apart by their index, so a skipped or repeated row fails at once. The pause
    // gives the list time to scroll before the next key.
    for (int i = 0; i < 30; ++i) {
        ASSERT_TRUE(Touches().Chosen()->Get<GuestRow>()) << i;
        EXPECT_EQ(Touches().Chosen()->Get<GuestRow>()->itemIndex, i);
        Type({Key::Down});
        Advance(0.4);
    }
    // The limit of 50 ends the loop even if the tab is never reached; the check after Confirm then
    // fails.
    for (int i = 0; i < 50 && Touches().Chosen() != &Find("HouseTab"); ++i) {
        Type({Key::Previous});
        Advance(0.4);
    }
    Type({Key::Confirm});
    EXPECT_TRUE(IsShown("HousePage"));
}

TEST_F(Tabs, CarryOneDotAtATime) {
    // Has comes first because the dots do not exist until a tab needs one, as the check after the
    // disabled tab shows.
    const auto isShown = [&](const char* dot) { return Has(dot) && IsShown(dot); };
    LayerTab& tab = tabs.Tab(1);
    tabs.Tab(3).SetCompleteNoti(); // disabled
    EXPECT_FALSE(Has("GreenDot"));

    tab.SetCompleteNoti();
    EXPECT_TRUE(isShown("GreenDot"));
    EXPECT_FALSE(isShown("RedDot"));
    const Object& dots = Find("LayerTabNotiIcon(Clone)");
    EXPECT_EQ(dots.LocalPosition().y, 12);
    Advance(0.35); // it glows
    EXPECT_GT(Find<QuestNotiIconControl>("GreenDot").Glow->LocalScale().x, 1.05f);

    // A selected tab carries its dots 8 units higher, at 20 instead of 12.
    tabs.SetSelected(1);
    EXPECT_EQ(dots.LocalPosition().y, 20);
    // The red dot takes the place of the green one, and clearing it does not bring the green one
    // back.
    tab.SetMainQuestNoti();
    EXPECT_TRUE(isShown("RedDot"));
    EXPECT_FALSE(isShown("GreenDot"));
    tab.ClearMainQuestNoti();
    EXPECT_FALSE(isShown("RedDot"));
    EXPECT_FALSE(isShown("GreenDot"));
}

// Short ones in the middle, long ones from their top, even where the page opens later.
TEST_F(Tabs, ATextBoxPutsItsTextIntoPlace) {
    auto& box = Find<UiScrollTextBox>("Rules");
    const auto textArea = [&] { return BoundsOf(box.Text->Owner(), box.ScrollView->Owner()); };
    const auto region = [&] { return box.ScrollView->Panel().ClipRegion(); };
    // The text is set while its page is still hidden, so it can only be centred once the page
    // opens.
    box.Set("No boots in bed.");
    tabs.SetSelected(1);
    Frame();
    Frame();
    EXPECT_NEAR(textArea().Centre().y, region().Centre().y, 0.5);

    std::string rules;
    for (int i = 0; i < 60; ++i)
        rules += "No boots in bed.\n";
    box.Set(rules);
    EXPECT_GT(textArea().Size().y, region().Size().y);
    EXPECT_NEAR(textArea().Max.y, region().Max.y, 30); // but for the margin
}

} // namespace inn
