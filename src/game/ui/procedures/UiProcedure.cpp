/*
 * Converts points between the world, the view picture, the interface and the screen, and looks up
 * texts and colours for costs and levels. A world point goes through a camera's viewport to pixels
 * counted from the picture's middle, and from there to the interface root; a screen point goes the
 * other way, as a ray. Both directions share a fixed picture width and a height that follows the
 * screen's shape, so they have to change together.
 */
#include "ui/procedures/UiProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/formulas/Stages.h"
#include "data/texts/LangSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Widget.h"
#include "items/payment/Shortages.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelData.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

namespace {

constexpr int textureWidth = ClientConstants::ScreenTargetWidth;

// Keeps the screen's proportions at the fixed width and drops the fraction: if that width were
// 1280, a screen of 1920 by 1080 would give 720.
int TextureHeight() {
    const Screen& screen = *Engine::Current().Platform().Screen;
    return screen.Height() * textureWidth / screen.Width();
}

} // namespace

Vec3 UiProcedure::WorldToMainRenderTextureRelative(Vec3 worldPos, Ref<Camera> targetCamera) {
    // Zero is also the middle of the picture, so the result alone doesn't tell a missing camera
    // from a point there.
    if (!targetCamera)
        return Vec3(0);
    const int height = TextureHeight();
    const Vec3 point = targetCamera->ToViewport(worldPos);
    // Moves the origin from the viewport's corner to the middle: 0.5 becomes 0 and 0 becomes minus
    // half the size, for even sizes. The depth is dropped.
    return {point.x * textureWidth - textureWidth / 2, point.y * static_cast<float>(height) - height / 2, 0};
}

Vec3 UiProcedure::WorldToMainRenderTextureRelative(Vec3 worldPos) {
    const Ref<CameraManager> cameras = SceneObjects().CameraManager;
    // Without a camera manager the camera is null, and the result is zero.
    return WorldToMainRenderTextureRelative(worldPos, cameras ? cameras->GetCurrentViewCamera() : nullptr);
}

Vec3 UiProcedure::WorldToMainRenderTextureRelative(Object& baseTransform, Vec3 worldPos) {
    return WorldToMainRenderTextureRelative(baseTransform, MainUiConnector::Instance->CurrentView, worldPos);
}

Vec3 UiProcedure::WorldToMainRenderTextureRelative(Object& baseTransform, ScreenType viewType,
                                                   Vec3 worldPos) {
    const Ref<PictureWidget> texture = MainViewTargetGroupController::Instance->GetViewTexture(viewType);
    // Returns before the parent is changed, so baseTransform stays where it was if the view has no
    // picture.
    if (!texture)
        return Vec3(0);
    // The result is relative to the picture, so baseTransform becomes its child to use it as a
    // local position. The position itself is left for the caller to set.
    if (baseTransform.Parent() != &texture->Owner())
        baseTransform.SetParent(texture->Owner());
    return WorldToMainRenderTextureRelative(worldPos, SceneObjects().CameraManager->GetViewCamera(viewType));
}

// The picture stands in the middle of the interface, and has its measure.
Vec3 UiProcedure::TexturePosToUiRootPosition(Vec3 texturePos) {
    // Picture positions are in interface units, the root's in world units, hence the division. The
    // depth remains the root's.
    return MainUiConnector::Instance->UiRoot->Owner().Position() +
           Vec3(texturePos.x, texturePos.y, 0) / Root::UnitsInWorldUnit;
}

Vec3 UiProcedure::ToUiRootPosition(Vec3 worldPos) {
    return TexturePosToUiRootPosition(WorldToMainRenderTextureRelative(worldPos));
}

Ray UiProcedure::CreateRayForMainRenderTexture(Vec2 screenPos) {
    // Needs a camera manager with a current view camera, as both are dereferenced.
    return CreateRayForMainRenderTexture(screenPos, *SceneObjects().CameraManager->GetCurrentViewCamera());
}

Ray UiProcedure::CreateRayForMainRenderTexture(Vec2 screenPos, const Camera& camera) {
    const Screen& screen = *Engine::Current().Platform().Screen;
    const auto width = static_cast<float>(screen.Width());
    const auto height = static_cast<float>(screen.Height());
    // The picture fills the screen's height, and its width differs from the screen's only by the
    // fraction that TextureHeight dropped. Half of that difference goes to each side, so the
    // middle of the screen gives exactly 0.5.
    const float shownWidth = static_cast<float>(textureWidth) / static_cast<float>(TextureHeight()) * height;
    return camera.RayThrough({(screenPos.x + (shownWidth - width) / 2) / shownWidth, screenPos.y / height});
}

std::string UiProcedure::CostTypeToString(CostType type) { return CurrencyOf(type).ShortName(); }

Colour UiProcedure::CostTypeToColor(CostType type) { return CurrencyOf(type).Tint; }

void UiProcedure::CreatePopUpNotEnoughCost(CostType costType) {
    // A currency whose BriefShortage is null shows nothing.
    TellShortage(CurrencyOf(costType).BriefShortage);
}

std::string UiProcedure::LevelTypeToString(LevelType type) {
    // Goes from the type to a spec's name, and by that spec's UiId to the text in the player's
    // language.
    const auto name = CommonCalculator::GetLevelSpecNameFromInnLevelType(type);
    return Specs().LevelActorNameLang->FindByName(Specs().LevelSpec->FindByName(name).UiId);
}

void UiProcedure::ChangeDepthRelatively(const Object& baseObject, int baseDepth) {
    // Adds to each depth, so the widgets keep their order among themselves. A second call raises
    // them again.
    for (const Ref<Widget>& widget : baseObject.GetAllInChildren<Widget>())
        widget->Depth += baseDepth;
}

ScreenType ScreenTypeProcedure::GetScreenType(const LevelData* lvData) {
    // No level counts as the inn, and both kinds of dungeon share one view.
    const bool isInDungeon = lvData && (lvData->IsScenarioDungeonLevel() || lvData->IsBattleDungeonLevel());
    return isInDungeon ? ScreenType::ScenarioDungeon : ScreenType::Inn;
}

Vec3 LocationProcedure::ToUiWorldWithScreenOffset(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos,
                                                  float screenDeltaY) {
    // The offset is added between the two projections, so it is a distance on the screen however
    // far away the point lies. The depth from worldCam goes on into uiCam.
    return uiCam.FromScreen(worldCam.ToScreen(worldPos) + Vec3(0, screenDeltaY, 0));
}

Vec3 LocationProcedure::ToUiWorld(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos) {
    return ToUiWorldWithScreenOffset(worldCam, uiCam, worldPos, 0);
}

Vec3 LocationProcedure::ToUiWorld(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos, float zdepth,
                                  float screenDeltaY) {
    Vec3 place = ToUiWorldWithScreenOffset(worldCam, uiCam, worldPos, screenDeltaY);
    // Replaces the depth that the projection gave; x and y stay as projected.
    place.z = zdepth;
    return place;
}

} // namespace inn
