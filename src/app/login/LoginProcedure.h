// From a touch on the title to the game's start, by the way that this device signed in last:
//
//     LoginProcedure::StartGame(loginIsAvailable, PlatformTypes::GOOGLE);
//
// An attempt that leads nowhere ends with SetLoginRequestAvailable, and the title takes touches again.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

struct LoginProcedure {
    // One attempt at a time. The title says whether its prompt is shown.
    static void StartGame(bool loginIsAvailable, PlatformTypes platformType);
    static void SetLoginRequestAvailable();

    // Says so, and lets the player choose anew.
    static void LoginFailed() { ResetLoginTypeToInvalid(); }
    static void ResetLoginTypeToInvalid();
    static void ShowLoginFailedPopUp();
};

} // namespace inn
