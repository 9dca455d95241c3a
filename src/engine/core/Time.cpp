/*
 * Turns the real seconds of each frame into two clocks, one scaled and one real, and guards the
 * scale.
 */
#include "engine/core/Time.h"

#include "engine/core/Engine.h"

#include <stdexcept>

namespace engine {

void FrameTime::SetScale(float newScale) {
    // Put as a negation so that NaN, which fails the comparison, is refused too.
    if (!(newScale >= 0))
        throw std::invalid_argument("Time does not run backwards.");
    scale = newScale;
}

void FrameTime::Advance(double realSeconds) {
    const double scaled = realSeconds * scale;
    realDelta = static_cast<float>(realSeconds);
    delta = static_cast<float>(scaled);
    realNow += realSeconds;
    now += scaled;
    ++frame;
}

FrameTime& Time() { return Engine::Current().Time(); }

} // namespace engine
