#include "shell/start/GameHost.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "engine/program/Progress.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "shell/start/GameInitializer.h"
#include "shell/title/MainTitlePanel.h"
#include "wire/Envelopes.h"

namespace inn {

// --- The login

NetworkAPI& GameHost::Network() { return Game().Network(); }
SettingHolder& GameHost::Settings() { return *SceneObjects().SettingHolder; }
TextAssetManager& GameHost::Tables() { return Game().TextAssets(); }

void GameHost::SetLoginEnable() {
    if (const Ref<MainTitlePanel> title = MainTitlePanel::Instance)
        title->SetLoginEnable();
}

void GameHost::HideMainButtonsAndShowProgressBar() {
    if (const Ref<MainTitlePanel> title = MainTitlePanel::Instance)
        title->HideMainButtonsAndShowProgressBar();
}

void GameHost::StartInitializingGame(PlatformTypes platform, const AccountInfo& info) {
    Game().PlatformType = platform;
    SceneObjects().GameInitializer->StartInitializingGame(info);
}

void GameHost::TellAndRestart(const std::string& message) {
    Game().Notices().ShowNotice(message, Button::Restart);
}

// --- The connection

void GameHost::ShowNotice(const std::string& message, Button button) {
    NetworkWindows::ShowNotice(message, button);
    if (button != Button::Close) // nobody comes further without a person
        GiveUp(message);
}

void GameHost::RefreshInventory(InventoryType type, const InventoryRefreshResultInfo& inventory) {
    const int size = inventory.InvenSize;
    switch (type) {
    case InventoryType::Equipment:
        return Player().InventoryData->RefreshEquipInventory(size, inventory.ItemInventory);
    case InventoryType::Miscellaneous:
        return Player().InventoryData->RefreshMiscInventory(size, inventory.ItemInventory);
    case InventoryType::Hero:
        return Player().HeroManager->RefreshHeroInventory(size, inventory.HeroInventory);
    }
}

void GameHost::OnSessionClosed() { Player().AccountData.APIKey = {}; }

} // namespace inn
