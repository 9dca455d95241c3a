// Empty stand-ins for parts of the engine that are being written. Whoever brings the real ones
// takes them out here; the file goes with the last of them.
#include "engine/animation/Clips.h"
#include "engine/animation/Tweens.h"

namespace engine {

void Tweens::Step(float, float) {}
void Clips::Step(float) {}

} // namespace engine
