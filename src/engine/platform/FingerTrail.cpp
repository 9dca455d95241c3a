#include "engine/platform/FingerTrail.h"

#include <algorithm>

namespace engine {

const std::vector<Finger>& FingerTrail::Read() {
    std::erase_if(fingers, [](const Finger& finger) { return finger.Phase == FingerPhase::Released; });
    for (Finger& finger : fingers) {
        finger.Phase = FingerPhase::Resting;
        finger.Movement = {0, 0};
    }

    std::vector<Event> later;
    for (const Event& event : events) {
        const bool waits =
            std::ranges::any_of(later, [&](const Event& other) { return other.Finger == event.Finger; });
        if (waits || !Apply(event))
            later.push_back(event);
    }
    events = std::move(later);
    return fingers;
}

// False where the finger's change must be seen in a frame of its own.
bool FingerTrail::Apply(const Event& event) {
    const auto finger = std::ranges::find(fingers, event.Finger, &Finger::Id);
    if (finger == fingers.end()) {
        if (event.Phase == FingerPhase::Pressed)
            fingers.push_back({event.Finger, FingerPhase::Pressed, event.At, {0, 0}});
        return true;
    }
    if (finger->Phase == FingerPhase::Released || finger->Phase == FingerPhase::Pressed)
        return false;
    finger->Movement += event.At - finger->Position;
    finger->Position = event.At;
    finger->Phase = event.Phase;
    return true;
}

} // namespace engine
