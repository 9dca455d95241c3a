// Where the player stands in the story: one quest at a time, first offered in the pub, then running. Its
// progress is counted by MainQuestProcedure, and by the server for itself. PlayerData owns it.
//
// A completed quest stays the current one until its reward has been shown.
#pragma once

#include "data/quests/MainQuestSpecs.h"
#include "engine/core/Bind.h"
#include "engine/records/List.h"
#include "net/Operation.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "wire/Records.h"

#include <array>
#include <cstdint>

namespace inn {

class NetworkAPI;

class MainQuestDataManager : public Tracked {
public:
    explicit MainQuestDataManager(NetworkAPI& network) : network(network) {}

    void LoadFromServer(const AccountInfo& info);

    int CurrQuestIndex = 0;
    std::int64_t CurrentInstanceID = 0; // 0 while none runs
    int CurrentProgress = 0;
    MainQuestNotifyIconControl NotiIconController;

    const MainQuestSpec* CurrentQuestSpec() const; // null after the last one
    const MainQuestSpec* RunningQuestSpec() const; // null, too, while it is only offered

    void SetCurrentProgress(int value) { CurrentProgress = value; }
    void SetCurrentInstanceID(std::int64_t value) { CurrentInstanceID = value; }
    void SetCurrentQuestIndex(int value); // which is then only offered

    // Whether the pub offers it yet.
    static bool IsActivated(const MainQuestSpec& spec);
    static bool CheckQuestCompleted(const PubRequestSpec* spec, int progress);
    bool IsGoalReached() const { return CheckQuestCompleted(RunningQuestSpec(), CurrentProgress); }

    // Puts the marks where the story goes on, and lets a quest that is newly offered introduce itself.
    void CheckNewMainQuest();
    void StartQuest(const MainQuestSpec& spec, CallbackDelegate<> callback);
    // What it has asked for leaves the inventory with the answer, so that a refusal costs nothing.
    void CompleteQuest(const MainQuestSpec& spec, CallbackDelegate<> callback);

    // --- The quest's five dialogs, from 1. Each plays once.
    // The next one for that moment, which counts as played from now on; empty where there is none.
    Text FindStoryScriptName(const MainQuestSpec& spec, MainQuestDescType descType);
    void UpdateDialogShown(int index);
    void DialogShownLogClear();

    // --- The pub's tutorial takes its quest without the server
    void FakeStartQuestForTutorial(const MainQuestSpec& spec);

    // --- Not used by the game yet
    void IncreaseCurrentProgress() { ++CurrentProgress; }
    bool CheckDialogShown(int index) const { return dialogShown.at(static_cast<std::size_t>(index - 1)); }
    void GetDialogShownLog();
    int GetCurrentMainQuestIndexForTutorial() const { return CurrQuestIndex; }
    void SetValidMainQuestInstanceIdForTutorial(std::int64_t instanceId) { CurrentInstanceID = instanceId; }

private:
    void Offer(const MainQuestSpec& spec);
    void TakeDialogFlags(const List<bool>& flags);
    CallbackDelegate<MainQuestDialogStatusInfo> ExpectDialogFlags();

    NetworkAPI& network;
    List<int> clearedQuestID;
    bool isCompleted = false; // the current one: a level that its reward brings must not offer it again
    std::array<bool, 5> dialogShown{};
    int dialogRequests = 0;
};

} // namespace inn
