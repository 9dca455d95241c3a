#include "samples/engine/Onlooker.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"

#include <cmath>
#include <numbers>

namespace sample {

using namespace engine;

BINDABLE(Onlooker, Component, Lowest, Highest, Seconds);

void Onlooker::OnUpdate() {
    const float turn = static_cast<float>(Time().Now()) / Seconds * 2 * std::numbers::pi_v<float>;
    const float height = Lowest + (Highest - Lowest) * (0.5f + 0.5f * std::cos(turn));
    Owner().SetPosition({std::sin(turn * 1.5f) * 1.2f, height, start.z + std::sin(turn * 0.7f) * 1.5f});
}

} // namespace sample
