#include "engine/platform/software/Raster.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

// Two of a colour's four bytes at a time, each with room for a product.
constexpr std::uint32_t evenBytes = 0x00FF00FF;

// Every byte times share/255, rounded.
std::uint32_t Scaled(std::uint32_t colour, std::uint32_t share) {
    std::uint32_t even = (colour & evenBytes) * share + 0x00800080;
    std::uint32_t odd = ((colour >> 8) & evenBytes) * share + 0x00800080;
    even = ((even + ((even >> 8) & evenBytes)) >> 8) & evenBytes;
    odd = (odd + ((odd >> 8) & evenBytes)) & ~evenBytes;
    return even | odd;
}

// From a to b by share/256.
std::uint32_t Between(std::uint32_t a, std::uint32_t b, std::uint32_t share) {
    const std::uint32_t even = ((a & evenBytes) * (256 - share) + (b & evenBytes) * share) >> 8;
    const std::uint32_t odd = ((a >> 8) & evenBytes) * (256 - share) + ((b >> 8) & evenBytes) * share;
    return (even & evenBytes) | (odd & ~evenBytes);
}

std::uint32_t SaturatedSum(std::uint32_t a, std::uint32_t b) {
    std::uint32_t sum = 0;
    for (int shift = 0; shift < 32; shift += 8)
        sum |= std::min(((a >> shift) & 0xFF) + ((b >> shift) & 0xFF), 0xFFu) << shift;
    return sum;
}

std::uint32_t Product(std::uint32_t a, std::uint32_t b) {
    std::uint32_t product = 0;
    for (int shift = 0; shift < 32; shift += 8) {
        const std::uint32_t wide = ((a >> shift) & 0xFF) * ((b >> shift) & 0xFF) + 128;
        product |= ((wide + (wide >> 8)) >> 8) << shift;
    }
    return product;
}

// A value that changes evenly across a triangle.
struct Slope {
    float Start, PerX, PerY;

    Slope(const std::array<RasterCorner, 3>& at, float doubleArea, float a, float b, float c) {
        const Vec2 ab = at[1].Place - at[0].Place;
        const Vec2 ac = at[2].Place - at[0].Place;
        PerX = ((b - a) * ac.y - (c - a) * ab.y) / doubleArea;
        PerY = ((c - a) * ab.x - (b - a) * ac.x) / doubleArea;
        Start = a - at[0].Place.x * PerX - at[0].Place.y * PerY;
    }
    float At(float x, float y) const { return Start + x * PerX + y * PerY; }
};

// Where the edge crosses the middle of a row. The result depends on the edge alone, not on the
// triangle that asks.
float Crossing(Vec2 a, Vec2 b, float y) {
    if (a.y > b.y || (a.y == b.y && a.x > b.x))
        std::swap(a, b);
    return a.x + (y - a.y) * (b.x - a.x) / (b.y - a.y);
}

int FirstCentreFrom(float edge) { return static_cast<int>(std::ceil(edge - 0.5f)); }

constexpr float fixedPoint = 65536;

struct Walk { // through the picture, in 1/65536 of its pixels
    std::int64_t U, V, StepU, StepV;

    Walk(const Slope& u, const Slope& v, float x, float y)
        : U(std::llround(double(u.At(x, y)) * fixedPoint)), V(std::llround(double(v.At(x, y)) * fixedPoint)),
          StepU(std::llround(double(u.PerX) * fixedPoint)), StepV(std::llround(double(v.PerX) * fixedPoint)) {
    }
};

void FetchExact(const Pixmap& picture, Walk walk, std::span<std::uint32_t> out) {
    for (std::uint32_t& colour : out) {
        const int u = std::clamp(static_cast<int>(walk.U >> 16), 0, picture.Width - 1);
        const int v = std::clamp(static_cast<int>(walk.V >> 16), 0, picture.Height - 1);
        colour = picture.Pixels[static_cast<std::size_t>(v) * picture.Width + u];
        walk.U += walk.StepU;
        walk.V += walk.StepV;
    }
}

