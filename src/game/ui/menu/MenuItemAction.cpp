#include "ui/menu/MenuItemAction.h"

#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "facilities/pub/windows/UiWinPub.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "quests/missions/windows/UiWinQuest.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

// Each feature adds a case for its window.
void OpenFromMenu(MenuItemActionType action) {
    if (EmergencyRequestController::IsRunning())
        return;
    switch (action) {
    case MenuItemActionType::Blacksmith: UiWinBlacksmith::Create(); break;
    case MenuItemActionType::HeroInventory: UiWinHeroManagement::Create(nullptr); break;
    case MenuItemActionType::Pub: UiWinPub::Create(); break;
    case MenuItemActionType::Quest: UiWinQuest::Create(); break;
    case MenuItemActionType::Portal:
    case MenuItemActionType::HonorShop:
    case MenuItemActionType::LuckyShop:
        break; // they have no window

    // TODO(growth): TrainingRoom UiWinTrainingRoom

    // TODO(work): Restaurant opens UiWinRestaurant, AlchemyRoom UiWinAlchemyRoom, Library UiWinInnManagement
    // (which reports ChangeMascot to MainQuestProcedure, as the server does: main quest 24 waits for it)

    // TODO(guests): GameRoom opens UiWinGameRoom, Bedroom UiWinBedroom

    // TODO(social): Lobby opens UiWinFriend

    // TODO(shop): CashShop opens UiWinCashShop (GemChargeShop), JewelShop UiWinJewelShop (GachaShop)

    // TODO(guild): the category asks Guild.GetInfo, stores it and opens UiWinGuild or UiWinNoGuild
    default: UiWinSimpleNotification::CreateForWhatIsToCome();
    }
}

} // namespace inn
