// The named points of a character's model, and the boxes that blows and fingers hit. Its template sets them.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class HeroActorActionControl;

// Where the rules of battle strike a character.
class ActorHitBox : public Component {
public:
    Ref<HeroActorActionControl> actionControl;

    void Hit(bool byActiveSkill);
    void PowerfulHit(Vec3 enemyPosition, bool byActiveSkill, bool byKilled);

    void OnCreate() override;
};

class ActorActionBoxConnector : public Component {
public:
    Ref<Object> IndicatorPos; // over its head
    OptionalRef<Object> Bottom;
    std::vector<Ref<ActorHitBox>> HitBoxes; // the first is its body
    std::vector<Ref<Object>> PickingBoxes;
    OptionalRef<Object> ShadowObject;
    // A weapon that is no part of the picture: in the hand in a fight, at the swap point elsewhere.
    OptionalRef<Object> WeaponMesh_R, WeaponMesh_L;
    OptionalRef<Object> WeaponParent_R, WeaponParent_L;
    OptionalRef<Object> WeaponSwap_R, WeaponSwap_L;
    OptionalRef<Object> EventHandSwap_R, EventHandSwap_L; // the right one holds drinks
    OptionalRef<Object> EventMaking;                      // holds the box of a worker
    OptionalRef<Object> EngPoint;

    Ref<ActorHitBox> Body() const { return HitBoxes.empty() ? nullptr : HitBoxes.front(); }
    void TurnOffHitBox() { SwitchBoxes(false); }
    void TurnOnHitBox() { SwitchBoxes(true); }

private:
    void SwitchBoxes(bool on);
};

} // namespace inn
