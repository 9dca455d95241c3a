// The marks that lead the player to the task of the running main quest: on the menus and maps, where they are
// set and cleared from here, and inside the screens, which ask as they fill themselves.
//
//     Mark->SetActive(MainQuestNotifyIconChecker::NeedMainQuestNotification(InnSuccess, Blacksmith,
//     "Craft"));
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "engine/records/Text.h"
#include "wire/types/Quests.h"

#include <string_view>

namespace inn {

struct MainQuestSpec;
struct PubActingRequestSpec;

// MainQuestDataManager owns the one there is.
class MainQuestNotifyIconControl {
public:
    // What was shown last, also once it is hidden.
    PubRareRequestMissionType ShowingMissionType = PubRareRequestMissionType::Invalid;
    Text ShowingMissionTarget = "";

    void TrySetMainQuestNotification(PubRareRequestMissionType missionType, const Text& missionTarget,
                                     bool show);
    // Where the quest wants marks at all.
    void TryShowMainQuestNotification(const MainQuestSpec& spec);
    void TryShowMainQuestNotification(const PubActingRequestSpec& spec);
    void ClearAll() { TrySetMainQuestNotification(ShowingMissionType, ShowingMissionTarget, false); }
};

struct MainQuestNotifyIconChecker {
    static bool NeedMainQuestNotification(PubRareRequestPlayType playType,
                                          PubRareRequestMissionType missionType,
                                          std::string_view missionTarget);
};

struct MainQuestNotifyIconControlShowMethods {
    static void SetLevelNoti(MenuItemType menuType, bool show);
    static void SetCashshopNoti(MenuItemType menuItemType, bool show);
    static void SetHeroInventoryNoti(bool show);
    static void SetScenarioDungeonNoti(std::string_view stageName, bool show);
    static void SetExplorationDungeonNoti(std::string_view stageIndexString, bool show);
    static void SetReturnQuestNoti(bool show);
    static void SetWeeklyNoti(bool show);
    static void SetPvpNoti(bool show);
};

} // namespace inn
