// The passing of time as frames see it. Read it through Time().
#pragma once

#include <cstdint>

namespace engine {

class FrameTime {
public:
    static constexpr float FixedStep = 0.02f;
    // What lasts a number of whole frames must not take one more because of rounding.
    static constexpr double Rounding = 0.0001;

    float Delta() const { return delta; }         // scaled seconds since the last frame
    float RealDelta() const { return realDelta; } // the same, unscaled
    double Now() const { return now; }            // scaled seconds since start
    double RealNow() const { return realNow; }
    std::int64_t Frame() const { return frame; }

    // 0 holds everything on scaled time; frames, next-frame waits and real time go on.
    float Scale() const { return scale; }
    void SetScale(float scale);

    // For the engine: one frame of so many real seconds begins.
    void Advance(double realSeconds);

private:
    float scale = 1;
    float delta = 0;
    float realDelta = 0;
    double now = 0;
    double realNow = 0;
    std::int64_t frame = 0;
};

FrameTime& Time();

} // namespace engine
