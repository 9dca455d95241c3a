// The title's buttons for developers.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

struct AccountButtonClickHandler {
    // Closes the account on the server, and then forgets all that this device remembers of it. The game
    // goes on.
    void ResetAccount(PlatformTypes platform) const;      // of the player who is signed in
    void ResetLocalAccount(PlatformTypes platform) const; // of the guest

    void LogOut() const; // with the local files
};

} // namespace inn
