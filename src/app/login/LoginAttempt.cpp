/*
 * Keeps to one sign-in attempt at a time and, when the last holder lets go of it without success,
 * has the engine's queue wake the title.
 */
#include "app/login/LoginAttempt.h"

#include "app/files/SettingHolder.h"
#include "app/login/LoginHost.h"
#include "engine/core/Bind.h"
#include "engine/core/Engine.h"

namespace inn {

// Weak, so that it does not itself keep the attempt alive: it expires with the last holder.
static std::weak_ptr<LoginAttempt> underWay;

std::shared_ptr<LoginAttempt> LoginAttempt::Begin() {
    if (!underWay.expired())
        return nullptr;
    const auto attempt = std::make_shared<LoginAttempt>();
    underWay = attempt;
    return attempt;
}

LoginAttempt::LoginAttempt()
    : enableTitle(Bind(&LoginHost::Current().Settings(), [] { LoginHost::Current().SetLoginEnable(); })) {}

// Windows and requests end in the middle of other things.
LoginAttempt::~LoginAttempt() {
    // Empty after Succeed, and then nothing is queued.
    if (enableTitle)
        Engine::Current().Queue(std::move(enableTitle));
}

} // namespace inn
