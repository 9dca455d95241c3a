// What the art mapping does to a picture before it is drawn.
#pragma once

#include "engine/platform/PixelUnits.h"

#include <span>

namespace engine {

Image Cropped(const Image& image, PixelBox box);
// The smallest box around all that can be seen; empty for a picture that shows nothing.
PixelBox VisibleBox(const Image& image);

// Puts a colour, as dark or light as the shade was, in the place of each of the given shades.
void ColourShades(Image& image, std::span<const std::uint32_t> shades, Colour colour);
// The same, but nothing becomes lighter than the colour.
void DyeShades(Image& image, std::span<const std::uint32_t> shades, Colour colour);
// Dyes dull, dark cloth in a painting. Skin, hair and bright metal stay as they are.
void DyeCloth(Image& image, Colour colour);
void Grey(Image& image);
void Tint(Image& image, Colour colour);
void Brighten(Image& image, float times);
// The art's shadows are all that is dark and lets the floor through, and their faint rims.
Image WithoutShadow(Image image);

// Twice as wide and high with smooth, crisp edges: the art is small.
Image Doubled(const Image& image);

// A seamless carpet of six-sided tiles, so many columns of pairs wide and so many tiles high.
Image HexCarpet(const Image& tile, int pairs, int rows);
// The same without pixels, from a tile that needs none.
Image HexCarpetSize(const Image& tile, int pairs, int rows);

} // namespace engine
