#include "dungeons/infinite/windows/UiWinInfinite.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/infinite/InfiniteStanding.h"
#include "dungeons/infinite/windows/InfiniteEntryWindows.h"
#include "dungeons/infinite/windows/InfiniteRewardWindows.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/parties/PartyDataManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "shop/infinite/UiWinInfiniteShop.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(InfiniteOwnStanding, Component, MyRankingLabel, MyScoreLabel, MyWaveLabel);
BINDABLE(UiWinInfiniteRoundInfo, Component, TitleLabel, ScoreLabel, ResetRoundGo);
BINDABLE(UiWinInfinite, UiWindow, MainTitleLabel, EmptyLabel, RoundEnterLabel, InfiniteRemainTimeLabel,
         RankingList, OwnStanding, RoundInfo, OnEnterButtonClicked, OnResetButtonClicked,
         OnRankRewardListButtonClicked, OnFirstClearRewardListButtonClicked, OnShopButtonClicked,
         OnMoreInfoButtonClicked);
BINDABLE(InfiniteLeaderboardItem, RankingRow, WaveLabel, OnMascotClicked);
BINDABLE(UiWinPopupInfiniteUserInfo, UiWindow, Mascot, IDLabel, PowerLabel, RankLabel, ScoreLabel,
         PartyMemberIcons);

namespace {

using Leaderboard = List<InfiniteRankerShortProfile>;
using Fetched = std::function<void(const InfiniteStatusInfo&, const Leaderboard&)>;

void FetchLeaderboard(const InfiniteStatusInfo& status, const Fetched& then) {
    Game().Network().Infinite.SelectLeaderboard({.Start = 0, .End = 29},
                                                [=](const Leaderboard& best) { then(status, best); });
}

void FetchSeason(const Fetched& then) {
    Game().Network().Infinite.Status(
        [=](const InfiniteStatusInfo& status) { FetchLeaderboard(status, then); });
}

} // namespace

void InfiniteOwnStanding::Show(const InfiniteStatusInfo& status) {
    const InfiniteStanding standing(status);
    MyRankingLabel->Text = standing.RankText(ConstString.UI_Infinite_MyRanking);
    MyScoreLabel->Text = standing.TotalScoreText();
    MyWaveLabel->Text = standing.WaveText(ConstString.UI_Infinite_MyWave);
}

void UiWinInfiniteRoundInfo::SetInfo(int round, const InfiniteStatusInfo& status) {
    const InfiniteStanding standing(status);
    TitleLabel->Text = Format(ConstString.UI_Infinite_RoundSubTitle, round);
    ScoreLabel->Text = standing.RoundScoreText(round);
    ResetRoundGo->SetActive(standing.HasRecord(round));
}

// --- The main window

void UiWinInfinite::Create() {
    FetchSeason([](const InfiniteStatusInfo& status, const Leaderboard& leaderboard) {
        const auto window = Push<UiWinInfinite>("UI2/Window/Infinite/WinInfinite");
        window->Init(status, leaderboard);
        window->Show();
    });
}

void UiWinInfinite::Init(const InfiniteStatusInfo& status, const Leaderboard& leaderboard) {
    currentStatus = status;
    _refreshing = false;
    EmptyLabel->Owner().SetActive(leaderboard.IsEmpty());
    RankingList->SetData(leaderboard.IsEmpty() ? Leaderboard(Empty) : leaderboard, true);
    OwnStanding->Show(status);
    for (int round = 1; round <= std::ssize(RoundInfo); ++round)
        RoundInfo[round - 1]->SetInfo(round, status);
    const int round = GetAvailableRound();
    RoundEnterLabel->Text = round > 0 ? Format(ConstString.UI_Infinite_RoundEnter, round)
                                      : ConstString.BattleMenu_DungeonsEnterButtonLabel.Value();
    ShowRemainTime();
}

int UiWinInfinite::GetAvailableRound() const {
    const InfiniteStanding standing(currentStatus);
    for (int round = 1; round <= std::ssize(RoundInfo); ++round)
        if (!standing.HasRecord(round))
            return round;
    return -1;
}

void UiWinInfinite::OnFixedUpdate() {
    ShowRemainTime();
    const bool isOver = currentStatus.SeasonID != currentStatus.CurrentSeasonID ||
                        currentStatus.SeasonEndTime <= TimeManager::Now();
    if (isOver && !std::exchange(_refreshing, true))
        FetchSeason(Bind(this, &UiWinInfinite::Init));
}

