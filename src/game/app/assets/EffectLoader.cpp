/*
 * Keeps effect templates under their short names until UnloadEffects, and makes objects from them
 * on request. The getters ask Find and give null for a name that LoadEffect has not stored, so its
 * routine must have ended first.
 */
#include "app/assets/EffectLoader.h"

#include "app/GameInstance.h"
#include "app/effects/EffectCache.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/core/Engine.h"
#include "foundation/log/LoggerYelt.h"

namespace inn {

Routine EffectLoader::LoadEffect(std::string pathName) {
    if (SpecItemStringNullChecker::isNone(pathName) || effects.contains(pathName))
        co_return;
    // "Common/Heal" is read from "Effects/Prefabs/Common/Heal" but stored as "Common/Heal".
    const auto loading = Files().LoadLater<Template>("Effects/Prefabs/" + pathName);
    co_await Until([loading] { return loading->IsReady; });
    // A failed load stores nothing, so a later call tries again. If two loads of one name overlap,
    // the first result stays.
    if (loading->Item)
        effects.emplace(pathName, loading->Item);
}

Ref<Object> EffectLoader::GetEffect(std::string_view pathName) const {
    const auto effect = Find(pathName, "GetEffect");
    // The template's own path is used, as pathName lacks the folder.
    return effect ? Instantiate(effect->Path) : nullptr;
}

Ref<Object> EffectLoader::GetCachedEffect(std::string_view pathName) const {
    const auto effect = Find(pathName, "GetEffect");
    return effect ? Game().EffectCache->GetNewInstance(pathName, *effect) : nullptr;
}

std::shared_ptr<const Template> EffectLoader::GetEffectBaseSource(std::string_view pathName) const {
    return Find(pathName, "GetEffectBaseSource");
}

std::shared_ptr<const Template> EffectLoader::Find(std::string_view pathName,
                                                   std::string_view askedFor) const {
    if (const auto found = effects.find(pathName); found != effects.end())
        return found->second;
    LoggerYelt::Log("Failed to find EffectLoader.{0}:{1}", askedFor, pathName);
    return nullptr;
}

} // namespace inn
