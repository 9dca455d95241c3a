// The camera's way to the slot machine and back. Between the two the room is locked, and only its attendant
// is seen. The application object has one, and hosts its routines.
#pragma once

#include "engine/core/Ref.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

class LevelActor;

class GameRoomEventControl {
public:
    // Closes the top window; the action comes once the camera has moved in.
    Routine GameEnter(std::function<void()> action);
    Routine GameReturn(); // ends with the game room's window open again

private:
    Ref<LevelActor> gameRoomActor;
};

} // namespace inn
