// Shows how much of an advent's chain of quests is done, and what its end brings. Part of the advent's
// preparation window: "UI2/Window/Advent/AdventQuestAchievement".
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "foundation/Names.h"

namespace inn {

class AdventQuestAchievementControl : public Component {
public:
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Label> ProgressPercentLabel;
    Ref<Label> RewardValueLabel;

    void Init();
};

} // namespace inn
