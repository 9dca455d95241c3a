#include "ui/windows/RoomWindows.h"

#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "data/world/LevelSpecs.h"
#include "engine/core/Bind.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "shell/menu/MenuControl.h"
#include "ui/controls/LayerTabController.h"
#include "world/levels/LevelData.h"

namespace inn {

std::string FloorTitle(const LevelData& floor) {
    const std::string name = Specs().LevelActorNameLang->FindByName(floor.Spec->UiId);
    const InnManagementSpec* const rank =
        Specs().InnManagementSpecManager->TryGet(floor.Level, floor.Spec->Type);
    return rank ? Specs().InnManagementLang->FindByName(rank->ClassNameId) + " " + name : name;
}

void TabBadges::FollowFinishedWork(LayerTabController& tabs, MenuItemType room, std::vector<int> tabIndexes) {
    const auto onEach = [&](void (LayerTab::*change)()) {
        return Bind(&tabs, [&tabs, room, tabIndexes, change](MenuItemType item) {
            if (item == room)
                for (const int index : tabIndexes)
                    (tabs.Tab(index).*change)();
        });
    };
    MenuControl& menu = *SceneObjects().InnBottomMenu;
    menu.OnNewEventSet = onEach(&LayerTab::SetCompleteNoti);
    menu.OnNewEventCleared = onEach(&LayerTab::ClearCompleteNoti);
    if (menu.HasNewEvent(room))
        menu.OnNewEventSet(room);
}

void TabBadges::FollowMainQuest(LayerTabController& tabs, PubRareRequestMissionType type,
                                std::vector<Goal> goals) {
    for (const Goal& goal : goals)
        if (MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::InnSuccess, type,
                                                                  goal.Work))
            tabs.Tab(goal.Tab).SetMainQuestNoti();
    SceneObjects().InnBottomMenu->OnMainQuestCleared = Bind(&tabs, [&tabs, goals] {
        for (const Goal& goal : goals)
            tabs.Tab(goal.Tab).ClearMainQuestNoti();
    });
}

void TabBadges::Release() {
    MenuControl& menu = *SceneObjects().InnBottomMenu;
    menu.Clear_OnNewEventSet();
    menu.Clear_OnNewEventCleared();
    menu.Clear_OnMainQuestCleared();
}

} // namespace inn
