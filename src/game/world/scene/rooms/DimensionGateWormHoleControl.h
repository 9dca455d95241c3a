// Opens a worm hole in a gate that stands in a level: two rings that turn against each other, "WormHoleSmall"
// and "WormHoleLarge", and a swirl. It belongs to whoever shows the gate.
#pragma once

#include "engine/world/ParticleEffect.h"
#include "foundation/Names.h"

namespace inn {

struct LevelData;

class DimensionGateWormHoleControl {
public:
    void Init(const LevelData& level, Object& gate); // leaves it hidden
    void OpenWormHole();                             // the rings turn until they are destroyed
    void HideWormHole();
    void DestroyWormHole();

private:
    void Show(bool isShown);

    Ref<Object> wormHoleSmall, wormHoleLarge;
    Ref<ParticleEffect> wormHoleEffect;
    RoutineHandle rotation;
};

// Gives the swirl of any worm hole the material of the surface before which it turns, and its light.
void DressWormHole(ParticleEffect& swirl, const Object& surface, Colour mainLight);

} // namespace inn
