#include "engine/pictures/ImageEdits.h"
#include "engine/pictures/ImageFile.h"
#include "engine/pictures/Picture.h"
#include "tests/support/EngineFixture.h"

namespace engine {

class ArtNames : public EngineFixture {
protected:
    ArtNames() : EngineFixture(Play::OwnContent) {
        Content.Write("Art/a.json", R"({"Pictures": {
            "icon_*": {"File": "icons/*.png", "Size": 80},
            "icon_sword_*": "icons/sword.png",
            "icon_key": "icons/key.png",
            "icon_bottle": {"File": "icons/bottle.png", "Trim": true, "IsPixelArt": true},
            "icon_gone": {"File": "elsewhere/gone.png", "Size": 48}}})");
        Write("icons/sword", 10);
        Write("icons/key", 20);
        Write("icons/ring", 30);
        Write("loose/map", 40);
    }

    void Write(const std::string& name, int width) {
        Content.Write(name + ".png",
                      EncodePng({width, 5, std::vector<std::uint32_t>(width * 5u, 0xFFFFFFFF)}));
    }
    int WidthOf(std::string_view name) {
        const auto picture = Files().Load<Picture>(name);
        return picture ? picture->Width : 0;
    }
};

TEST_F(ArtNames, LeadToFilesByTheNameThatSaysMost) {
    Content.Write("Art/b.json", "not a mapping at all"); // is reported and spoils nothing else
    EXPECT_EQ(WidthOf("icon_key"), 20);
    EXPECT_EQ(TakeReports().size(), 1u);
    EXPECT_EQ(WidthOf("icon_sword_7"), 10);
    EXPECT_EQ(WidthOf("icon_ring"), 80); // the file of that name, at its size in the mapping
    EXPECT_EQ(WidthOf("loose/map"), 40); // a file of the game's own
}

TEST_F(ArtNames, AlwaysGiveTheSameFileToANameOfTheirOwn) {
    const int height = Files().Load<Picture>("icon_helmet")->Height; // tells the files apart
    for (int i = 0; i < 3; ++i) {
        Files().ReleaseUnused();
        EXPECT_EQ(Files().Load<Picture>("icon_helmet")->Height, height);
    }
}

TEST_F(ArtNames, LeaveTheShadowAwayWithItsFaintRim) {
    constexpr std::uint32_t rim = 0x05808888, shadow = 0x90101010, glow = 0x2020F020, bottle = 0xFFE0E0E0;
    Content.Write("icons/bottle.png", EncodePng({5, 1, {rim, shadow, glow, bottle, bottle}}));
    EXPECT_EQ(WidthOf("icon_bottle"), 3);
}

TEST_F(ArtNames, StandForAPlainTileWhereTheArtIsNotInstalled) {
    EXPECT_EQ(WidthOf("icon_gone"), 48);
    TakeReports();
    EXPECT_EQ(WidthOf("nothing"), 0);
    EXPECT_EQ(TakeReports().size(), 1u);
}

// Planks and tiles lie side by side, and nothing may show between them.
TEST(RefinedArt, ThatFillsItsCornersKeepsThem) {
    constexpr std::uint32_t wood = 0xFF336699;
    const Image fine = Doubled({3, 2, std::vector(6, wood)});
    EXPECT_EQ(fine.Pixels, std::vector(24, wood));
}

} // namespace engine
