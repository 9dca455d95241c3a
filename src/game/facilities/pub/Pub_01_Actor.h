// The pub's room. Notes rise from its piano.
#pragma once

#include "world/scene/rooms/InnRoomActor.h"

namespace inn {

class Pub_01_Actor : public InnRoomActor {
public:
    void OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition) override;
};

} // namespace inn
