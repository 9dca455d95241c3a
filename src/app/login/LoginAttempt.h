// One attempt to sign in, from the touch on the title on.
//
// All that may still lead into the game holds it: the answers of windows, and requests. When the last of
// them is gone and none has, for whatever reason, the title takes touches again.
#pragma once

#include "foundation/Names.h"

#include <functional>
#include <memory>

namespace inn {

class LoginAttempt {
public:
    // None while another is under way.
    static std::shared_ptr<LoginAttempt> Begin();

    LoginAttempt();
    ~LoginAttempt();
    LoginAttempt(const LoginAttempt&) = delete;
    LoginAttempt& operator=(const LoginAttempt&) = delete;

    void Succeed() { enableTitle = nullptr; }

private:
    std::function<void()> enableTitle; // says nothing after a restart
};

using LoginAttemptPtr = std::shared_ptr<LoginAttempt>;

} // namespace inn
