#include "engine/pictures/ImageFile.h"
#include "engine/platform/Screen.h"
#include "engine/world/Drawing.h"
#include "tests/support/EngineFixture.h"

#include <future>

namespace engine {
namespace {

Image Square(int side) { return {side, side, std::vector<std::uint32_t>(side * side, 0xFF0000FF)}; }

class PictureLoading : public EngineFixture {
protected:
    PictureLoading() : EngineFixture(Play::OwnContent, {.IsDrawn = true}) {}

    std::shared_ptr<Picture> Load(std::function<Image()> make) {
        const auto picture = std::make_shared<Picture>();
        drawing.Loader().Load(picture, drawing.Pages(), std::move(make));
        return picture;
    }

    Drawing& drawing = engine.Drawing();
};

TEST_F(PictureLoading, HoldsUpNoFrameButWhatTheWorldShowsIsThere) {
    drawing.Loader().StartThread();
    std::promise<void> gate, passed;
    const auto slow = Load([opened = gate.get_future().share()] { return opened.wait(), Square(8); });
    const auto ofTheWorld = Load([] { return Square(8); });
    Load([] { return Square(8); }); // nobody wants it any more
    const auto damaged = Load([] { return Image(); });
    const std::future<void> isPassed = passed.get_future();
    const auto last = Load([&] { return passed.set_value(), Square(8); });

    Frame();
    EXPECT_FALSE(slow->Page);
    EXPECT_TRUE(PlaceOf(*ofTheWorld).Page);

    gate.set_value();
    isPassed.wait();
    Advance(0.1); // busy frames put it off, but not for long
    EXPECT_TRUE(slow->Page && slow->IsOpaque);
    EXPECT_FALSE(damaged->Page);
    EXPECT_EQ(TakeReports().size(), 1u);
    EXPECT_TRUE(PlaceOf(*last).Page);
}

TEST_F(PictureLoading, IsPutOffByBusyFramesButNotForGood) {
    PictureLoader& loader = drawing.Loader();
    loader.StartThread();
    const auto picture = Load([] { return Square(8); });
    loader.AwaitThread(std::chrono::hours(1));
    for (const bool isThere : {false, false, true}) {
        loader.Step(std::chrono::milliseconds(20));
        EXPECT_EQ(picture->Page != nullptr, isThere);
    }
}

TEST_F(PictureLoading, GivesThePlaceOfOneThatIsGoneToTheNextOfItsSize) {
    const auto kept = Load([] { return Square(100); });
    const Vec2 vacated = Load([] { return Square(100); })->Uv.Min;
    EXPECT_NE(vacated, kept->Uv.Min);
    const auto smaller = Load([] { return Square(90); });
    EXPECT_NE(smaller->Uv.Min, vacated);
    EXPECT_EQ(Load([] { return Square(100); })->Uv.Min, vacated);
}

TEST(ImageMeasures, AreThoseOfTheDecodedFileOrNone) {
    const std::pair<std::string, bool> files[] = {
        {EncodePng({300, 2, std::vector<std::uint32_t>(600)}), true},
        {R"(<svg stroke-width="3" width="40" height="20" viewBox="0 0 4 2"></svg>)", true},
        {R"(<svg width="40.5" height="20"></svg>)", false},
        {R"(<svg viewBox="0 0 4 2"><rect width="4" height="2"/></svg>)", false},
        {"\x89PNG, cut off", false},
    };
    for (const auto& [bytes, isKnown] : files) {
        const std::optional<Image> size = MeasureImage(bytes);
        ASSERT_EQ(size.has_value(), isKnown) << bytes;
        if (size) {
            const Image image = DecodeImage(bytes);
            EXPECT_EQ(std::pair(size->Width, size->Height), std::pair(image.Width, image.Height));
        }
    }
    // A comment, then a frame of 1280 by 960.
    constexpr char jpeg[] = "\xFF\xD8\xFF\xFE\0\4hi\xFF\xC2\0\x11\x08\x03\xC0\x05\0";
    const Image size = MeasureImage({jpeg, sizeof jpeg - 1}).value();
    EXPECT_EQ(std::pair(size.Width, size.Height), std::pair(1280, 960));
    EXPECT_FALSE(MeasureImage({jpeg, sizeof jpeg - 2}));
}

} // namespace
} // namespace engine
