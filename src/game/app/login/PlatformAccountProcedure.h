// Which platform the account that plays belongs to, and how it leaves this device.
#pragma once

#include "foundation/Names.h"
#include "net/Operation.h"
#include "wire/types/Accounts.h"

#include <functional>
#include <string>
#include <string_view>

namespace inn {

struct PlatformAccountProcedure {
    // By the account's id; DEV where that names none.
    static PlatformTypes Platform();
    // Of the account that a token opens, to ask the server about it.
    static std::string AccountIdOf(PlatformTypes platform, std::string_view accessToken);

    // After a notice the game restarts, and asks how to sign in.
    static void ShowPopupAndLogOutWithRestart();

    // On the server, and then all that this device remembers of it. The game restarts.
    static void DeleteAccount();
    // What an account that cannot be deleted has the player read.
    static FailoverActions OnDeletionRefused(ServerFailureType reason);
};

} // namespace inn
