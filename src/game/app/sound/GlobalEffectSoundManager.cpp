/*
 * Loads the sounds of GLOBAL_SOUNDS into a map by name and plays them from there. A name that
 * gives no source is left out, so Play finds nothing and stays silent.
 */
#include "app/sound/GlobalEffectSoundManager.h"

#include "app/account/EventProcedure.h"
#include "app/sound/EffectSoundManager.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(GlobalEffectSoundManager, Component);

void GlobalEffectSoundManager::Init(EventProcedure& events) {
    events.AccountLevelUp += Bind(this, [](int) { PlayLevelUpSound(); });
#define AS_NAME(operation, sound) sound,
    // The same list makes the operations in the header, so a line added there is both loaded and
    // playable.
    for (const char* const name : {GLOBAL_SOUNDS(AS_NAME)})
#undef AS_NAME
        if (const auto source = EffectSoundManager::InitEffectSoundSource(Owner(), name))
            sounds[name] = {source, source->Volume};
}

void GlobalEffectSoundManager::Play(std::string_view name) {
    if (!instance)
        return;
    if (const auto found = instance->sounds.find(name); found != instance->sounds.end())
        found->second.sound->PlayMusicOneShotUnderWithVolume(instance->Owner(), found->second.volume);
}

} // namespace inn
