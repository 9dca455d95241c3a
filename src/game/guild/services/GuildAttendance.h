// What a guild's attendance earns. Yesterday's count decides which of the level's three steps is reached.
#pragma once

#include "data/guild/GuildSpecs.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"

#include <vector>

namespace inn {

class AdvenceListContent;

using GuildAttendSteps = std::vector<const GuildAttendSpec*>;

// The steps stand at even distances along a bar, the first at its start.
struct GuildAttendProgress {
    static GuildAttendProgress Of(const GuildAttendSteps& ascendingSteps, int attendedCount);

    int ReachedStep = -1;
    float BarValue = 0;
};

class UiGuildAttendReward : public Component {
public:
    Ref<Label> DisabledRewardCountLabel, EnableRewardCountLabel, ConditionLabel;
    Ref<Object> DisabledGroup, EnabledGroup;

    void Init(const GuildAttendSpec& spec, bool isEnabled);
};

class UiWinPopUpGuildAttendCheck : public UiWindow {
public:
    static void Create(GuildAttendSteps steps);

    Ref<ProgressBar> StepsBar;
    std::vector<Ref<UiGuildAttendReward>> RewardItems;
    Ref<Label> TodayAttendCheckStatusLabel, YesterdayAttendCheckStatusLabel;
    Ref<Sprite> GetRewardButton; // grey once there is nothing to get

    void OnClicked_AttendRewardListButton();
    void OnClicked_GetRewardButton();

private:
    void ShowReward();

    bool isStepReached = false;
};

class UiGuildAttendCheckRewardListItem : public BaseListItem {
public:
    struct Data {
        int SpecGuildLevel = 0;
        GuildAttendSteps SpecList;
    };

    Ref<Label> LevelLabel;
    std::vector<Ref<Label>> ConditionLabel, RewardLabel;

    void OnSetItemData(int, ListEntry entry) override;
};

// The steps of every level.
class UiWinPopUpGuildAttendCheckList : public UiWindow {
public:
    static void Create();

    Ref<AdvenceListContent> AttendListContent;
};

} // namespace inn
