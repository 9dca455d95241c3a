/*
 * Loads the clips that the prop table names into one map, so that props can be given their sounds
 * without waiting. Preload fills the map over many frames, WaitPreload holds a routine until that
 * is done, and GetAudioClip only looks up.
 */
#include "world/actors/sound/PropActorSoundPreloader.h"

#include "data/SpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/PropActorSpecManager.h"

namespace inn {

Routine PropActorSoundPreloader::Preload() {
    preloadDone = false;
    for (const PropActorSpec& prop : Specs().PropActorSpec->GetAllSpecs()) {
        for (const Text& name : prop.SoundNames) {
            // Props may share a sound; the first one loads it and the others skip it.
            if (SpecItemStringNullChecker::isNone(name) || audioResourceMap.contains(std::string_view(name)))
                continue;
            const auto clip = Files().LoadLater<SoundClip>(name);
            // Clips load one after another, and the routine gives way to the game during each.
            co_await Until([clip] { return clip->IsReady; });
            audioResourceMap.emplace(name, clip->Item);
        }
    }
    preloadDone = true;
}

Routine PropActorSoundPreloader::WaitPreload() {
    co_await Until([this] { return preloadDone; });
}

std::shared_ptr<const SoundClip>
PropActorSoundPreloader::GetAudioClip(std::string_view effectSoundName) const {
    // Before its clip is loaded a name answers null, just like an unknown one.
    const auto found = audioResourceMap.find(effectSoundName);
    return found == audioResourceMap.end() ? nullptr : found->second;
}

} // namespace inn
