#include "quests/main/MainQuestDataManager.h"

#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "foundation/log/DebugQuorv.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/main/MainQuestSteps.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"

#include <stdexcept>

namespace inn {

static void MarkPub(bool isMarked) {
    MainQuestNotifyIconControlShowMethods::SetLevelNoti(MenuItemType::Pub, isMarked);
}

void MainQuestDataManager::LoadFromServer(const AccountInfo& info) {
    const MainQuestInfo& quest = *info.MainQuestInfo;
    CurrQuestIndex = quest.CurrentQuestIndex;
    CurrentInstanceID = quest.CurrentInstanceID;
    CurrentProgress = quest.CurrentProgress;
    clearedQuestID = quest.ClearedQuests;
    TakeDialogFlags(quest.DialogShown);
}

const MainQuestSpec* MainQuestDataManager::CurrentQuestSpec() const {
    return CurrQuestIndex != 0 ? Specs().MainQuestSpecManager->FindQuestByIndex(CurrQuestIndex) : nullptr;
}

const MainQuestSpec* MainQuestDataManager::RunningQuestSpec() const {
    return CurrentInstanceID != 0 ? CurrentQuestSpec() : nullptr;
}

void MainQuestDataManager::SetCurrentQuestIndex(int value) {
    CurrQuestIndex = value;
    CurrentInstanceID = 0;
    isCompleted = false;
}

bool MainQuestDataManager::IsActivated(const MainQuestSpec& spec) {
    switch (spec.AppearType) {
    case PubRequestAppearType::MainScenario: return true;
    case PubRequestAppearType::StageClear: return IsScenarioStageCleared(spec.RequestLevel);
    default: throw std::invalid_argument("A main quest cannot appear by " + ToText(spec.AppearType));
    }
}

bool MainQuestDataManager::CheckQuestCompleted(const PubRequestSpec* spec, int progress) {
    return spec && QuestGoals::IsReached(*spec, progress, PlayerHoldings());
}

// --- From quest to quest

void MainQuestDataManager::CheckNewMainQuest() {
    NotiIconController.ClearAll();
    const MainQuestSpec* const spec = CurrentQuestSpec();
    if (!spec || isCompleted)
        return;
    if (CurrentInstanceID == 0)
        return Offer(*spec);
    MarkPub(false);
    if (!IsGoalReached())
        NotiIconController.TryShowMainQuestNotification(*spec);
}

void MainQuestDataManager::Offer(const MainQuestSpec& spec) {
    if (spec.AppearType != PubRequestAppearType::MainScenario &&
        spec.AppearType != PubRequestAppearType::StageClear)
        return DebugQuorv::LogError("Cannot Reach Here! MainQuestType Only can be "
                                    "PubRequestAppearType.MainScenario, PubRequestAppearType.StageClear");
    if (!IsActivated(spec))
        return;
    MarkPub(true);
    const auto introduce = [&spec] {
        MainQuestDialogProcedure::ShowDialog(&spec, MainQuestDescType::QuestOpen);
    };
    const Ref<UiWindow> top = MainUiConnector::Instance->WindowStack->Peek();
    if (UiWinStoryPlayer* const story = top ? As<UiWinStoryPlayer>(*top) : nullptr)
        story->SetOuterCallBack(introduce);
    else
        introduce();
}

void MainQuestDataManager::StartQuest(const MainQuestSpec& spec, CallbackDelegate<> callback) {
    MarkPub(false);
    NotiIconController.TryShowMainQuestNotification(spec);
    network.MainQuest.StartMainQuest(
        {.QuestIndex = spec.Id, .QuestType = spec.RequestType, .QuestRunningTime = spec.RunningTime},
        Bind(this, [this, &spec, callback = std::move(callback)](const StartMainQuestResultInfo& started) {
            CurrentInstanceID = started.InstanceID;
            CurrQuestIndex = spec.Id;
            CurrentProgress = QuestGoals::FirstProgress(spec, PlayerHoldings(), Player().AccountData.Mileage);
            if (spec.RequestType == PubRequestType::Collecting)
                Player().PubRequestDataManager->SetNewIcon();
            MainQuestStartProcedure::AfterStartQuest(spec, started.NewFloorInfoKey, started.NewFloorInfoValue,
                                                     callback);
        }));
}

void MainQuestDataManager::CompleteQuest(const MainQuestSpec& spec, CallbackDelegate<> callback) {
    network.MainQuest.CompleteMainQuest(
        {.InstanceID = CurrentInstanceID},
        Bind(this, [this, &spec, callback = std::move(callback)](const ClearMainQuestResultInfo& answer) {
            isCompleted = true;
            HandOverItems(QuestGoals::NeedsOf(spec));
            AnalyticsEvent::MainquestCompleted(CurrQuestIndex);
            const auto stopRunning = [this, callback] {
                CurrentInstanceID = 0;
                CurrentProgress = 0;
                if (callback)
                    callback();
            };
            MainQuestCompleteProcedure::AfterCompleteQuest(spec, answer, stopRunning);
        }));
}

void MainQuestDataManager::FakeStartQuestForTutorial(const MainQuestSpec& spec) {
    CurrQuestIndex = spec.Id;
    CurrentProgress = QuestGoals::FirstProgress(spec, PlayerHoldings(), 0);
}

// --- Dialogs

Text MainQuestDataManager::FindStoryScriptName(const MainQuestSpec& spec, MainQuestDescType descType) {
    const std::pair<MainQuestDescType, const Text&> slots[] = {{spec.NpcDescType1, spec.NpcDescTypeValue1},
                                                               {spec.NpcDescType2, spec.NpcDescTypeValue2},
                                                               {spec.NpcDescType3, spec.NpcDescTypeValue3},
                                                               {spec.NpcDescType4, spec.NpcDescTypeValue4},
                                                               {spec.NpcDescType5, spec.NpcDescTypeValue5}};
    std::size_t slot = 0;
    while (slot < dialogShown.size() && (slots[slot].first != descType || dialogShown[slot]))
        ++slot;
    const bool isFound = slot < dialogShown.size();
    if (descType == MainQuestDescType::QuestComplete)
        DialogShownLogClear();
    else if (isFound)
        UpdateDialogShown(static_cast<int>(slot) + 1);
    return isFound ? slots[slot].second : "";
}

void MainQuestDataManager::UpdateDialogShown(int index) {
    dialogShown.at(static_cast<std::size_t>(index - 1)) = true;
    MainQuestDialogStatusInfo status;
    for (const bool isShown : dialogShown)
        status.DialogStatus.Add(isShown);
    network.MainQuest.UpdateDialogStatus(status, ExpectDialogFlags());
}

// At once: the next quest may speak before the answer is there.
void MainQuestDataManager::DialogShownLogClear() {
    dialogShown = {};
    network.MainQuest.ClearDialogStatus(ExpectDialogFlags());
}

void MainQuestDataManager::GetDialogShownLog() { network.MainQuest.GetDialogStatus(ExpectDialogFlags()); }

// Only the latest request's answer counts: an earlier one would let a dialog play again.
CallbackDelegate<MainQuestDialogStatusInfo> MainQuestDataManager::ExpectDialogFlags() {
    return Bind(this, [this, request = ++dialogRequests](const MainQuestDialogStatusInfo& status) {
        if (request == dialogRequests)
            TakeDialogFlags(status.DialogStatus);
    });
}

void MainQuestDataManager::TakeDialogFlags(const List<bool>& flags) {
    for (int slot = 0; bool& isShown : dialogShown) {
        isShown = slot < flags.Count() && flags[slot];
        ++slot;
    }
}

} // namespace inn
