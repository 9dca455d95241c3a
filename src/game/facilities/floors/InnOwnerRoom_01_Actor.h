// The owner's room, always the uppermost: its chimney smokes, and the mercenary broker opens a gate in it.
#pragma once

#include "world/scene/rooms/InnRoomActor.h"

namespace inn {

class InnOwnerRoom_01_Actor : public InnRoomActor {
public:
    Ref<Object> DimensionGatePos;

    void StartChild() override;
    void PlayIdleAnimation(bool isPlay) override;

private:
    void LightChimney(Object& smokestack);
};

} // namespace inn
