/*
 * Loads the shared effects one by one and lets other routines wait until the whole list is
 * through.
 */
#include "world/effects/CommonEffectManager.h"

namespace inn {

Routine CommonEffectManager::LoadEffects() {
    loadDone = false;
    for (const std::string_view path : CommonEffectNames::CommonEffects)
        co_await effectLoader.LoadEffect(std::string(path));
    loadDone = true;
}

Routine CommonEffectManager::WaitLoadDone() const {
    co_await Until([this] { return loadDone; });
}

} // namespace inn
