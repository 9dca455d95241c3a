/*
 * Places and sizes interface objects. LayOut goes down a tree: an Arrangement measures its
 * children and lines them up, while Fill and Anchor fit one object into the area around it. A
 * layout that is created before any pass has reached it starts one itself, which isDone tells.
 * Sizes are settled before the things that depend on them: a Fill before what lies below it, an
 * Anchor after. The y axis points up, so columns and grids start at the high end and work
 * downwards.
 */
#include "engine/ui/Layout.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Root.h"

#include <glm/common.hpp>

#include <algorithm>

namespace engine {

BINDABLE(Layout, Component);
BINDABLE(Arrangement, Layout, Margin, Spacing, Hugs);
BINDABLE(Column, Arrangement, Align, Stretches);
BINDABLE(Row, Arrangement, Align, Stretches);
BINDABLE(Grid, Arrangement, Cell, Columns);
BINDABLE(Fill, Layout, Margin, Left, Right, Top, Bottom);
BINDABLE(Anchor, Layout, Side, Offset);

namespace {

Vec2 ScreenUnits() {
    const Screen& screen = *Engine::Current().Platform().Screen;
    // The width is Root::Width on every screen and the height follows the shape: 2000 by 1000
    // pixels give a height of half that width.
    return Vec2(screen.Width(), screen.Height()) * (Root::Width / static_cast<float>(screen.Width()));
}

// What children of an object can fill or stand in: the widget on it, or else what is around it,
// with its middle where the object stands.
Rect AreaFor(const Object& object) {
    // Widgets of size zero are passed over. Only the object's own widget gives its real area; one
    // further out lends its size, centred on zero.
    for (const Object* around = &object; around; around = around->Parent().Get()) {
        const Ref<Widget> widget = around->Get<Widget>();
        const Vec2 size = widget ? widget->ShownSize() : Vec2(0);
        if (size != Vec2(0))
            return around == &object ? widget->Area() : Rect{-size * 0.5f, size * 0.5f};
    }
    const Vec2 size = ScreenUnits();
    return {-size * 0.5f, size * 0.5f};
}

Rect Scaled(const Rect& area, Vec3 scale) { return {area.Min * Vec2(scale), area.Max * Vec2(scale)}; }

} // namespace

// --- One pass over a tree

void LayOut(Object& tree) {
    const Ref<Arrangement> arrangement = tree.Get<Arrangement>();
    if (arrangement) {
        // Keeps OnCreate from laying out the same arrangement again.
        arrangement->isDone = true;
        arrangement->Arrange();
    }
    // Worked out when the first child needs it, and after Arrange, which may have changed the size
    // of the widget here.
    std::optional<Rect> area;
    for (Object* const child : tree.Children()) {
        if (!child->IsActive())
            continue;
        const Ref<Anchor> anchor = child->Get<Anchor>();
        // Below an arrangement a Fill gets its share from PutChild, not the whole area.
        const Ref<Fill> fill = arrangement ? nullptr : child->Get<Fill>();
        if ((anchor || fill) && !area)
            area = AreaFor(tree);
        if (fill)
            fill->Cover(*area);
        // An arrangement has already laid out its other children, so just the anchored ones, which
        // it leaves out, remain.
        if (anchor || !arrangement)
            LayOut(*child);
        // Last, because the anchor needs the size that the child has after its own layout.
        if (anchor)
            anchor->StandIn(*area);
    }
}

void Layout::OnCreate() {
    if (isDone)
        return;
    Object& object = Owner();
    if (object.Parent() && object.Parent()->Get<Arrangement>()) {
        LayOut(*object.Parent()); // a page that opens: its neighbours say how much room it has
        return;
    }
    const Rect around = AreaFor(object.Parent() ? *object.Parent() : object);
    if (const Ref<Fill> fill = object.Get<Fill>())
        fill->Cover(around);
    LayOut(object);
    if (const Ref<Anchor> anchor = object.Get<Anchor>())
        anchor->StandIn(around);
}

void Layout::Put(Object& object, Vec2 place, Told& last) {
    // Compares with the last place given, not with where the object is now. A position set by
    // other code therefore stays until the layout's own result changes.
    if (last == place)
        return;
    last = place;
    object.SetLocalPosition({place, object.LocalPosition().z});
}

// --- Arrangements

Rect Arrangement::Measure(const Object& object) {
    // The result is in the parent's scale but relative to the object's position. A widget with a
    // size speaks for all that lies below it; otherwise the active children's areas are joined.
    if (const Ref<Widget> widget = object.Get<Widget>(); widget && widget->ShownSize() != Vec2(0))
        return Scaled(widget->Area(), object.LocalScale());
    Rect area;
    bool isFirst = true;
    for (const Object* const child : object.Children()) {
        if (!child->IsActive())
            continue;
        Rect own = Measure(*child);
        const Vec2 place = child->LocalPosition();
        own = {own.Min + place, own.Max + place};
        // The first child starts the box. Joined with an empty one at zero, a child from 10 to 20
        // would measure 0 to 20.
        area = isFirst ? own : Rect{glm::min(area.Min, own.Min), glm::max(area.Max, own.Max)};
        isFirst = false;
    }
    return Scaled(area, object.LocalScale());
}

std::vector<Arrangement::Child> Arrangement::Children() const {
    std::vector<Child> children;
    for (Object* const child : Owner().Children())
        if (child->IsActive() && !child->Get<Anchor>())
            children.push_back({child, child->Get<Widget>().Get(), {}, child->Get<Fill>() != nullptr});
    return children;
}

Rect Arrangement::Room() const {
    const Rect area = AreaFor(Owner());
    return {area.Min + Margin, area.Max - Margin};
}

// Serves rows (along 0, x) and columns (along 1, y). Fixed children are measured first and fillers
// share the rest: in a room of 100 with Spacing 10, two children of 20 and one filler use 40 + 20,
// which leaves the filler 40.
void Arrangement::ArrangeLine(int along, Side align, bool stretches) {
    const int across = 1 - along;
    Rect room = Room();
    std::vector<Child> children = Children();
    float length = 0;
    for (Child& child : children) {
        if (child.Fills)
            continue;
        // Before the layout, since a text's height may depend on its width. Divided by the scale
        // because Measure multiplies by it again.
        if (stretches && child.Widget)
            child.Widget->Size[across] = room.Size()[across] / child.Object->LocalScale()[across];
        LayOut(*child.Object);
        child.Area = Measure(*child.Object);
        length += child.Area.Size()[along];
    }
    // Empty children would otherwise cost a Spacing each. Fillers stay, as their area is not known
    // yet.
    std::erase_if(children, [](const Child& child) { return !child.Fills && child.Area.Size() == Vec2(0); });
    // The count is unsigned, so without the max no children would give a huge number instead of no
    // gaps.
    length += Spacing * static_cast<float>(std::max<std::size_t>(children.size(), 1) - 1);

    const auto fillers = std::ranges::count(children, true, &Child::Fills);
    if (fillers > 0) {
        Vec2 size = room.Size();
        size[along] = std::max((size[along] - length) / static_cast<float>(fillers), 0.0f);
        for (Child& child : children)
            if (child.Fills)
                child.Area = {{0, 0}, size};
        length += size[along] * static_cast<float>(fillers);
    }
    // The widget's new size changes the room, which is therefore taken again before anything is
    // placed.
    if (const Ref<Widget> own = Hugs ? Owner().Get<Widget>() : nullptr) {
        own->Size[along] = length + Margin * 2;
        room = Room();
    }

    const Vec2 share = ShareOf(align);
    const Vec2 free = room.Size() - length;
    // A column begins at its top edge: in a room from 0 to 100 with a length of 60 and a share of
    // a half, at 80, and it ends at 20.
    Vec2 corner =
        along == 1 ? Vec2(0, room.Max.y - free.y * (1 - share.y)) : Vec2(room.Min.x + free.x * share.x, 0);
    for (const Child& child : children) {
        const Vec2 size = child.Area.Size();
        corner[across] = room.Min[across] + (room.Size()[across] - size[across]) * share[across];
        // PutChild wants the low corner, so a column steps down by the height before placing and
        // by Spacing after. From 80, with heights of 20 and Spacing 10, the corners are 60 and 30.
        if (along == 1)
            corner.y -= size.y;
        PutChild(child, corner);
        corner[along] += along == 1 ? -Spacing : size.x + Spacing;
    }
}

void Arrangement::PutChild(const Child& child, Vec2 lowCorner) {
    if (child.Fills) {
        // Covering first gives the filler its size, which the layout of its content then uses.
        child.Object->Get<Fill>()->Cover({lowCorner, lowCorner + child.Area.Size()});
        LayOut(*child.Object);
        return;
    }
    auto known = std::ranges::find(told, child.Object, [](const auto& entry) { return entry.first.Get(); });
    if (known == told.end()) {
        // Entries of objects that have ended are dropped when a new child comes. This invalidates
        // known, which the insertion sets anew.
        std::erase_if(told, [](const auto& entry) { return !entry.first; });
        known = told.insert(told.end(), {Ref<Object>(child.Object), std::nullopt});
    }
    // An object's origin need not be its low corner: an area from -10 to 10 put at 50 places the
    // object at 60.
    Put(*child.Object, lowCorner - child.Area.Min, known->second);
}

void Column::Arrange() { ArrangeLine(1, Align, Stretches); }

void Row::Arrange() { ArrangeLine(0, Align, Stretches); }

void Grid::Arrange() {
    Rect room = Room();
    const std::vector<Child> children = Children();
    // There is one gap fewer than cells, hence the added Spacing: a width of 320 with cells of 100
    // and Spacing 10 gives 330 / 110 = 3.
    const int fitting = static_cast<int>((room.Size().x + Spacing) / (Cell.x + Spacing));
    const int columns = std::max(Columns > 0 ? Columns : fitting, 1);
    // Rounds up: 7 children in 3 columns need 9 / 3 = 3 rows.
    const int rows = (static_cast<int>(children.size()) + columns - 1) / columns;
    if (const Ref<Widget> own = Hugs ? Owner().Get<Widget>() : nullptr) {
        own->Size.y = static_cast<float>(rows) * (Cell.y + Spacing) - Spacing + Margin * 2;
        room = Room();
    }
    const float width = static_cast<float>(columns) * (Cell.x + Spacing) - Spacing;
    // The low corner of the top left cell. The full set of columns is centred, even if there are
    // fewer children.
    const Vec2 first{room.Centre().x - width / 2, room.Max.y - Cell.y};
    for (int i = 0; i < static_cast<int>(children.size()); ++i) {
        Child child = children[i];
        LayOut(*child.Object);
        child.Area = Measure(*child.Object);
        // With 3 columns, child 4 lands in column 1 and row 1, counted from 0, and rows go down.
        const Vec2 cell = first + Vec2(i % columns, -(i / columns)) * (Cell + Spacing);
        PutChild(child, cell + (Cell - child.Area.Size()) * 0.5f);
    }
}

// --- Within an area

void Fill::Cover(const Rect& area) {
    isDone = true;
    const Rect covered{area.Min + Margin + Vec2(Left, Bottom), area.Max - Margin - Vec2(Right, Top)};
    // Margins wider than the area give a size of 0 instead of a negative one.
    const Vec2 size = glm::max(covered.Size(), Vec2(0));
    const Ref<Widget> widget = Owner().Get<Widget>();
    if (widget && size != lastSize)
        widget->Size = lastSize = size;
    // The object stands at its widget's pivot, or in the middle without a widget.
    Vec2 place = covered.Min + size * (widget ? ShareOf(widget->Pivot) : Vec2(0.5f));
    if (const Ref<Panel> panel = Owner().Get<Panel>())
        place -= panel->ClipOffset; // stays scrolled as it is
    // With no extent either way the object stays where it was.
    if (size == Vec2(0))
        return;
    Put(Owner(), place, last);
}

void Anchor::StandIn(const Rect& area) {
    isDone = true;
    const Rect own = [&] {
        const Ref<Widget> widget = Owner().Get<Widget>();
        return widget ? Scaled(widget->Area(), Owner().LocalScale()) : Rect{};
    }();
    const Vec2 share = ShareOf(Side);
    // Brings the same point of both areas together: with a share of 1, an area from 0 to 100 and
    // an own area from -10 to 10, the object stands at 90 and the far edges meet.
    Put(Owner(), area.Min + area.Size() * share + Offset - (own.Min + own.Size() * share), last);
}

} // namespace engine
