#include "facilities/pub/Pub_01_Actor.h"

#include "engine/core/Bindable.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

BINDABLE(Pub_01_Actor, InnRoomActor);

void Pub_01_Actor::OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition) {
    InnRoomActor::OnEyeCandyClicked(type, hitPosition);
    if (type == PickingObjectType::Eyecandy2)
        EffectProcedure::CreateTouchPianoEffect(*this, hitPosition);
}

} // namespace inn
