#include "quests/advent/AdventQuestAchievementControl.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "quests/advent/AdventQuestDataManager.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(AdventQuestAchievementControl, Component, ProgressBar, ProgressPercentLabel, RewardValueLabel);

void AdventQuestAchievementControl::Init() {
    const AdventQuestSpecManager& quests = *Specs().AdventQuestSpecManager;
    const int advent = Specs().AdventSpecManager->AdventGroupID();
    const AdventQuestSpec* const last = quests.FindQuestByIndex(advent, quests.LastQuestID(advent));
    if (!last)
        return;
    // The last one may have been done more than once.
    const int done = std::min(Player().AdventQuestDataManager->ClearedQuestList.Count(), last->QuestID);
    const float share = static_cast<float>(done) / static_cast<float>(last->QuestID);
    ProgressBar->Value = share;
    ProgressPercentLabel->Text = Format("{0}%", std::lrint(share * 100));
    RewardValueLabel->Text = Format("{0:n0}", last->FirstFinishRewardGem);
}

} // namespace inn
