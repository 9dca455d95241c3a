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

// The swirl of any worm hole, with the effects below it.
struct WormHoleProcedure {
    static void Play(ParticleEffect& swirl, bool isPlay);
    // In the material of the surface before which it turns.
    static void Dress(ParticleEffect& swirl, const Object& surface, Colour mainLight);
};

} // namespace inn
