// Quests of all kinds, missions, tutorials and the events of limited time.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/types/Accounts.h"
#include "wire/types/Quests.h"
#include "wire/types/Shops.h"

#include <cstdint>

namespace inn {

// The main quests, one after the other.

// Where the player stands in the story.
struct MainQuestInfo {
    int CurrentQuestIndex = 0;
    std::int64_t CurrentInstanceID = 0;
    int CurrentProgress = 0;
    List<int> ClearedQuests;
    List<bool> DialogShown; // which dialogs of the running quest were seen
};

// Begins a quest.
struct StartMainQuestInfo {
    int QuestIndex = 0;
    PubRequestType QuestType{};
    int QuestRunningTime = 0;
};

struct StartMainQuestResultInfo {
    std::int64_t InstanceID = 0;
    std::int64_t NewFloorInfoKey = 0; // the floor that the quest opens, and its level
    int NewFloorInfoValue = 0;
};

// Hands in a quest, or gives it up.
struct ClearMainQuestInfo {
    std::int64_t InstanceID = 0;
};

// The reward.
struct ClearMainQuestResultInfo {
    Map<CostType, int> RewardMoneys;
    int RewardAccountExp = 0;
    List<ItemInfo> RewardItems;
    Record<HeroInfo> RewardHero;
    std::int64_t NewFloorInfoKey = 0;
    int NewFloorInfoValue = 0;
};

// Notes which dialogs were seen.
struct MainQuestDialogStatusInfo {
    List<bool> DialogStatus;
};

// Event quests, which work like the main quests.

struct EventQuestInfo {
    int CurrentQuestIndex = 0;
    std::int64_t CurrentInstanceID = 0;
    int CurrentProgress = 0;
    List<int> ClearedQuests;
    List<bool> DialogShown;
};

struct StartEventQuestInfo {
    int QuestIndex = 0;
    PubRequestType QuestType{};
    int QuestRunningTime = 0;
};

struct StartEventQuestResultInfo {
    std::int64_t InstanceID = 0;
};

struct ClearEventQuestInfo {
    std::int64_t InstanceID = 0;
};

struct ClearEventQuestResultInfo {
    Map<CostType, int> RewardMoneys;
    int RewardAccountExp = 0;
    List<ItemInfo> RewardItems;
    Record<HeroInfo> RewardHero;
};

struct EventQuestDialogStatusInfo {
    List<bool> DialogStatus;
};

// Advent quests.

struct CurrentAdventQuestInfo {
    AdventQuestType QuestType{};
    int CurrentQuestIndex = 0;
    int CurrentProgress = 0;
};

struct AdventQuestInfo {
    int GroupID = 0; // the advent they belong to
    List<int> ClearedQuests;
    Record<CurrentAdventQuestInfo> CurrentQuest;
};

struct StartAdventQuestInfo {
    int QuestID = 0;
};

struct CompleteAdventQuestInfo {
    int QuestID = 0;
};

struct CompleteAdventQuestResultInfo {
    List<ItemInfo> Rewards;
};

// Achievements, daily and weekly missions.

// The counters of one kind of mission, and which missions were rewarded.
struct QuestStateRefreshInfo {
    Map<QuestMissionTypes, int> States;
    List<int> ClearList;
};

// The missions of a new week.
struct NewWeeklyMissionStateInfo {
    List<int> WeeklyMissionList;
};

// Takes the reward of a finished mission.
struct QuestClearRequestInfo {
    int QuestId = 0;
};

// The reward: an amount of money, an item or a hero.
struct QuestRewardInfo {
    CostType RewardType{};
    int RewardAmount = 0;
    Record<ItemInfo> RewardItem;
    Record<HeroInfo> RewardHero;
};

// Tutorials. Each tells the server that it is done, and hears the name of the next.

struct FinishTutorialRequestInfo {
    Text TutorialName;
};

struct IntroTutorialResultInfo {
    Text NewTutorialName;
};

struct FinishPortalTutorialRequestInfo {
    Text TutorialName;
};

struct PortalTutorialResultInfo {
    Text NewTutorialName;
};

struct FinishScenarioDungeonTutorialRequestInfo {
    Text TutorialName;
    List<std::int64_t> PartyMemberIdList;
    List<bool> IsDeadList;
};

struct ScenarioDungeonTutorialResultInfo {
    Text NewTutorialName;
};

struct FinishPubTutorialRequestInfo {
    Text TutorialName;
};

struct PubTutorialResultInfo {
    List<ItemInfo> RewardItemList;
};

// Has a short tutorial show itself once more.
struct NewTutorialInfo {
    Text TutorialName;
};

// Events of limited time.

// When an event runs, and the value it brings.
struct EventTimeInfo {
    UTCDateTime EventBeginTime;
    UTCDateTime EventEndTime;
    int EventValue = 0;
    Text EventValueString;
    Map<LanguageType, Text> EventName;

    bool IsEventActivated(UTCDateTime now) const { return EventBeginTime <= now && now < EventEndTime; }
};

// All events the server knows of, missing where there is none.
struct EventInfo {
    Record<EventTimeInfo> GuerrillaEventInfo;
    Record<EventTimeInfo> GuerrillaGoldBoostEventInfo;
    Record<EventTimeInfo> ExpBoostEventInfo;
    Record<EventTimeInfo> HeroMaxLevelEventInfo;
    Record<EventTimeInfo> AttendCheckEventInfo;
    Record<EventTimeInfo> StepUpGachaEventInfo;
    Record<EventTimeInfo> GachaDiscountEventInfo;
    Record<EventTimeInfo> MaintenanceRewardEventInfo;
    Record<EventTimeInfo> ReclassifyEventTimeInfo;
    Record<EventTimeInfo> HeroGachaProbEventInfo;
    Record<EventTimeInfo> GoldBoostEventInfo;

    // The event of that kind; missing for kinds that have none here.
    Record<EventTimeInfo> TargetEventInfo(LimitedEventType type) const;
};

// How often the player has made each item of an event.
struct EventItemCraftInfo {
    Text EventName;
    Map<Text, int> ItemCraftCounts;
};

// The same for all events.
struct EventCraftInfo {
    Map<Text, EventItemCraftInfo> Info;
};

} // namespace inn
