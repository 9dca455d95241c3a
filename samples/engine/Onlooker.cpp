/*
 * Moves a camera up, down and sideways by the clock, and refits its field of view in each frame,
 * so a change of the screen's shape is followed at once.
 */
#include "samples/engine/Onlooker.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"

#include <cmath>
#include <numbers>

namespace sample {

using namespace engine;

BINDABLE(Onlooker, Component, Lowest, Highest, Width, Front, Seconds);

void Onlooker::OnUpdate() {
    const float turn = static_cast<float>(Time().Now()) / Seconds * 2 * std::numbers::pi_v<float>;
    // The cosine is brought into 0 to 1. With the defaults, turn 0 gives 7.8 and half a turn,
    // after 12 seconds, gives 3.6.
    const float height = Lowest + (Highest - Lowest) * (0.5f + 0.5f * std::cos(turn));
    Owner().SetPosition({std::sin(turn * 2) * 1.6f, height, start.z});
    Owner().LookAt({0, height, 0});

    Camera& camera = *Owner().Get<Camera>();
    // The width to be seen at distance 1. Times height over width of the screen it becomes the
    // vertical extent, from which the angle follows.
    const float widthAtOne = Width / (Front - start.z);
    camera.FieldOfView = glm::degrees(2 * std::atan(widthAtOne / 2 * camera.Size().y / camera.Size().x));
}

} // namespace sample
