// Ties the account to the game sign-in, so that its owner reaches it from any device, and unties it again.
// The game restarts with the new way to sign in.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

struct SocialAccountConnectProcedure {
    static const Text& ServiceName(); // as players know it

    // Unties an account that is tied.
    static void OnSocialAccountConnectButtonClicked();
};

// --- Not used by the game yet

// Where the sign-in has an inn of its own, `theirName`'s, a build may ask which of the two goes on.
struct AccountConnectProcedure {
    // This one, and theirs is gone.
    static void AccountConnectWithCurrentDataAndRemoveOldDataWithPopUp(const std::string& accessToken,
                                                                       std::string_view theirName);
    // Theirs, from the next start on. The server is not asked.
    static void AccountConnectWithOldDataAndRemoveCurrentDataWithPopUp(std::string_view theirName);
};

} // namespace inn
