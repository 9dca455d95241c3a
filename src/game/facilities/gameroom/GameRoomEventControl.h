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
    // Closes the top window. The action opens the machine once the camera has moved in; when its windows are
    // gone, however they went, the camera returns and the game room's window is open again.
    Routine GameEnter(std::function<void()> action);

private:
    Routine GameReturn();

    Ref<LevelActor> gameRoomActor;
};

} // namespace inn
