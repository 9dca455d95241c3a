#include "quests/advent/AdventQuestProcedure.h"

#include "app/account/PlayerData.h"
#include "quests/QuestStanding.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "quests/banners/UiSysMsgRequestClear.h"

namespace inn {

static void Count(const Deed& deed) {
    AdventQuestDataManager& quests = *Player().AdventQuestDataManager;
    const AdventQuestSpec* const quest = quests.StartedSpec();
    if (!quest || quest->RequestType != AdventQuestType::Rare || !deed.CountsFor(*quest->rareSpec))
        return;
    const int goal = quest->rareSpec->ClearConditionNum;
    if (quests.CurrentProgress < goal)
        ++quests.CurrentProgress;
    if (quests.CurrentProgress == goal)
        UiSysMsgRequestClear::CreateAndPushMessage(*quest);
}

void AdventQuestProcedure::UpdateCommissionProgress(const StageSpec& stageSpec) {
    Count(Deed::Of(stageSpec));
}
void AdventQuestProcedure::UpdateCommissionProgress(const ExplorationSpec& expSpec) {
    Count(Deed::Of(expSpec));
}
void AdventQuestProcedure::UpdateCommissionProgress(AdventRareQuestMissionType type) {
    Count(Deed::Of(type));
}

void AdventQuestProcedure::CheckBaseCommission(int baseItemIndex, int stackCount) {
    const AdventQuestSpec* const quest = Player().AdventQuestDataManager->StartedSpec();
    if (quest && QuestGoals::AfterItemChange(QuestGoals::NeedsOf(*quest), baseItemIndex, stackCount,
                                             PlayerHoldings()) == QuestGoals::Collecting::JustCompleted)
        UiSysMsgRequestClear::CreateAndPushMessage(*quest);
}

} // namespace inn
