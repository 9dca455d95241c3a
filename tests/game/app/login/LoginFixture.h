// A device on its title screen, with the game's own words, and the local server to play on.
//
//     TouchTitle();
//     Tap("GuestButton");
//     Tap("OKButton"); // of the warning
//     Talk();
//     EXPECT_TRUE(hasStarted);
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/NetworkWindows.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "app/login/LoginHost.h"
#include "app/login/LoginProcedure.h"
#include "app/platform/PlatformServices.h"
#include "app/tables/TextAssetManager.h"
#include "data/SpecOrder.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/platform/DataFolders.h"
#include "engine/platform/Devices.h"
#include "engine/ui/TextInput.h"
#include "server/Server.h"
#include "tests/game/support/LostAnswers.h"
#include "tests/support/EngineFixture.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/ExternalInputController.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/AccountInfo.h"

#include <optional>
#include <string>

namespace inn {

class LoginFixture : public EngineFixture, protected LoginHost {
protected:
    // New players have a running inn, or as "new" ones begin with the tutorials.
    explicit LoginFixture(const std::string& newAccount = "veteran") : server({.NewAccount = newAccount}) {
        Instantiate("UI2/MainUi");
        scene.SettingHolder = settings;
        scene.PostInitialize();
    }

    // --- The game around the login
    NetworkAPI& Network() override { return game->Connection.NetworkAPI; }
    SettingHolder& Settings() override { return settings; }
    TextAssetManager& Tables() override { return tables; }
    void SetLoginEnable() override { titleTakesTouches = true; }
    void HideMainButtonsAndShowProgressBar() override {}
    void StartInitializingGame(PlatformTypes, const AccountInfo& info) override {
        hasStarted = true;
        Account().InitAccountData(info);
    }
    void TellAndRestart(const std::string& message) override {
        UiWinSimpleNotification::CreateA1(message, [this] { hasRestarted = true; });
    }

    // --- A player
    void TouchTitle() {
        LoginProcedure::StartGame(titleTakesTouches, PlatformTypes::GOOGLE);
        titleTakesTouches = false; // its prompt stands still
        Frame();
    }
    // Until the server has answered all that was asked, and windows are open.
    void Talk() {
        do
            Advance(0.1);
        while (engine.Platform().Http->Outstanding() > 0);
        Advance(0.1);
    }
    void TapAndTalk(const char* button) {
        Tap(button);
        Talk();
    }
    void TypeInto(const char* field, const std::string& text) {
        Find<TextInput>(field).Value.clear();
        Tap(field);
        Type({}, text);
    }
    // A new player, who plays as a guest.
    void SignInAsGuest() {
        TouchTitle();
        Tap("GuestButton");
        Frame();
        TapAndTalk("OKButton");
    }
    // The same device is switched off and on again: the title waits for a touch.
    void StartAgain() {
        hasStarted = hasRestarted = false;
        titleTakesTouches = true;
        services.SignIn->SignOut();
        game.emplace(*this);
    }

    UiWindowStack& Stack() const { return *MainUiConnector::Instance->WindowStack; }
    // What the window on top says.
    std::string Message() const {
        const Ref<UiWindow> top = Stack().Peek();
        return top ? top->Owner().Find("MessageLabel")->Get<Label>()->Text : "";
    }
    LoginType StoredLoginType() const { return LoginType(settings.GetSettingValue(SettingTypes::LoginType)); }
    AccountData& Account() { return game->Player.AccountData; }

    struct Specs : SpecManagers {
        Specs() {
            CreateSpecManagers(*this, 0);
            CreateSpecManagers(*this, 1);
        }
    };
    struct Windows : NetworkWindows {
        using NetworkWindows::NetworkWindows;
        void RefreshInventory(InventoryType, const InventoryRefreshResultInfo&) override {}
        void OnSessionClosed() override {}
    };

    PlatformServices services{"https://inn.example/rate"};
    server::Server server;
    Http& line = *(engine.Platform().Http =
                       std::make_unique<LostAnswers>(std::move(engine.Platform().Http), server.Address()));
    Specs specs; // from the game's own tables
    GlobalObjectHolder& scene = Object::Make("GlobalObjects").Add<GlobalObjectHolder>();
    SettingHolder& settings = Object::Make("Settings").Add<SettingHolder>();
    Windows windows{"https://inn.example/new"};
    TextAssetManager tables{*engine.Platform().Data, windows};
    // What a restart makes anew.
    struct Game {
        explicit Game(LoginFixture& test) : Connection(test.server.Address(), {}, test.line, test.windows) {}

        NetworkEnvironment Connection;
        EventProcedure Events;
        PlayerData Player{Connection.NetworkAPI, Events};
    };
    std::optional<Game> game{std::in_place, *this};
    bool titleTakesTouches = true;
    bool hasStarted = false;
    bool hasRestarted = false;
};

} // namespace inn
