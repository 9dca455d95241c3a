/*
 * Lets code without a host at hand find the running one, which registers itself when built.
 */
#include "app/login/LoginHost.h"

#include <stdexcept>

namespace inn {

static LoginHost* running = nullptr;

LoginHost::LoginHost() { running = this; }

LoginHost::~LoginHost() {
    // A newer host may already have taken the place, and the older one's end must not clear it.
    if (running == this)
        running = nullptr;
}

LoginHost& LoginHost::Current() {
    if (!running)
        throw std::logic_error("Somebody signs in while no game runs.");
    return *running;
}

} // namespace inn
