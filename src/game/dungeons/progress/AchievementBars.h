// How far the player has come, as parts for the stage lists: UI2/Dungeon/ChapterBar and
// UI2/Dungeon/AdventBar.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "foundation/Names.h"

#include <span>

namespace inn {

class StandardIconDefaultHolder;
struct ScenarioDungeonStageSpec;

// The cleared share of one chapter, and the gems that wait at its end.
class ScenarioDungeonAchievementControl : public Component {
public:
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Label> PercentageLabel, AchievedLabel;
    Ref<StandardIconDefaultHolder> AchievementReward;

    void Init(std::span<const ScenarioDungeonStageSpec* const> stages);

private:
    void ShowReward(const ScenarioDungeonStageSpec& first) const;
};

// The points on the way to the advent's next reward. After the last one the bar is full and says nothing.
class AdventDungeonAchievementControl : public Component {
public:
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Label> StageLabel, RemainPointLabel;
    Ref<StandardIconDefaultHolder> NextRewardIcon;

    void Init();
};

} // namespace inn
