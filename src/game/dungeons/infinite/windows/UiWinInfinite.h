// The infinite dungeon's main window: today's best climbers, the player's own rounds, and the way in.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "social/ranking/RankingRow.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"
#include "wire/Dungeons.h"

namespace inn {

class RankPlace;
class StandardIconDefaultHolders;

// Rank, score and wave of today: UI2/Window/Infinite/OwnStanding.
class InfiniteOwnStanding : public Component {
public:
    Ref<Label> MyRankingLabel, MyScoreLabel, MyWaveLabel;

    void Show(const InfiniteStatusInfo& status);
};

class UiWinInfiniteRoundInfo : public Component {
public:
    Ref<Label> TitleLabel, ScoreLabel;
    Ref<Object> ResetRoundGo;

    void SetInfo(int round, const InfiniteStatusInfo& status);
};

class UiWinInfinite : public UiWindow {
public:
    static void Create(); // opens with the server's answers

    Ref<Label> MainTitleLabel, EmptyLabel, RoundEnterLabel, InfiniteRemainTimeLabel;
    Ref<AdvenceListContent> RankingList;
    Ref<InfiniteOwnStanding> OwnStanding;
    std::vector<Ref<UiWinInfiniteRoundInfo>> RoundInfo; // one for each round of a season

    const InfiniteStatusInfo& CurrentStatus() const { return currentStatus; }
    int GetAvailableRound() const; // the first without a record, or -1

    void OnEnterButtonClicked();
    void OnResetButtonClicked(int round);
    void OnRankRewardListButtonClicked();
    void OnFirstClearRewardListButtonClicked();
    void OnShopButtonClicked();
    void OnMoreInfoButtonClicked();

    void OnFixedUpdate() override;

private:
    void Init(const InfiniteStatusInfo& status, const List<InfiniteRankerShortProfile>& leaderboard);
    void ResetRound(int round);
    void ShowRemainTime();

    InfiniteStatusInfo currentStatus;
    bool _refreshing = false;
};

class InfiniteLeaderboardItem : public RankingRow {
public:
    Ref<Label> WaveLabel;

    void OnSetItemData(int index, ListEntry data) override;
    void OnMascotClicked();

private:
    std::int64_t userID = 0;
};

// A climber, and the party that got there.
class UiWinPopupInfiniteUserInfo : public UiWindow {
public:
    static Ref<UiWinPopupInfiniteUserInfo> Create(const InfinitePlayerInfo& playerInfo);

    Ref<PictureWidget> Mascot;
    Ref<Label> IDLabel, PowerLabel, RankLabel, ScoreLabel;
    Ref<StandardIconDefaultHolders> PartyMemberIcons;

private:
    void ShowParty(const List<HeroInfo>& party);
};

} // namespace inn
