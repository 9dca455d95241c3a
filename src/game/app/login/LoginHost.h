// What signing in and out needs of the game around it. The application object gives it, from the title to
// the next restart.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <memory>
#include <string>

namespace inn {

class LoginAttempt;
class NetworkAPI;
class SettingHolder;
class TextAssetManager;
struct AccountInfo;

class LoginHost {
public:
    LoginHost();
    virtual ~LoginHost();
    static LoginHost& Current(); // throws where no game runs

    virtual NetworkAPI& Network() = 0;
    virtual SettingHolder& Settings() = 0;
    virtual TextAssetManager& Tables() = 0; // the downloaded ones, which wait for their key

    // --- The title. Both do nothing once it is gone.
    virtual void SetLoginEnable() = 0;                    // it takes touches again
    virtual void HideMainButtonsAndShowProgressBar() = 0; // while another program asks for the account

    // --- The ways on
    // The player has signed in with that platform.
    virtual void StartInitializingGame(PlatformTypes platform, const AccountInfo& info) = 0;
    // Once the notice is gone, whoever closes it. The server is asked for nothing until then.
    virtual void TellAndRestart(const std::string& message) = 0;

    std::weak_ptr<LoginAttempt> UnderWay; // one at a time
};

} // namespace inn
