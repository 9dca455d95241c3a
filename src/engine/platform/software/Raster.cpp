#include "engine/platform/software/Raster.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstring>

namespace engine {

// All of it becomes part of Raster::Draw, which is compiled for several processors.
#pragma clang attribute push(__attribute__((always_inline)), apply_to = function)
#pragma clang diagnostic push
#pragma clang diagnostic ignored "-Wpsabi" // so that no wide register is ever passed to a function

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

// Four neighbouring pixels, and their bytes with room for a product each. Everything that touches every pixel
// works on these.
using Four = std::uint32_t __attribute__((ext_vector_type(4)));
using Bytes = std::uint8_t __attribute__((ext_vector_type(16)));
using Lanes = std::uint16_t __attribute__((ext_vector_type(16)));

Four Load(const std::uint32_t* four) {
    Four pixels;
    std::memcpy(&pixels, four, sizeof pixels);
    return pixels;
}

void Store(Four pixels, std::uint32_t* four) { std::memcpy(four, &pixels, sizeof pixels); }

using HalfLanes = std::uint16_t __attribute__((ext_vector_type(8)));
Lanes Joined(HalfLanes a, HalfLanes b) {
    return __builtin_shufflevector(a, b, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15);
}

Lanes Wide(Four pixels) { return __builtin_convertvector(std::bit_cast<Bytes>(pixels), Lanes); }
Four Narrow(Lanes lanes) { return std::bit_cast<Four>(__builtin_convertvector(lanes, Bytes)); }

// Each lane's product, where 255 stands for one.
Lanes Product(Lanes a, Lanes b) {
    const Lanes wide = a * b + 128;
    return (wide + (wide >> 8)) >> 8;
}

// From a to b by share/256. What overflows on the way comes back.
Lanes Between(Lanes a, Lanes b, Lanes share) { return ((a << 8) + (b - a) * share) >> 8; }

// A value that changes evenly across a triangle, and so across a parallelogram.
struct Slope {
    float Start, PerX, PerY;

    Slope(const RasterShape& at, float doubleArea, float a, float b, float c) {
        const Vec2 ab = at[1].Place - at[0].Place;
        const Vec2 ac = at[2].Place - at[0].Place;
        PerX = ((b - a) * ac.y - (c - a) * ab.y) / doubleArea;
        PerY = ((c - a) * ab.x - (b - a) * ac.x) / doubleArea;
        Start = a - at[0].Place.x * PerX - at[0].Place.y * PerY;
    }
    float At(float x, float y) const { return Start + x * PerX + y * PerY; }
};

using Tint = float __attribute__((ext_vector_type(4)));

Tint TintOf(std::uint32_t colour) {
    return __builtin_convertvector(std::bit_cast<std::uint8_t __attribute__((ext_vector_type(4)))>(colour),
                                   Tint);
}

// One side of a shape, from its upper end to the lower one. What lies on it depends on nothing else.
class Side {
public:
    Side(const RasterCorner& one, const RasterCorner& other) {
        const bool isDown =
            one.Place.y < other.Place.y || (one.Place.y == other.Place.y && one.Place.x <= other.Place.x);
        from = isDown ? &one : &other;
        to = isDown ? &other : &one;
    }
    bool Crosses(float y) const { return from->Place.y <= y && to->Place.y > y; }
    float PlaceAt(float y) const {
        const Vec2 a = from->Place, b = to->Place;
        return a.x + (y - a.y) * (b.x - a.x) / (b.y - a.y);
    }
    Vec2 TexelAt(float y) const { return from->Texel + (to->Texel - from->Texel) * ShareAt(y); }
    Tint TintAt(float y) const {
        const Tint start = TintOf(from->Tint);
        return start + (TintOf(to->Tint) - start) * ShareAt(y);
    }

private:
    float ShareAt(float y) const { return (y - from->Place.y) / (to->Place.y - from->Place.y); }

