#include "engine/ui/PictureWidget.h"
#include "engine/ui/Root.h"
#include "tests/engine/world/WorldFixture.h"

#include <gmock/gmock.h>

namespace engine {

namespace {

constexpr Colour red{1, 0, 0, 1};
constexpr Colour green{0, 1, 0, 1};
constexpr Colour blue{0, 0, 1, 1};
constexpr Vec2 middle{0.5f, 0.5f};

} // namespace

class Cameras : public WorldFixture {};

TEST_F(Cameras, LeadFromTheWorldToTheScreenAndBack) {
    Camera& camera = PutCamera({3, 2, -7});
    camera.Owner().SetEulerAngles({20, 340, 0});
    for (const bool isOrthographic : {true, false}) {
        camera.IsOrthographic = isOrthographic;
        const Vec3 ahead = camera.Owner().Position() + camera.Owner().Forward() * 5.0f;
        const Vec3 seen = camera.ToScreen(ahead);
        EXPECT_NEAR(seen.x, 45, 0.01);
        EXPECT_NEAR(seen.y, 80, 0.01);
        EXPECT_NEAR(seen.z, 5, 0.001);
        EXPECT_GT(camera.ToViewport(ahead + Vec3(0, 1, 0)).y, 0.5f);

        const Vec3 point{2, 1, 4};
        const Vec3 back = camera.FromScreen(camera.ToScreen(point));
        EXPECT_LT(glm::length(back - point), 0.001f);
        const Ray ray = camera.RayThrough(Vec2(camera.ToViewport(point)));
        EXPECT_LT(glm::length(glm::cross(point - ray.Start, ray.Direction)), 0.001f);
    }
}

TEST_F(Cameras, KnowWhatMayBeSeen) {
    Camera& camera = PutCamera();
    for (const bool isOrthographic : {true, false}) {
        camera.IsOrthographic = isOrthographic;
        const View view = camera.View();
        // At 10 units from the eye the picture ends at a height of 5, or of 5.77 where it widens.
        const float top = isOrthographic ? 5 : 5.77f;
        EXPECT_TRUE(view.Sees({0, top + 0.9f, -10}, 1));
        EXPECT_FALSE(view.Sees({0, top + 1.3f, -10}, 1));
        EXPECT_TRUE(view.Sees({0, 0, -20.5f}, 1)); // around the eye
        EXPECT_FALSE(view.Sees({0, 0, -22}, 1));
    }
}

TEST_F(Cameras, DrawTheirLayersOneOverTheOther) {
    PutTile({0, 0, 0}, red, 3);
    PutTile({0, 0, 5}, green, 4); // farther away, but its camera comes later
    Camera& later = PutCamera();
    later.Order = 2;
    later.Layers = 1 << 4;
    later.Clears = false;
    Camera& first = PutCamera();
    first.Order = 1;
    first.Layers = 1 << 3;
    EXPECT_EQ(HueAt(middle), 'G');
    EXPECT_EQ(EnabledCameras().front().Get(), &first);
    later.Owner().SetActive(false);
    EXPECT_EQ(HueAt(middle), 'R');
}

TEST_F(Cameras, NearThingsCoverFarOnesWhateverCameFirst) {
    PutCamera();
    PutTile({0, 0, 0}, red);
    Prop& moving = PutTile({0, 0, 5}, blue);
    EXPECT_EQ(HueAt(middle), 'R');
    moving.Owner().SetPosition({0, 0, -5});
    EXPECT_EQ(HueAt(middle), 'B');
    moving.SetEnabled(false);
    EXPECT_EQ(HueAt(middle), 'R');
}

TEST_F(Cameras, WhatStandsOnARugCoversItAlsoAtItsFarEnd) {
    PutCamera({0, 20, -20}).Owner().SetEulerAngles({45, 0, 0});
    Prop& rug = PutTile({0, 0, 0}, red);
    rug.Way = PropWay::Lying;
    rug.Height = 8;
    rug.Layer = PaintLayer::Fittings;
    PutTile({0, 0, 3}, blue).Layer = PaintLayer::Fittings;
    EXPECT_EQ(HueAt({0.5f, 0.71f}), 'B');
    EXPECT_EQ(HueAt(middle), 'R');
}

TEST_F(Cameras, DrawIntoPicturesThatTheInterfaceShows) {
    Camera& camera = PutCamera();
    const auto picture = std::make_shared<const CameraPicture>(20, 20);
    camera.Target = picture;
    camera.Background = green;
    PutTile({0, 0, 0}, red);
    EXPECT_EQ(camera.Size(), Vec2(20, 20));
    Instantiate(camera.Owner());   // draws there too
    EXPECT_EQ(HueAt(middle), ' '); // not on the screen

    Object& root = Object::Make("Root");
    root.Add<Root>();
    Object& object = Object::Make("picture", root);
    PictureWidget& widget = object.Add<PictureWidget>();
    widget.Size = {720, 720};
    widget.Picture = picture;
    EXPECT_EQ(HueAt(middle), 'R');
    EXPECT_EQ(HueAt({0.1f, 0.5f}), 'G');
    EXPECT_EQ(HueAt({0.5f, 0.95f}), ' ');

    // More samples show the same.
    widget.Picture = camera.Target = std::make_shared<const CameraPicture>(20, 20, 4);
    EXPECT_EQ(camera.Target->Canvas->Width, 40);
    EXPECT_EQ(camera.Size(), Vec2(20, 20));
    EXPECT_EQ(HueAt(middle), 'R');
    EXPECT_EQ(HueAt({0.1f, 0.5f}), 'G');
}

TEST_F(Cameras, ShakeAndBlurWithoutMoving) {
    Camera& camera = PutCamera();
    camera.Background = {0, 0, 0, 1};
    PutTile({0, 0, 0}, red);
    camera.Shake = {0, 4, 0};
    EXPECT_EQ(HueAt(middle), ' ');
    EXPECT_EQ(HueAt({0.5f, 0.1f}), 'R');
    camera.Shake = {0, 0, 0};
    const Vec2 beside{0.5f, 0.5f + 1.1f / 10};
    EXPECT_LT(Seen(beside).R, 0.01f);
    camera.Blur = 1;
    EXPECT_GT(Seen(beside).R, 0.05f);
}

} // namespace engine
