#include "dungeons/infinite/windows/InfiniteRewardWindows.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/infinite/windows/UiWinInfinite.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "social/ranking/RankDisplay.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopupInfiniteRankRewardInfo, UiWindow, RankRewardContent, OwnStanding);
BINDABLE(InfiniteRewardInfoListItem, BaseListItem, MimicIconHolder, RankText, MimicCoinReward);
BINDABLE(UiWinPopupInfiniteFirstClearRewardInfo, UiWindow, WaveRewardContent, MyWaveLabel);
BINDABLE(InfiniteRewardsInfoListItem, BaseListItem, FirstIconHolder, SecondIconHolder, SecondRewardTexture,
         WaveText, CompleteFader);

namespace {

const InfiniteRankRewardSpecManager& Rewards() { return *Specs().InfiniteRankRewardSpecManager; }

struct WaveReward {
    const InfinitePointRewardSpec* Spec = nullptr;
    bool IsReached = false;
};

} // namespace

// --- For the rank

Ref<UiWinPopupInfiniteRankRewardInfo>
UiWinPopupInfiniteRankRewardInfo::Create(const InfiniteStatusInfo& status) {
    List<const InfiniteRankingRewardSpec*> rows = Empty;
    for (const InfiniteRankingRewardSpec& row : Rewards().GetAllRankingReward())
        rows.Add(&row);
    const auto window =
        Push<UiWinPopupInfiniteRankRewardInfo>("UI2/Window/Infinite/WinPopupInfiniteRankRewardInfo");
    window->RankRewardContent->SetData(rows, true);
    window->OwnStanding->Show(status);
    window->Show();
    return window;
}

void InfiniteRewardInfoListItem::OnSetItemData(int, ListEntry data) {
    const InfiniteRankingRewardSpec& row = *data.As<const InfiniteRankingRewardSpec*>();
    const InfiniteRankingRewardSpec* const before = Rewards().TryGetNextRankingData(&row, 0);
    RankText->Text = RewardedPlacesText(
        {row.RankType, row.Ranking},
        before ? std::optional(RewardedPlaces{before->RankType, before->Ranking}) : std::nullopt);
    constexpr std::string_view placeholder = "{value}";
    std::string format = ConstString.UI_Infinite_MimicCoin.Value();
    if (const std::size_t at = format.find(placeholder); at != format.npos)
        format.replace(at, placeholder.size(), "{0:#,##0}");
    MimicCoinReward->Text = Format(format, row.PointReward);
    MimicIconHolder->Icon().OtherItemIconControl->UpdateFromMimicCoin(row.PointReward);
}

// --- For a wave

Ref<UiWinPopupInfiniteFirstClearRewardInfo>
UiWinPopupInfiniteFirstClearRewardInfo::Create(const InfiniteStatusInfo& status) {
    List<WaveReward> rows = Empty;
    for (const InfinitePointRewardSpec& row : Rewards().GetAllScoreReward())
        rows.Add({&row, status.MaxWave >= row.Point});
    const auto window = Push<UiWinPopupInfiniteFirstClearRewardInfo>(
        "UI2/Window/Infinite/WinPopupInfiniteFirstClearRewardInfo");
    window->WaveRewardContent->SetData(rows, true);
    window->MyWaveLabel->Text = status.MaxWave > 0 ? Format(ConstString.UI_Infinite_MyWave, status.MaxWave)
                                                   : ConstString.UI_Infinite_NoRecord.Value();
    window->Show();
    return window;
}

void InfiniteRewardsInfoListItem::OnSetItemData(int, ListEntry data) {
    using enum InfinitePointRewardType;
    const auto& [row, isReached] = data.As<WaveReward>();
    const bool isItem = row->RewardType == Equipment || row->RewardType == Rune;
    WaveText->Text = Format(ConstString.UI_Infinite_MyWave, row->Point);
    FirstIconHolder->Icon().OtherItemIconControl->UpdateFromGem(row->GemReward);
    SecondIconHolder->Owner().SetActive(row->RewardType == Gold);
    SecondRewardTexture->Owner().SetActive(isItem);
    if (isItem)
        SecondRewardTexture->Picture = LoadIcon(row->RewardTextureName);
    else if (row->RewardType == Gold)
        SecondIconHolder->Icon().OtherItemIconControl->UpdateFromGold(row->RewardAmount);
    CompleteFader->SetActive(isReached);
}

} // namespace inn
