// What the infinite dungeon pays: mimic coins for the day's rank, and something for each wave that is reached
// for the first time. Both come by mail.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class InfiniteOwnStanding;
class StandardIconDefaultHolder;
struct InfiniteStatusInfo;

class UiWinPopupInfiniteRankRewardInfo : public UiWindow {
public:
    static Ref<UiWinPopupInfiniteRankRewardInfo> Create(const InfiniteStatusInfo& status);

    Ref<AdvenceListContent> RankRewardContent;
    Ref<InfiniteOwnStanding> OwnStanding;
};

class InfiniteRewardInfoListItem : public BaseListItem {
public:
    Ref<StandardIconDefaultHolder> MimicIconHolder;
    Ref<Label> RankText, MimicCoinReward;

    void OnSetItemData(int index, ListEntry data) override;
};

class UiWinPopupInfiniteFirstClearRewardInfo : public UiWindow {
public:
    static Ref<UiWinPopupInfiniteFirstClearRewardInfo> Create(const InfiniteStatusInfo& status);

    Ref<AdvenceListContent> WaveRewardContent;
    Ref<Label> MyWaveLabel;
};

class InfiniteRewardsInfoListItem : public BaseListItem {
public:
    Ref<StandardIconDefaultHolder> FirstIconHolder, SecondIconHolder;
    Ref<PictureWidget> SecondRewardTexture;
    Ref<Label> WaveText;
    Ref<Object> CompleteFader;

    void OnSetItemData(int index, ListEntry data) override;
};

} // namespace inn
