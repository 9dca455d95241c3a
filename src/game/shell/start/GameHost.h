// What the connection and the login ask of the game around them. The application object owns it.
#pragma once

#include "app/NetworkWindows.h"
#include "app/login/LoginHost.h"

namespace inn {

class GameHost : public NetworkWindows, public LoginHost {
public:
    using NetworkWindows::NetworkWindows;

    // --- The login
    NetworkAPI& Network() override;
    SettingHolder& Settings() override;
    TextAssetManager& Tables() override;
    void SetLoginEnable() override;
    void HideMainButtonsAndShowProgressBar() override;
    void StartInitializingGame(PlatformTypes platform, const AccountInfo& info) override;
    void TellAndRestart(const std::string& message) override;

    // --- The connection
    void ShowNotice(const std::string& message, Button button) override;
    void RefreshInventory(InventoryType type, const InventoryRefreshResultInfo& inventory) override;
    void OnSessionClosed() override;
};

} // namespace inn
