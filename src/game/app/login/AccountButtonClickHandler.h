// The title's buttons for developers.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <string>

namespace inn {

struct AccountButtonClickHandler {
    // Closes the account on the server, and then forgets all that this device remembers of it. The game
    // goes on.
    static void ResetAccount(PlatformTypes platform); // of the player who is signed in

    static void LogOut(); // with the local files

    // --- Not used by the game yet
    static void ResetLocalAccount(PlatformTypes platform); // of the guest

private:
    static void Reset(const std::string& accessToken, PlatformTypes platform);
};

} // namespace inn
