#include "ui/windows/RoomWindows.h"

#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/Qualified.h"
#include "data/world/LevelSpecs.h"
#include "engine/core/Bind.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "ui/controls/LayerTabController.h"
#include "ui/menu/MainMenu.h"
#include "world/levels/LevelData.h"

namespace inn {

std::string FloorTitle(const LevelData& floor) {
    const std::string name = Specs().LevelActorNameLang->FindByName(floor.Spec->UiId);
    const InnManagementSpec* const rank =
        Specs().InnManagementSpecManager->TryGet(floor.Level, floor.Spec->Type);
    return rank ? Qualified(Specs().InnManagementLang->FindByName(rank->ClassNameId), name) : name;
}

void TabBadges::FollowFinishedWork(LayerTabController& tabs, MenuItemType room, std::vector<int> tabIndexes) {
    const auto onEach = [&](void (LayerTab::*change)()) {
        return Bind(&tabs, [&tabs, room, tabIndexes, change](MenuItemType item) {
            if (item == room)
                for (const int index : tabIndexes)
                    (tabs.Tab(index).*change)();
        });
    };
    const std::function<void(MenuItemType)> light = onEach(&LayerTab::SetCompleteNoti);
    Hear(&MainMenu::OnNewEventSet, light);
    Hear(&MainMenu::OnNewEventCleared, onEach(&LayerTab::ClearCompleteNoti));
    if (Menu().HasNewEvent(room))
        light(room);
}

void TabBadges::FollowMainQuest(LayerTabController& tabs, PubRareRequestMissionType type,
                                std::vector<Goal> goals) {
    for (const Goal& goal : goals)
        if (MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::InnSuccess, type,
                                                                  goal.Work))
            tabs.Tab(goal.Tab).SetMainQuestNoti();
    Hear(&MainMenu::OnMainQuestCleared, Bind(&tabs, [&tabs, goals] {
        for (const Goal& goal : goals)
            tabs.Tab(goal.Tab).ClearMainQuestNoti();
    }));
}

MainMenu& TabBadges::Menu() { return *SceneObjects().InnBottomMenu; }

TabBadges::~TabBadges() {
    for (const auto& release : releases)
        release();
}

} // namespace inn
