#include "quests/main/MainQuestNotifyIcons.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/Numbers.h"
#include "data/quests/QuestGoals.h"
#include "data/stages/StageSpecs.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "facilities/broker/MercenaryBrokerManager.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "shell/menu/MenuItem.h"
#include "shell/menu/MenuPanel.h"
#include "ui/menu/MainMenu.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

namespace {

using Mission = PubRareRequestMissionType;
using Places = MainQuestNotifyIconControlShowMethods;

void MarkMenu(MenuCategoryType category, MenuItemType item, bool show) {
    MainMenu& menu = *SceneObjects().InnBottomMenu;
    const LevelType floor = MenuItem::FloorOf(item);
    show ? menu.SetNewMainQuest(category, item, floor) : menu.ClearNewMainQuest(category, item, floor);
}

// On the inn's sign for the map that has the place.
void MarkWay(Ref<QuestNotiIconControl> InnMenu::* sign, bool show) {
    if (const Ref<MenuPanel> menus = MenuPanel::Instance) {
        QuestNotiIconControl& mark = *((*menus->InnMenuController).*sign);
        show ? mark.Show() : mark.Hide();
    }
}

// These have one place, whatever their target says.
bool IsTargetIgnored(Mission type) {
    using enum PubRareRequestMissionType;
    return type == Alchemy || type == Restaurant || type == Bedroom || type == ReturnHero ||
           type == DailyDungeon || type == PVP;
}

} // namespace

void MainQuestNotifyIconControl::TrySetMainQuestNotification(Mission missionType, const Text& missionTarget,
                                                             bool show) {
    if (show) {
        ShowingMissionType = missionType;
        ShowingMissionTarget = missionTarget;
    }
    switch (missionType) {
    case Mission::Dungeon: return Places::SetScenarioDungeonNoti(missionTarget, show);
    case Mission::Exploration: return Places::SetExplorationDungeonNoti(missionTarget, show);
    case Mission::Alchemy: return Places::SetLevelNoti(MenuItemType::AlchemyRoom, show);
    case Mission::Restaurant: return Places::SetLevelNoti(MenuItemType::Restaurant, show);
    case Mission::Bedroom: return Places::SetLevelNoti(MenuItemType::Bedroom, show);
    case Mission::FloorReinforce:
    case Mission::ChangeMascot: return Places::SetLevelNoti(MenuItemType::Library, show);
    case Mission::CashShop: return Places::SetCashshopNoti(MenuItemType::CashShop, show);
    case Mission::Blacksmith: return Places::SetLevelNoti(MenuItemType::Blacksmith, show);
    case Mission::Training: return Places::SetLevelNoti(MenuItemType::TrainingRoom, show);
    case Mission::ReturnHero: Places::SetHeroInventoryNoti(show); return Places::SetReturnQuestNoti(show);
    case Mission::DailyDungeon: return Places::SetWeeklyNoti(show);
    case Mission::PVP: return Places::SetPvpNoti(show);
    case Mission::SendFriendshipPoint: return Places::SetLevelNoti(MenuItemType::Lobby, show);
    default: return;
    }
}

void MainQuestNotifyIconControl::TryShowMainQuestNotification(const MainQuestSpec& spec) {
    if (const PubActingRequestSpec* const goal = QuestGoals::DeedOf(spec))
        TryShowMainQuestNotification(*goal);
}

void MainQuestNotifyIconControl::TryShowMainQuestNotification(const PubActingRequestSpec& spec) {
    if (spec.NeedNotificationIcon)
        TrySetMainQuestNotification(spec.MissionType, spec.MissionTarget, true);
}

bool MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType playType,
                                                           Mission missionType,
                                                           std::string_view missionTarget) {
    const MainQuestDataManager& quests = *Player().MainQuestDataManager;
    const MainQuestSpec* const quest = quests.RunningQuestSpec();
    const PubActingRequestSpec* const goal = quest ? QuestGoals::DeedOf(*quest) : nullptr;
    return goal && goal->NeedNotificationIcon && goal->PlayType == playType &&
           goal->MissionType == missionType &&
           (IsTargetIgnored(missionType) || goal->MissionTarget == missionTarget) && !quests.IsGoalReached();
}

// --- The places

void Places::SetLevelNoti(MenuItemType menuType, bool show) {
    MarkMenu(MenuCategoryType::Inn, menuType, show);
}

void Places::SetCashshopNoti(MenuItemType menuItemType, bool show) {
    MarkMenu(MenuCategoryType::CashShop, menuItemType, show);
}

void Places::SetHeroInventoryNoti(bool show) {
    MarkMenu(MenuCategoryType::Management, MenuItemType::HeroInventory, show);
}

void Places::SetScenarioDungeonNoti(std::string_view stageName, bool show) {
    const StageSpec* const stage = QuestStageSpecSearchProcedure::FindQuestStageSpecByName(stageName);
    if (!stage)
        return;
    const int dungeon = (stage->StageIndex - 1) / ClientConstants::StageCountInDungeon;
    UiScenarioWorldMap& map = *MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap;
    show ? map.ShowMainQuestNotiIcon(dungeon) : map.HideMainQuestNotiIcon(dungeon);
    MarkWay(&InnMenu::MapMainQuestNoti, show);
}

// A map that is made later finds its mark by itself.
void Places::SetExplorationDungeonNoti(std::string_view stageIndexString, bool show) {
    if (const Ref<UiExplorationMap> map = MainViewTargetGroupController::Instance->ExplorationView->Map)
        show ? map->ShowMainQuestNotiIcon(QuestGoals::SpotNumbered(stageIndexString))
             : map->HideMainQuestNotiIcon();
    MarkWay(&InnMenu::ExpeditionMainQuestNoti, show);
}

void Places::SetReturnQuestNoti(bool show) {
    MercenaryTradeEventNPCControl& broker = Game().MercenaryBrokerManager->NpcControl;
    show ? broker.ShowMainQuestNotiIcon() : broker.HideMainQuestNotiIcon();
}

void Places::SetWeeklyNoti(bool show) {
    DungeonBottomMenu& menu = *SceneObjects().DungeonBottomMenu;
    show ? menu.ShowWeeklyMainQuestNoti() : menu.HideWeeklyMainQuestNoti();
    MarkWay(&InnMenu::MapMainQuestNoti, show);
}

void Places::SetPvpNoti(bool show) {
    DungeonBottomMenu& menu = *SceneObjects().DungeonBottomMenu;
    show ? menu.ShowPvpMainQuestNoti() : menu.HidePvpMainQuestNoti();
    MarkWay(&InnMenu::MapMainQuestNoti, show);
}

} // namespace inn
