/*
 * Keeps what plays as a position that grows with time, whether or not anything sounds it: Advance
 * moves it on, and a playing ends once the position reaches the clip's length. Emitters and
 * listeners enter the engine's Sounds when enabled and leave it when disabled.
 */
#include "engine/sound/SoundEmitter.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/sound/Sounds.h"

#include <cmath>

namespace engine {

BINDABLE(SoundEmitter, Component, Clip, Volume, Loops, IsMuted, PlaysAtOnce, Near, Reach, Play, Stop);
BINDABLE(SoundListener, Component);

Playing Playing::Of(std::shared_ptr<const SoundClip> clip, float volume, double position) {
    static std::uint64_t lastId = 0;
    return {std::move(clip), volume, position, ++lastId};
}

void SoundEmitter::Play() {
    // The emitter's Volume is left out here, since Sounds::Hear applies it anew at each step.
    if (IsRunning())
        current = Playing::Of(Clip, 1);
}

void SoundEmitter::Stop() {
    current = {};
    once.clear();
}

void SoundEmitter::PlayOnce(float volume) {
    if (IsRunning() && Clip)
        once.push_back(Playing::Of(Clip, volume));
}

void SoundEmitter::SetPosition(double seconds) {
    // The position jumps, so Of gives a new Id. What has ended stays ended.
    if (!current.HasEnded())
        current = Playing::Of(current.Clip, 1, std::max(seconds, 0.0));
}

void SoundEmitter::Advance(double seconds) {
    current.Position += seconds;
    // A loop keeps its Id and what ran over: at 2.5 in a clip of 2 seconds it goes on at 0.5.
    if (current.HasEnded())
        current =
            Loops && current.Clip
                ? Playing{current.Clip, 1, std::fmod(current.Position, current.Clip->Seconds), current.Id}
                : Playing();
    for (Playing& sound : once)
        sound.Position += seconds;
    std::erase_if(once, [](const Playing& sound) { return sound.HasEnded(); });
}

void SoundEmitter::OnEnable() {
    Engine::Current().Sounds().Emitters.Add(*this);
    if (PlaysAtOnce)
        Play();
}

void SoundEmitter::OnDisable() {
    Stop();
    Engine::Current().Sounds().Emitters.Remove(*this);
}

void SoundListener::OnEnable() { Engine::Current().Sounds().Listeners.Add(*this); }

void SoundListener::OnDisable() { Engine::Current().Sounds().Listeners.Remove(*this); }

void PlayAt(Vec3 place, std::shared_ptr<const SoundClip> clip, float volume, float near, float reach) {
    if (clip)
        Engine::Current().Sounds().Free.push_back({Playing::Of(std::move(clip), volume), place, near, reach});
}

} // namespace engine
