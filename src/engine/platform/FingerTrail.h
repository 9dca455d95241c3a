// Turns a device's touches, as they come, into fingers as they stand in each frame.
//
// A press is always seen as Pressed for one frame, in its own place, and a release as Released for one, even
// where all came between two frames: what came later then waits for the next frame.
#pragma once

#include "engine/platform/Input.h"

namespace engine {

class FingerTrail {
public:
    void Press(int finger, Vec2 at) { events.push_back({finger, FingerPhase::Pressed, at}); }
    void Move(int finger, Vec2 at) { events.push_back({finger, FingerPhase::Moved, at}); }
    void Release(int finger, Vec2 at) { events.push_back({finger, FingerPhase::Released, at}); }

    // The next frame begins.
    const std::vector<Finger>& Read();

private:
    struct Event {
        int Finger;
        FingerPhase Phase;
        Vec2 At;
    };

    bool Apply(const Event& event);

    std::vector<Event> events;
    std::vector<Finger> fingers;
};

} // namespace engine
