// Frames that are drawn from a few shapes each, at any number of pixels for a unit.
#pragma once

#include "engine/platform/Screen.h"

#include <string>
#include <vector>

namespace engine {

// A rounded box, or a line through some points. Lengths are in units of the interface.
struct FrameShape {
    float Inset = 0;          // from the frame's edges
    float Lift = 0;           // moved up by so much: shadows fall, below zero
    float Radius = 0;         // of the corners
    float Line = 0;           // the width of a line in its place; 0: filled
    float Blur = 0;           // how far its edge fades
    bool Inside = false;      // seen only where the first shape is
    float Grain = 0;          // how strongly it looks like planks of wood
    Colour Head;              // at its upper end
    Colour Foot;              // at its lower end
    std::vector<Vec2> Points; // from the frame's upper left corner, y down
    bool operator==(const FrameShape&) const = default;
};

struct Frame {
    Vec2 Size{0, 0};
    float Edge = 0;                 // what keeps its size when the rest is stretched
    bool Repeats = false;           // the rest is repeated and not stretched
    std::vector<FrameShape> Shapes; // from the back to the front
    std::string Disabled;           // the frame that takes its place on a button that is disabled
    bool operator==(const Frame&) const = default;
};

// Where nothing shows through a frame that is stretched over an area; empty where that is not sure.
Rect OpaquePart(const Frame& frame, const Rect& area);

Image DrawFrame(const Frame& frame, float pixelsInUnit);

} // namespace engine
