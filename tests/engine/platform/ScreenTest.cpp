#include "engine/platform/PixelUnits.h"
#include "engine/platform/Screens.h"
#include "engine/platform/software/PictureScreen.h"

#include <gtest/gtest.h>

#include <random>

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

TEST(PixelBoxes, ThatLieApartShareAnEmptyBox) {
    const PixelBox none = Common({0, 0, 4, 4}, {6, 8, 9, 9});
    EXPECT_TRUE(none.Left == none.Right && none.Top == none.Bottom);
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

TEST(PictureScreen, ShowsEachPictureAsItWasWhenItWasDrawn) {
    const auto screen = MakePictureScreen(8, 8);
    const auto page = screen->Upload({2, 2, {red, red, red, red}});
    const auto target = screen->MakeTarget(2, 2);
    const auto fill = [&](Colour colour) {
        screen->SetTarget(target.get());
        screen->Clear(colour);
        screen->SetTarget(nullptr);
    };
    fill({1, 0, 0, 1});
    screen->Clear({0, 0, 0, 1});
    DrawRect(*screen, page.get(), {{0, 0}, {4, 4}}, 0xFFFFFFFF);
    DrawRect(*screen, target.get(), {{4, 0}, {8, 4}}, 0xFFFFFFFF);
    screen->Update(*page, {2, 2, {green, green, green, green}}, 0, 0);
    fill({0, 1, 0, 1});
    DrawRect(*screen, page.get(), {{0, 4}, {4, 8}}, 0xFFFFFFFF);
    DrawRect(*screen, target.get(), {{4, 4}, {8, 8}}, 0xFFFFFFFF);
    screen->Present();
    const Image image = screen->Read();
    for (const int x : {1, 6}) {
        EXPECT_EQ(PixelAt(image, x, 6), red);
        EXPECT_EQ(PixelAt(image, x, 1), green);
    }
}

TEST(PictureScreen, AnUpdateCoversWhatWasDrawnBefore) {
    const auto screen = MakePictureScreen(2, 1);
    const auto target = screen->MakeTarget(2, 1);
    screen->SetTarget(target.get());
    screen->Clear({1, 0, 0, 1});
    screen->Update(*target, {1, 1, {green}}, 1, 0);
    screen->SetTarget(nullptr);
    DrawRect(*screen, target.get(), {{0, 0}, {2, 1}}, 0xFFFFFFFF);
    screen->Present();
    EXPECT_EQ(screen->Read().Pixels, (std::vector{red, green}));
}

// It draws only what has changed, on several threads, and must not show that.
TEST(PictureScreen, AFrameDoesNotDependOnThoseBefore) {
    struct Sprite {
        float Left, Bottom, Width, Height;
        float End; // of its clip, on the right
        std::uint32_t Tint;
        bool IsOnTarget;
    };
    struct Show {
        explicit Show(int threads) : Where(std::make_unique<PictureScreen>(200, 200, threads)) {}
        std::unique_ptr<Screen> Where;
        std::shared_ptr<Surface> Target = Where->MakeTarget(130, 150);
        std::shared_ptr<Surface> Page = Where->Upload({70, 40, {}});

        Image Of(std::span<const Sprite> sprites, std::uint32_t dot, float right) {
            Where->Update(*Page, {1, 1, {dot}}, 35, 20);
            for (const bool isOnTarget : {true, false}) {
                Where->SetTarget(isOnTarget ? Target.get() : nullptr);
                Where->Clear({0, 0, 0, 1});
                if (!isOnTarget)
                    DrawRect(*Where, Target.get(), {{10, 20}, {right, 170}}, 0xFFFFFFFF, Blend::Solid);
                for (const auto& [left, bottom, width, height, end, tint, own] : sprites)
                    if (own == isOnTarget) {
                        Where->SetClip(Rect{{0, 0}, {end, 200}});
                        DrawRect(*Where, width > 20 ? Page.get() : nullptr,
                                 {{left, bottom}, {left + width, bottom + height}}, tint);
                    }
            }
            Where->Present();
            return Where->Read();
        }
    };
    std::mt19937 random(1);
    const auto upTo = [&](unsigned end) { return static_cast<float>(random() % end); };
    std::vector<Sprite> sprites(12);
    Show lasting(3);
    for (int frame = 0; frame < 50; ++frame) {
        Sprite& changed = sprites[random() % sprites.size()];
        if (frame % 2 == 0)
            changed = {upTo(220) - 20,          upTo(220) - 20,   upTo(40) + 0.5f, upTo(60), 200,
                       std::uint32_t(random()), random() % 2 == 0};
        else
            changed.End = changed.Left + upTo(40);
        const std::uint32_t dot = 0xFF000000 | (frame / 5 * 25);
        const float right = frame / 10 % 2 ? 190 : 140; // the target is stretched, or shown pixel by pixel
        ASSERT_EQ(lasting.Of(sprites, dot, right).Pixels, Show(1).Of(sprites, dot, right).Pixels) << frame;
    }
}

// As a window does that copies the frame.
struct Watched : PictureScreen {
    using PictureScreen::Frame, PictureScreen::PictureScreen;
};

TEST(PictureScreen, NamesWhatHasChangedSinceSomebodyLooked) {
    Watched screen(200, 200);
    std::vector<std::uint64_t> seen;
    const auto page = screen.Upload({200, 200, {}}); // drawn in two halves, the left one lower
    const auto changes = [&](float left) {
        screen.Clear({0, 0, 0, 1});
        DrawRect(screen, nullptr, {{left, 190}, {left + 5, 195}}, red);
        for (const float x : {0.0f, 0.5f}) {
            const Vec2 low(x * 200, x * 100), high = low + Vec2(100, 50);
            const Vertex corners[] = {{low, {x, 1}, ~0u},
                                      {{high.x, low.y}, {x + 0.5f, 1}, ~0u},
                                      {high, {x + 0.5f, 0}, ~0u},
                                      {{low.x, high.y}, {x, 0}, ~0u}};
            screen.Draw(page.get(), corners, std::array{0, 1, 2, 0, 2, 3}, Blend::Mix);
        }
        screen.Present();
        return screen.Frame().ChangesSince(seen);
    };
    const auto isIn = [](const std::vector<PixelBox>& boxes, int x, int y) {
        return std::ranges::any_of(boxes, [&](const PixelBox& box) {
            return box.Left <= x && x < box.Right && box.Top <= y && y < box.Bottom;
        });
    };
    changes(3);
    EXPECT_TRUE(changes(3).empty());
    const auto moved = changes(150);
    EXPECT_TRUE(isIn(moved, 3, 7) && isIn(moved, 152, 7));
    EXPECT_FALSE(isIn(moved, 100, 7) || isIn(moved, 3, 100));
    screen.Update(*page, {1, 1, {red}}, 190, 20);
    const auto updated = changes(150);
    EXPECT_TRUE(isIn(updated, 190, 105));
    EXPECT_FALSE(isIn(updated, 10, 155) || isIn(updated, 152, 7));
    seen.clear();
    EXPECT_TRUE(isIn(changes(150), 199, 199));
}

TEST(PictureScreen, ChangesNoMoreThanThePictureThatFillsIt) {
    Watched screen(300, 200);
    const auto view = screen.MakeTarget(300, 200);
    std::vector<std::uint64_t> seen;
    const auto changes = [&](std::uint32_t tint) {
        screen.SetTarget(view.get());
        screen.Clear({0, 0, 0, 1});
        DrawRect(screen, nullptr, {{130, 110}, {140, 120}}, tint);
        screen.SetTarget(nullptr);
        DrawRect(screen, view.get(), {{0, 0}, {300, 200}}, ~0u, Blend::Solid);
        screen.Present();
        return screen.Frame().ChangesSince(seen);
    };
    changes(red);
    const auto changed = changes(green);
    ASSERT_EQ(changed.size(), 1u);
    EXPECT_LT((changed[0].Right - changed[0].Left) * (changed[0].Bottom - changed[0].Top), 50 * 50);
}

} // namespace
} // namespace engine