void UiWinInfinite::ShowRemainTime() {
    const UTCDateTime now = TimeManager::Now();
    const auto left = std::max(currentStatus.SeasonEndTime, now) - now;
    InfiniteRemainTimeLabel->Text =
        Format(ConstString.UI_Infinite_RemainTimeFormat, DurationUIProcedure::GetCountdownLabel(left));
}

void UiWinInfinite::OnEnterButtonClicked() {
    if (const int round = GetAvailableRound(); round > 0)
        UiWinPopupInfiniteDungeonPartySelection::Create(currentStatus,
                                                        InfiniteDungeonDataManager::GetStageSpec(), round);
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_Infinite_UnavailableRound);
}

void UiWinInfinite::OnResetButtonClicked(int round) {
    if (InfiniteStanding(currentStatus).HasRecord(round))
        UiWinSimpleConfirmUseGem::Create(VornhollowConstants.InfiniteResetRoundGemCost,
                                         ConstString.UI_Infinite_ResetRoundQuestion,
                                         IfStillToday(Bind(this, [this, round] { ResetRound(round); })));
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_Infinite_UnavailableResetRound);
}

void UiWinInfinite::ResetRound(int round) {
    Game().Network().Infinite.ResetRound(
        round, [show = Bind(this, &UiWinInfinite::Init)](const InfiniteStatusInfo& status) {
            FetchLeaderboard(status, show);
            AccountProcedure::Pay(CostType::Gem, VornhollowConstants.InfiniteResetRoundGemCost);
            UiWinSimpleNotification::CreateA1(ConstString.UI_Infinite_ResetRoundComplete);
        });
}

void UiWinInfinite::OnRankRewardListButtonClicked() {
    UiWinPopupInfiniteRankRewardInfo::Create(currentStatus);
}

void UiWinInfinite::OnFirstClearRewardListButtonClicked() {
    UiWinPopupInfiniteFirstClearRewardInfo::Create(currentStatus);
}

void UiWinInfinite::OnShopButtonClicked() { UiWinInfiniteShop::Create(); }

void UiWinInfinite::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(MainTitleLabel->Text, "Battle_Infinite");
}

// --- The other climbers

void InfiniteLeaderboardItem::OnSetItemData(int, ListEntry data) {
    const auto& ranker = data.As<InfiniteRankerShortProfile>();
    userID = ranker.UserID;
    ShowRanker(ranker, ranker.GuildName);
    WaveLabel->Text = Format(ConstString.UI_Infinite_MyWave, ranker.Wave);
}

void InfiniteLeaderboardItem::OnMascotClicked() {
    Game().Network().Infinite.GetPartyInfo(
        userID, [](const InfinitePlayerInfo& climber) { UiWinPopupInfiniteUserInfo::Create(climber); });
}

Ref<UiWinPopupInfiniteUserInfo> UiWinPopupInfiniteUserInfo::Create(const InfinitePlayerInfo& playerInfo) {
    const auto window = Push<UiWinPopupInfiniteUserInfo>("UI2/Window/Infinite/WinPopupInfiniteUserInfo");
    window->IDLabel->Text = PlainText(playerInfo.UserName);
    window->RankLabel->Text = Format(ConstString.UI_Pvp_RankFormat, playerInfo.Rank + 1);
    window->ScoreLabel->Text = Format("{0:n0}{1}", playerInfo.Score, ConstString.UI_HonorArena_ScoreSuffix);
    window->PowerLabel->Text =
        BattlePowerTextProcedure::BattlePowerText(PartyPowerProcedure::GetPartyPower(playerInfo.Party));
    ShowMascot(*window->Mascot, playerInfo.Mascot);
    window->ShowParty(playerInfo.Party);
    window->Show();
    return window;
}

void UiWinPopupInfiniteUserInfo::ShowParty(const List<HeroInfo>& party) {
    const auto& icons = PartyMemberIcons->Icons();
    PartyMemberIcons->ShowFirst(party.Count());
    for (int place = 0; place < std::min<int>(std::ssize(icons), party.Count()); ++place)
        icons[place]->UpdateFrom(Player().HeroManager->CreateHeroDataFromHeroInfo(party[place], false));
    constexpr int iconsInARow = 5, rowHeight = 108;
    PartyMemberIcons->Owner().Get<Widget>()->Size.y =
        static_cast<float>((party.Count() + iconsInARow - 1) / iconsInARow * rowHeight);
    PartyMemberIcons->SetClickHandler(
        [](StandardIconHandler& icon, bool) { UIWinPopUpHeroDetail::CreateForArena(icon.TargetHeroData()); });
}

} // namespace inn
