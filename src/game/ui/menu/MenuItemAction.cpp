#include "ui/menu/MenuItemAction.h"

#include "heroes/screens/UiWinHeroManagement.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

// Each feature adds a case for its window.
void OpenFromMenu(MenuItemActionType action) {
    switch (action) {
    case MenuItemActionType::HeroInventory: UiWinHeroManagement::Create(nullptr); break;

    // TODO(growth): Blacksmith opens UiWinBlacksmith, TrainingRoom UiWinTrainingRoom

    // TODO(work): Restaurant opens UiWinRestaurant, AlchemyRoom UiWinAlchemyRoom, Library UiWinInnManagement

    // TODO(guests): GameRoom opens UiWinGameRoom, Bedroom UiWinBedroom

    // TODO(social): Lobby opens UiWinFriend

    // TODO(shop): CashShop opens UiWinCashShop (GemChargeShop), JewelShop UiWinJewelShop (GachaShop)

    // TODO(guild): the category asks Guild.GetInfo, stores it and opens UiWinGuild or UiWinNoGuild
    default: UiWinSimpleNotification::CreateForWhatIsToCome();
    }
}

} // namespace inn
