#include "engine/platform/Screens.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

constexpr std::uint32_t red = 0xFF0000FF;
constexpr std::uint32_t green = 0xFF00FF00;
constexpr std::uint32_t blue = 0xFFFF0000;
constexpr std::uint32_t black = 0xFF000000;

std::uint32_t PixelAt(const Image& image, int x, int yFromTop) {
    return image.Pixels[static_cast<std::size_t>(yFromTop) * image.Width + x];
}

void DrawRect(Screen& screen, const Surface* picture, Rect area, std::uint32_t tint,
              Blend blend = Blend::Mix) {
    const Vertex corners[] = {{{area.Min.x, area.Min.y}, {0, 1}, tint},
                              {{area.Max.x, area.Min.y}, {1, 1}, tint},
                              {{area.Max.x, area.Max.y}, {1, 0}, tint},
                              {{area.Min.x, area.Max.y}, {0, 0}, tint}};
    const int triangles[] = {0, 1, 2, 0, 2, 3};
    screen.Draw(picture, corners, triangles, blend);
}

TEST(PictureScreen, GrowsFromTheLowerLeftWithPicturesUpright) {
    const auto screen = MakePictureScreen(8, 8);
    const auto picture = screen->Upload({2, 2, {red, red, green, green}});
    screen->Clear({0, 0, 0, 1});
    DrawRect(*screen, picture.get(), {{0, 0}, {4, 4}}, 0xFFFFFFFF);
    screen->Present();
    const Image image = screen->Read();
    EXPECT_EQ(PixelAt(image, 0, 7), green);
    EXPECT_EQ(PixelAt(image, 3, 4), red);
    EXPECT_EQ(PixelAt(image, 0, 3), black);
    EXPECT_EQ(PixelAt(image, 4, 7), black);
}

TEST(PictureScreen, ClipsInTheSameDirectionAndMixesByAlpha) {
    const auto screen = MakePictureScreen(8, 8);
    screen->Clear({0, 0, 0, 1});
    screen->SetClip(Rect{{0, 0}, {8, 2}});
    DrawRect(*screen, nullptr, {{0, 0}, {8, 8}}, blue);
    screen->SetClip(std::nullopt);
    DrawRect(*screen, nullptr, {{0, 0}, {2, 8}}, 0x800000FF);
    DrawRect(*screen, nullptr, {{6, 0}, {8, 8}}, red, Blend::Add);
    screen->Present();
    const Image image = screen->Read();
    EXPECT_EQ(PixelAt(image, 4, 7), blue);
    EXPECT_EQ(PixelAt(image, 4, 5), black);
    EXPECT_NEAR(PixelAt(image, 0, 0) & 0xFF, 0x80, 2);
    EXPECT_EQ(PixelAt(image, 7, 7), red | blue);
}

TEST(PictureScreen, DrawsIntoATargetThatOutlivesIt) {
    auto screen = MakePictureScreen(8, 8);
    auto target = screen->MakeTarget(4, 2);
    screen->SetTarget(target.get());
    screen->Clear({0, 1, 0, 1});
    DrawRect(*screen, nullptr, {{0, 0}, {4, 1}}, red);
    screen->SetTarget(nullptr);
    screen->Clear({0, 0, 0, 1});
    DrawRect(*screen, target.get(), {{0, 0}, {4, 2}}, 0xFFFFFFFF);
    screen->Present();
    const Image image = screen->Read();
    EXPECT_EQ(PixelAt(image, 0, 7), red);
    EXPECT_EQ(PixelAt(image, 0, 6), green);
    screen.reset();
    target.reset();
}

} // namespace
} // namespace engine
