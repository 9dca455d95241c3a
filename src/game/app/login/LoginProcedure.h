// From a touch on the title to the game's start, by the way that this device signed in last:
//
//     LoginProcedure::StartGame(loginIsAvailable, PlatformTypes::GOOGLE);
//
// While an attempt is under way, further touches start nothing. One that ends early has the title take them
// again, see LoginAttempt.h.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <functional>

namespace inn {

struct LoginProcedure {
    // The title says whether its prompt is shown.
    static void StartGame(bool loginIsAvailable, PlatformTypes platformType);
    // Gives up the attempt that is under way: the title takes touches again.
    static void SetLoginRequestAvailable();

    // --- Not used by the game yet
    // Says that signing in has failed. Yes tries the same way again; no asks for another at the next touch.
    static void ShowLoginFailedPopUp();
};

struct DataTransferLoginProcedure {
    // Asks for the code of an account on another device, calls back once that has moved here, and signs in.
    static void OnDataTransferLoginSelected(PlatformTypes platformType,
                                            const std::function<void()>& callback = {});
};

} // namespace inn
