// Effects that are used again instead of being made anew. The application object has the one pool.
#pragma once

#include "engine/core/Component.h"
#include "engine/templates/Template.h"
#include "foundation/Names.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

// Takes its effect away once that has lived its time, also one from the pool.
class EffectDestroyTimer : public Component {
public:
    bool IsManagedByCache = false;
    float Time = 0; // seconds of the game

    void ResetElapsedTime() { elapsedTime = 0; }
    void OnUpdate() override;

private:
    float elapsedTime = 0;
};

class EffectCache : public Component {
public:
    // The one of that name that was released last, or else a new one. Only one with a timer is ever pooled.
    Ref<Object> GetNewInstance(std::string_view name, const Template& prefabObject);

    // --- Not used by the game yet
    void ReleaseEffect(Ref<EffectDestroyTimer> effect);

private:
    std::map<std::string, std::vector<Ref<EffectDestroyTimer>>> objectCache; // the idle ones
};

} // namespace inn
