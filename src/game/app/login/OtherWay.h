// A second way to sign in that may lead to the player's inn: the one that the inn is being tied to, or that
// of a guest who has logged out. Where the way that is taken has no inn, the next login goes by this one
// instead of opening a new, empty inn.
#pragma once

#include "app/files/SettingHolder.h"

#include <optional>

namespace inn {

struct OtherWay {
    static void Keep(LoginType way); // also over a restart
    static std::optional<LoginType> Kept();
    static void Forget();
};

} // namespace inn
