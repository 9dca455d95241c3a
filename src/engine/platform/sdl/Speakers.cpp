#include "engine/platform/sdl/Speakers.h"

#include "engine/core/Log.h"
#include "engine/sound/Mixer.h"

#include <string>

#include <SDL.h>

namespace engine {

namespace {

constexpr int samplesInSecond = 44100;
constexpr int samplesAtOnce = 1024;

class Speakers : public SoundDevice {
public:
    ~Speakers() override {
        if (output)
            SDL_CloseAudioDevice(output);
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    bool Open() {
        SDL_AudioSpec wanted{};
        wanted.freq = samplesInSecond;
        wanted.format = AUDIO_F32SYS;
        wanted.channels = 2;
        wanted.samples = samplesAtOnce;
        wanted.userdata = &mixer;
        wanted.callback = [](void* mixer, Uint8* bytes, int size) {
            static_cast<Mixer*>(mixer)->Mix(
                {reinterpret_cast<float*>(bytes), static_cast<std::size_t>(size) / sizeof(float)});
        };
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0)
            output = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
        if (output)
            SDL_PauseAudioDevice(output, 0);
        return output != 0;
    }

    void Play(std::span<const HeardSound> sounds) override {
        SDL_LockAudioDevice(output); // the device mixes on a thread of its own
        mixer.Play(sounds);
        SDL_UnlockAudioDevice(output);
    }

private:
    Mixer mixer{samplesInSecond};
    SDL_AudioDeviceID output = 0;
};

} // namespace

std::unique_ptr<SoundDevice> OpenSpeakers() {
    auto speakers = std::make_unique<Speakers>();
    if (speakers->Open())
        return speakers;
    Report(Severity::Note, std::string("There is no sound: ") + SDL_GetError());
    return nullptr;
}

} // namespace engine
