#include "shell/menu/MenuItemAction.h"

#include "facilities/bedroom/windows/UiWinBedroom.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "facilities/floors/windows/UiWinInnManagement.h"
#include "facilities/gameroom/windows/UiWinGameRoom.h"
#include "facilities/production/windows/ProductionWindow.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "facilities/pub/windows/UiWinPub.h"
#include "guild/windows/UiWinGuild.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"
#include "quests/missions/windows/UiWinQuest.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "social/friends/windows/UiWinFriend.h"

namespace inn {

void OpenFromMenu(MenuItemActionType action) {
    if (EmergencyRequestController::IsRunning())
        return;
    switch (action) {
    case MenuItemActionType::Blacksmith: UiWinBlacksmith::Create(); break;
    case MenuItemActionType::HeroInventory: UiWinHeroManagement::Create(nullptr); break;
    case MenuItemActionType::TrainingRoom: UiWinTrainingRoom::Create(); break;
    case MenuItemActionType::Lobby: UiWinFriend::Create(); break;
    case MenuItemActionType::Guild: UiWinGuild::Open(); break;
    case MenuItemActionType::Pub: UiWinPub::Create(); break;
    case MenuItemActionType::Quest: UiWinQuest::Create(); break;
    case MenuItemActionType::Portal:
    case MenuItemActionType::HonorShop:
    case MenuItemActionType::LuckyShop: break; // they have no window
    case MenuItemActionType::Restaurant: UiWinRestaurant::Create(); break;
    case MenuItemActionType::AlchemyRoom: UiWinAlchemyRoom::Create(); break;
    case MenuItemActionType::Library: UiWinInnManagement::Create(); break;

    case MenuItemActionType::Bedroom: UiWinBedroom::Create(); break;
    case MenuItemActionType::GameRoom: UiWinGameRoom::Create(); break;

    case MenuItemActionType::CashShop: UiWinCashShop::Create(ShopPageType::GemChargeShop); break;
    case MenuItemActionType::JewelShop: UiWinJewelShop::Create(JewelShopPageType::GachaShop); break;
    }
}

} // namespace inn
