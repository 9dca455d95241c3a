#include "world/actors/ActorActionBoxConnector.h"

#include "engine/core/Bindable.h"
#include "world/actors/HeroActorActionControl.h"

namespace inn {

BINDABLE(ActorHitBox, Component);
BINDABLE(ActorActionBoxConnector, Component, IndicatorPos, Bottom, HitBoxes, PickingBoxes, ShadowObject,
         WeaponMesh_R, WeaponMesh_L, WeaponParent_R, WeaponParent_L, WeaponSwap_R, WeaponSwap_L,
         EventHandSwap_R, EventHandSwap_L, EventMaking, EngPoint);

void ActorHitBox::OnCreate() { actionControl = Owner().GetInParents<HeroActorActionControl>(); }

void ActorHitBox::Hit(bool byActiveSkill) { actionControl->StartHit(byActiveSkill); }

void ActorHitBox::PowerfulHit(Vec3 enemyPosition, bool byActiveSkill, bool byKilled) {
    actionControl->StartPowerfullyHit(enemyPosition, byActiveSkill, byKilled);
}

void ActorActionBoxConnector::SwitchBoxes(bool on) {
    for (const Ref<ActorHitBox>& box : HitBoxes)
        if (box)
            box->Owner().SetActive(on);
    for (const Ref<Object>& box : PickingBoxes)
        if (box)
            box->SetActive(on);
}

} // namespace inn
