/*
 * Checks small helpers that have little to do with one another: keeping points within a room,
 * finding children by path, shifting depths, turning world places into picture places, and
 * colouring the names of difficulties.
 */
#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "tests/support/EngineFixture.h"
#include "ui/procedures/CommonProcedure.h"
#include "ui/procedures/UiProcedure.h"
#include "ui/texts/DifficultyUIColorProcedure.h"

namespace inn {

class Procedures : public EngineFixture {};

TEST_F(Procedures, PointsSlideBackIntoTheirRoom) {
    const Vec3 level{10, 0, 0};
    struct Case {
        Vec3 Point, Direction, Inside;
    };
    // For a level at x = 10 the results fit a room that ends at x = 16 and z = 11. A point outside
    // goes back along its direction: 18 is 2 too far, so z also loses 2. In the last case the
    // direction has no x, so x alone is brought back to 16.
    for (const auto& [point, direction, inside] :
         {Case{{12, 3, 5}, {1, 0, 1}, {12, 3, 5}}, Case{{18, 0, 7}, {1, 0, 1}, {16, 0, 5}},
          Case{{12, 0, 13}, {1, 0, 2}, {11, 0, 11}}, Case{{18, 0, 7}, {0, 0, 1}, {16, 0, 7}}})
        EXPECT_EQ(CommonProcedure::TowardInsideWall(point, direction, level), inside);
}

TEST_F(Procedures, ChildrenAreFoundByTheirPath) {
    Object& root = Object::Make("root");
    Object& left = Object::Make("left", root);
    Object& hand = Object::Make("hand", left);
    const auto find = [&](std::initializer_list<std::string_view> names) {
        return CommonProcedure::FindChildByNameRecursively(names, root);
    };
    // The path starts below the root. Where a later name is missing, the last object found is the
    // answer; where the first is missing, there is none.
    EXPECT_EQ(find({"left", "hand"}), &hand);
    EXPECT_EQ(find({"left", "foot"}), &left);
    EXPECT_EQ(find({"right", "hand"}), nullptr);
    EXPECT_EQ(find({"root"}), nullptr);
}

TEST_F(Procedures, WidgetsMoveForwardTogether) {
    Object& box = Object::Make("box");
    auto& sprite = box.Add<Sprite>();
    auto& label = Object::Make("label", box).Add<Label>();
    sprite.Depth = 3;
    label.Depth = 5;
    UiProcedure::ChangeDepthRelatively(box, 10);
    EXPECT_EQ(sprite.Depth, 13);
    EXPECT_EQ(label.Depth, 15);
}

TEST_F(Procedures, TheWorldsPictureBeginsInItsMiddle) {
    auto& camera = Object::Make("camera").Add<Camera>();
    camera.IsOrthographic = true;
    const auto place = [&](Vec3 world) {
        return UiProcedure::WorldToMainRenderTextureRelative(world, camera);
    };
    // Places are measured from the middle of the picture, and 5 world units up are 640 picture
    // units. The ray below counts from the bottom instead, so 1280 is the top edge and again gives
    // y = 5. Without a camera the result is zero.
    EXPECT_EQ(place({0, 0, 3}), Vec3(0));
    EXPECT_EQ(place({0, 5, 3}), Vec3(0, 640, 0));
    EXPECT_EQ(UiProcedure::WorldToMainRenderTextureRelative({1, 1, 1}, nullptr), Vec3(0));
    EXPECT_EQ(UiProcedure::CreateRayForMainRenderTexture({360, 1280}, camera).Start.y, 5);
}

TEST_F(Procedures, DifficultiesHaveColours) {
    SpecManagers specs;
    specs.DifficultyLang = std::make_shared<LangSpecManager>("LangSpecDifficulty_Data");
    const auto name = [](int difficulty) {
        return DifficultyUIColorProcedure::GetColoredMessageByDifficulty(
            static_cast<DifficultyType>(difficulty));
    };
    EXPECT_EQ(name(3), "[FF0000]" + specs.DifficultyLang->FindByName("Hard") + "[-]");
    EXPECT_EQ(name(5), "");
}

} // namespace inn
