/*
 * Looks up the owner's parents for the one attachment that Type calls for, so Type must be set
 * before OnCreate runs; whatever is neither hero nor prop counts as part of a level.
 */
#include "world/picking/PickingHitBox.h"

#include "engine/core/Bindable.h"
#include "world/actors/HeroActor.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(PickingHitBox, Component, Type);

void PickingHitBox::OnCreate() {
    if (Type == PickingObjectType::HeroActor)
        AttachedActor = Owner().GetInParents<HeroActor>();
    else if (Type == PickingObjectType::PropActor)
        AttachedPropActor = Owner().GetInParents<PropActor>();
    else
        AttachedLevelActor = Owner().GetInParents<LevelActor>();
}

} // namespace inn
