// Moves a camera as somebody would who looks at a house from top to bottom. Whatever the screen's
// shape, all of its width is in view.
#pragma once

#include "engine/world/Camera.h"

namespace sample {

class Onlooker : public engine::Component {
public:
    float Lowest = 3.6f; // heights between which it goes
    float Highest = 7.8f;
    float Width = 7.9f;  // of the house,
    float Front = -2.2f; // which begins at this depth
    float Seconds = 24;  // down and up again

    void OnCreate() override { start = Owner().Position(); }
    void OnUpdate() override;

private:
    engine::Vec3 start{0, 0, 0};
};

} // namespace sample
