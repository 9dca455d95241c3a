#include "app/effects/WarmUpMaterialControl.h"

#include "app/assets/TextureManagers.h"
#include "engine/core/Time.h"
#include "engine/world/Renderer.h"

#include <algorithm>

namespace inn {

namespace {

constexpr std::string_view mainTexture = "_MainTex";

// Others share the material: it gets its own picture back however the routine ends.
struct BorrowedMaterial {
    std::shared_ptr<const Material> Shared;
    std::shared_ptr<const Picture> Own = Shared->Picture(mainTexture);

    ~BorrowedMaterial() { Shared->Set(mainTexture, Own); }
};

} // namespace

Routine WarmUpMaterialControl::Blink(WarmUpMaterialControl control) {
    constexpr float shortest = 0.1f;
    const Ref<Renderer> figure = control.actor->Owner().Find(control.prefabName)->Get<Renderer>();
    TextureContainer effect;
    co_await TextureResourceManager::GetTextureCoroutine(&effect, control.textureName);
    if (!figure->SharedMaterial)
        figure->Material();
    const BorrowedMaterial material{figure->SharedMaterial};

    float length = 1, elapsed = 0;
    for (bool showsEffect = true; !control.isDone(); co_await NextFrame()) {
        if (elapsed >= length) {
            elapsed = 0;
            length = std::max(length / 2, shortest);
            showsEffect = !showsEffect;
        } else
            elapsed += Time().Delta();
        material.Shared->Set(mainTexture, showsEffect ? effect.Texture : material.Own);
    }
}

void WarmUpMaterialControl::ReleaseResources() const { TextureResourceManager::UnloadTexture(textureName); }

} // namespace inn
