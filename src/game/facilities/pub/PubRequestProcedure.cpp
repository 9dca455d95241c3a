#include "facilities/pub/PubRequestProcedure.h"

#include "app/account/PlayerData.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "quests/QuestStanding.h"
#include "quests/banners/UiSysMsgRequestClear.h"

namespace inn {

static void Count(const Deed& deed) {
    for (const auto& commission : Player().PubRequestDataManager->CurrentCommissionList) {
        const PubActingRequestSpec* const goal = QuestGoals::DeedOf(*commission->Spec);
        if (!commission->IsPurchased || !goal || !deed.CountsFor(*goal))
            continue;
        int& progress = commission->CurrentProgress;
        if (progress < goal->ClearConditionNum && ++progress == goal->ClearConditionNum)
            UiSysMsgRequestClear::CreateAndPushMessage(*commission->Spec);
    }
    RefreshQuestPanel();
}

void PubRequestProcedure::UpdateCommissionProgress(const StageSpec& spec) { Count(Deed::Of(spec)); }
void PubRequestProcedure::UpdateCommissionProgress(const ExplorationSpec& spec) { Count(Deed::Of(spec)); }
void PubRequestProcedure::UpdateCommissionProgress(PubRareRequestMissionType type) { Count(Deed::Of(type)); }
void PubRequestProcedure::UpdateCommissionProgress(PubRareRequestMissionType type,
                                                   std::string_view workName) {
    Count(Deed::Of(type, workName));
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
