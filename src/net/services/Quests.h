// Quests, missions, tutorials and events.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"

namespace inn::services {

// Reports the progress of quests, tutorials and events to the server and fetches their state. A
// quest is started, may have its progress updated, and ends by being completed, cancelled or
// failed, with dialog status handled by separate calls. The services do not check that order, so a
// caller has to keep to it. Main and event quests follow the same pattern with separate record
// types, so a change to one usually has to be weighed for the other.
struct MainQuest {
    RawClient& client;

    Operation<StartMainQuestResultInfo(StartMainQuestInfo)> StartMainQuest{client, "/mainquest/start"};
    Operation<ClearMainQuestResultInfo(ClearMainQuestInfo)> CompleteMainQuest{client, "/mainquest/complete"};
    // Completing and cancelling have identical signatures, so only the path says which was meant.
    // Both return a result for the caller to apply.
    Operation<ClearMainQuestResultInfo(ClearMainQuestInfo)> CancelMainQuest{client, "/mainquest/cancel"};
    // Sends a single number with InBackground and gets no data back, so the caller cannot read the
    // resulting progress from this answer.
    Operation<void(std::int64_t)> UpdateMainQuestProgress{client, "/mainquest/updatecount", InBackground};
    // Takes the record used for completing and cancelling but returns nothing, so there is no
    // result to apply after a failure.
    Operation<void(ClearMainQuestInfo)> FailMainQuest{client, "/mainquest/fail"};
    Operation<MainQuestDialogStatusInfo()> GetDialogStatus{client, "/mainquest/getdialogstatus"};
    Operation<MainQuestDialogStatusInfo(MainQuestDialogStatusInfo)> UpdateDialogStatus{
        client, "/mainquest/updatedialogstatus"};
    // Clearing, like reading and updating, answers with a dialog status, so the caller can store
    // whatever comes back in all three cases.
    Operation<MainQuestDialogStatusInfo()> ClearDialogStatus{client, "/mainquest/cleardialogstatus"};
};

// The same as the main quest line, for the quests of an event.
struct EventQuest {
    RawClient& client;

    Operation<StartEventQuestResultInfo(StartEventQuestInfo)> StartEventQuest{client, "/eventquest/start"};
    Operation<ClearEventQuestResultInfo(ClearEventQuestInfo)> CompleteEventQuest{client,
                                                                                 "/eventquest/complete"};
    Operation<ClearEventQuestResultInfo(ClearEventQuestInfo)> CancelEventQuest{client, "/eventquest/cancel"};
    // As in the main quest line, this is the only call of the service made with InBackground.
    Operation<void(std::int64_t)> UpdateEventQuestProgress{client, "/eventquest/updatecount", InBackground};
    Operation<void(ClearEventQuestInfo)> FailEventQuest{client, "/eventquest/fail"};
    Operation<EventQuestDialogStatusInfo()> GetDialogStatus{client, "/eventquest/getdialogstatus"};
    Operation<EventQuestDialogStatusInfo(EventQuestDialogStatusInfo)> UpdateDialogStatus{
        client, "/eventquest/updatedialogstatus"};
    Operation<EventQuestDialogStatusInfo()> ClearDialogStatus{client, "/eventquest/cleardialogstatus"};
};

struct AdventQuest {
    RawClient& client;

    // Starting returns nothing here, unlike the start of a main or event quest; the first data
    // comes with CompleteAdventQuest.
    Operation<void(StartAdventQuestInfo)> StartAdventQuest{client, "/adventquest/start"};
    Operation<CompleteAdventQuestResultInfo(CompleteAdventQuestInfo)> CompleteAdventQuest{
        client, "/adventquest/complete"};
};

struct Quest {
    RawClient& client;

    Operation<NewWeeklyMissionStateInfo()> ResetWeeklyMission{client, "/quest/resetweeklymission",
                                                              InBackground};
    Operation<QuestRewardInfo(QuestClearRequestInfo)> Clear{client, "/quest/clear"};
    // Despite the name, the path is a get and there is no argument: the caller sends no progress
    // and receives the state. The weekly and daily calls below work alike and share the answer
    // type.
    Operation<QuestStateRefreshInfo()> UpdateAchievementStatus{client, "/quest/getachievementstatus"};
    Operation<QuestStateRefreshInfo()> UpdateWeeklyStatus{client, "/quest/getweeklystatus"};
    Operation<QuestStateRefreshInfo()> UpdateDailyStatus{client, "/quest/getdailystatus"};
};

struct Tutorial {
    RawClient& client;

    Operation<IntroTutorialResultInfo(FinishTutorialRequestInfo)> FinishIntroTutorial{
        client, "/tutorial/finish", InBackground};
    Operation<PortalTutorialResultInfo(FinishPortalTutorialRequestInfo)> FinishPortalTutorial{
        client, "/tutorial/finishportaltuto", InBackground};
    // Spares the caller the request record: it needs only a callback, and even that may be left
    // out. The operation below is the one that takes the record.
    void
    FinishScenarioDungeonTutorial(CallbackDelegate<ScenarioDungeonTutorialResultInfo> callback = {}) const;
    Operation<ScenarioDungeonTutorialResultInfo(FinishScenarioDungeonTutorialRequestInfo)>
        FinishScenarioDungeonTutorialOperation{client, "/tutorial/finishscenariodungeontuto", InBackground};
    Operation<PubTutorialResultInfo(FinishPubTutorialRequestInfo)> FinishPubTutorial{
        client, "/tutorial/finishpubtuto", InBackground};
    Operation<void(NewTutorialInfo)> RemoveSubTutorialClearFlag{
        client, "/tutorial/removesubtutorialclearflag", InBackground};
};

struct CollectEvent {
    RawClient& client;

    // The path ends in getreward, and that of the next call in getitem. When following a request
    // on the server side, look for the path and not the member name.
    Operation<void(int)> GetProduct{client, "/collectevent/getreward"};
    Operation<int()> GetPropFromTavern{client, "/collectevent/getitem"}; // the item won
};

struct EventInfoRetrieve {
    RawClient& client;

    Operation<EventInfo()> Retrieve{client, "/eventinforetrieve/retrieve"};
};

} // namespace inn::services
