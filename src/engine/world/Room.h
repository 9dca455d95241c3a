// A box with a floor and walls, open towards whoever looks in.
//
// What stands in a room is seen through its open side only and takes its light, so that rooms may
// lie above and beside one another like those of a doll's house.
#pragma once

#include "engine/world/Renderer.h"

#include <optional>

namespace engine {

class Room : public Renderer {
public:
    Vec3 Size{9, 6, 6};         // width, height, depth
    Vec3 Centre{0, 0, 0};       // of the floor, in the space of its object
    float Taper = 0;            // each side wall is so much nearer the middle at the back, as on a stage
    bool Clips = true;          // false: it only gives its light
    bool HoldsSiblings = false; // all below its parent belongs to it, also outside its walls

    // A side without a picture is open.
    std::shared_ptr<const Picture> Floor;
    std::shared_ptr<const Picture> Walls;
    std::shared_ptr<const Picture> SideWalls; // where they differ
    std::shared_ptr<const Picture> Ceiling;
    std::shared_ptr<const Picture> Panels; // along the foot of the walls
    float PanelHeight = 1.2f;
    std::shared_ptr<const Picture> Beams; // around the open side
    float BeamWidth = 0.25f;
    float PixelsInUnit = 64; // of all these pictures

    Colour Light{0.72f, 0.60f, 0.50f, 1}; // without lamps

    bool Contains(Vec3 world) const;
    // The open side in pixels of the camera; none where nothing is clipped.
    std::optional<Rect> Opening(const Painter& painter) const;

    void Paint(Painter& painter) const override;
    void OnEnable() override;
    void OnDisable() override;
};

// A light in the world: a fire, a candle, a window.
class Lamp : public Component {
public:
    Colour Tint{1.0f, 0.78f, 0.5f, 1};
    float Range = 6; // units
    float Strength = 0.6f;

    void OnEnable() override;
    void OnDisable() override;
};

// The room that holds an object, or else the one that it stands in; none outside.
Ref<Room> RoomOf(const Object& object);
// What the light there leaves of white. Outside rooms it is white itself.
Colour LightAt(Vec3 world, const Room* room);

} // namespace engine
