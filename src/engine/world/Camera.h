// An eye in the world. It looks along its object's forward axis.
//
// Enabled cameras draw in their order, onto the screen or into a picture of their own that the
// interface can show.
#pragma once

#include "engine/core/Component.h"
#include "engine/pictures/Picture.h"
#include "engine/world/View.h"

namespace engine {

class Backdrop;

// What a camera draws into, to be shown like any other picture.
class CameraPicture : public Picture {
public:
    // With several samples for each pixel its canvas is so much larger, and edges come out smooth.
    CameraPicture(int width, int height, int samples = 1);
    std::shared_ptr<Surface> Canvas;
};

class Camera : public Component {
public:
    int Order = 0;   // lower ones draw first
    int Layers = -1; // one bit for each layer of objects that it sees
    bool IsOrthographic = false;
    float FieldOfView = 60; // degrees from bottom to top
    float ForAspect = 0;    // on a narrower screen than this it sees more height, and not less width
    float HalfHeight = 5;   // of what an orthographic one sees, in units of the world
    float Near = 0.3f;
    // A level camera sees floors from above when it lifts what lies behind a z of the world: each unit of
    // depth is seen so much higher. Walls stay upright, and rays follow the picture.
    float Lift = 0;
    float LiftStart = 0;
    bool Clears = true; // false: draws over what is there
    Colour Background{0.07f, 0.05f, 0.06f, 1};
    float Blur = 0;      // 0 is sharp, 1 shows colours only
    Vec3 Shake{0, 0, 0}; // moves the eye beside its object, in its own axes

    // What it draws into; none is the screen.
    std::shared_ptr<const CameraPicture> Target;

    // Pixels of its target.
    Vec2 Size() const;
    engine::View View() const;

    Vec3 ToViewport(Vec3 world) const { return View().ToViewport(world); }
    Vec3 FromViewport(Vec3 point) const { return View().FromViewport(point); }
    // The same in pixels from the lower left corner.
    Vec3 ToScreen(Vec3 world) const { return ToViewport(world) * Vec3(Size(), 1); }
    Vec3 FromScreen(Vec3 pixels) const { return FromViewport(pixels / Vec3(Size(), 1)); }
    Ray RayThrough(Vec2 viewportPoint) const { return View().RayThrough(viewportPoint); }

    // One frame of what it sees in that part of its viewport. Without a target of its own it draws on the
    // canvas, null for the screen.
    void Draw(Screen& screen, Surface* canvas, const Rect& part) const;

    void OnCopy(const Component& original) override;
    void OnEnable() override;
    void OnDisable() override;

private:
    mutable std::shared_ptr<Backdrop> backdrop;
};

// All that are enabled, in the order in which they draw.
std::vector<Ref<Camera>> EnabledCameras();
} // namespace engine
