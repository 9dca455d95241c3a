// Widgets that find their own places, so that templates need few numbers and every shape of
// screen looks right.
//
//     "Column": {"Spacing": 16}      places the children one below the other
//     "Fill": {"Margin": 24}         covers the parent, or what others in a column leave
//     "Anchor": {"Side": "Top"}      stands at a side of the parent
//
// Places are right when Instantiate returns. After that, they are put right before each drawing
// where a size or the number of active children has changed, and left alone otherwise: tweens and
// code may move what a layout has placed.
#pragma once

#include "engine/ui/ScrollView.h"

namespace engine {

// Places the active children of its object inside the widget on it.
class Arrangement : public Component {
public:
    float Margin = 0;  // around all of them
    float Spacing = 0; // between two
    // The widget on this object becomes as large as the children need.
    bool Hugs = false;

    // At once, for code that reads places right after adding a child.
    virtual void Arrange() = 0;

    void OnCreate() override;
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
    bool Stretches = false; // children share the width evenly
    void Arrange() override;
};

class Grid : public Arrangement {
public:
    Vec2 Cell{100, 100};
    int Columns = 0; // 0: as many as there is room for
    void Arrange() override;
};

// Covers the parent's area, or the screen directly below a Root. In a column or row it takes what
// the other children leave.
class Fill : public Component {
public:
    float Margin = 0;
    float Left = 0, Right = 0, Top = 0, Bottom = 0; // more on single sides
};

// Stands at a side of the parent's area, or of the screen directly below a Root, and inside it.
class Anchor : public Component {
public:
    engine::Side Side = engine::Side::Centre;
    Vec2 Offset{0, 0}; // from there
};

} // namespace engine
