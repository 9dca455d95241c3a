/*
 * Keeps a sound source for each track and fades from one to the next. Init brings in the title's
 * track and plays it; LoadBGMs adds the others one after another, and WaitLoadBGMs lets another
 * routine wait until it has ended. PlayBGM picks the track and ChangeBGM does the fading, both
 * around the shared current source.
 */
#include "app/sound/BGMManager.h"

#include "app/files/SettingHolder.h"
#include "data/SpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/animation/Tween.h"
#include "engine/core/Engine.h"
#include "foundation/log/LoggerYelt.h"

#include <algorithm>

namespace inn {

void BGMManager::Init(Object& soundRoot) {
    root = soundRoot;
    const auto specs = Specs().BGMSpecManager->GetList();
    const auto title = std::ranges::find(specs, BGMType::Title, &BGMSpec::BGMType);
    if (title == specs.end())
        return;
    Add(*title, Files().Load<SoundClip>(title->ResourceName));
    PlayBGM(BGMType::Title);
}

Routine BGMManager::LoadBGMs() {
    loadDone = false;
    for (const BGMSpec& spec : Specs().BGMSpecManager->GetList()) {
        // Init has already added the title's track; a second source would replace it in the map
        // while the first still plays.
        if (spec.BGMType == BGMType::Title || SpecItemStringNullChecker::isNone(spec.ResourceName))
            continue;
        const auto clip = Files().LoadLater<SoundClip>(spec.ResourceName);
        co_await Until([clip] { return clip->IsReady; });
        Add(spec, clip->Item);
    }
    loadDone = true;
}

Routine BGMManager::WaitLoadBGMs() {
    co_await Until([this] { return loadDone; });
}

void BGMManager::Add(const BGMSpec& spec, std::shared_ptr<const SoundClip> clip) {
    const std::string_view name = spec.ResourceName;
    if (!clip) {
        LoggerYelt::Error(std::string(name) + "을 찾을 수 없습니다.");
        return;
    }
    const Ref<SoundSource> source = Instantiate<SoundSource>("Sound/BGMSource", root);
    if (!source) {
        LoggerYelt::Error("Sound/BGMSource 을 찾을 수 없습니다.");
        return;
    }
    source->Owner().SetName(name);
    source->Clip = std::move(clip);
    const SoundSourceSettingSpec* const settings = Specs().SoundSourceSettingSpecManager->FindByName(name);
    // The full volume is kept beside the source, because the fades change the source's own Volume.
    tracks[spec.BGMType] = {source, settings ? settings->Volume : source->Volume};
}

void BGMManager::PlayBGM(BGMType type) {
    auto track = tracks.find(type);
    if (track == tracks.end())
        track = tracks.find(BGMType::Tavern);
    if (track != tracks.end())
        ChangeBGM(track->second);
    // Comes after the change, so that it reaches the new track. It also runs when the track stays
    // the same, which makes a repeated call enough to apply a changed switch, and it lifts the
    // mute that an earlier fade-out left.
    if (current)
        current->IsMuted = !SettingHolder::IsOn(SettingTypes::BGM);
}

void BGMManager::ChangeBGM(const SoundSourceAndVolume& next) {
    // Each fade ends the one before, or a track that comes back at once would be muted by its own end.
    const auto fade = [](Ref<SoundSource> track, float volume, float seconds) {
        KillTweensOf(track->Owner());
        return TweenTo(track, &SoundSource::Volume, volume, seconds).Ease(Easing::Linear);
    };
    if (current == next.sound)
        return;
    // The lambda holds the old track itself, since current is already the next one when the fade
    // ends.
    if (current)
        fade(current, 0, 0.3f).Then([track = current] { track->IsMuted = true; });
    current = next.sound;
    current->ResumeMusic();
    fade(current, next.volume, 0.4f);
}

} // namespace inn
