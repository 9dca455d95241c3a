#include "quests/advent/AdventQuestDataManager.h"

#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "data/texts/ConstString.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/AccountInfo.h"

namespace inn {

static const AdventQuestSpec* QuestOfRunningAdvent(int id) {
    return Specs().AdventQuestSpecManager->FindQuestByIndex(Specs().AdventSpecManager->AdventGroupID(), id);
}

void AdventQuestDataManager::LoadFromServer(const AccountInfo& info) {
    ClearedQuestList = info.AdventQuestInfo->ClearedQuests.Copy();
    CurrentQuestIndex = info.AdventQuestInfo->CurrentQuest->CurrentQuestIndex;
    CurrentProgress = info.AdventQuestInfo->CurrentQuest->CurrentProgress;
}

void AdventQuestDataManager::Clear() {
    ClearedQuestList = Empty;
    CurrentQuestIndex = 0;
    CurrentProgress = 0;
}

int AdventQuestDataManager::NextQuestIndex() const {
    return Specs().AdventQuestSpecManager->NextQuestID(Specs().AdventSpecManager->AdventGroupID(),
                                                       ClearedQuestList);
}

const AdventQuestSpec* AdventQuestDataManager::CurrentSpec() const {
    return QuestOfRunningAdvent(NextQuestIndex());
}

const AdventQuestSpec* AdventQuestDataManager::StartedSpec() const {
    return CurrentQuestIndex != 0 ? QuestOfRunningAdvent(CurrentQuestIndex) : nullptr;
}

void AdventQuestDataManager::StartQuest() {
    const int quest = NextQuestIndex();
    network.AdventQuest.StartAdventQuest({.QuestID = quest}, Bind(this, [this, quest] {
                                             CurrentQuestIndex = quest;
                                             Changed();
                                         }));
}

void AdventQuestDataManager::CompleteQuest() {
    const AdventQuestSpec* const quest = StartedSpec();
    if (!quest) { // its advent has ended meanwhile
        UiWinSimpleNotification::CreateA1(ConstString.UI_EventTerminated);
        return;
    }
    if (!QuestGoals::IsReached(*quest, CurrentProgress, PlayerHoldings())) {
        UiWinSimpleNotification::CreateA1(quest->RequestType == AdventQuestType::Rare
                                              ? ConstString.UI_AdventQuestNotEnoughConditionsMsg
                                              : ConstString.UI_AdventQuestNotEnoughMaterialsMsg);
        return;
    }
    network.AdventQuest.CompleteAdventQuest(
        {.QuestID = quest->QuestID}, Bind(this, [this, quest](const CompleteAdventQuestResultInfo& result) {
            HandOverItems(QuestGoals::NeedsOf(*quest));
            ReceiveItems(result.Rewards);
            ClearedQuestList.Add(quest->QuestID);
            CurrentQuestIndex = 0;
            CurrentProgress = 0;
            Changed();
        }));
}

} // namespace inn
