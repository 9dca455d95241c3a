#include "quests/missions/windows/UiWinQuest.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Missions.h"
#include "data/quests/QuestSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/exploration/ExplorationManager.h"
#include "foundation/time/TimeManager.h"
#include "quests/main/ContentLocks.h"
#include "quests/missions/MissionManager.h"
#include "quests/missions/windows/UiWinMissionItem.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinMissionController, Component, Type, ListContents, ProgressLabel, ResetTimeLabel);
BINDABLE(UiWinQuest, UiWindow, TabController, Controllers, OnMoreInfoButtonClicked);

namespace {

// A young inn does not have every room yet.
bool HasPlaceFor(QuestMissionTypes mission) {
    using enum QuestMissionTypes;
    constexpr int firstSpot = 1;
    const auto has = [](LevelType room) { return Player().LevelManager->FindLevel(room) != nullptr; };
    switch (mission) {
    case RestaurantLaborPlayCount: return has(LevelType::Restaurant);
    case AlchemyLaborPlayCount: return has(LevelType::Shop);
    case CompletedUsingBedCount: return has(LevelType::Bedroom);
    case EquipmentReinforcingPlayCount:
    case EquipmentDisassemblyPlayCount: return has(LevelType::Blacksmith);
    case CompletedExplorationCount: return Player().ExplorationRegionDataManager->IsUnlocked(firstSpot);
    case DailyDungeonPlayCount:
        return !ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::DailyDungeon, false);
    default: return true;
    }
}

std::vector<const QuestSpec*> MissionsWithAPlace(QuestTypes page) {
    const MissionManager& missions = *Player().MissionManager;
    std::vector<const QuestSpec*> found;
    for (const int id :
         page == QuestTypes::DailyMission ? missions.DailyMissionList : missions.WeeklyMissionList)
        if (const QuestSpec* const mission = Specs().QuestSpecManager->FindSpecById(id);
            mission && HasPlaceFor(mission->MissionType))
            found.push_back(mission);
    return found;
}

// Whether there are enough others for a mission that counts missions.
bool HasEnoughOthers(const QuestSpec& mission) {
    const auto others = [&](QuestTypes page) {
        return std::ranges::count_if(MissionsWithAPlace(page), [&](const QuestSpec* other) {
            return other->MissionType != mission.MissionType &&
                   (page == QuestTypes::DailyMission || HasEnoughOthers(*other));
        });
    };
    switch (mission.MissionType) {
    case QuestMissionTypes::CompletedDailyMissionCount:
        return mission.ClearValue <=
               others(QuestTypes::DailyMission) * (mission.Type == QuestTypes::WeeklyMission ? 7 : 1);
    case QuestMissionTypes::CompletedWeeklyMissionCount:
        return mission.ClearValue <= others(QuestTypes::WeeklyMission);
    default: return true;
    }
}

} // namespace

// --- A page

// Of a chain of achievements, those up to the first that is not rewarded.
std::vector<const QuestSpec*> UiWinMissionController::Missions() const {
    std::vector<const QuestSpec*> shown;
    if (Type == QuestTypes::Achievement) {
        MissionManager& missions = *Player().MissionManager;
        for (const QuestSpec* const achievement : Specs().QuestSpecManager->GetAllAchievementSpecs())
            if (MissionRules::HasBegun(missions, *achievement))
                shown.push_back(achievement);
        return shown;
    }
    for (const QuestSpec* const mission : MissionsWithAPlace(Type))
        if (HasEnoughOthers(*mission))
            shown.push_back(mission);
    return shown;
}