    const RasterCorner *from, *to;
};

// A level rectangle that shows its picture upright: in all its rows, only the height in the picture differs.
bool IsUpright(const RasterShape& shape) {
    for (std::size_t i = 0; i < shape.size(); ++i) {
        const RasterCorner &from = shape[i], &to = shape[(i + 1) % shape.size()];
        const bool isLevel = from.Place.y == to.Place.y && from.Texel.y == to.Texel.y;
        if (!isLevel && (from.Place.x != to.Place.x || from.Texel.x != to.Texel.x))
            return false;
    }
    return true;
}

// Of an edge that is not left of the canvas.
int FirstCentreFrom(float edge) {
    const int pixel = static_cast<int>(edge);
    return edge - static_cast<float>(pixel) > 0.5f ? pixel + 1 : pixel;
}

// What a convex shape covers of one row of the canvas.
struct Reach {
    const Side *LeftSide, *RightSide;
    float Left, Right;
    int First, End; // pixels within the clip
};

std::optional<Reach> ReachAt(float y, const Side (&sides)[4], const PixelBox& clip) {
    const Side *one = nullptr, *other = nullptr;
    for (const Side& side : sides)
        if (side.Crosses(y))
            (one ? other : one) = &side;
    if (!other)
        return std::nullopt;
    float left = one->PlaceAt(y), right = other->PlaceAt(y);
    if (left > right) {
        std::swap(left, right);
        std::swap(one, other);
    }
    const auto firstFrom = [&](float edge) {
        return FirstCentreFrom(std::clamp(edge, float(clip.Left), float(clip.Right)));
    };
    return Reach{one, other, left, right, firstFrom(left), firstFrom(right)};
}

constexpr float fixedPoint = 65536;

struct Walk { // through the picture, in 1/65536 of its pixels
    std::int64_t U, V, StepU, StepV;

    Walk(Vec2 start, Vec2 step)
        : U(Fixed(start.x)), V(Fixed(start.y)), StepU(Fixed(step.x)), StepV(Fixed(step.y)) {}

