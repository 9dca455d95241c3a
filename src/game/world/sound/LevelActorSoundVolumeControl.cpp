#include "world/sound/LevelActorSoundVolumeControl.h"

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

Routine LevelActorSoundVolumeControl::Init(Ref<LevelActor> actor) {
    soundEffectObject = Object::Make("EffectSound", actor->Owner());
    if (!SoundControl::Instance)
        co_return;
    const LevelActorSpec& spec = *actor->LvData->Spec;
    for (const Text& name : spec.SoundNames)
        co_await Load(name, [this](SoundSourceAndVolume ambience) {
            Add(ambience);
            ambience.sound->ResumeMusic();
        });
    for (const auto* const row : Specs().LevelPickingSoundSpecManager->FindSoundList(spec.UniqueName))
        co_await Load(row->SoundName,
                      [this, row](SoundSourceAndVolume tap) { pickingSounds[row->Type] = tap; });
    co_await Load(DoorOpenSoundName, [this](SoundSourceAndVolume door) { soundDoorOpen = door; });
    co_await Load(DoorCloseSoundName, [this](SoundSourceAndVolume door) { soundDoorClose = door; });
}

Routine LevelActorSoundVolumeControl::Load(Text name, std::function<void(SoundSourceAndVolume)> take) {
    return EffectSoundManager::InitEffectSoundSource(
        soundEffectObject, std::string(name),
        [take = std::move(take)](SoundSource& source) { take({source, source.Volume}); });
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
