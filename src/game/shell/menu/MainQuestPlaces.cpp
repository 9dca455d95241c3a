// Where the main quest's marks are: on the inn's menu and signs, and on the maps.
#include "quests/main/MainQuestNotifyIcons.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "constants/Numbers.h"
#include "data/quests/QuestGoals.h"
#include "data/stages/StageSpecs.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "facilities/broker/MercenaryBrokerManager.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "quests/main/MainQuestProcedure.h"
#include "shell/menu/MenuItem.h"
#include "shell/menu/MenuPanel.h"
#include "ui/menu/MainMenu.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

using Places = MainQuestNotifyIconControlShowMethods;

namespace {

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

} // namespace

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
