// Between the world and the interface: places on the picture of the world, names and depths.
//
// That picture is 720 units wide and as high as the screen's shape makes it, with its origin in the centre.
#pragma once

#include "engine/core/Object.h"
#include "engine/world/Camera.h"
#include "foundation/Names.h"
#include "ui/windows/ScreenType.h"
#include "wire/types/Levels.h"
#include "wire/types/Shops.h"

#include <memory>
#include <string>

namespace inn {

struct LevelData;

struct UiProcedure {
    // The widget of a room of the inn or of a dungeon below it. Other levels have none.
    static void AttachLevelBaseUI(const std::shared_ptr<LevelData>& lvData);
    static void DetachLevelBaseUI(LevelData& lvData);
    // Keeps a box of that height between floor and ceiling, where the level is a room of the inn.
    static void SnapUiToOwnerLevel(Object& transform, float uiHeight, const LevelData* lvData);

    // The middle without a camera.
    static Vec3 WorldToMainRenderTextureRelative(Vec3 worldPos, Ref<Camera> targetCamera);
    static Vec3 WorldToMainRenderTextureRelative(Vec3 worldPos); // as the current view sees it
    // These also move the object below the view's picture, where that place counts.
    static Vec3 WorldToMainRenderTextureRelative(Object& baseTransform, Vec3 worldPos);
    static Vec3 WorldToMainRenderTextureRelative(Object& baseTransform, ScreenType viewType, Vec3 worldPos);
    // From that picture, or from the world, to a world position in the interface.
    static Vec3 TexturePosToUiRootPosition(Vec3 texturePos);

    // Through a point of the screen, in pixels.
    static Ray CreateRayForMainRenderTexture(Vec2 screenPos); // into the current view
    static Ray CreateRayForMainRenderTexture(Vec2 screenPos, const Camera& camera);

    // --- Not used by the game yet
    static Vec3 ToUiRootPosition(Vec3 worldPos);
    static std::string CostTypeToString(CostType type); // in a letter or two
    static Colour CostTypeToColor(CostType type);
    // For gold and gems only.
    static void CreatePopUpNotEnoughCost(CostType costType);

    // Throws for what is no room of the inn.
    static std::string LevelTypeToString(LevelType type);

    // All active widgets of the tree come so much further to the front.
    static void ChangeDepthRelatively(const Object& baseObject, int baseDepth);
};

struct ScreenTypeProcedure {
    // The view that shows a level; the inn for none.
    static ScreenType GetScreenType(const LevelData* lvData);
};

// --- Not used by the game yet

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
