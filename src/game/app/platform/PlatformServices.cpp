/*
 * Answers for the platform on the device itself, and keeps the pointer through which Services()
 * finds the running set. The constructor fills in the local version of each service and registers
 * the set last; once the destructor has taken it away, Services() throws again.
 */
#include "app/platform/PlatformServices.h"

#include "app/platform/RewardVideos.h"
#include "engine/core/Engine.h"
#include "foundation/codes/Digest.h"

#include <stdexcept>
#include <utility>

namespace inn {

// --- The local versions

void LocalSignIn::Authenticate(std::function<void(bool success)> answer) {
    // Set before the answer, which runs inside this call, so that PlayerId is already filled when
    // the answer asks for it.
    isAuthenticated = true;
    answer(true);
}

// Nobody can guess the device's identifier, and so neither this.
std::string LocalSignIn::PlayerId() const {
    return isAuthenticated ? SHA256Text("player of " + Engine::Current().Platform().Device->Identifier())
                           : "";
}

void LocalAnalytics::LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters) {
    Events.push_back({std::string(name), parameters});
}

void LocalStore::OpenGamePage() { Engine::Current().Platform().Device->OpenAddress(address); }

// --- All together

static PlatformServices* running = nullptr;

PlatformServices::PlatformServices(std::string storeAddress)
    : SignIn(std::make_unique<LocalSignIn>()), Analytics(std::make_unique<LocalAnalytics>()),
      PushMessages(std::make_unique<LocalPushMessages>()), WebView(std::make_unique<LocalWebView>()),
      Store(std::make_unique<LocalStore>(std::move(storeAddress))),
      RewardVideos(std::make_unique<LocalRewardVideos>()) {
    running = this;
}

PlatformServices::~PlatformServices() {
    // A set made later has taken over the pointer, and an older one that goes must not clear it.
    if (running == this)
        running = nullptr;
}

PlatformServices& Services() {
    if (!running)
        throw std::logic_error("The platform's services were asked for before there are any.");
    return *running;
}

} // namespace inn
