// What a phone's maker offers around a game: an account on all devices, statistics, messages from the
// server, web pages, a store, adverts. This platform has none of it, so that each has a local version here.
//
//     Services().SignIn->Authenticate(Bind(this, &TitleScreen::OnSignedIn));
//
// main() makes the only one, before the engine; it survives a restart of the game.
#pragma once

#include "app/platform/Analytics.h"
#include "app/platform/GameSignIn.h"
#include "app/platform/PushMessages.h"
#include "app/platform/Store.h"
#include "app/platform/WebView.h"

#include <memory>
#include <string>

namespace inn {

class RewardVideos;

struct PlatformServices {
    // The local ones. The store has the game's page at that address.
    explicit PlatformServices(std::string storeAddress = {});
    ~PlatformServices();
    PlatformServices(const PlatformServices&) = delete;
    PlatformServices& operator=(const PlatformServices&) = delete;

    std::unique_ptr<GameSignIn> SignIn;
    std::unique_ptr<inn::Analytics> Analytics;
    std::unique_ptr<inn::PushMessages> PushMessages;
    std::unique_ptr<inn::WebView> WebView;
    std::unique_ptr<inn::Store> Store;
    std::unique_ptr<inn::RewardVideos> RewardVideos;
};

// The running program's. Throws where there are none.
PlatformServices& Services();

} // namespace inn
