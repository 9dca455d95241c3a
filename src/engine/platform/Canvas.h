// The part of a window in which the game is shown: always upright, between 9:16 and 9:21, in the middle.
// Quiet bars fill the rest. Screens are as large as the canvas, and fingers count from its corner.
#pragma once

#include "engine/core/Math.h"

namespace engine {

struct CanvasPlace {
    int Left = 0, Top = 0, Width = 0, Height = 0; // pixels of the window

    static constexpr int LeastWidth = 360;
    static constexpr int LeastHeight = 640;
    static constexpr unsigned char BarRed = 0x1F, BarGreen = 0x14, BarBlue = 0x0D;

    static CanvasPlace In(int windowWidth, int windowHeight);
    // From the window's upper left corner to the canvas's lower left one.
    Vec2 FromWindow(Vec2 pixel) const;
    bool operator==(const CanvasPlace&) const = default;
};

} // namespace engine
