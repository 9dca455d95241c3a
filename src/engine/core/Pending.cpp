// Empty stand-ins for parts of the engine that are being written. Whoever brings the real ones
// takes them out here; the file goes with the last of them.
#include "engine/animation/Clips.h"
#include "engine/animation/Tweens.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/core/Routines.h"
#include "engine/core/Time.h"
#include "engine/world/Drawing.h"

namespace engine {

// --- Time
void FrameTime::Advance(double realSeconds) {
    ++frame;
    realDelta = static_cast<float>(realSeconds);
    delta = realDelta * scale;
    realNow += realSeconds;
    now += realSeconds * scale;
}
void FrameTime::SetScale(float newScale) {
    scale = newScale;
}
FrameTime& Time() {
    return Engine::Current().Time();
}

// --- Random
std::unique_ptr<SharedGenerator> SharedGenerator::Make(std::uint32_t) {
    return nullptr;
}
std::unique_ptr<LooseGenerator> LooseGenerator::Make(std::uint32_t) {
    return nullptr;
}

// --- Routines
Routines::~Routines() = default;
RoutineHandle Routines::Start(Component&, Routine) {
    return {};
}
void Routines::Step() {}
void Routines::StepEndOfFrame() {}
void Routines::EndOf(const Component&) {}

// --- Tweens, clips
void Tweens::Step(float, float) {}
void Clips::Step(float) {}

// --- Drawing
void Drawing::Draw(Screen&) {}

} // namespace engine

#include "engine/pictures/Picture.h"
namespace engine {
std::shared_ptr<Picture> Picture::Read(const Resources&, std::string_view) { return nullptr; }
}
