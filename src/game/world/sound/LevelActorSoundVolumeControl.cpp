#include "world/sound/LevelActorSoundVolumeControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/files/SettingHolder.h"
#include "app/sound/EffectSoundManager.h"
#include "app/sound/SoundControl.h"
#include "data/SpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"

#include <algorithm>

namespace inn {

namespace {

constexpr const char* DoorOpenSoundName = "Inn_wooddooropen_01";
constexpr const char* DoorCloseSoundName = "Inn_wooddoorclose_01";

} // namespace

void LevelActorSoundVolumeControl::Init(const LevelActor& actor) {
    soundEffectObject = Object::Make("EffectSound", actor.Owner());
    if (!SceneObjects().SoundControl)
        return;
    const LevelActorSpec& spec = *actor.LvData->Spec;
    for (const Text& name : spec.SoundNames) {
        const SoundSourceAndVolume ambience = Load(name);
        Add(ambience);
        if (ambience.sound)
            ambience.sound->ResumeMusic();
    }
    for (const auto* const row : Specs().LevelPickingSoundSpecManager->FindSoundList(spec.UniqueName))
        pickingSounds[row->Type] = Load(row->SoundName);
    soundDoorOpen = Load(DoorOpenSoundName);
    soundDoorClose = Load(DoorCloseSoundName);
}

SoundSourceAndVolume LevelActorSoundVolumeControl::Load(const Text& name) const {
    const auto source = EffectSoundManager::InitEffectSoundSource(*soundEffectObject, name);
    return {source, source ? source->Volume : 0};
}

void LevelActorSoundVolumeControl::Add(SoundSourceAndVolume sound) {
    if (!sound.sound)
        return;
    sound.sound->Volume = sound.volume * factor;
    soundsInLevel.push_back(sound);
}

void LevelActorSoundVolumeControl::AddSoundsInLevel(const NamedSounds& sounds) {
    RemoveSoundsInLevel(sounds);
    for (const auto& [name, sound] : sounds)
        Add(sound);
}

void LevelActorSoundVolumeControl::RemoveSoundsInLevel(const NamedSounds& sounds) {
    std::erase_if(soundsInLevel, [&](const SoundSourceAndVolume& each) {
        return !each.sound || std::ranges::any_of(sounds, [&](const auto& named) {
            return named.second.sound == each.sound;
        });
    });
}

void LevelActorSoundVolumeControl::SetVolume(float volume) {
    factor = volume;
    RemoveSoundsInLevel({});
    for (const auto& [sound, baseVolume] : soundsInLevel) {
        sound->Volume = baseVolume * factor;
        sound->IsMuted = !SettingHolder::IsOn(SettingTypes::EffectSound);
    }
}

} // namespace inn