void FetchSmooth(const Pixmap& picture, Walk walk, std::span<std::uint32_t> out) {
    const int lastU = picture.Width - 1;
    const int lastV = picture.Height - 1;
    for (std::uint32_t& colour : out) {
        const int u = static_cast<int>((walk.U - 0x8000) >> 16);
        const int v = static_cast<int>((walk.V - 0x8000) >> 16);
        const std::uint32_t shareU = ((walk.U - 0x8000) >> 8) & 0xFF;
        const std::uint32_t shareV = ((walk.V - 0x8000) >> 8) & 0xFF;
        const int left = std::clamp(u, 0, lastU);
        const int right = std::clamp(u + 1, 0, lastU);
        const std::uint32_t* const upper =
            &picture.Pixels[static_cast<std::size_t>(std::clamp(v, 0, lastV)) * picture.Width];
        const std::uint32_t* const lower =
            &picture.Pixels[static_cast<std::size_t>(std::clamp(v + 1, 0, lastV)) * picture.Width];
        colour = Between(Between(upper[left], upper[right], shareU),
                         Between(lower[left], lower[right], shareU), shareV);
        walk.U += walk.StepU;
        walk.V += walk.StepV;
    }
}

// One pixel of the picture for each of the screen, with nothing in between: text, mostly.
bool IsExact(const Slope& u, const Slope& v) {
    const auto whole = [](float value) { return std::abs(value - std::round(value)) < 1 / 256.0f; };
    return std::abs(u.PerX - 1) < 1e-5f && std::abs(v.PerY - 1) < 1e-5f && std::abs(u.PerY) < 1e-5f &&
           std::abs(v.PerX) < 1e-5f && whole(u.Start) && whole(v.Start);
}

void MixInto(std::uint32_t* to, std::span<const std::uint32_t> colours, Blend blend) {
    switch (blend) {
    case Blend::Mix:
        for (std::size_t i = 0; i < colours.size(); ++i)
            to[i] = colours[i] + Scaled(to[i], 255 - (colours[i] >> 24));
        break;
    case Blend::Add:
        for (std::size_t i = 0; i < colours.size(); ++i)
            to[i] = SaturatedSum(to[i], colours[i] & 0x00FFFFFF);
        break;
    case Blend::Solid: std::copy(colours.begin(), colours.end(), to); break;
    }
}

} // namespace

std::uint32_t Premultiplied(std::uint32_t straight) {
    const std::uint32_t alpha = straight >> 24;
    return alpha == 255 ? straight : Scaled(straight | 0xFF000000, alpha);
}

std::uint32_t Straight(std::uint32_t premultiplied) {
    const std::uint32_t alpha = premultiplied >> 24;
    if (alpha == 255 || alpha == 0)
        return premultiplied;
    std::uint32_t colour = alpha << 24;
    for (int shift = 0; shift < 24; shift += 8)
        colour |= std::min((((premultiplied >> shift) & 0xFF) * 255 + alpha / 2) / alpha, 255u) << shift;
    return colour;
}

Pixmap PixmapOf(const Image& image) {
    Pixmap pixmap{image.Width, image.Height, image.Pixels};
    std::ranges::transform(pixmap.Pixels, pixmap.Pixels.begin(), Premultiplied);
    return pixmap;
}

Pixmap Halved(const Pixmap& picture) {
    Pixmap half{std::max(picture.Width / 2, 1), std::max(picture.Height / 2, 1), {}};
    half.Pixels.resize(static_cast<std::size_t>(half.Width) * half.Height);
    for (int y = 0; y < half.Height; ++y) {
        const std::uint32_t* const upper = &picture.Pixels[static_cast<std::size_t>(y) * 2 * picture.Width];
        const std::uint32_t* const lower = picture.Height > 1 ? upper + picture.Width : upper;
        for (int x = 0; x < half.Width; ++x) {
            const int left = x * 2;
            const int right = std::min(left + 1, picture.Width - 1);
            half.Pixels[static_cast<std::size_t>(y) * half.Width + x] = Between(
                Between(upper[left], upper[right], 128), Between(lower[left], lower[right], 128), 128);
        }
    }
    return half;
}

