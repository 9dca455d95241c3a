// What the interface is made of.
//
//     title->Text = "The Gilded Goose";
//     icon->Name = "ui_img_lock1";
//     panel->Alpha = 0.5f;
//
// A widget's look is plain data. Set a field and the next frame shows it; read one and it is what
// was set. Its place is its object's, in units of the interface (see Root.h).
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Enum.h"

namespace engine {

class Brush;

// A point of an area: its middle, the middle of a side, or a corner.
NAMED_ENUM(Side, Centre, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight);
// From (0, 0) at the lower left to (1, 1) at the upper right.
Vec2 ShareOf(Side side);

class Widget : public Component {
public:
    Vec2 Size{100, 100};
    Side Pivot = Side::Centre; // the point of its area where its object stands
    int Depth = 0;             // within its panel, higher is above; equal ones in order of the tree
    float Alpha = 1;           // also that of all widgets below its object
    Colour Tint;
    bool Visible = true; // its own picture; widgets below its object stay

    // Its size as shown: that of a label may follow its text.
    virtual Vec2 ShownSize() const { return Size; }
    // What it covers, in the space of its object.
    Rect Area() const;

    // Adds what it shows to this frame's picture of the interface.
    virtual void Draw(Brush&) const {}
    // The part of its area through which nothing shows, before any alpha. What lies there is not drawn.
    virtual Rect OpaqueArea() const { return {}; }
};

// What the active widgets of a tree cover, in the space of another object; a point at the tree's
// own place where there are none.
Rect BoundsOf(const Object& tree, const Object& space);

} // namespace engine
