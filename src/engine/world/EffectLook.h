// The few things in which effects of one preset differ. It stands at the top of an effect and hands them
// to the sparks and flipbooks there and below.
//
// An effect that finds itself among widgets at its start shows there, above its neighbours.
#pragma once

#include "engine/world/Flipbook.h"

namespace engine {

class EffectLook : public Component {
public:
    Colour Tint;                              // of all but the part "Frames", whose art has its own colours
    std::shared_ptr<const FrameStrip> Frames; // of that part, which is not there without them
    std::shared_ptr<const Picture> Spark;     // of the sparks at the top
    float Size = 1;
    float Life = 0; // seconds until its object is destroyed; 0: until somebody does that

    void OnCreate() override;
    void OnStart() override;
};

} // namespace engine
