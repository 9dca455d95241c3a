/*
 * Sways a stage's dust in an endless loop, half a second out to 1.5 along x and half a second
 * back, and does nothing without dust.
 */
#include "dungeons/run/DustControl.h"

#include "world/effects/EffectProcedure.h"

namespace inn {

DustControl::DustControl(LevelActor& level) : dust(EffectProcedure::CreateDungeonDustEffect(level)) {}

void DustControl::BeginShaking() {
    constexpr Vec3 sway{1.5f, 0, 0};
    constexpr float seconds = 0.5f;
    if (!dust)
        return;
    StopShaking();
    const Vec3 start = dust->LocalPosition();
    tweener = Sequence()
                  .Add(MoveLocalTo(dust, start + sway, seconds))
                  .Add(MoveLocalTo(dust, start, seconds))
                  .Loop(-1);
}

} // namespace inn
