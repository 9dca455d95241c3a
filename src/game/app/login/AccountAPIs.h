// The requests that open an account, and what this device keeps of accounts.
#pragma once

#include "app/login/LoginAttempt.h"
#include "wire/types/Accounts.h"

#include <string>

namespace inn {

struct AccountAPIs {
    // Signs in, loads the account and starts the game.
    static void LogIn(const std::string& accessToken, PlatformTypes platform, const LoginAttemptPtr& attempt);

    // Opens an account under a name of the player's choice, and signs in.
    static void CreateAccount(const std::string& accessToken, const std::string& userName,
                              PlatformTypes platform, const LoginAttemptPtr& attempt);

    // Everything in small files of this device, settings included, which have their defaults again.
    static void ClearAllLocalFiles();
};

} // namespace inn
