// Widgets that find their own places, so that templates need few numbers and every shape of
// screen looks right.
//
//     "Column": {"Spacing": 16}      places the children one below the other
//     "Fill": {"Margin": 24}         covers the parent, or what others in a column leave
//     "Anchor": {"Side": "Top"}      stands at a side of the parent
//
// Places are right when Instantiate returns. After that they are put right before each drawing
// where a size or the number of active children has changed, and left alone otherwise: tweens and
// code may move what a layout has placed.
#pragma once

#include "engine/ui/Widget.h"

#include <optional>
#include <utility>
#include <vector>

namespace engine {

class Layout : public Component {
public:
    void OnCreate() override;

protected:
    // Moves an object, but only when there is something new to say.
    using Told = std::optional<Vec2>;
    static void Put(Object& object, Vec2 place, Told& last);

    bool isDone = false; // by the layouts around it

private:
    friend void LayOut(Object& tree);
};

// Puts the layouts of a tree right at once, for code that reads places just after a change. The
// places of the tree itself are its parent's to say.
void LayOut(Object& tree);

// Places the active children of its object inside the widget on it.
class Arrangement : public Layout {
public:
    float Margin = 0;  // around all of them
    float Spacing = 0; // between two
    // The widget on its object becomes as long as the children need.
    bool Hugs = false;

    virtual void Arrange() = 0;

protected:
    struct Child {
        engine::Object* Object;
        engine::Widget* Widget; // or null
        Rect Area;              // around the object's place, in this object's space
        bool Fills;
    };

    // Those that stand in line: an anchored one does not.
    std::vector<Child> Children() const;
    static Rect Measure(const Object& object);
    Rect Room() const;
    // Places children along one side: x is 0, y is 1.
    void ArrangeLine(int along, Side align, bool stretches);
    void PutChild(const Child& child, Vec2 lowCorner);

private:
    std::vector<std::pair<Ref<Object>, Told>> told;
};

class Column : public Arrangement {
public:
    Side Align = Side::Top;
    bool Stretches = false; // children become as wide as there is room
    void Arrange() override;
};

class Row : public Arrangement {
public:
    Side Align = Side::Centre;
    bool Stretches = false; // children become as high as there is room
    void Arrange() override;
};

class Grid : public Arrangement {
public:
    Vec2 Cell{100, 100};
    int Columns = 0; // 0: as many as there is room for
    void Arrange() override;
};

// Covers the area of what is around it, up to the whole screen. In a column or row it takes what
// the other children leave.
class Fill : public Layout {
public:
    float Margin = 0;
    float Left = 0, Right = 0, Top = 0, Bottom = 0; // more on single sides

    void Cover(const Rect& area);

private:
    Told last;
    Vec2 lastSize{0, 0};
};

// Stands at a side of what is around it, up to the whole screen, and inside it.
class Anchor : public Layout {
public:
    engine::Side Side = engine::Side::Centre;
    Vec2 Offset{0, 0}; // from there

    void StandIn(const Rect& area);

private:
    Told last;
};

} // namespace engine
