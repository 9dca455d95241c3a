/*
 * Casts rays and screen points into a small world of colliders and compares the objects hit,
 * nearest first. Put returns the new collider itself, so a test can still size it in the same
 * statement, and Names reduces hits to object names so that their order can be matched. The screen
 * tests place cameras first, because a pixel leads to a ray through a camera.
 */
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Root.h"
#include "engine/world/Collider.h"
#include "tests/engine/world/WorldFixture.h"

#include <gmock/gmock.h>

namespace engine {

using testing::ElementsAre;
using testing::IsEmpty;

class Picking : public WorldFixture {
protected:
    template <class Shape> Shape& Put(std::string_view name, Vec3 place) {
        Object& object = Object::Make(name);
        object.SetPosition(place);
        return object.Add<Shape>();
    }
    static std::vector<std::string> Names(const std::vector<Hit>& hits) {
        std::vector<std::string> names;
        for (const Hit& hit : hits)
            names.push_back(hit.Object()->Name());
        return names;
    }
};

TEST_F(Picking, FindsAllAlongARayTheNearestFirst) {
    Put<SphereCollider>("ball", {0, 0, 9});
    Put<BoxCollider>("box", {0, 0, 6}).Size = {2, 2, 2};
    Put<CapsuleCollider>("person", {0, -0.9f, 3});
    Put<BoxCollider>("aside", {5, 0, 4});
    Put<BoxCollider>("behind", {0, 0, -4});
    // It would be the nearest hit at z = 1 if inactive objects were counted.
    Object& hidden = Put<BoxCollider>("hidden", {0, 0, 1}).Owner();
    hidden.SetActive(false);

    const Ray ray{{0, 0, 0}, {0, 0, 1}};
    const auto hits = HitsAlong(ray);
    EXPECT_THAT(Names(hits), ElementsAre("person", "box", "ball"));
    // The middle is at z = 6 and the box is 2 deep, so its front face is at 5, beyond the limit of
    // 4 used below.
    EXPECT_FLOAT_EQ(hits[1].Distance, 5);
    EXPECT_EQ(hits[1].Point, Vec3(0, 0, 5));
    EXPECT_THAT(Names(HitsAlong(ray, 4)), ElementsAre("person"));
}

TEST_F(Picking, FollowsTheirObjectsThroughTurnsAndScales) {
    Object& parent = Object::Make("parent");
    parent.SetLocalScale({2, 2, 2});
    parent.SetEulerAngles({0, 90, 0});
    Put<BoxCollider>("door", {0, 0, 0}).Size = {1, 1, 0.1f}; // thin towards +z, now towards +x
    Find("door").SetParent(parent, Attach::ZeroPositionAndRotation);
    // With the parent's scale the door reaches from z = -1 to 1, so a ray at 0.9 meets it;
    // unscaled it would end at 0.5.
    EXPECT_THAT(HitsAlong({{-5, 0, 0.9f}, {1, 0, 0}}).size(), 1);
    // Turned, the door is 0.2 thick along x, so a ray at x = 0.5 passes it. Without the turn it
    // would hit.
    EXPECT_THAT(HitsAlong({{0.5f, 0, -5}, {0, 0, 1}}), IsEmpty());
}

TEST_F(Picking, StartsAtTheUppermostCameraOfTheScreen) {
    PutCamera();
    Camera& upper = PutCamera({100, 0, -20});
    upper.Order = 1;
    Put<BoxCollider>("low", {0, 0, 0});
    Put<BoxCollider>("high", {102, 3, 0});
    // The screen's 160 pixels show 10 units, 16 pixels each: 32 right and 48 up are 2 and 3 units
    // from the upper camera, which is (102, 3).
    EXPECT_THAT(Names(HitsAtScreen({45 + 32, 80 + 48})), ElementsAre("high"));
    upper.SetEnabled(false);
    EXPECT_THAT(Names(HitsAtScreen({45, 80})), ElementsAre("low"));
}

TEST_F(Picking, GoesThroughTheWidgetThatShowsALiftedCamera) {
    Camera& camera = PutCamera();
    camera.IsOrthographic = false;
    camera.Lift = 0.5f;
    camera.Target = std::make_shared<const CameraPicture>(40, 40);
    Object& root = Object::Make("Root");
    root.Add<Root>();
    PictureWidget& view = Object::Make("View", root).Add<PictureWidget>();
    view.Picture = camera.Target;
    view.Size = {320, 320};
    view.Owner().SetLocalPosition({160, 400, 0}); // its middle is at the pixel (65, 130)
    Put<BoxCollider>("hero", {0, -4, 8});         // lifted to the height of the eye

    EXPECT_THAT(Names(HitsAtScreen({65, 130})), ElementsAre("hero"));
    // The widget covers 40 by 40 pixels around (65, 130), so the middle of the screen lies below
    // it and leads to no camera.
    EXPECT_THAT(HitsAtScreen({45, 80}), IsEmpty());
    EXPECT_TRUE(IsInReach("hero"));
}

} // namespace engine
