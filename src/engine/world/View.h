// What a camera sees, for one moment: from the world to its viewport and back.
//
// A viewport runs from (0, 0) in the lower left corner to (1, 1); the third number is the distance
// along the view, negative behind the eye.
#pragma once

#include "engine/core/Math.h"

namespace engine {

struct Ray {
    Vec3 Start{0, 0, 0};
    Vec3 Direction{0, 0, 1}; // of length 1
    Vec3 At(float distance) const { return Start + Direction * distance; }
};

class View {
public:
    struct Lens {
        bool IsOrthographic = false;
        float FieldOfView = 60; // degrees from bottom to top
        float HalfHeight = 5;   // of what an orthographic one sees
        float Aspect = 1;       // width by height
        float Near = 0.1f;
        float Lift = 0;      // things are seen higher by this share of how far they are
        float LiftStart = 0; // beyond this z of the world
    };

    View(Vec3 eye, Quat rotation, const Lens& lens);

    Vec3 ToViewport(Vec3 world) const;
    Vec3 FromViewport(Vec3 point) const;
    Ray RayThrough(Vec2 point) const;

    // Whether anything of a ball there may be seen.
    bool Sees(Vec3 middle, float radius) const;

    // Where all rays begin.
    Vec3 Eye() const { return Lifted(eye, -1); }
    Vec3 Right() const { return axes[0]; }
    Vec3 Up() const { return axes[1]; }
    Vec3 Forward() const { return axes[2]; }
    float Near() const { return near; }

private:
    // With -1: back to where it is in the world.
    Vec3 Lifted(Vec3 place, float way = 1) const {
        return {place.x, place.y + way * lift * (place.z - liftStart), place.z};
    }

    Vec3 eye;
    Mat3 axes; // right, up, forward
    bool isOrthographic;
    float near;
    float lift;
    float liftStart;
    Vec2 reach; // from the middle to the edges: in units, or in units at distance 1
};

} // namespace engine
