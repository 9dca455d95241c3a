#include "ui/procedures/UiProcedure.h"

#include "data/SpecManagers.h"
#include "data/formulas/Stages.h"
#include "data/texts/LangSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Widget.h"

namespace inn {

namespace {

constexpr int textureWidth = 720;

int TextureHeight() {
    const Screen& screen = *Engine::Current().Platform().Screen;
    return screen.Height() * textureWidth / screen.Width();
}

} // namespace

Vec3 UiProcedure::WorldToMainRenderTextureRelative(Vec3 worldPos, Ref<Camera> targetCamera) {
    if (!targetCamera)
        return Vec3(0);
    const int height = TextureHeight();
    const Vec3 point = targetCamera->ToViewport(worldPos);
    return {point.x * textureWidth - textureWidth / 2, point.y * static_cast<float>(height) - height / 2, 0};
}

Ray UiProcedure::CreateRayForMainRenderTexture(Vec2 screenPos, const Camera& camera) {
    const Screen& screen = *Engine::Current().Platform().Screen;
    const auto width = static_cast<float>(screen.Width());
    const auto height = static_cast<float>(screen.Height());
    const float shownWidth = static_cast<float>(textureWidth) / static_cast<float>(TextureHeight()) * height;
    return camera.RayThrough({(screenPos.x + (shownWidth - width) / 2) / shownWidth, screenPos.y / height});
}

std::string UiProcedure::LevelTypeToString(LevelType type) {
    const auto name = CommonCalculator::GetLevelSpecNameFromInnLevelType(type);
    return Specs().LevelActorNameLang->FindByName(Specs().LevelSpec->FindByName(name).UiId);
}

void UiProcedure::ChangeDepthRelatively(const Object& baseObject, int baseDepth) {
    for (const Ref<Widget>& widget : baseObject.GetAllInChildren<Widget>())
        widget->Depth += baseDepth;
}

Vec3 LocationProcedure::ToUiWorldWithScreenOffset(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos,
                                                  float screenDeltaY) {
    return uiCam.FromScreen(worldCam.ToScreen(worldPos) + Vec3(0, screenDeltaY, 0));
}

Vec3 LocationProcedure::ToUiWorld(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos) {
    return ToUiWorldWithScreenOffset(worldCam, uiCam, worldPos, 0);
}

Vec3 LocationProcedure::ToUiWorld(const Camera& worldCam, const Camera& uiCam, Vec3 worldPos, float zdepth,
                                  float screenDeltaY) {
    Vec3 place = ToUiWorldWithScreenOffset(worldCam, uiCam, worldPos, screenDeltaY);
    place.z = zdepth;
    return place;
}

} // namespace inn
