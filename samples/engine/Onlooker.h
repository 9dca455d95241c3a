// Moves a camera as somebody would who looks at a house from top to bottom.
#pragma once

#include "engine/core/Component.h"

namespace sample {

class Onlooker : public engine::Component {
public:
    float Lowest = 4; // heights between which it goes
    float Highest = 13;
    float Seconds = 24; // down and up again

    void OnCreate() override { start = Owner().Position(); }
    void OnUpdate() override;

private:
    engine::Vec3 start{0, 0, 0};
};

} // namespace sample
