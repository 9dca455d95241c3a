// The form of content/theme.json. Lengths are in units of the interface; a colour is the name of
// one or "#RRGGBB".
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"

#include <string>

namespace engine::themefile {

struct Font {
    std::string File;
    List<std::string> Languages;
};

// See FrameShape.
struct Shape {
    float Inset = 0;
    float Lift = 0;
    float Radius = 0;
    float Line = 0;
    float Blur = 0;
    bool Inside = false;
    float Grain = 0;
    std::string Colour;
    std::string Foot; // left out: the same colour
    List<List<float>> Points;
};

struct Frame {
    std::string Like;                      // the size and shapes of that one,
    Map<std::string, std::string> Colours; // in these colours
    float Width = 0;
    float Height = 0;
    float Edge = 0;
    bool Repeats = false;
    std::string Disabled;
    List<Shape> Shapes;
};

struct Theme {
    Map<std::string, std::string> Colours;
    Map<std::string, std::string> TextColours; // what texts call a colour, and the theme's in its place
    Map<std::string, List<Font>> Fonts;
    Map<std::string, Frame> Frames;
};

} // namespace engine::themefile
