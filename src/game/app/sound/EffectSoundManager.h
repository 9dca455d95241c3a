// Makes sources for the sounds that tables name, as loud as their settings say:
//
//     co_await EffectSoundManager::InitEffectSoundSource(Owner(), "bell", Bind(this, &Door::TakeBell));
#pragma once

#include "app/sound/SoundSource.h"
#include "engine/core/Routine.h"

#include <functional>
#include <string>

namespace inn {

struct EffectSoundManager {
    // Loads it across frames and hands over a source below the parent. No name, or "none", gives none; a
    // sound that does not exist gives a silent one.
    static Routine InitEffectSoundSource(Ref<Object> parent, std::string effectSoundName,
                                         std::function<void(SoundSource&)> built);
    // The same at once, from a clip that is loaded.
    static Ref<SoundSource> GetEffectSoundSource(Ref<Object> parent, std::shared_ptr<const SoundClip> clip,
                                                 std::string_view effectSoundName);
    // At once, at full volume; none without a clip.
    static Ref<SoundSource> InitEffectSoundSource(Object& parent, std::shared_ptr<const SoundClip> clip);
};

} // namespace inn
