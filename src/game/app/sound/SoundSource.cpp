#include "app/sound/SoundSource.h"

#include "app/files/SettingHolder.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"

namespace inn {

BINDABLE(SoundSource, SoundEmitter, PlayMusic, PlayMusicOneShot);
BINDABLE(AudioSourceDestroyer, Component);

void SoundSource::PlayMusic() {
    IsMuted = !SettingHolder::IsOn(SettingTypes::EffectSound);
    Play();
}

void SoundSource::PlayMusicAt(Vec3 place) {
    Owner().SetPosition(place);
    PlayMusic();
}

void SoundSource::ResumeMusic() {
    if (!IsPlaying())
        PlayMusic();
}

// One-shots are heard at the square of their volume: quiet ones stay well behind the loud.

void SoundSource::PlayMusicOneShotAt(Vec3 place) {
    if (SettingHolder::IsOn(SettingTypes::EffectSound))
        PlayAt(place, Clip, Volume * Volume, Near, Reach);
}

Ref<SoundSource> SoundSource::PlayMusicOneShotUnderWithVolume(Object& parent, float volume) {
    if (!SettingHolder::IsOn(SettingTypes::EffectSound) || !Clip)
        return {};
    const Ref<Object> copy = Instantiate(Owner(), parent);
    const Ref<SoundSource> source = copy->Get<SoundSource>();
    source->IsMuted = false; // it may have played in place while effect sounds were off
    source->Volume = volume;
    source->PlayOnce(volume);
    copy->Add<AudioSourceDestroyer>();
    return source;
}

void AudioSourceDestroyer::OnUpdate() {
    const Ref<SoundEmitter> source = Owner().Get<SoundEmitter>();
    if (!source || !source->IsPlaying())
        Owner().Destroy();
}

} // namespace inn
