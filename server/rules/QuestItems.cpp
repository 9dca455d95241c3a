#include "server/rules/QuestItems.h"

#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "server/game/Refuse.h"
#include "server/rules/Quests.h"

namespace inn::server {

const PubQuestItemRequestSpec* QuestItemsFor(const Account& account, PubRareRequestMissionType type) {
    const MainQuestInfo& story = *account.Info.MainQuestInfo;
    const MainQuestSpec* const quest =
        story.CurrentInstanceID != 0
            ? Need(Specs().MainQuestSpecManager).FindQuestByIndex(story.CurrentQuestIndex)
            : nullptr;
    if (!quest || quest->RequestType != PubRequestType::QuestItem ||
        QuestGoals::IsReached(*quest, story.CurrentProgress, HoldingsOf(account)))
        return nullptr;
    return quest->QuestItemRequestSpec->MissionType == type ? quest->QuestItemRequestSpec : nullptr;
}

} // namespace inn::server
