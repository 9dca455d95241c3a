// A new day at the game room's machines and at its clearing house. Each asks the server at its own time,
// shows the answer where its window is open, and waits for the next day.
#pragma once

#include "foundation/Names.h"

namespace inn {

struct GameRoomDay {
    static void ScheduleResets(); // once, when the account is loaded
    static void GameMachinePlaycntAndRecommendConditionInitialization();
    static void GameRoomClaeringHouseInitialization();
};

} // namespace inn
