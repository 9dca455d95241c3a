// How much of each pixel a glyph covers. The font draws it once for a size, four times as wide as it is;
// its pictures for the places between two pixels and its outlines follow from that at little cost.
#pragma once

#include <cstdint>
#include <vector>

namespace engine {

// Rows from the top, and where it lies around the pen.
struct GlyphPicture {
    int Left = 0;
    int Top = 0; // pixels above the baseline
    int Width = 0;
    int Height = 0;
    std::vector<std::uint8_t> Coverage;
};

inline constexpr int penPlaces = 4; // within a pixel

// From a picture with a column for each of those places, that for a pen at one of them.
GlyphPicture AtPenPlace(const GlyphPicture& wide, int place);
// Larger by so many pixels on every side, with round corners.
GlyphPicture Outlined(const GlyphPicture& glyph, float outline);

} // namespace engine
