#include "engine/ui/text/GlyphPicture.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace engine {

GlyphPicture AtPenPlace(const GlyphPicture& wide, int place) {
    if (wide.Coverage.empty())
        return {};
    const int left = static_cast<int>(std::floor(static_cast<float>(wide.Left + place) / penPlaces));
    const int skipped = wide.Left + place - left * penPlaces; // columns of the first pixel
    GlyphPicture glyph{left, wide.Top, (skipped + wide.Width + penPlaces - 1) / penPlaces, wide.Height, {}};
    glyph.Coverage.resize(static_cast<std::size_t>(glyph.Width) * glyph.Height);
    std::vector<std::uint8_t> row(static_cast<std::size_t>(glyph.Width) * penPlaces);
    std::uint8_t* pixel = glyph.Coverage.data();
    for (auto from = wide.Coverage.begin(); from != wide.Coverage.end(); from += wide.Width) {
        std::copy_n(from, wide.Width, row.begin() + skipped);
        for (auto columns = row.begin(); columns != row.end(); columns += penPlaces)
            *pixel++ =
                static_cast<std::uint8_t>(std::accumulate(columns, columns + penPlaces, 0) / penPlaces);
    }
    return glyph;
}

// A pixel's coverage tells how far the glyph's edge reaches into it. Each passes that on to those around it,
// more by the outline's width and less by their distance.
GlyphPicture Outlined(const GlyphPicture& glyph, float outline) {
    if (glyph.Coverage.empty() || outline <= 0)
        return glyph;
    constexpr float full = 255;
    constexpr std::int16_t uncovered = -1000; // stays below zero, whatever is added
    const int reach = static_cast<int>(std::ceil(outline));
    GlyphPicture grown{glyph.Left - reach, glyph.Top + reach, glyph.Width + 2 * reach,
                       glyph.Height + 2 * reach};

    // In rows of the new width, so that a step in any direction is one shift of the whole.
    std::vector<std::int16_t> from(static_cast<std::size_t>(grown.Width) * glyph.Height, uncovered);
    for (int y = 0; y < glyph.Height; ++y)
        for (int x = 0; x < glyph.Width; ++x)
            if (const std::uint8_t coverage = glyph.Coverage[y * glyph.Width + x])
                from[y * grown.Width + x] = coverage;
    from.resize(from.size() - 2 * reach);

    std::vector<std::int16_t> covered(static_cast<std::size_t>(grown.Width) * grown.Height);
    for (int y = -reach; y <= reach; ++y) {
        for (int x = -reach; x <= reach; ++x) {
            const float distance = std::sqrt(static_cast<float>(x * x + y * y));
            const auto more = static_cast<std::int16_t>(std::clamp(outline - distance, -1.0f, 1.0f) * full);
            std::int16_t* const to = &covered[(y + reach) * grown.Width + x + reach];
            for (std::size_t i = 0; i < from.size(); ++i)
                to[i] = std::max(to[i], static_cast<std::int16_t>(from[i] + more));
        }
    }
    grown.Coverage.resize(covered.size());
    std::ranges::transform(covered, grown.Coverage.begin(), [](std::int16_t coverage) {
        return static_cast<std::uint8_t>(std::min<std::int16_t>(coverage, 255));
    });
    return grown;
}

} // namespace engine
