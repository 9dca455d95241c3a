/*
 * Sets and clears the marks that point to a main quest's task, and tells a screen whether it
 * should show one itself. The control turns a mission type into the places to mark and remembers
 * the last pair shown, which ClearAll replays with show false. The checker stores nothing and
 * compares the caller's place with the running goal at each call.
 */
#include "quests/main/MainQuestNotifyIcons.h"

#include "app/account/PlayerData.h"
#include "data/quests/QuestGoals.h"
#include "quests/main/MainQuestDataManager.h"

namespace inn {

namespace {

using Mission = PubRareRequestMissionType;
using Places = MainQuestNotifyIconControlShowMethods;

// These have one place, whatever their target says.
bool IsTargetIgnored(Mission type) {
    using enum PubRareRequestMissionType;
    // Types not listed here, Blacksmith for one, need the same target text from the screen that
    // asks, although their menu mark goes by type alone.
    return type == Alchemy || type == Restaurant || type == Bedroom || type == ReturnHero ||
           type == DailyDungeon || type == PVP;
}

} // namespace

void MainQuestNotifyIconControl::TrySetMainQuestNotification(Mission missionType, const Text& missionTarget,
                                                             bool show) {
    // Only one pair is kept, so ClearAll has to run before another mission is shown; otherwise the
    // earlier mark can no longer be found. Hiding leaves the pair as it is.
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
    // The one mission with two places; both take the same show value, so they are set and cleared
    // together.
    case Mission::ReturnHero: Places::SetHeroInventoryNoti(show); return Places::SetReturnQuestNoti(show);
    case Mission::DailyDungeon: return Places::SetWeeklyNoti(show);
    case Mission::PVP: return Places::SetPvpNoti(show);
    case Mission::SendFriendshipPoint: return Places::SetLevelNoti(MenuItemType::Lobby, show);
    // Invalid ends here, which lets ClearAll run before anything has been shown.
    default: return;
    }
}

void MainQuestNotifyIconControl::TryShowMainQuestNotification(const MainQuestSpec& spec) {
    // A quest without a deed as its goal gets no mark.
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
    // Play type and mission type must both match, so two screens for the same mission can be told
    // apart. The mark goes once the goal is reached, even though the quest is still running.
    return goal && goal->NeedNotificationIcon && goal->PlayType == playType &&
           goal->MissionType == missionType &&
           (IsTargetIgnored(missionType) || goal->MissionTarget == missionTarget) && !quests.IsGoalReached();
}

} // namespace inn
