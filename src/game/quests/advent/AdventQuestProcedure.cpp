#include "quests/advent/AdventQuestProcedure.h"

#include "app/account/PlayerData.h"
#include "data/quests/Deed.h"
#include "quests/QuestStanding.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "shell/banners/UiSysMsgRequestClear.h"

namespace inn {

void AdventQuestProcedure::UpdateCommissionProgress(const Deed& deed) {
    AdventQuestDataManager& quests = *Player().AdventQuestDataManager;
    const AdventQuestSpec* const quest = quests.StartedSpec();
    if (quest && quest->RequestType == AdventQuestType::Rare &&
        deed.Advance(quests.CurrentProgress, *quest->rareSpec) &&
        quests.CurrentProgress == quest->rareSpec->ClearConditionNum)
        UiSysMsgRequestClear::CreateAndPushMessage(*quest);
}

void AdventQuestProcedure::CheckBaseCommission(int baseItemIndex, int stackCount) {
    const AdventQuestSpec* const quest = Player().AdventQuestDataManager->StartedSpec();
    if (quest && QuestGoals::AfterItemChange(QuestGoals::NeedsOf(*quest), baseItemIndex, stackCount,
                                             PlayerHoldings()) == QuestGoals::Collecting::JustCompleted)
        UiSysMsgRequestClear::CreateAndPushMessage(*quest);
}

} // namespace inn
