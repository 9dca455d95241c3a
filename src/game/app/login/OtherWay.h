// The other way to sign in, while the server is asked to tie the inn to it. From then on only one of the two
// leads there, and the other would open a new, empty inn. Where the answer is lost, the next login asks
// which.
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
