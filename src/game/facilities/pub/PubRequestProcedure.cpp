#include "facilities/pub/PubRequestProcedure.h"

#include "app/account/PlayerData.h"
#include "data/quests/Deed.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "quests/QuestStanding.h"
#include "shell/banners/UiSysMsgRequestClear.h"

namespace inn {

void PubRequestProcedure::UpdateCommissionProgress(const Deed& deed) {
    for (const auto& commission : Player().PubRequestDataManager->CurrentCommissionList) {
        const PubActingRequestSpec* const goal = QuestGoals::DeedOf(*commission->Spec);
        if (!commission->IsPurchased || !goal)
            continue;
        const bool wasOpen = commission->CurrentProgress < goal->ClearConditionNum;
        if (deed.Advance(commission->CurrentProgress, *goal) && wasOpen &&
            commission->CurrentProgress == goal->ClearConditionNum)
            UiSysMsgRequestClear::CreateAndPushMessage(*commission->Spec);
    }
    RefreshQuestPanel();
}

void PubRequestProcedure::CheckBaseCommission(int baseItemIndex, int stackCount) {
    PubRequestDataManager& pub = *Player().PubRequestDataManager;
    for (const auto& commission : pub.CurrentCommissionList) {
        if (!commission->IsPurchased)
            continue;
        const auto state = QuestGoals::AfterItemChange(QuestGoals::NeedsOf(*commission->Spec), baseItemIndex,
                                                       stackCount, PlayerHoldings());
        if (state == QuestGoals::Collecting::Lacking)
            pub.SetNewIcon();
        else if (state == QuestGoals::Collecting::JustCompleted)
            UiSysMsgRequestClear::CreateAndPushMessage(*commission->Spec);
    }
    RefreshQuestPanel();
}

} // namespace inn
