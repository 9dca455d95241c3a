/*
 * Allows one login attempt at a time and reopens the title when it ends without success. The host
 * holds only a weak pointer, so the attempt lives as long as the windows and requests that share
 * it.
 */
#include "app/login/LoginAttempt.h"

#include "app/files/SettingHolder.h"
#include "app/login/LoginHost.h"
#include "engine/core/Engine.h"

namespace inn {

std::shared_ptr<LoginAttempt> LoginAttempt::Begin() {
    LoginHost& game = LoginHost::Current();
    if (!game.UnderWay.expired())
        return nullptr;
    const auto attempt = std::make_shared<LoginAttempt>();
    game.UnderWay = attempt;
    return attempt;
}

LoginAttempt::LoginAttempt() : game(LoginHost::Current().Settings()) {}

// Windows and requests end in the middle of other things.
LoginAttempt::~LoginAttempt() {
    // Looked at twice, as the title may go between the queueing and the call. After Succeed
    // nothing is queued.
    if (game)
        Engine::Current().Queue([game = game] {
            if (game)
                LoginHost::Current().SetLoginEnable();
        });
}

} // namespace inn
