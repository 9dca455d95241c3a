// The popups of the raid's exploration: an area, sending heroes, hurrying with gems, and the rewards.
#pragma once

#include "data/guild/GuildRaidSpecs.h"
#include "guild/GuildHeroSelectionWindow.h"
#include "ui/lists/BaseListItem.h"
#include "wire/Guild.h"

namespace inn {

class AdvenceListContent;
class GuildAmountStepper;
class StandardIconDefaultHolder;
class StandardIconDefaultHolders;

class UiWinPopUpGuildRaidExplorationDetail : public UiWindow {
public:
    static void Create(const GuildExplorationSpec& area);

    Ref<Label> AreaNameLabel, MonsterDescLabel, RewardDescLabel;
    Ref<StandardIconDefaultHolder> MonsterIconHolder, RewardIconHolder;
};

// Lets the player pick heroes for an area and shows the speed the guild would reach with them. The
// base class holds the selection, while this class supplies the estimate and the request.
class UiWinPopUpGuildRaidExplorationHeroSelection : public GuildHeroSelectionWindow {
public:
    static Ref<UiWinPopUpGuildRaidExplorationHeroSelection> Create(const GuildExplorationSpec& area,
                                                                   const GuildRaidExplorationInfo& info);

    Ref<Label> TitleLabel, ExplorationAreaInfoLabel, WorkSpeedLabel, MasteryLabel;
    Ref<StandardIconDefaultHolder> DragonIconHolder;

private:
    int SelectedMastery() const;
    void ShowEstimate() override;
    void Send(const List<std::int64_t>& heroIds, std::function<void()> onAccepted) override;

    // Create() sets it once, after the selection has been filled; ShowEstimate() only reads it.
    float workSpeedPerMinute = 0; // of all but the player
};

// The stepper is the one place where the amount is kept. The soul stones, the button's look and
// the request are all derived from it.
class UiWinPopUpGuildRaidExplorationAccelerate : public UiWindow {
public:
    static void Create();

    Ref<GuildAmountStepper> Gems;
    Ref<Label> SoulStoneCountLabel;
    Ref<Sprite> ConfirmButton; // grey while nothing is given

    void OnClicked_AccelerateButton();

private:
    void UpdateSoulStoneArea();
};

// Shows the player's own standing, taken from the rankers in the info, above the rewards of the
// area that the info names.
class UiWinPopUpGuildRaidExplorationRewardInfo : public UiWindow {
public:
    static void Create(const GuildRaidExplorationInfo& info);

    Ref<Label> MyInfoLabel;
    Ref<AdvenceListContent> RewardList;
};

// One row of the reward list. Its entries must be pointers to GuildRaidRewardSpec, and the specs
// have to outlive the row's use of them.
class GuildRaidExplorationRewardListItem : public BaseListItem {
public:
    Ref<Label> RankLabel;
    Ref<StandardIconDefaultHolders> IconHolders; // gold, then the reward

    void OnSetItemData(int, ListEntry entry) override;
};

} // namespace inn
