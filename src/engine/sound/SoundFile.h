// Reads a sound's samples from its file, from any place in it: OGG, WAV, FLAC and others.
#pragma once

#include <memory>
#include <span>
#include <string>

namespace engine {

class SoundFile {
public:
    // One that cannot be read has no samples.
    explicit SoundFile(const std::string& path);

    int Channels() const { return channels; }
    int SamplesInSecond() const { return rate; }
    double Seconds() const { return seconds; }

    void GoTo(double position); // seconds
    // Fills it with the next samples, one after the other for each channel, and says how many there
    // were; fewer at the end.
    std::size_t Read(std::span<float> samples);

private:
    std::shared_ptr<void> file;
    int channels = 1;
    int rate = 44100;
    double seconds = 0;
};

} // namespace engine
