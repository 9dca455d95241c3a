// Between the world and the interface: places on the picture of the world, names and depths.
//
// That picture is 720 units wide and as high as the screen's shape makes it, with its origin in the centre.
#pragma once

#include "engine/core/Object.h"
#include "engine/world/Camera.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

#include <string>

namespace inn {

struct UiProcedure {
    // The middle without a camera.
    static Vec3 WorldToMainRenderTextureRelative(Vec3 worldPos, Ref<Camera> targetCamera);
    // Through a point of the screen, in pixels.
    static Ray CreateRayForMainRenderTexture(Vec2 screenPos, const Camera& camera);

    // Throws for what is no room of the inn.
    static std::string LevelTypeToString(LevelType type);

    // All active widgets of the tree come so much further to the front.
    static void ChangeDepthRelatively(const Object& baseObject, int baseDepth);
};

// From a world camera's picture to the interface camera's. The depth on the screen is kept, or else
// replaced.
struct LocationProcedure {
    static Vec3 ToUiWorld(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos);
    static Vec3 ToUiWorld(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos, float zdepth,
                          float screenDeltaY = 0);
    static Vec3 ToUiWorldWithScreenOffset(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos,
                                          float screenDeltaY);
};

} // namespace inn