void Raster::Triangle(Pixmap& canvas, const PixelBox& clip, const Pixmap* picture,
                      std::array<RasterCorner, 3> corners, Blend blend) {
    const auto& [a, b, c] = corners;
    const Vec2 ab = b.Place - a.Place;
    const Vec2 ac = c.Place - a.Place;
    const float doubleArea = ab.x * ac.y - ac.x * ab.y;
    if (!(std::abs(doubleArea) > 1e-6f) || !std::isfinite(doubleArea))
        return;

    const Slope u(corners, doubleArea, a.Texel.x, b.Texel.x, c.Texel.x);
    const Slope v(corners, doubleArea, a.Texel.y, b.Texel.y, c.Texel.y);
    const bool exact = picture && IsExact(u, v);
    const bool evenTint = a.Tint == b.Tint && b.Tint == c.Tint;
    const auto tintSlope = [&](int shift) {
        const auto byte = [shift](std::uint32_t colour) {
            return static_cast<float>((colour >> shift) & 0xFF);
        };
        return Slope(corners, doubleArea, byte(a.Tint), byte(b.Tint), byte(c.Tint));
    };
    const Slope tints[] = {tintSlope(0), tintSlope(8), tintSlope(16), tintSlope(24)};

    const auto [highest, lowest] = std::minmax({a.Place.y, b.Place.y, c.Place.y});
    const int top = static_cast<int>(std::max(std::ceil(highest - 0.5f), static_cast<float>(clip.Top)));
    const int bottom = static_cast<int>(std::min(std::ceil(lowest - 0.5f), static_cast<float>(clip.Bottom)));
    for (int y = top; y < bottom; ++y) {
        const float middle = static_cast<float>(y) + 0.5f;
        float left = std::numeric_limits<float>::max();
        float right = std::numeric_limits<float>::lowest();
        for (const auto& [from, to] :
             {std::pair(a.Place, b.Place), std::pair(b.Place, c.Place), std::pair(c.Place, a.Place)}) {
            if ((from.y <= middle) == (to.y <= middle))
                continue;
            const float x = Crossing(from, to, middle);
            left = std::min(left, x);
            right = std::max(right, x);
        }
        const int first = FirstCentreFrom(std::clamp(left, float(clip.Left), float(clip.Right)));
        const int end = FirstCentreFrom(std::clamp(right, float(clip.Left), float(clip.Right)));
        if (first >= end)
            continue;

        row.resize(static_cast<std::size_t>(end - first));
        const float x = static_cast<float>(first) + 0.5f;
        if (!picture)
            std::fill(row.begin(), row.end(), 0xFFFFFFFF);
        else if (exact)
            FetchExact(*picture, {u, v, x, middle}, row);
        else
            FetchSmooth(*picture, {u, v, x, middle}, row);

        if (!evenTint) {
            for (std::size_t i = 0; i < row.size(); ++i) {
                std::uint32_t tint = 0;
                for (int byte = 0; byte < 4; ++byte) {
                    const float value = tints[byte].At(x + static_cast<float>(i), middle);
                    tint |= static_cast<std::uint32_t>(std::clamp(value + 0.5f, 0.0f, 255.0f)) << (byte * 8);
                }
                row[i] = Product(row[i], tint);
            }
        } else if (a.Tint != 0xFFFFFFFF) {
            for (std::uint32_t& colour : row)
                colour = Product(colour, a.Tint);
        }
        MixInto(&canvas.Pixels[static_cast<std::size_t>(y) * canvas.Width + first], row, blend);
    }
}

} // namespace engine