    void SetV(float v) { V = Fixed(v); }
    Walk After(std::int64_t steps) const {
        Walk later = *this;
        later.U += StepU * steps;
        later.V += StepV * steps;
        return later;
    }

private:
    static std::int64_t Fixed(float texels) { return static_cast<std::int64_t>(double{texels} * fixedPoint); }
};

// From that pixel of the picture on, one for each of the screen.
void FetchExact(const Pixmap& picture, int left, int top, std::span<std::uint32_t> out) {
    const std::uint32_t* const row =
        &picture.Pixels[static_cast<std::size_t>(std::clamp(top, 0, picture.Height - 1)) * picture.Width];
    if (left >= 0 && left + std::ssize(out) <= picture.Width) {
        std::memcpy(out.data(), row + left, out.size_bytes());
        return;
    }
    for (std::uint32_t& colour : out)
        colour = row[std::clamp(left++, 0, picture.Width - 1)];
}

void FetchNearEdge(const Pixmap& picture, Walk walk, std::span<std::uint32_t> out) {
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

// Between the middles of the picture's outermost pixels.
bool IsInside(const Pixmap& picture, std::int64_t u, std::int64_t v) {
    const auto isBetween = [](std::int64_t at, int side) {
        return at >= 0x8000 && at < (std::int64_t{side} << 16) - 0x8000;
    };
    return isBetween(u, picture.Width) && isBetween(v, picture.Height);
}

// Shapes the way from one pixel of the picture to the next, 0 to 256, for each 256th of it.
struct EvenBlend {
    Four operator()(Four shares) const { return shares; }
};
// Enlarged pixels stay squares, with one pixel of the screen between two of them.
struct SharpBlend {
    int Enlarged; // 256 stands for one
    Four operator()(Four shares) const {
        using Signed = std::int32_t __attribute__((ext_vector_type(4)));
        const Signed shaped = ((std::bit_cast<Signed>(shares) - 128) * Enlarged >> 8) + 128;
        return std::bit_cast<Four>(
            __builtin_elementwise_min(__builtin_elementwise_max(shaped, Signed(0)), Signed(256)));
    }
};

// For each of four pixels, its share in all its lanes.
Lanes Spread(Four shares) {
    const auto halves = std::bit_cast<HalfLanes>(shares);
    return __builtin_shufflevector(halves, halves, 0, 0, 0, 0, 2, 2, 2, 2, 4, 4, 4, 4, 6, 6, 6, 6);
}

struct Neighbours {
    Four Left, Right;
};

// Of four places in a row or several: the pixel there, and the next one.
Neighbours LoadNeighbours(const std::uint32_t* a, const std::uint32_t* b, const std::uint32_t* c,
                          const std::uint32_t* d) {
    using Two = std::uint32_t __attribute__((ext_vector_type(2)));
    Two two[4];
    std::memcpy(&two[0], a, sizeof(Two));
    std::memcpy(&two[1], b, sizeof(Two));
    std::memcpy(&two[2], c, sizeof(Two));
    std::memcpy(&two[3], d, sizeof(Two));
    const Four ab = __builtin_shufflevector(two[0], two[1], 0, 1, 2, 3);
    const Four cd = __builtin_shufflevector(two[2], two[3], 0, 1, 2, 3);
    return {__builtin_shufflevector(ab, cd, 0, 2, 4, 6), __builtin_shufflevector(ab, cd, 1, 3, 5, 7)};
}

// Calls fetch(i) for every fourth pixel of at least four.
template <class Fetch> void FetchFours(std::span<std::uint32_t> out, Fetch fetch) {
    const auto last = static_cast<std::uint32_t>(out.size()) - 4;
    for (std::uint32_t i = 0; i < last; i += 4)
        Store(fetch(i), &out[i]);
    Store(fetch(last), &out[last]);
}

// Of a row that stays between two rows of the picture: they are blended first, all at once.
template <class Shape> void FetchLevel(const Pixmap& picture, std::uint32_t u, std::uint32_t v,
                                       std::uint32_t step, Shape shape, std::span<std::uint32_t> out,
                                       std::vector<std::uint32_t>& blended) {
    const std::uint32_t last = u + step * static_cast<std::uint32_t>(out.size() - 1);
    const std::uint32_t left = std::min(u, last) >> 16;
    const std::size_t count = (std::max(u, last) >> 16) - left + 2;
    if (blended.size() < count)
        blended.resize(count);
    std::uint32_t* const columns = blended.data();
    const std::uint32_t* const upper = &picture.Pixels[(v >> 16) * picture.Width + left];
    const std::uint32_t* const lower = upper + picture.Width;
    constexpr std::size_t cacheLine = 64 / sizeof(std::uint32_t);
    for (std::size_t i = 0; i < count; i += cacheLine)
        __builtin_prefetch(lower + picture.Width + i); // the next row of the screen needs it
    const std::uint32_t down = shape(Four(v >> 8 & 0xFF)).x;
    if (count >= 4)
        FetchFours({columns, count}, [&](std::uint32_t i) {
            return Narrow(Between(Wide(Load(upper + i)), Wide(Load(lower + i)), Lanes(down)));
        });
    else
        for (std::size_t i = 0; i < count; ++i)
            columns[i] = Between(upper[i], lower[i], down);

    u -= left << 16;
    const Four steps = Four{0, 1, 2, 3} * step;
    FetchFours(out, [&](std::uint32_t i) {
        const std::uint32_t at = u + step * i;
        const auto [one, next] =
            LoadNeighbours(columns + (at >> 16), columns + ((at + step) >> 16),
                           columns + ((at + step * 2) >> 16), columns + ((at + step * 3) >> 16));
        return Narrow(Between(Wide(one), Wide(next), Spread(shape((at + steps) >> 8 & 0xFF))));
    });
}

template <class Shape> void FetchSmooth(const Pixmap& picture, Walk walk, Shape shape,
                                        std::span<std::uint32_t> out, std::vector<std::uint32_t>& blended) {
    // Only the ends of a row can be near the picture's edge.
    for (; !out.empty() && !IsInside(picture, walk.U, walk.V); out = out.subspan(1)) {
        FetchNearEdge(picture, walk, out.first(1));
        walk = walk.After(1);
    }
    for (; !out.empty(); out = out.first(out.size() - 1)) {
        const Walk last = walk.After(std::ssize(out) - 1);
        if (IsInside(picture, last.U, last.V))
            break;
        FetchNearEdge(picture, last, out.last(1));
    }
    const std::uint32_t* const pixels = picture.Pixels.data();
    const auto width = static_cast<std::uint32_t>(picture.Width);
    const auto u = static_cast<std::uint32_t>(walk.U - 0x8000);
    const auto v = static_cast<std::uint32_t>(walk.V - 0x8000);
    const auto stepU = static_cast<std::uint32_t>(walk.StepU);
    const auto stepV = static_cast<std::uint32_t>(walk.StepV);
    if (stepV == 0 && out.size() >= 8)
        return FetchLevel(picture, u, v, stepU, shape, out, blended);
    const auto cornerAt = [&](std::uint32_t i) {
        return pixels + ((v + stepV * i) >> 16) * width + ((u + stepU * i) >> 16);
    };
    if (out.size() >= 4) {
        const Four steps{0, 1, 2, 3};
        return FetchFours(out, [&](std::uint32_t i) {
            const std::uint32_t *const a = cornerAt(i), *const b = cornerAt(i + 1),
                                       *const c = cornerAt(i + 2), *const d = cornerAt(i + 3);
            const auto upper = LoadNeighbours(a, b, c, d);
            const auto lower = LoadNeighbours(a + width, b + width, c + width, d + width);
            const Lanes down = Spread(shape((v + stepV * (i + steps)) >> 8 & 0xFF));
            const Lanes right = Spread(shape((u + stepU * (i + steps)) >> 8 & 0xFF));
            return Narrow(Between(Between(Wide(upper.Left), Wide(lower.Left), down),
                                  Between(Wide(upper.Right), Wide(lower.Right), down), right));
        });
    }
    for (std::uint32_t i = 0; i < out.size(); ++i) {
        const std::uint32_t* const corner = cornerAt(i);
        const Four shares = shape(Four{v + stepV * i, u + stepU * i, 0, 0} >> 8 & 0xFF);
        out[i] = Between(Between(corner[0], corner[width], shares.x),
                         Between(corner[1], corner[width + 1], shares.x), shares.y);
    }
}

// Where one pixel of the picture lies on each of the screen, as those of text do: how far they are apart.
std::optional<glm::ivec2> ExactShift(const RasterShape& shape) {
    const Vec2 shift = glm::round(shape[0].Texel - shape[0].Place);
    for (const RasterCorner& corner : shape) {
        const Vec2 off = glm::abs(corner.Texel - corner.Place - shift);
        if (!(std::max(off.x, off.y) < 1 / 256.0f))
            return std::nullopt;
    }
    return glm::ivec2(shift);
}

// Up to three pixels more than the count are tinted as well; there is room for them.
void TintEvenly(std::uint32_t* colours, int count, std::uint32_t tint) {
    const Lanes lanes = Wide(Four(tint));
    for (int i = 0; i < count; i += 4)
        Store(Narrow(Product(Wide(Load(colours + i)), lanes)), colours + i);
}

// From one tint at the first pixel of a row to another at its last. The colours are a part of that row, and
// begin after so many pixels.
void TintSloping(std::uint32_t* colours, int count, Tint first, Tint last, int length, int skipped) {
    // In 65536ths, of which the upper half is a lane.
    using Fine = std::int32_t __attribute__((ext_vector_type(4)));
    const auto upperHalves = [](Fine a, Fine b) {
        return __builtin_shufflevector(std::bit_cast<HalfLanes>(a), std::bit_cast<HalfLanes>(b), 1, 3, 5, 7,
                                       9, 11, 13, 15);
    };
    const auto steps = static_cast<float>(std::max(length - 1, 1));
    const Fine step = __builtin_convertvector((last - first) * (65536 / steps), Fine);
    Fine tint = __builtin_convertvector((first + 0.5f) * 65536, Fine) + step * skipped;
    for (int i = 0; i < count; i += 4) {
        const Lanes tints =
            Joined(upperHalves(tint, tint + step), upperHalves(tint + step * 2, tint + step * 3));
        Store(Narrow(Product(Wide(Load(colours + i)), tints)), colours + i);
        tint += step * 4;
    }
}

Four CoveredBy(Four under, Four over) {
    if (__builtin_reduce_or(over) == 0)
        return under;
    if (__builtin_reduce_and(over) >> 24 == 0xFF)
        return over;
    const Lanes added = Wide(over);
    const Lanes left =
        255 - __builtin_shufflevector(added, added, 3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15);
    return Narrow(added + Product(Wide(under), left));
}

Four LitBy(Four under, Four over) {
    return Narrow(__builtin_elementwise_min(Wide(under) + Wide(over & 0x00FFFFFF), Lanes(255)));
}

// Where the count is below four, more colours are read, but not needed.
template <class Mix> void MixInto(std::uint32_t* to, const std::uint32_t* colours, int count, Mix mix) {
    if (count < 4) {
        std::uint32_t few[4] = {};
        for (int i = 0; i < count; ++i)
            few[i] = to[i];
        Store(mix(Load(few), Load(colours)), few);
        for (int i = 0; i < count; ++i)
            to[i] = few[i];
        return;
    }
    // The last four may share some with those before them.
    const Four last = mix(Load(to + count - 4), Load(colours + count - 4));
    for (int i = 0; i < count - 4; i += 4)
        Store(mix(Load(to + i), Load(colours + i)), to + i);
    Store(last, to + count - 4);
}

} // namespace

#pragma clang diagnostic pop
#pragma clang attribute pop

std::uint32_t Premultiplied(std::uint32_t straight) {
    const std::uint32_t alpha = straight >> 24;
    return alpha == 255 ? straight : Scaled(straight | 0xFF000000, alpha);
}

void Premultiply(std::span<const std::uint32_t> straight, std::uint32_t* result) {
    std::ranges::transform(straight, result, [](std::uint32_t pixel) { return Premultiplied(pixel); });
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
    Pixmap pixmap{image.Width, image.Height, std::vector<std::uint32_t>(image.Pixels.size())};
    Premultiply(image.Pixels, pixmap.Pixels.data());
    return pixmap;
}

Pixmap Halved(const Pixmap& picture) {
    Pixmap half{std::max(picture.Width / 2, 1), std::max(picture.Height / 2, 1), {}};
    half.Pixels.resize(static_cast<std::size_t>(half.Width) * half.Height);
    const auto mean = [](std::uint32_t a, std::uint32_t b) { return (a & b) + ((a ^ b) >> 1 & 0x7F7F7F7F); };
    const std::size_t width = half.Width;
    const std::size_t right = picture.Width > 1 ? 1 : 0;
    for (int y = 0; y < half.Height; ++y) {
        const std::uint32_t* const upper = &picture.Pixels[static_cast<std::size_t>(y) * 2 * picture.Width];
        const std::uint32_t* const lower = picture.Height > 1 ? upper + picture.Width : upper;
        std::uint32_t* const row = &half.Pixels[y * width];
        for (std::size_t x = 0; x < width; ++x)
            row[x] = mean(mean(upper[x * 2], upper[x * 2 + right]), mean(lower[x * 2], lower[x * 2 + right]));
    }
    return half;
}

float DoubleArea(const RasterCorner& a, const RasterCorner& b, const RasterCorner& c) {
    const Vec2 ab = b.Place - a.Place;
    const Vec2 ac = c.Place - a.Place;
    return ab.x * ac.y - ac.x * ab.y;
}

PixelBox TexelsIn(const PixelBox& box, const RasterShape& shape, const Pixmap& picture) {
    const auto& [a, b, c, d] = shape;
    const PixelBox whole{0, 0, picture.Width, picture.Height};
    if (const auto shift = ExactShift(shape))
        return Common({box.Left + shift->x, box.Top + shift->y, box.Right + shift->x, box.Bottom + shift->y},
                      whole);
    if (a.Place + c.Place != b.Place + d.Place || a.Texel + c.Texel != b.Texel + d.Texel)
        return whole;
    const float doubleArea = DoubleArea(a, b, c);
    const Vec2 low(box.Left, box.Top), high(box.Right, box.Bottom);
    const Vec2 middle = (low + high) / 2.0f, half = (high - low) / 2.0f;
    const auto range = [&](const Slope& slope, int side) {
        constexpr float filtered = 1;
        const float at = slope.At(middle.x, middle.y);
        const float reach = std::abs(slope.PerX) * half.x + std::abs(slope.PerY) * half.y + filtered;
        const auto inside = [&](float texel) {
            return static_cast<int>(std::clamp(texel, 0.0f, static_cast<float>(side - 1)));
        };
        return std::pair(inside(at - reach), inside(at + reach) + 1);
    };
    const auto [left, right] = range(Slope(shape, doubleArea, a.Texel.x, b.Texel.x, c.Texel.x), whole.Right);
    const auto [top, bottom] = range(Slope(shape, doubleArea, a.Texel.y, b.Texel.y, c.Texel.y), whole.Bottom);
    return {left, top, right, bottom};
}

// Compiled twice: processors with wide registers draw the same pixels faster.
// The choice is made before the thread sanitizer is ready for it.
#if defined(__x86_64__) && !__has_feature(thread_sanitizer)
__attribute__((target_clones("arch=x86-64-v3", "default"), flatten))
#endif
void Raster::Draw(const RasterShape& shape, const RasterBrush& brush, Pixmap& canvas,
                  const PixelBox& window) {
    const auto& [a, b, c, d] = shape;
    const auto& [picture, clip, blend] = brush;
    const auto exact = picture ? ExactShift(shape) : std::nullopt;
    float enlarged = 0;
    if (picture && picture->IsPixelArt && !exact) {
        const Slope u(shape, DoubleArea(a, b, c), a.Texel.x, b.Texel.x, c.Texel.x);
        enlarged = 1 / std::max(std::hypot(u.PerX, u.PerY), 0.01f);
    }
    const bool evenTint = a.Tint == b.Tint && b.Tint == c.Tint && c.Tint == d.Tint;
    const Side sides[] = {{a, b}, {b, c}, {c, d}, {d, a}};

    const PixelBox seen = Common(clip, window);
    const auto [highest, lowest] = std::minmax({a.Place.y, b.Place.y, c.Place.y, d.Place.y});
    const int top = static_cast<int>(std::max(std::ceil(highest - 0.5f), static_cast<float>(seen.Top)));
    const int bottom = static_cast<int>(std::min(std::ceil(lowest - 0.5f), static_cast<float>(seen.Bottom)));
    const bool isUpright = IsUpright(shape);
    std::optional<Reach> reach;
    std::optional<Walk> walk;
    for (int y = top; y < bottom; ++y) {
        const float middle = static_cast<float>(y) + 0.5f;
        if (!isUpright || !reach)
            reach = ReachAt(middle, sides, clip);
        if (!reach)
            continue;
        const auto& [one, other, left, right, first, end] = *reach;
        const int start = std::max(first, seen.Left);
        const int length = std::min(end, seen.Right) - start;
        if (length <= 0)
            continue;

        std::uint32_t* const place = &canvas.Pixels[static_cast<std::size_t>(y) * canvas.Width + start];
        if (exact && blend == Blend::Solid && evenTint && a.Tint == 0xFFFFFFFF) {
            FetchExact(*picture, start + exact->x, y + exact->y, {place, static_cast<std::size_t>(length)});
            continue;
        }
        if (std::ssize(colours) < length + 3)
            colours.resize(length + 3);
        const std::span row(colours.data(), static_cast<std::size_t>(length));
        const float x = static_cast<float>(first) + 0.5f;
        const float perX = 1 / (right - left);
        if (!picture) {
            std::ranges::fill(row, 0xFFFFFFFF);
        } else if (exact) {
            FetchExact(*picture, start + exact->x, y + exact->y, row);
        } else {
            const Vec2 from = one->TexelAt(middle);
            if (isUpright && walk) {
                walk->SetV(from.y);
            } else {
                const Vec2 step = (other->TexelAt(middle) - from) * perX;
                walk = Walk(from + step * (x - left), step).After(start - first);
            }
            if (enlarged > 1)
                FetchSmooth(*picture, *walk, SharpBlend{static_cast<int>(enlarged * 256)}, row, blended);
            else
                FetchSmooth(*picture, *walk, EvenBlend(), row, blended);
        }

        if (!evenTint) {
            const Tint from = one->TintAt(middle);
            const Tint step = (other->TintAt(middle) - from) * perX;
            const auto tintAt = [&](float x) {
                return __builtin_elementwise_min(__builtin_elementwise_max(from + step * (x - left), Tint(0)),
                                                 Tint(255));
            };
            TintSloping(row.data(), length, tintAt(x), tintAt(static_cast<float>(end) - 0.5f), end - first,
                        start - first);
        } else if (a.Tint != 0xFFFFFFFF) {
            TintEvenly(row.data(), length, a.Tint);
        }
        switch (blend) {
        case Blend::Mix: MixInto(place, row.data(), length, CoveredBy); break;
        case Blend::Add: MixInto(place, row.data(), length, LitBy); break;
        case Blend::Solid: std::memcpy(place, row.data(), row.size_bytes()); break;
        }
    }
}

} // namespace engine
