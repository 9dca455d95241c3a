/*
 * Makes sound sources below a parent object, from a sound's name or from a clip. The way by name
 * loads the clip and passes it to GetEffectSoundSource, which also looks up volume and looping
 * under that name. A clip given alone has no name to look up, so its source keeps the template's
 * values. No source is remembered here; the caller gets the reference.
 */
#include "app/sound/EffectSoundManager.h"

#include "data/SpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/core/Engine.h"
#include "foundation/log/LoggerYelt.h"

namespace inn {

Ref<SoundSource> EffectSoundManager::InitEffectSoundSource(Object& parent, std::string_view effectSoundName) {
    if (SpecItemStringNullChecker::isNone(effectSoundName))
        return {};
    return GetEffectSoundSource(parent, Files().Load<SoundClip>(effectSoundName), effectSoundName);
}

Ref<SoundSource> EffectSoundManager::GetEffectSoundSource(Ref<Object> parent,
                                                          std::shared_ptr<const SoundClip> clip,
                                                          std::string_view effectSoundName) {
    const Ref<SoundSource> source = Instantiate<SoundSource>("Sound/EffectSoundSource", parent);
    // The result can be empty even for a good name, so callers have to test it.
    if (!source)
        return {};
    source->Owner().SetName(effectSoundName);
    source->Clip = std::move(clip);
    if (const auto* const settings = Specs().SoundSourceSettingSpecManager->FindByName(effectSoundName)) {
        source->Volume = settings->Volume;
        source->Loops = settings->Loop;
    } else {
        // Without settings the source is still returned, with the template's volume and looping.
        LoggerYelt::Log(" null sound : {0}", effectSoundName);
    }
    return source;
}

Ref<SoundSource> EffectSoundManager::InitEffectSoundSource(Object& parent,
                                                           std::shared_ptr<const SoundClip> clip) {
    if (!clip)
        return {};
    const Ref<SoundSource> source = Instantiate<SoundSource>("Sound/EffectSoundSource", parent);
    if (source)
        source->Clip = std::move(clip);
    return source;
}

} // namespace inn
