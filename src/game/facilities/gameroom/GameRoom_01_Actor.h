// The game room in the scene. It gives its seats and machines to their managers, and is locked and cleared
// while the player is at the slot machine.
#pragma once

#include "world/cutscenes/CutSceneRoomActor.h"

namespace inn {

class GameRoom_01_Actor : public CutSceneRoomActor {
public:
    void StartChild() override;
};

} // namespace inn
