/*
 * Equips the dungeon gate's room and switches it between the types of dungeon. OnAssetLoaded
 * creates the fires, one look per type and a single swirl that all types share. SetDungeonAs then
 * shows the parts of one look, hides the rest and recolours frame and swirl. Opening and closing
 * the worm hole is counted, so that several users can share it.
 */
#include "world/scene/rooms/DungeonGate_01_Actor.h"

#include "constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "engine/world/Collider.h"
#include "foundation/text/Format.h"
#include "world/effects/EffectProcedure.h"
#include "world/picking/PickingHitBox.h"
#include "world/scene/rooms/DimensionGateWormHoleControl.h"

#include <algorithm>

namespace inn {

using namespace ClientConstants;

BINDABLE(DungeonGate_01_Actor, InnRoomActor);

namespace {

// Slots count from zero, so this is the third door.
constexpr std::size_t gateDoor = 2;

// Ordered by type index, just like looks, because SetDungeonAs uses one index for both.
constexpr struct {
    Colour FrameOutline, MainLight;
} styles[] = {
    {NormalDungeonWormHoleFrameOutlineColor, NormalDungeonWormHoleEffectMainLightColor},
    {InfiniteDungeonWormHoleFrameOutlineColor, InfiniteDungeonWormHoleEffectMainLightColor},
    {RaidDungeonWormHoleFrameOutlineColor, RaidDungeonWormHoleEffectMainLightColor},
};

} // namespace

void DungeonGate_01_Actor::OnAssetLoaded() {
    InnRoomActor::OnAssetLoaded();
    AnimateDoor(gateDoor, "Gate");
    DisableButtons();
    // Has to come before the type is set, which reads the looks and the swirl made here.
    InitEffects();
    SetDungeonAsNormalDungeon();
}

void DungeonGate_01_Actor::DisableButtons() {
    for (const Ref<PickingHitBox>& box : Owner().GetAllInChildren<PickingHitBox>())
        if (box->Type == PickingObjectType::UIButton1 || box->Type == PickingObjectType::UIButton2)
            box->Owner().Get<Collider>()->SetEnabled(false);
}

void DungeonGate_01_Actor::InitEffects() {
    for (const char* const fire : {"Fire_01", "Fire_02"})
        AddRenderedProp(EffectProcedure::CreateDungeonGateFire(*this, Dummy(fire))->Owner());
    for (int index = 0; index < DungeonTypeCount; ++index) {
        Object& glow = Dummy(Format("DungeonGateGlow_0{0}", index + 1));
        looks[index] = {glow, EffectProcedure::CreateDungeonGateFloorGlow(*this, glow, index)->Owner(),
                        Dummy(Format("WormHole_0{0}", index + 1))};
    }
    WormHoleEffect = EffectProcedure::CreateWormHole(*this, Dummy("Dummy_Portal_Com"));
    CloseWormHole();
}

void DungeonGate_01_Actor::SetDungeonAs(int typeIndex) {
    // An index out of range throws here, before anything is switched.
    const Look& chosen = looks.at(typeIndex);
    for (const Look& look : looks) {
        for (const Ref<Object>& part : {look.FloorGlow, look.FloorGlowEffect, look.Surface})
            part->SetActive(&look == &chosen);
        // The glow of each type is taken off the rendered props, so that just the chosen one is on
        // them afterwards, even if the same type is set twice.
        RemoveRenderedProp(*look.FloorGlowEffect);
    }
    AddRenderedProp(*chosen.FloorGlowEffect);
    Dummy("Portal_01").Get<Renderer>()->Material().Set("_OutlineColor", styles[typeIndex].FrameOutline);
    ChangeWormHoleColor(typeIndex);
}

void DungeonGate_01_Actor::ChangeWormHoleColor(int typeIndex) {
    const Object& surface = *looks.at(typeIndex).Surface;
    DressWormHole(*WormHoleEffect, surface, styles[typeIndex].MainLight);
}

void DungeonGate_01_Actor::OpenWormHole() {
    // After two opens, one close brings the count to 1 and the swirl plays on; the second close
    // stops it.
    if (WormHoleUseCount++ == 0)
        WormHoleEffect->Play();
}

void DungeonGate_01_Actor::CloseWormHole() {
    // A close without an open leaves the count at 0, so the next open still starts the swirl.
    WormHoleUseCount = std::max(0, WormHoleUseCount - 1);
    if (WormHoleUseCount == 0)
        WormHoleEffect->Stop();
}

} // namespace inn