void UiWinMissionController::CreateListContents() {
    MissionManager& missions = *Player().MissionManager;
    List<UiWinMissionItem::Data> rows = Empty;
    int rewarded = 0, points = 0;
    for (const QuestSpec* const mission : Missions()) {
        const bool isRewarded = missions.IsCleared(*mission);
        rows.Add({.Spec = mission,
                  .CurrentValue = missions.GetCurrentValue(*mission),
                  .AlreadyCleared = isRewarded,
                  .RefreshAction = Bind(this, &UiWinMissionController::CreateListContents)});
        rewarded += isRewarded;
        points += isRewarded ? mission->AchievePoint : 0;
    }
    HasNew = std::ranges::any_of(rows, &UiWinMissionItem::Data::CanBeCollected);
    std::ranges::sort(rows.Edit(), UiWinMissionItem::SortComparer);
    ListContents->SetData(rows, false);

    ProgressLabel->Text = Type == QuestTypes::Achievement ? Format("{0:#,##0}", points)
                                                          : Format("{0}/{1}", rewarded, rows.Count());
    if (ResetTimeLabel)
        ShowResetTime();
}

void UiWinMissionController::ShowResetTime() {
    const UTCDateTime now = TimeManager::ServerNow();
    const UTCDateTime reset = Type == QuestTypes::DailyMission
                                  ? CommonCalculator::NextDailyMissionStartTime(now)
                                  : CommonCalculator::NextWeeklyMissionStartTime(now);
    ResetTimeLabel->Text = Format("{0}: {1}, {2}", ConstString.UI_Reset,
                                  reset.ToString(ConstString.DatePattern), reset.ToShortTimeString());
}

void UiWinMissionController::MarkAsSeen() const {
    auto& marks = Player().LocalStorage.NewQuestStorage;
    for (const int id : marks.GetDataList().Copy())
        if (const QuestSpec* const mission = Specs().QuestSpecManager->FindSpecById(id);
            !mission || mission->Type == Type)
            marks.Remove(id);
}

void UiWinMissionController::MarkWaiting() const {
    for (const auto& row : ListContents->GetItemDataDirectly<UiWinMissionItem::Data>())
        if (row.CanBeCollected())
            Player().LocalStorage.NewQuestStorage.Add(row.Spec->Id);
}

// --- The window

Ref<UiWinQuest> UiWinQuest::Create() {
    const auto window = Push<UiWinQuest>("UI2/Window/Quest/WinQuest");
    window->TabController->Initialize(static_cast<int>(window->Controllers.size()), 0);
    window->TabController->SetTabButtonClickHandler([&window = *window](const LayerTab& tab) {
        window.OnTabSelected(static_cast<TabList>(tab.TabIndex));
    });
    window->OnTabSelected(window->CurrentTab);
    window->Show();
    return window;
}

void UiWinQuest::OnTabSelected(TabList tab) {
    CurrentTab = tab;
    TabController->SetSelected(static_cast<int>(tab));
    const Ref<UiWinMissionController> page = Controllers.at(static_cast<std::size_t>(tab));
    Player().MissionManager->GetMissionStatesFromServer(page->Type, Bind(this, [this, page] {
                                                            page->CreateListContents();
                                                            page->MarkAsSeen();
                                                            MarkTabs();
                                                        }));
}

void UiWinQuest::OnOpenEvent(bool) {
    for (const Ref<UiWinMissionController>& page : Controllers)
        page->CreateListContents();
    MarkTabs();
}

// The menu goes on saying that there is something to collect.
void UiWinQuest::OnClosedEvent() {
    for (const Ref<UiWinMissionController>& page : Controllers)
        page->MarkWaiting();
}

void UiWinQuest::Refresh() {
    OnTabSelected(CurrentTab);
    UiWindow::Refresh();
}

void UiWinQuest::MarkTabs() {
    for (int index = 0; const Ref<UiWinMissionController>& page : Controllers) {
        LayerTab& tab = TabController->Tab(index++);
        page->HasNew ? tab.SetCompleteNoti() : tab.ClearCompleteNoti();
    }
}

void UiWinQuest::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_Quest_QuestWinTitleText, "Quest_Achievement");
}

} // namespace inn
