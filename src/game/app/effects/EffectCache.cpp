/*
 * Reuses effects by name and destroys an effect when its timer runs out. ReleaseEffect files an
 * effect under its object's name and switches it off; GetNewInstance takes back the last one filed
 * or makes a new one.
 */
#include "app/effects/EffectCache.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"

namespace inn {

BINDABLE(EffectDestroyTimer, Component, Time);
BINDABLE(EffectCache, Component);

void EffectDestroyTimer::OnUpdate() {
    elapsedTime += engine::Time().Delta();
    if (elapsedTime < Time)
        return;
    Owner().SetParent({});
    Owner().Destroy();
}

Ref<Object> EffectCache::GetNewInstance(std::string_view name, const Template& prefabObject) {
    auto& idle = objectCache[std::string(name)];
    // An idle effect may have been destroyed meanwhile; such entries must go before back() is
    // used.
    std::erase_if(idle, [](const auto& timer) { return !timer || timer->Owner().IsMarkedForDestruction(); });
    Ref<Object> effect;
    if (idle.empty())
        effect = Instantiate(prefabObject.Path);
    else {
        effect = idle.back()->Owner();
        idle.pop_back();
        effect->SetActive(true);
    }
    if (const Ref<EffectDestroyTimer> timer = effect->Get<EffectDestroyTimer>()) {
        // ReleaseEffect finds the list by this name.
        effect->SetName(name);
        // Otherwise a reused effect would start with the time it had already spent.
        timer->ResetElapsedTime();
        timer->IsManagedByCache = true;
    }
    return effect;
}

void EffectCache::ReleaseEffect(Ref<EffectDestroyTimer> effect) {
    if (!effect)
        return;
    objectCache[effect->Owner().Name()].push_back(effect);
    effect->Owner().SetActive(false);
}

} // namespace inn
