// Widgets that are drawn together: all those below its object, down to the next panel.
//
// Whole panels are ordered by their depth, and a panel inside another is never below it. One that
// clips shows, and lets fingers reach, only what lies in its clip region.
#pragma once

#include "engine/ui/Widget.h"

namespace engine {

class Panel : public Widget {
public:
    Panel() { Size = {0, 0}; } // as large as what is around it

    bool Clips = false;
    // The region is as large as the panel's Size and lies around this point, in the panel's space.
    Vec2 ClipCentre{0, 0};
    // Scrolling moves the panel one way and its region back by this, so that it stays in place.
    Vec2 ClipOffset{0, 0};

    Rect ClipRegion() const;
};

} // namespace engine
