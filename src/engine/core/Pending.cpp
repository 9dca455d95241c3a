// Empty stand-ins for parts of the engine that are being written. Whoever brings the real ones
// takes them out here; the file goes with the last of them.
#include "engine/animation/Clips.h"
#include "engine/animation/Tweens.h"
#include "engine/core/Engine.h"
#include "engine/templates/Style.h"
#include "engine/ui/Interface.h"
#include "engine/ui/Touch.h"

namespace engine {

// --- Tweens, clips
void Tweens::Step(float, float) {}
void Clips::Step(float) {}

// --- Touch
Touch::Touch() = default;
Touch::~Touch() = default;
void Touch::Notify(const InputState& state) {
    input = state;
}
Touch& Touches() {
    return Engine::Current().Touch();
}

// --- Theme
const ScalarInfo& DescribeScalar(Tag<Colour>) {
    static const auto info = ScalarInfo::Of<Colour>(
        "Colour", +[](const Colour&) { return std::string(); },
        +[](std::string_view text) { return std::optional(ColourFromText(text)); });
    return info;
}
JsonValue StyleOf(std::string_view, std::string_view) {
    return {};
}

// --- The interface
void DrawInterface(Screen&) {}

} // namespace engine
