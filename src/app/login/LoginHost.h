// What signing in needs of the game around it, and what it remembers meanwhile. The application object
// is one: it lives from the title to the restart, and there is one at a time.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

class NetworkAPI;
class SettingHolder;
class TextAssetManager;
struct AccountInfo;

class LoginHost {
public:
    LoginHost();
    virtual ~LoginHost();
    LoginHost(const LoginHost&) = delete;
    LoginHost& operator=(const LoginHost&) = delete;

    virtual inn::NetworkAPI& Network() = 0;
    virtual SettingHolder& Settings() = 0;
    virtual TextAssetManager& Tables() = 0;

    // --- The title. Both do nothing once it is gone.
    virtual void SetLoginEnable() = 0;                    // shows its prompt; it takes a touch again
    virtual void HideMainButtonsAndShowProgressBar() = 0; // while another program asks for the account

    // --- The ways on from there
    virtual void StartInitializingGame(const AccountInfo& info) = 0;
    virtual void RestartMainScene() = 0;

    // --- Who plays
    PlatformTypes PlatformType{};  // the one that the login went by
    PlatformTypes Platform{};      // the one that the account belongs to; DEV for a guest
    bool IsLoginRequested = false; // an attempt is under way: the title's touches start no other
};

// The running game's. Throws where there is none.
LoginHost& LoginGame();

} // namespace inn
