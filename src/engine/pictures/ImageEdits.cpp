/*
 * Cuts, recolours, cleans and enlarges pictures, pixel by pixel. A pixel holds red in its lowest
 * byte, then green and blue, with alpha on top; most recolouring gives PixelOf an alpha of 0 and
 * puts the old one back. The edits by shade look for exact colours, so they have to come before
 * edits that change colours, such as tinting or doubling. Doubling works on colours multiplied by
 * their alpha and returns straight ones.
 */
#include "engine/pictures/ImageEdits.h"

#include "engine/platform/software/Raster.h"

#include <algorithm>
#include <array>
#include <bit>

namespace engine {

namespace {

int ByteAt(std::uint32_t colour, int shift) { return static_cast<int>((colour >> shift) & 0xFF); }

// A colour's four bytes, each with room for sums.
using ColourBytes = std::uint8_t __attribute__((ext_vector_type(4)));
using Channels = float __attribute__((ext_vector_type(4)));

Channels ChannelsOf(std::uint32_t colour) {
    return __builtin_convertvector(std::bit_cast<ColourBytes>(colour), Channels);
}

// A quarter of the way from a pixel to the next, on a smooth curve through four.
std::uint32_t OnCurve(Channels before, Channels own, Channels next, Channels beyond) {
    // The weights add up to 128, so an even area keeps its value, and the 64 rounds to the
    // nearest. Across an edge of 0, 0, 255, 255 the result is 52.
    const Channels sum = (own * 111 + next * 29 - before * 9 - beyond * 3 + 64) / 128;
    const Channels alpha = std::min(sum.w, 255.0f); // no premultiplied colour is brighter
    // The negative weights can push a channel below 0 or above its alpha beside a hard edge. Both
    // must be cut off before the conversion to bytes, which has no room for them.
    const Channels held = __builtin_elementwise_max(__builtin_elementwise_min(sum, alpha), Channels(0));
    return std::bit_cast<std::uint32_t>(__builtin_convertvector(held, ColourBytes));
}

// One row or column at twice its length: each pixel becomes two, a quarter before and behind its middle.
void Double(const std::uint32_t* from, int count, int step, std::uint32_t* to, int toStep) {
    // Beyond the ends the outermost pixel is repeated.
    const auto at = [&](int i) { return ChannelsOf(from[std::clamp(i, 0, count - 1) * step]); };
    // A sliding window: after the shift in the loop, near[2] is pixel i and its neighbours reach
    // two to each side. It starts one step early, so that the first shift brings in pixel 2.
    std::array near = {at(0), at(0), at(0), at(0), at(1)};
    for (int i = 0; i < count; ++i) {
        near = {near[1], near[2], near[3], near[4], at(i + 2)};
        // The first of the two leans towards the pixel before, so the window is read backwards;
        // the second leans towards the next.
        to[i * 2 * toStep] = OnCurve(near[3], near[2], near[1], near[0]);
        to[(i * 2 + 1) * toStep] = OnCurve(near[1], near[2], near[3], near[4]);
    }
}

float LightOf(std::uint32_t colour) {
    return static_cast<float>(ByteAt(colour, 0) + ByteAt(colour, 8) + ByteAt(colour, 16)) / 765;
}

// A share of the way to the colour, which is the darker the less light is told.
std::uint32_t Dyed(std::uint32_t pixel, Colour colour, float light, float share) {
    const auto mixed = [&](float channel, int shift) {
        // The cap on light keeps the target from being brighter than the colour itself. A share of
        // 0 leaves the pixel's colour, a share of 1 replaces it.
        return std::lerp(static_cast<float>(ByteAt(pixel, shift)) / 255, channel * std::min(light, 1.0f),
                         share);
    };
    return (pixel & 0xFF000000) | PixelOf({mixed(colour.R, 0), mixed(colour.G, 8), mixed(colour.B, 16), 0});
}

int Difference(std::uint32_t a, std::uint32_t b) {
    int sum = 0;
    for (int shift = 0; shift < 32; shift += 8)
        sum += std::abs(ByteAt(a, shift) - ByteAt(b, shift));
    return sum;
}

// The mean of all four bytes at once, rounded down: shared bits plus half of the differing ones.
// The mask drops bits that the shift carries over from the neighbouring byte. 5 and 8 share no
// bits and differ in 13, which gives 6.
std::uint32_t Mean(std::uint32_t a, std::uint32_t b) { return (a & b) + (((a ^ b) >> 1) & 0x7F7F7F7F); }

// Outlines in the art are stairs. Where two sides of a pixel continue one, its corner between them
// belongs to it too.
void RoundSteps(const Pixmap& source, Image& doubled) {
    // Beyond its edge the picture goes on as it is there: one that fills its corners keeps them.
    const auto at = [&](int x, int y) {
        return source.Pixels[static_cast<std::size_t>(std::clamp(y, 0, source.Height - 1)) * source.Width +
                             std::clamp(x, 0, source.Width - 1)];
    };
    constexpr int alike = 48;
    for (int y = 0; y < source.Height; ++y) {
        for (int x = 0; x < source.Width; ++x) {
            // This loses no corner: where two opposite neighbours are equal, the tests below
            // contradict each other.
            if (at(x - 1, y) == at(x + 1, y) || at(x, y - 1) == at(x, y + 1))
                continue; // no stair; most pixels end here
            for (const int right : {0, 1}) {
                for (const int down : {0, 1}) {
                    // Side and end are the neighbours that touch this corner; the other two lie
                    // opposite them.
                    const std::uint32_t side = at(x + right * 2 - 1, y);
                    const std::uint32_t other = at(x - right * 2 + 1, y);
                    const std::uint32_t end = at(x, y + down * 2 - 1);
                    const std::uint32_t otherEnd = at(x, y - down * 2 + 1);
                    // The corner changes where its two neighbours are alike and each differs from
                    // the neighbour across from the other one. Thin lines and even areas fail
                    // this.
                    if (Difference(side, end) >= alike || Difference(side, otherEnd) < alike ||
                        Difference(end, other) < alike)
                        continue;
                    std::uint32_t& corner =
                        doubled
                            .Pixels[static_cast<std::size_t>(y * 2 + down) * doubled.Width + x * 2 + right];
                    // Half of the old corner stays, and a quarter comes from each neighbour.
                    corner = Mean(Mean(side, end), corner);
                }
            }
        }
    }
}

} // namespace

Image Cropped(const Image& image, PixelBox box) {
    // A box that reaches beyond the picture is cut to it; one wholly outside gives an empty
    // picture.
    box = Common(box, {0, 0, image.Width, image.Height});
    if (box.Right <= box.Left || box.Bottom <= box.Top)
        return {};
    Image part{box.Right - box.Left, box.Bottom - box.Top, {}};
    for (int y = box.Top; y < box.Bottom; ++y) {
        const auto row = image.Pixels.begin() + static_cast<std::ptrdiff_t>(y) * image.Width;
        part.Pixels.insert(part.Pixels.end(), row + box.Left, row + box.Right);
    }
    return part;
}

PixelBox VisibleBox(const Image& image) {
    // The box starts inside out, so the first visible pixel sets its four sides. Right and bottom
    // lie one past the last pixel, so a right side still at 0 means that nothing was visible.
    PixelBox box{image.Width, image.Height, 0, 0};
    for (int y = 0; y < image.Height; ++y)
        for (int x = 0; x < image.Width; ++x)
            if (image.Pixels[static_cast<std::size_t>(y) * image.Width + x] >> 24)
                box = {std::min(box.Left, x), std::min(box.Top, y), std::max(box.Right, x + 1),
                       std::max(box.Bottom, y + 1)};
    return box.Right ? box : PixelBox{};
}

void ColourShades(Image& image, std::span<const std::uint32_t> shades, Colour colour) {
    constexpr float middle = 0.45f; // as light as the colour itself
    for (std::uint32_t& pixel : image.Pixels) {
        const std::uint32_t shade = pixel & 0x00FFFFFF;
        if (pixel >> 24 == 0 || std::ranges::find(shades, shade) == shades.end())
            continue;
        const float light = LightOf(shade);
        // Shades below the middle darken the colour towards black, those above lighten it towards
        // white. A light of 0.225 halves each channel; 0.725 goes half the way to white.
        const auto mixed = [&](float channel) {
            return light < middle ? channel * light / middle
                                  : channel + (1 - channel) * (light - middle) / (1 - middle);
        };
        pixel = (pixel & 0xFF000000) | (PixelOf({mixed(colour.R), mixed(colour.G), mixed(colour.B), 0}));
    }
}

void DyeShades(Image& image, std::span<const std::uint32_t> shades, Colour colour) {
    constexpr float brightest = 0.8f;
    for (std::uint32_t& pixel : image.Pixels)
        if (pixel >> 24 && std::ranges::find(shades, pixel & 0x00FFFFFF) != shades.end())
            pixel = Dyed(pixel, colour, LightOf(pixel) / brightest, 1);
}

void DyeCloth(Image& image, Colour colour) {
    constexpr float brightest = 0.5f, mostColour = 0.62f, edge = 0.12f;
    for (std::uint32_t& pixel : image.Pixels) {
        const auto [least, most] = std::minmax({ByteAt(pixel, 0), ByteAt(pixel, 8), ByteAt(pixel, 16)});
        // Black has no saturation to measure: the division below would be by zero.
        if (pixel >> 24 == 0 || most == 0)
            continue;
        const float value = static_cast<float>(most) / 255;
        const float saturation = 1 - static_cast<float>(least) / static_cast<float>(most);
        // Full dye up to a value of 0.38 and a saturation of 0.5, fading to none at 0.5 and 0.62,
        // so that no hard border shows. A pixel of 60, 50, 40 has a value of 0.24 and a saturation
        // of 0.33 and is dyed fully, at 39 percent of the colour's brightness.
        const float share = std::clamp((brightest - value) / edge, 0.0f, 1.0f) *
                            std::clamp((mostColour - saturation) / edge, 0.0f, 1.0f);
        pixel = Dyed(pixel, colour, LightOf(pixel) / brightest, share);
    }
}

Image WithoutShadow(Image image) {
    for (std::uint32_t& pixel : image.Pixels) {
        const auto [least, most] = std::minmax({ByteAt(pixel, 0), ByteAt(pixel, 8), ByteAt(pixel, 16)});
        // Rims are very faint and nearly grey. The second test takes dark pixels that are partly
        // clear; opaque black, as in outlines, stays.
        const bool isRim = pixel >> 24 < 0x30 && most - least < 0x20;
        if (isRim || (pixel >> 24 < 0xD0 && most < 0x48))
            pixel = 0;
    }
    return image;
}

void Grey(Image& image) {
    for (std::uint32_t& pixel : image.Pixels) {
        // The brightest channel counts, not the mean, so pure red turns white. The multiplication
        // copies it into the three colour bytes.
        const std::uint32_t light = std::max({ByteAt(pixel, 0), ByteAt(pixel, 8), ByteAt(pixel, 16)});
        pixel = (pixel & 0xFF000000) | light * 0x010101;
    }
}

void Tint(Image& image, Colour colour) {
    const std::uint32_t tint = PixelOf(colour);
    for (std::uint32_t& pixel : image.Pixels) {
        std::uint32_t tinted = 0;
        // Alpha is multiplied too, so a tint that is partly clear makes the picture fainter.
        // Opaque white changes nothing.
        for (int shift = 0; shift < 32; shift += 8)
            tinted |= static_cast<std::uint32_t>(ByteAt(pixel, shift) * ByteAt(tint, shift) / 255) << shift;
        pixel = tinted;
    }
}

void Brighten(Image& image, float times) {
    for (std::uint32_t& pixel : image.Pixels) {
        const auto bright = [&](int shift) {
            // Each channel is capped by itself, so strong brightening also pulls a colour towards
            // white.
            return std::min(static_cast<float>(ByteAt(pixel, shift)) / 255 * times, 1.0f);
        };
        pixel = (pixel & 0xFF000000) | PixelOf({bright(0), bright(8), bright(16), 0});
    }
}

Image Doubled(const Image& image) {
    const Pixmap source = PixmapOf(image);
    const int width = image.Width * 2;
    std::vector<std::uint32_t> wide(static_cast<std::size_t>(width) * image.Height);
    // Rows first, then columns of the widened picture, where neighbours stand a whole row apart:
    // hence the step of one width.
    for (int y = 0; y < image.Height; ++y)
        Double(&source.Pixels[static_cast<std::size_t>(y) * image.Width], image.Width, 1,
               &wide[static_cast<std::size_t>(y) * width], 1);
    Image doubled{width, image.Height * 2, std::vector<std::uint32_t>(wide.size() * 2)};
    for (int x = 0; x < width; ++x)
        Double(&wide[x], image.Height, width, &doubled.Pixels[x], width);
    // The corners are mixed while both pictures still hold multiplied colours; turning them
    // straight has to come last.
    RoundSteps(source, doubled);
    std::ranges::transform(doubled.Pixels, doubled.Pixels.begin(), Straight);
    return doubled;
}

// Columns stand three quarters of a tile apart, every other one half a tile lower.
Image HexCarpetSize(const Image& tile, int pairs, int rows) {
    // The division comes before the doubling, so the width is a whole number of column steps: a
    // tile 70 wide gives steps of 52 and 104 for a pair.
    return {tile.Width * 3 / 4 * 2 * pairs, tile.Height * rows, {}};
}

Image HexCarpet(const Image& tile, int pairs, int rows) {
    Image carpet = HexCarpetSize(tile, pairs, rows);
    // The same rounded step that the size was made from. There must be at least one pair, or this
    // divides by zero.
    const int step = carpet.Width / (2 * pairs);
    carpet.Pixels.resize(static_cast<std::size_t>(carpet.Width) * carpet.Height);
    for (int column = 0; column < pairs * 2; ++column) {
        for (int row = 0; row < rows; ++row) {
            for (int y = 0; y < tile.Height; ++y) {
                for (int x = 0; x < tile.Width; ++x) {
                    const std::uint32_t pixel = tile.Pixels[static_cast<std::size_t>(y) * tile.Width + x];
                    // What hangs over the right or lower edge comes in again on the opposite side,
                    // which makes the carpet seamless. With a tile 72 wide and one pair, x = 60 in
                    // the second column lands on 114 % 108 = 6.
                    const int toX = (column * step + x) % carpet.Width;
                    const int toY = (row * tile.Height + column % 2 * tile.Height / 2 + y) % carpet.Height;
                    // Clear corners are skipped because they lie over neighbouring tiles. Faint
                    // edge pixels become opaque, so no gaps show along the seams.
                    if (pixel >> 24)
                        carpet.Pixels[static_cast<std::size_t>(toY) * carpet.Width + toX] =
                            pixel | 0xFF000000;
                }
            }
        }
    }
    return carpet;
}

} // namespace engine
