// From a touch on the title to the game's start, by the way that this device signed in last:
//
//     LoginProcedure::StartGame(loginIsAvailable, PlatformTypes::GOOGLE);
//
// While an attempt is under way, further touches start nothing. One that ends early has the title take them
// again, see LoginAttempt.h.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

struct LoginProcedure {
    // The title says whether its prompt is shown.
    static void StartGame(bool loginIsAvailable, PlatformTypes platformType);
};

} // namespace inn
