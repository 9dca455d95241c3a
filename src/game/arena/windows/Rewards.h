// What places and scores earn in the arenas: the lobbies' small panel, and the whole lists.
#pragma once

#include "engine/ui/Label.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

namespace inn {

class AdvenceListContent;
class StandardIconDefaultHolder;
struct Ladder;

class UIArenaRewardInfo : public Component {
public:
    Ref<Label> TitleLabel;
    Ref<StandardIconDefaultHolder> RewardHolder;

    // Without a rank there is no reward.
    void InitWithCostType(std::int64_t rank, int reward, bool isNext, CostType costType);
    void InitWithGold(std::int64_t rank, int reward, bool isNext) {
        InitWithCostType(rank, reward, isNext, CostType::Gold);
    }

    // --- Not used by the game yet
    void InitWithGem(std::int64_t rank, int reward, bool isNext) {
        InitWithCostType(rank, reward, isNext, CostType::Gem);
    }
    void InitWithHonorPoint(std::int64_t rank, int reward, bool isNext) {
        InitWithCostType(rank, reward, isNext, CostType::Mileage);
    }
};

// An element of the lists.
struct ArenaRewardLine {
    std::string Condition; // the places, or the score
    CostType RewardType{};
    int RewardAmount = 0;
    int ItemIndex = 0;
    bool IsReached = false;
};

class ArenaRewardInfoListItem : public BaseListItem {
public:
    Ref<Label> RankText;
    Ref<StandardIconDefaultHolder> GemIconHolder;
    Ref<Object> CompleteFader;

    void OnSetItemData(int index, ListEntry data) override;
};

class HonorArenaRewardInfoListItem : public BaseListItem {
public:
    Ref<Label> RankText, PointText;

    void OnSetItemData(int index, ListEntry data) override;
};

class LadderRewardWindow : public UiWindow {
public:
    Ref<Label> MyInfoLabel;
    Ref<AdvenceListContent> RankRewardContent;

protected:
    void Init(const Ladder& ladder, const ArenaStatusInfo& status);
};

class UiWinPopupArenaRewardInfo : public LadderRewardWindow {
public:
    static Ref<UiWinPopupArenaRewardInfo> Create(const ArenaStatusInfo& arenaStatusInfo);

    Ref<AdvenceListContent> ScoreRewardContent;
};

class UiWinPopupHonorArenaRewardInfo : public LadderRewardWindow {
public:
    static Ref<UiWinPopupHonorArenaRewardInfo> Create(const ArenaStatusInfo& arenaStatusInfo);
};

} // namespace inn
