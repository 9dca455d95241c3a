// Which platform's account plays, and how it leaves.
#pragma once

#include "app/login/PlatformAccounts.h"

namespace inn {

struct PlatformAccountProcedure {
    // Learns the platform from the account's id, once that is loaded.
    static void TryInitialize();

    static void TryLoginAndGetPlatformAccountInfo(const PlatformAccountCallback& callback);
    static void TryLocalLoginAndGetPlatformAccountInfo(const PlatformAccountCallback& callback);

    static void Logout();
    // After a notice the game restarts, and asks how to sign in.
    static void ShowPopupAndLogOutWithRestart();
    // On the server, then all that this device remembers of it.
    static void DeleteAccount();
};

} // namespace inn
