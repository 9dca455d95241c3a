#include "facilities/blacksmith/scene/BlacksmithRoom_01_Actor.h"

#include "engine/core/Bindable.h"
#include "engine/resources/Resources.h"
#include "engine/world/ParticleEffect.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(BlacksmithRoom_01_Actor, CutSceneRoomActor, Bellows, Anvil, AnvilTop, AnvilProp);

Ref<BlacksmithRoom_01_Actor> BlacksmithRoom_01_Actor::Find() {
    const auto floor = BlacksmithFloor();
    return floor && floor->LvRendering ? As<BlacksmithRoom_01_Actor>(*floor->LvRendering) : nullptr;
}

void BlacksmithRoom_01_Actor::StartChild() {
    CutSceneRoomActor::StartChild();
    for (const Ref<Object>& place : Owner().FindAll("BlacksmithRoomFire", Match::Prefix, Search::All))
        if (const auto fire = EffectProcedure::CreateBlacksmithRoomFire01(*this, *place))
            AddRenderedProp(fire->Owner());
    for (const char* const heat : {"", "_Hot_00", "_Hot_01", "_Hot_02", "_Hot_03"})
        anvilHotTextures.push_back(Files().Load<Picture>(std::string("BlacksmithRoom_01_Anvil") + heat));
}

// --- The bellows

void BlacksmithRoom_01_Actor::OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition) {
    CutSceneRoomActor::OnEyeCandyClicked(type, hitPosition);
    if (type != PickingObjectType::Eyecandy3)
        return;
    EffectProcedure::CreateBlacksmithRoomFireSmokeEffect(*this, hitPosition);
    EmergencyRequestController::Count(PubEmergencyRequestMissionType::FixRoom);
}

void BlacksmithRoom_01_Actor::ShowBellowsTouchIndicator() {
    HideBellowsTouchIndicator();
    pickingArrow.emplace(Bellows, LvData).Show({-2, 2, 0});
}

void BlacksmithRoom_01_Actor::HideBellowsTouchIndicator() {
    if (pickingArrow)
        pickingArrow->Hide();
    pickingArrow.reset();
}

// --- The anvil

void BlacksmithRoom_01_Actor::SetAnvilHot(int hitCount) {
    AnvilProp->Picture =
        anvilHotTextures[std::clamp<std::ptrdiff_t>(hitCount, 0, std::ssize(anvilHotTextures) - 1)];
    AnvilProp->Glows = hitCount > 0;
    if (hitCount < 1)
        return;
    EffectProcedure::CreateBlacksmithAnvilHit(*this, *Anvil);
    PlayPickingSound(PickingObjectType::Anvil);
}

void BlacksmithRoom_01_Actor::AfterAnvilHot() { EffectProcedure::CreateDisappearEffect(Anvil->Position()); }

} // namespace inn
