// Makes sources for the sounds that tables name, as loud as their settings say:
//
//     bell = EffectSoundManager::InitEffectSoundSource(Owner(), "bell");
//
// They are there at once. Whoever waited for them would come later the more sounds he has, and a fight's
// luck would depend on what is heard of it.
#pragma once

#include "app/sound/SoundSource.h"

#include <string_view>

namespace inn {

struct EffectSoundManager {
    // Below the parent. No name, or "none", gives none; a sound that does not exist gives a silent one.
    static Ref<SoundSource> InitEffectSoundSource(Object& parent, std::string_view effectSoundName);
    // The same from a clip that is loaded.
    static Ref<SoundSource> GetEffectSoundSource(Ref<Object> parent, std::shared_ptr<const SoundClip> clip,
                                                 std::string_view effectSoundName);
    // At full volume; none without a clip.
    static Ref<SoundSource> InitEffectSoundSource(Object& parent, std::shared_ptr<const SoundClip> clip);
};

} // namespace inn
