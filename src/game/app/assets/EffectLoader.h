// Loads effects before a fight needs them, so that none makes it stutter:
//
//     co_await effects.LoadEffect("Common/Heal");
//     effects.GetEffect("Common/Heal")->SetPosition(place);
//
// Each actor has one of its own, and so do the effects that all share.
#pragma once

#include "engine/core/Routine.h"
#include "engine/templates/Template.h"
#include "foundation/Names.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace inn {

class EffectLoader {
public:
    // Tables may say "none".
    Routine LoadEffect(std::string pathName);
    // When the actor leaves the scene.
    void UnloadEffects() { effects.clear(); }

    // A new one. What was not loaded gives none, and a line in the log.
    Ref<Object> GetEffect(std::string_view pathName) const;
    // The same from the application's pool.
    Ref<Object> GetCachedEffect(std::string_view pathName) const;
    // Null in the same way.
    std::shared_ptr<const Template> GetEffectBaseSource(std::string_view pathName) const;

    // --- Not used by the game yet
    static std::string_view GetPrefabName(std::string_view pathName) {
        return pathName.substr(pathName.rfind('/') + 1);
    }

private:
    std::shared_ptr<const Template> Find(std::string_view pathName, std::string_view askedFor) const;

    std::map<std::string, std::shared_ptr<const Template>, std::less<>> effects;
};

} // namespace inn
