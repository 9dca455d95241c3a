/*
 * Draws rooms with tiles, lamps and projectors and checks single pixels, or the light computed at
 * a point. Put makes a room 3 units wide, high and deep, whose position is the middle of its floor
 * line, with white light that a test may replace. Each HueAt draws a new frame, so a change made
 * between two calls shows in the second.
 */
#include "engine/world/Room.h"
#include "engine/world/Projector.h"
#include "tests/engine/world/WorldFixture.h"

namespace engine {

class Rooms : public WorldFixture {
protected:
    Room& Put(Vec3 place) {
        Object& object = Object::Make("room");
        object.SetPosition(place);
        Room& room = object.Add<Room>();
        room.Size = {3, 3, 3};
        room.Light = {1, 1, 1, 1};
        return room;
    }
};

TEST_F(Rooms, HideWhatReachesBeyondTheirOpening) {
    PutCamera();
    Prop& tile = PutTile({1, 0.5f, 0}, {1, 0, 0, 1}); // from 0 to 2 units to the right
    // The view is 5.625 units wide, so this is 0.7 units right of the middle, within the wall at
    // 1.5; the next point, at 1.7, is past the wall but still on the tile.
    const Vec2 inside{0.5f + 0.7f / 5.625f, 0.55f};
    const Vec2 beyond{0.5f + 1.7f / 5.625f, 0.55f};
    EXPECT_EQ(HueAt(beyond), 'R');
    Put({0, -1, 0});
    EXPECT_EQ(HueAt(inside), 'R');
    EXPECT_EQ(HueAt(beyond), ' ');
    tile.Owner().SetPosition({1, 0.5f, -9}); // in front of the house
    EXPECT_EQ(HueAt(beyond), 'R');
}

TEST_F(Rooms, KeepTheirLightToThemselves) {
    Room& lit = Put({0, 0, 0});
    Room& dark = Put({0, 3.2f, 0});
    lit.Light = dark.Light = {0.2f, 0.2f, 0.2f, 1};
    Object& fire = Object::Make("fire");
    fire.SetPosition({0, 2, 0});
    fire.Add<Lamp>();
    EXPECT_GT(LightAt({0, 1, 0}, &lit).R, 0.5f);
    // The point is just 1.3 units above the fire, but in the other room, so it keeps exactly that
    // room's own light.
    EXPECT_EQ(LightAt({0, 3.3f, 0}, &dark), dark.Light);
    EXPECT_EQ(LightAt({9, 0, 0}, nullptr), Colour());
}

TEST_F(Rooms, ShowAProjectedPictureOnTheirFloorFromAnyHeight) {
    Camera& camera = PutCamera({0, 9, 0});
    camera.Owner().SetEulerAngles({90, 0, 0}); // down, with +z at the top of the picture
    Put({0, 1, 0});
    Object& object = Object::Make("mark");
    object.SetPosition({0, 2.5f, 0});
    Projector& mark = object.Add<Projector>();
    mark.Material().Set("_Color", Colour{0, 1, 0, 1});
    // Seen from above, 0.53 is 0.3 units ahead of the mark and 0.47 is 0.3 units behind it. The
    // mark hangs 1.5 units above the floor.
    EXPECT_EQ(HueAt({0.5f, 0.53f}), 'G');
    EXPECT_EQ(HueAt({0.5f, 0.47f}), 'G');
    mark.Material().Set("_Cutoff", 0.25f); // a quarter turn, ahead
    EXPECT_EQ(HueAt({0.5f, 0.53f}), 'G');
    EXPECT_EQ(HueAt({0.5f, 0.47f}), ' ');
}

TEST_F(Rooms, HoldWhatBelongsToTheirLevelEvenOutsideTheirWalls) {
    PutCamera();
    Object& level = Object::Make("level");
    Room& room = Put({0, -1, 0});
    room.Owner().SetParent(level);
    room.HoldsSiblings = true;
    Prop& leaving = PutTile({2, 0.5f, 0}, {1, 0, 0, 1});
    const Vec2 beyond{0.5f + 2 / 5.625f, 0.55f};
    // The tile's middle is 2 units to the right, outside the wall at 1.5, and nothing ties it to
    // the room yet.
    EXPECT_EQ(HueAt(beyond), 'R');
    // Now it shares the room's parent, and HoldsSiblings makes the room clip it wherever it
    // stands.
    leaving.Owner().SetParent(level);
    EXPECT_EQ(HueAt(beyond), ' ');
    room.Clips = false;
    EXPECT_EQ(HueAt(beyond), 'R');
}

} // namespace engine
