// What sounds, and what hears it. All of it runs on real time, and on in silence: muted, at volume
// 0, or where there is no device, a sound takes as long as it is.
#pragma once

#include "engine/core/Component.h"
#include "engine/sound/SoundClip.h"

namespace engine {

struct HeardSound;

// One playing of a clip.
struct Playing {
    std::shared_ptr<const SoundClip> Clip;
    float Volume = 1;
    double Position = 0;  // seconds
    std::uint64_t Id = 0; // a new one wherever it does not simply go on

    static Playing Of(std::shared_ptr<const SoundClip> clip, float volume, double position = 0);
    bool HasEnded() const { return !Clip || Position >= Clip->Seconds; }
};

// A source of sound. Disabled, it stops.
class SoundEmitter : public Component {
public:
    std::shared_ptr<const SoundClip> Clip;
    float Volume = 1;
    bool Loops = false;
    bool IsMuted = false;
    bool PlaysAtOnce = false; // whenever it is enabled
    // In units from the listener: up to Near it is at its full volume, from Reach on it is not heard.
    // Without a Reach it is heard everywhere alike.
    float Near = 2;
    float Reach = 0;

    void Play(); // from the start
    void Stop(); // with all that PlayOnce began
    void PlayOnce() { PlayOnce(1); }
    // Beside what plays already, and to its end.
    void PlayOnce(float volume);
    bool IsPlaying() const { return !current.HasEnded() || !once.empty(); }

    double Position() const { return current.Position; } // seconds
    void SetPosition(double seconds);

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class Sounds;
    void Advance(double seconds);

    Playing current;
    std::vector<Playing> once;
};

// Where the game is heard from. The latest one that is enabled counts.
class SoundListener : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;
};

// To its end, at a place in the world, with the distances of an emitter.
void PlayAt(Vec3 place, std::shared_ptr<const SoundClip> clip, float volume = 1, float near = 2,
            float reach = 0);

} // namespace engine
