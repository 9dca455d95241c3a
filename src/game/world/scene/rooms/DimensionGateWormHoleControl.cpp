/*
 * Shows, turns and hides the worm hole of a gate. Init has to come first: it finds the rings, sets
 * the swirl at the large one and dresses it. Opening and hiding both go through Show, which
 * switches rings and swirl together, while a routine does the turning.
 */
#include "world/scene/rooms/DimensionGateWormHoleControl.h"

#include "app/GameInstance.h"
#include "constants/ClientConstants.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"

namespace inn {

// By the frame, whatever the speed of time.
static Routine RotateWormHole(Ref<Object> small, Ref<Object> large) {
    // Ends once either ring is gone. The count starts again after 360, where the rings have made 3
    // and 5 whole turns, so the restart shows no jump.
    for (int frame = 1; small && large; frame = frame % 360 + 1) {
        large->SetLocalEulerAngles({0, 0, 3 * frame});
        small->SetLocalEulerAngles({0, 0, -5 * frame});
        co_await NextFrame();
    }
}

void DimensionGateWormHoleControl::Init(const LevelData& level, Object& gate) {
    wormHoleSmall = gate.Find("WormHoleSmall");
    wormHoleLarge = gate.Find("WormHoleLarge");
    wormHoleEffect = EffectProcedure::CreateWormHole(*level.LvRendering, gate);
    wormHoleEffect->Owner().SetPosition(wormHoleLarge->Position());
    DressWormHole(*wormHoleEffect, *wormHoleLarge, ClientConstants::RaidDungeonWormHoleEffectMainLightColor);
    HideWormHole();
}

void DimensionGateWormHoleControl::Show(bool isShown) {
    for (const Ref<Object>& ring : {wormHoleSmall, wormHoleLarge})
        if (ring)
            ring->SetActive(isShown);
    if (wormHoleEffect)
        isShown ? wormHoleEffect->Play() : wormHoleEffect->Stop();
}

void DimensionGateWormHoleControl::OpenWormHole() {
    Show(true);
    // Hiding leaves the routine running, so it is stopped before a new one starts; otherwise two
    // would turn the same rings.
    rotation.Stop();
    rotation = Game().Start(RotateWormHole(wormHoleSmall, wormHoleLarge));
}

void DimensionGateWormHoleControl::HideWormHole() { Show(false); }

void DimensionGateWormHoleControl::DestroyWormHole() {
    HideWormHole();
    if (wormHoleEffect)
        wormHoleEffect->Owner().Destroy();
}

void DressWormHole(ParticleEffect& swirl, const Object& surface, Colour mainLight) {
    swirl.SharedMaterial = surface.Get<Renderer>()->SharedMaterial;
    swirl.Owner().Find("LightMain")->Get<ParticleEffect>()->StartTint = mainLight;
}

} // namespace inn
