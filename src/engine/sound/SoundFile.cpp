/*
 * Wraps libsndfile: the constructor opens the file, GoTo moves the place in it and Read goes on
 * from there. Where opening fails, file stays null and both do nothing. Copies share one handle,
 * and with it the place.
 */
#include "engine/sound/SoundFile.h"

#include <algorithm>

#include <sndfile.h>

namespace engine {

SoundFile::SoundFile(const std::string& path) {
    SF_INFO info{};
    SNDFILE* const opened = sf_open(path.c_str(), SFM_READ, &info);
    if (!opened)
        return;
    file = std::shared_ptr<void>(opened, [](void* done) { sf_close(static_cast<SNDFILE*>(done)); });
    channels = info.channels;
    rate = info.samplerate;
    seconds = static_cast<double>(info.frames) / rate;
}

void SoundFile::GoTo(double position) {
    if (file)
        sf_seek(static_cast<SNDFILE*>(file.get()),
                static_cast<sf_count_t>(std::clamp(position, 0.0, seconds) * rate), SEEK_SET);
}

std::size_t SoundFile::Read(std::span<float> samples) {
    if (!file)
        return 0;
    // sf_read_float wants whole frames: with 2 channels, a span of 7 asks for 6.
    const auto whole = static_cast<sf_count_t>(samples.size()) / channels * channels;
    return static_cast<std::size_t>(
        std::max<sf_count_t>(sf_read_float(static_cast<SNDFILE*>(file.get()), samples.data(), whole), 0));
}

} // namespace engine
