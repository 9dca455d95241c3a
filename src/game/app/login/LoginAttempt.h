// One attempt to sign in, from the touch on the title on.
//
// All that may still lead into the game holds it: the answers of windows, and requests. When the last of
// them is gone and none has, for whatever reason, the title takes touches again.
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class SettingHolder;

class LoginAttempt {
public:
    // None while another is under way.
    static std::shared_ptr<LoginAttempt> Begin();

    LoginAttempt();
    ~LoginAttempt();
    LoginAttempt(const LoginAttempt&) = delete;
    LoginAttempt& operator=(const LoginAttempt&) = delete;

    void Succeed() { game = nullptr; }

private:
    Ref<SettingHolder> game; // whose title it is; none once that has ended, or the player is in
};

using LoginAttemptPtr = std::shared_ptr<LoginAttempt>;

} // namespace inn
