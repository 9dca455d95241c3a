/*
 * Checks a list whose rows differ in height. The row used here takes its height from its own text,
 * so the data of a test are also the sizes to reckon with.
 */
#include "tests/game/ui/ListFixture.h"
#include "ui/lists/VerticalStackPanelAdvancedListContent.h"

namespace inn {

namespace {

class TallRow : public NameRow {
    void OnSetItemData(int index, ListEntry data) override {
        NameRow::OnSetItemData(index, data);
        Owner().Get<Widget>()->Size.y = std::stof(Name);
    }
};
BINDABLE(TallRow, NameRow);

} // namespace

class StackedList : public ListFixture<VerticalStackPanelAdvancedListContent> {
protected:
    StackedList() { list.item = Put<Widget, TallRow>("tall", root, {0, 0}).Get<TallRow>(); }
};

TEST_F(StackedList, PutsRowsOfAnyHeightOneBelowTheOther) {
    list.SetData(List<std::string>{"120", "80", "101", "400"});
    // Places are the rows' middles: 120 / 2 = 60, 120 + 40 = 160, 200 + 50 = 250 with the half
    // dropped, and 301 + 200 = 501. All rows together take 701.
    EXPECT_EQ(Places(), (std::vector<float>{-60, -160, -250, -501}));
    view.ScrollBy(1e6);
    EXPECT_EQ(view.Owner().LocalPosition().y, 701 - 560);

    // Shorter data hide the spare rows and bring the view back to its top.
    list.SetData(List<std::string>{"50"});
    EXPECT_EQ(Shown(), "50 ");
    EXPECT_EQ(view.Owner().LocalPosition().y, 0);
}

TEST_F(StackedList, ItsOwnFirstAndLastRowsTakePart) {
    list.SetData(List<std::string>{"50", "60"});
    for (auto* const own : {&list.fItem, &list.lItem})
        *own = Put<Widget, NameRow>("own", root, {0, 0}).Get<NameRow>();
    static_cast<NameRow&>(*list.fItem).Name = "first";
    static_cast<NameRow&>(*list.lItem).Name = "last";
    EXPECT_EQ(Shown(), "first 50 60 last ");
}

} // namespace inn
