#include "engine/ui/Layout.h"
#include "engine/ui/Label.h"
#include "tests/engine/ui/InterfaceFixture.h"

namespace engine {

class Layouts : public InterfaceFixture {
protected:
    static Vec2 PlaceOf(const Object& object) { return object.LocalPosition(); }
};

TEST_F(Layouts, AColumnFollowsItsChildrenButNotWhatCodeHasMoved) {
    Object& column = Put<Widget, Column>("column", root, {0, 0}, {300, 500});
    column.Get<Column>()->Spacing = 10;
    Object& first = Put("first", column, {0, 0}, {100, 60});
    Object& second = Put("second", column, {0, 0}, {100, 40});
    Frame();
    EXPECT_EQ(PlaceOf(first), Vec2(0, 220));
    EXPECT_EQ(PlaceOf(second), Vec2(0, 160));

    second.SetLocalPosition({7, 7, 0}); // by a tween, perhaps
    Frame();
    EXPECT_EQ(PlaceOf(second), Vec2(7, 7));

    first.SetActive(false);
    Frame();
    EXPECT_EQ(PlaceOf(second), Vec2(0, 230));
}

TEST_F(Layouts, AFillerTakesWhatTheOthersLeaveAndABoxHugsItsContents) {
    Object& outer = Put<Widget, Column>("outer", root, {0, 0}, {300, 500});
    outer.Get<Column>()->Stretches = true;
    Object& filler = Put<Widget, Fill>("filler", outer, {0, 0});
    Object& box = Put<Widget, Column>("box", outer, {0, 0});
    box.Get<Column>()->Hugs = true;
    box.Get<Column>()->Margin = 20;
    Object& text = Put<Label>("text", box, {0, 0}, {200, 0});
    text.Get<Label>()->Text = "one\ntwo";
    Frame();
    const float hugged = text.Get<Label>()->ShownSize().y + 40;
    EXPECT_EQ(box.Get<Widget>()->Size, Vec2(300, hugged));
    EXPECT_EQ(filler.Get<Widget>()->Size, Vec2(300, 500 - hugged));
}

TEST_F(Layouts, AnchorsStandAtTheSidesOfTheScreen) {
    Object& corner = Put<Widget, Anchor>("corner", root, {0, 0}, {80, 60});
    corner.Get<Anchor>()->Side = Side::TopRight;
    Frame();
    EXPECT_EQ(PlaceOf(corner), Vec2(360 - 40, 640 - 30));
}

TEST_F(Layouts, AGridBreaksWhereTheRoomEnds) {
    Object& grid = Put<Widget, Grid>("grid", root, {0, 0}, {340, 400});
    grid.Get<Grid>()->Spacing = 10;
    for (int i = 0; i < 4; ++i)
        Put("cell", grid, {0, 0}, {50, 50});
    Frame();
    EXPECT_EQ(PlaceOf(*grid.Children()[2]), Vec2(110, 150));
    EXPECT_EQ(PlaceOf(*grid.Children()[3]), Vec2(-110, 40));
}

} // namespace engine
