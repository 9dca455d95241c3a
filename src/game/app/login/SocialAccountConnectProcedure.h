// Ties the account to the game sign-in, so that its owner reaches it from any device, and unties it again.
// The game restarts with the new way to sign in.
#pragma once

#include "foundation/Names.h"

#include <string_view>

namespace inn {

struct SocialAccountConnectProcedure {
    static constexpr std::string_view ServiceName = "Google"; // as players know it

    // Unties an account that is tied.
    static void OnSocialAccountConnectButtonClicked();
};

} // namespace inn
