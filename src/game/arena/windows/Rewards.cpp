/*
 * Fills the reward displays of the arena and the honor arena. Each Create pushes its window and
 * passes the ladder to Init, which writes the player's standing and turns the ladder's brackets
 * into ArenaRewardLine entries; the list items later read those entries back in OnSetItemData. The
 * arena window adds a second list, for scores. The small panel takes its rank and amount straight
 * from the caller. Icons in the panel and in the arena's lists go through ShowReward.
 */
#include "arena/windows/Rewards.h"

#include "arena/Ladder.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "social/ranking/RankDisplay.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(UIArenaRewardInfo, Component, TitleLabel, RewardHolder);
BINDABLE(ArenaRewardInfoListItem, BaseListItem, RankText, GemIconHolder, CompleteFader);
BINDABLE(HonorArenaRewardInfoListItem, BaseListItem, RankText, PointText);
BINDABLE(LadderRewardWindow, UiWindow, MyInfoLabel, RankRewardContent);
BINDABLE(UiWinPopupArenaRewardInfo, LadderRewardWindow, ScoreRewardContent);
BINDABLE(UiWinPopupHonorArenaRewardInfo, LadderRewardWindow);

// Consumables alone need itemIndex, to find their spec. A type without a case here clears the icon
// down to its background, so it cannot go on showing an earlier reward.
static void ShowReward(StandardIconHandler& icon, CostType type, int amount, int itemIndex = 0) {
    switch (type) {
    case CostType::Gold: return icon.OtherItemIconControl->UpdateFromGold(amount);
    case CostType::Gem: return icon.OtherItemIconControl->UpdateFromGem(amount);
    case CostType::Mileage: return icon.OtherItemIconControl->UpdateFromMileage(amount);
    case CostType::Consumable:
        icon.SetItemCountLocationType(ItemCountShowLocationType::CenterBottom);
        return icon.UpdateFrom(Specs().ItemGenSpec->FindBaseSpec(itemIndex), amount, false);
    default: return icon.ClearAndShowBaseBackgroundImage();
    }
}

void UIArenaRewardInfo::InitWithCostType(std::int64_t rank, int reward, bool isNext, CostType costType) {
    // Without a rank the reward and its type are not looked at, so callers may pass any amount.
    if (rank == NoRank) {
        TitleLabel->Text = ConstString.UI_Pvp_NotApplied;
        return RewardHolder->Icon().ClearAndShowBaseBackgroundImage();
    }
    TitleLabel->Text = isNext ? ConstString.UI_PvP_NextRewardFormat : ConstString.UI_PvP_CurrentRewardFormat;
    ShowReward(RewardHolder->Icon(), costType, reward);
}

// --- The lists

void ArenaRewardInfoListItem::OnSetItemData(int, ListEntry data) {
    // The type asked for here must be the one that the windows put into SetData.
    const auto& line = data.As<ArenaRewardLine>();
    RankText->Text = line.Condition;
    // Lines from the rank brackets leave IsReached at false, so the fader can appear on score
    // lines only.
    CompleteFader->SetActive(line.IsReached);
    ShowReward(GemIconHolder->Icon(), line.RewardType, line.RewardAmount, line.ItemIndex);
}

void HonorArenaRewardInfoListItem::OnSetItemData(int, ListEntry data) {
    const auto& line = data.As<ArenaRewardLine>();
    RankText->Text = line.Condition;
    // The amount is shown as points whatever RewardType says; this item has no icon.
    PointText->Text = Format(ConstString.UI_HonorArena_RewardPointFormat, line.RewardAmount);
}

void LadderRewardWindow::Init(const Ladder& ladder, const ArenaStatusInfo& status) {
    MyInfoLabel->Text = ArenaSeason::StandingText(status, ConstString.UI_PvP_MyInfoFormatWithColor,
                                                  ConstString.UI_Pvp_NotAppliedDetailMsg);
    List<ArenaRewardLine> lines = Empty;
    // The bracket just before this one, empty for the first. Brackets A, B, C give the pairs (A,
    // none), (B, A), (C, B), so the text depends on the order in which the ladder lists them.
    std::optional<RewardedPlaces> better;
    for (const RewardBracket& bracket : ladder.Brackets()) {
        const RewardedPlaces places{bracket.RankType, bracket.Ranking};
        lines.Add({RewardedPlacesText(places, better), bracket.RewardType, bracket.RewardAmount});
        better = places;
    }
    RankRewardContent->SetData(lines, true);
}

Ref<UiWinPopupArenaRewardInfo> UiWinPopupArenaRewardInfo::Create(const ArenaStatusInfo& arenaStatusInfo) {
    List<ArenaRewardLine> lines = Empty;
    // A row counts as reached from its exact score on: with 1500 points the rows for 1000 and 1500
    // are reached and 2000 is not. A player who has not joined has reached none, whatever Score
    // holds.
    for (const ArenaRankRewardPointRewardSpec& row : Specs().ArenaRankRewardSpecManager->GetAllScoreReward())
        lines.Add({Format(ConstString.UI_Pvp_PointFormat, row.Point), row.RewardType, row.RewardAmount,
                   row.ItemIndex,
                   ArenaSeason::IsJoined(arenaStatusInfo) && arenaStatusInfo.Score >= row.Point});
    const auto window = Push<UiWinPopupArenaRewardInfo>("UI2/Window/Arena/WinPopUpArenaRewardInfo");
    window->Init(Ladder::Arena, arenaStatusInfo);
    window->ScoreRewardContent->SetData(lines, true);
    window->Show();
    return window;
}

Ref<UiWinPopupHonorArenaRewardInfo>
UiWinPopupHonorArenaRewardInfo::Create(const ArenaStatusInfo& arenaStatusInfo) {
    const auto window =
        Push<UiWinPopupHonorArenaRewardInfo>("UI2/Window/HonorArena/WinPopUpHonorArenaRewardInfo");
    // Ranks are all that is listed here, so Init fills the whole window before it is shown.
    window->Init(Ladder::Honor, arenaStatusInfo);
    window->Show();
    return window;
}

} // namespace inn
