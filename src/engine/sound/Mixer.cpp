/*
 * Mixes the sounds that can be heard into interleaved stereo. Play takes the whole current list:
 * it matches voices by Id, starts new ones and aims those no longer listed at silence. Mix moves
 * each voice's volume to its aim over one block, so a dropped sound fades out in the next Mix, and
 * a later Play removes its voice.
 */
#include "engine/sound/Mixer.h"

#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundFile.h"

#include <algorithm>
#include <array>
#include <cmath>

#include <SDL_audio.h>

namespace engine {

class Mixer::Voice {
public:
    Voice(const HeardSound& sound, int rate)
        : Id(sound.Id), file(sound.Clip->File), loops(sound.Loops),
          stereo(SDL_NewAudioStream(AUDIO_F32SYS, static_cast<Uint8>(file.Channels()), file.SamplesInSecond(),
                                    AUDIO_F32SYS, 2, rate),
                 SDL_FreeAudioStream) {
        // Started midway, a sound keeps now at zero and fades in over the first block.
        if (sound.Position > 0)
            file.GoTo(sound.Position);
        else
            now = {sound.Left, sound.Right}; // its first moment is part of the sound
    }

    void Aim(float left, float right) { aim = {left, right}; }
    bool IsSilent() const { return now == aim && aim == std::array{0.0f, 0.0f}; }

    void AddTo(std::span<float> samples, std::vector<float>& part) {
        part.assign(samples.size(), 0);
        Fill(part);
        const auto steps = static_cast<float>(samples.size() / 2);
        for (std::size_t ear = 0; ear < 2; ++ear) {
            const float step = (aim[ear] - now[ear]) / steps;
            for (std::size_t i = ear; i < samples.size(); i += 2)
                samples[i] += part[i] * (now[ear] += step);
        }
        // Ends the ramp exactly, without rounding errors, as IsSilent compares for equality.
        now = aim;
    }

    const std::uint64_t Id;

private:
    void Fill(std::span<float> samples) {
        // SDL gives null where it cannot make the stream; the voice then adds silence.
        if (!stereo)
            return;
        const int wanted = static_cast<int>(samples.size_bytes());
        std::array<float, 4096> read;
        while (!hasEnded && SDL_AudioStreamAvailable(stereo.get()) < wanted) {
            std::size_t count = file.Read(read);
            // If the read after going back is empty too, the file has no samples: the voice ends,
            // or this loop would never stop.
            if (count == 0 && loops) {
                file.GoTo(0);
                count = file.Read(read);
            }
            if (count > 0)
                SDL_AudioStreamPut(stereo.get(), read.data(), static_cast<int>(count * sizeof(float)));
            else
                SDL_AudioStreamFlush(stereo.get());
            hasEnded = count == 0;
        }
        SDL_AudioStreamGet(stereo.get(), samples.data(), wanted);
    }

    SoundFile file;
    bool loops;
    bool hasEnded = false;
    std::array<float, 2> now{0, 0}; // volumes, left and right
    std::array<float, 2> aim{0, 0};
    // Must stay declared after file, which is asked for its channels and rate when the stream is
    // made.
    std::unique_ptr<SDL_AudioStream, decltype(&SDL_FreeAudioStream)> stereo;
};

// A sample that would be too loud is squeezed into what is left above the knee: cut off, it would crackle.
static float Limited(float sample) {
    constexpr float knee = 0.75f, room = 1 - knee;
    // 1.0 is 0.25 over and gives 0.75 + 0.25 * 0.25 / 0.5 = 0.875; louder ones only come closer to
    // 1.
    const float over = std::abs(sample) - knee;
    return over <= 0 ? sample : std::copysign(knee + room * over / (room + over), sample);
}

Mixer::Mixer(int samplesInSecond) : rate(samplesInSecond) {}
Mixer::~Mixer() = default;

void Mixer::Play(std::span<const HeardSound> sounds) {
    // Comes before the aims are cleared: a voice that has yet to fade in would otherwise count as
    // silent and be dropped.
    std::erase_if(voices, [](const auto& voice) { return voice->IsSilent(); });
    for (const auto& voice : voices)
        voice->Aim(0, 0);
    for (const HeardSound& sound : sounds) {
        auto voice = std::ranges::find(voices, sound.Id, [](const auto& known) { return known->Id; });
        if (voice == voices.end())
            voice = voices.insert(voice, std::make_unique<Voice>(sound, rate));
        (*voice)->Aim(sound.Left, sound.Right);
    }
}

void Mixer::Mix(std::span<float> samples) {
    std::ranges::fill(samples, 0);
    for (const auto& voice : voices)
        voice->AddTo(samples, part);
    for (float& sample : samples)
        sample = Limited(sample);
}

} // namespace engine
