#include "engine/ui/text/GlyphPicture.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

using Bytes = std::vector<std::uint8_t>;

TEST(GlyphPictures, FollowThePenByPartsOfAPixel) {
    const GlyphPicture bar{-2, 5, 4, 1, Bytes(4, 200)}; // one pixel wide, half of it before the pen
    const std::pair<int, Bytes> expected[] = {{-1, {100, 100}}, {-1, {50, 150}}, {0, {200}}, {0, {150, 50}}};
    for (int place = 0; place < penPlaces; ++place) {
        const GlyphPicture glyph = AtPenPlace(bar, place);
        EXPECT_EQ(std::pair(glyph.Left, glyph.Coverage), expected[place]) << place;
    }
}

TEST(GlyphPictures, GrowByTheirOutlineOnEverySide) {
    const GlyphPicture grown = Outlined({3, 7, 1, 1, {255}}, 1.5f);
    EXPECT_EQ(std::tuple(grown.Left, grown.Top, grown.Width, grown.Height), std::tuple(1, 9, 5, 5));
    // clang-format off
    EXPECT_EQ(grown.Coverage, (Bytes{  0,  68, 128,  68,   0,
                                      68, 255, 255, 255,  68,
                                     128, 255, 255, 255, 128,
                                      68, 255, 255, 255,  68,
                                       0,  68, 128,  68,   0}));
    // clang-format on
    EXPECT_TRUE(Outlined(AtPenPlace({}, 1), 2).Coverage.empty()); // a blank
}

} // namespace
} // namespace engine
