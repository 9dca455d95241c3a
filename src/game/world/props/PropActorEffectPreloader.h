// The main effects of all props, loaded once at the start. Game().PropActorEffectPreloader.
#pragma once

#include "app/assets/EffectLoader.h"
#include "data/SpecManagers.h"
#include "data/world/PropActorSpecManager.h"

namespace inn {

class PropActorEffectPreloader {
public:
    // Loads one effect after another and raises the flag behind the last, so WaitPreload holds its
    // callers until the whole list is through. Another call lowers the flag again.
    Routine Preload() {
        preloadDone = false;
        for (const PropActorSpec& prop : Specs().PropActorSpec->GetAllSpecs())
            co_await effectLoader.LoadEffect(prop.EffectMain);
        preloadDone = true;
    }
    Routine WaitPreload() const {
        co_await Until([this] { return preloadDone; });
    }
    // Does not wait; ShowMainEffect logs an error if it gets nothing.
    Ref<Object> GetEffect(std::string_view pathName) const { return effectLoader.GetEffect(pathName); }

private:
    EffectLoader effectLoader;
    bool preloadDone = false;
};

} // namespace inn
