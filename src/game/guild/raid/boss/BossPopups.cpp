/*
 * Shows the popups for a summoned boss, the ranking of the guilds, the rewards for a boss and the
 * reward of a season. Each Create pushes its window, fills it and shows it; only the ranking has
 * to wait for the server and is filled by ShowRanking when the answer comes. The reward popup
 * turns two kinds of table rows into one variant, so a single list item class can draw both lists.
 * Those rows are held as pointers into the spec tables, which must outlive the lists.
 */
#include "guild/raid/boss/BossPopups.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/BBCodeType.h"
#include "foundation/text/Format.h"
#include "guild/GuildDataManager.h"
#include "guild/emblem/GuildIconHandler.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPopUpGuildRaidExplorationResult, UiWindow, SubTitleLabel, MasteryGainLabel, BossIconHolder,
         OnOkClicked);
BINDABLE(UiWinPopUpGuildRaidGuildRanking, UiWindow, InfoLabel, RankingList);
BINDABLE(GuildRaidGuildRankingItem, BaseListItem, RankLabel, NameLabel, ScoreLabel, Emblem);
BINDABLE(UiWinPopUpGuildRaidBossRewardInfo, UiWindow, MyInfoLabel, GuildRewardList, BattleRewardList);
BINDABLE(GuildRaidBossRewardListItem, BaseListItem, RankLabel, IconHolders);
BINDABLE(UiWinPopUpGuildRaidRewardResult, UiWindow, RankLabel, IconHolder);

// --- The summoning

void UiWinPopUpGuildRaidExplorationResult::Create(const GuildExplorationSpec& spec,
                                                  std::function<void()> callback) {
    const auto window = Push<UiWinPopUpGuildRaidExplorationResult>(
        "UI2/Window/Guild/Raid/WinPopUpGuildRaidExplorationResult");
    const auto boss = GuildRaidBoss::Of(spec);
    // Kept until OnOkClicked, which runs it once the window is hidden.
    window->callback = std::move(callback);
    window->BossIconHolder->Icon().UpdateFrom(boss.MakeForDisplay(), true);
    window->SubTitleLabel->Text =
        Format(ConstString.UI_GuildRaidExplore_BossSummonedMsgFormat, boss.Level, boss.Name());
    // The colour code is the second argument but is written first: 50 points become +50 between
    // the code for blue and the closing [-].
    window->MasteryGainLabel->Text =
        Format("[{1}]+{0}[-]", spec.RewardExplorationPoint, GetBBCode(BBCodeType::Blue));
    window->Show();
}

void UiWinPopUpGuildRaidExplorationResult::OnOkClicked() {
    // The callback is moved into a local before Hide, so running it does not depend on the window
    // any more. The member is left empty, so a second click cannot run it twice.
    const auto then = std::exchange(callback, {});
    Hide();
    if (then)
        then();
}

// --- The guilds

void UiWinPopUpGuildRaidGuildRanking::Create(int targetStageIndex) {
    using Window = UiWinPopUpGuildRaidGuildRanking;
    const auto window = Push<Window>("UI2/Window/Guild/Raid/WinPopUpGuildRaidGuildRanking");
    // Set before the request, because ShowRanking needs it and gets only the ranking from the
    // server.
    window->hasBoss = targetStageIndex != 0;
    Game().Network().GuildRaid.GetHighRanking(Bind(window.Get(), &Window::ShowRanking));
    window->Show();
}

void UiWinPopUpGuildRaidGuildRanking::ShowRanking(const List<GuildRaidGuildRankingInfo>& ranking) {
    // The own guild is found by its ID and may be missing from the answer. Its place is told only
    // if it is found and there is a boss; otherwise the text without a place is used. The list is
    // filled in both cases.
    const auto own =
        std::ranges::find(ranking, Player().GuildDataManager->GuildID(), &GuildRaidGuildRankingInfo::ID);
    InfoLabel->Text = hasBoss && own != ranking.end()
                          ? RaidStandingText(ConstString.UI_GuildRaid_GuildRankingPopupInfoFormat, own->Rank,
                                             ranking.Count(), own->Score)
                          : ConstString.UI_GuildRaid_GuildRankingPopupNoInfo.Value();
    RankingList->SetData(ranking, true);
}

void GuildRaidGuildRankingItem::OnSetItemData(int, ListEntry entry) {
    const auto& guild = entry.As<GuildRaidGuildRankingInfo>();
    // Ranks count from 0, so the first guild, with rank 0, is shown as 1.
    RankLabel->Text = std::to_string(guild.Rank + 1);
    Emblem->UpdateFrom(guild.LogoID);
    NameLabel->Text = Format("Lv.{0} {1}", guild.Level, PlainText(guild.Name));
    ScoreLabel->Text = Format(ConstString.UI_Pvp_PointFormat, guild.Score);
}

// --- Rewards

void UiWinPopUpGuildRaidBossRewardInfo::Create(const GuildRaidBossInfo& info) {
    const auto window =
        Push<UiWinPopUpGuildRaidBossRewardInfo>("UI2/Window/Guild/Raid/WinPopUpGuildRaidBossRewardInfo");
    // The two tables hold pointers to different row types. Building the vector from their
    // iterators wraps each pointer in the variant, so one lambda serves both lists.
    const auto fill = [](AdvenceListContent& list, const auto& rewards) {
        using Data = GuildRaidBossRewardListItem::Data;
        list.SetData(List<Data>(std::vector<Data>(rewards.begin(), rewards.end())), true);
    };
    const GuildRaidSpecManager& tables = *Specs().GuildRaidSpecManager;
    window->MyInfoLabel->Text =
        OwnRaidStandingText(ConstString.UI_GuildRaid_BossRewardPopupMyInfoFormat, info.RankersInfo);
    // Both tables are looked up by the boss's stage, so the caller has to make sure there is a
    // boss. The raid's tab opens this popup only for a stage other than 0.
    fill(*window->GuildRewardList, tables.GetGuildRewardSpec(info.TargetStageIndex));
    fill(*window->BattleRewardList, tables.GetBattleRewardSpec(info.TargetStageIndex));
    window->Show();
}

void GuildRaidBossRewardListItem::OnSetItemData(int, ListEntry entry) {
    const Data& reward = entry.As<Data>();
    // The variant has two kinds, so whatever is not a guild reward must be a battle reward. With a
    // third kind added, std::get would throw here.
    if (const auto* const forGuild = std::get_if<const GuildRaidGuildRewardSpec*>(&reward))
        InitGuildRewardData(**forGuild);
    else
        InitBattleRewardData(*std::get<const GuildRaidRewardSpec*>(reward));
}

void GuildRaidBossRewardListItem::InitGuildRewardData(const GuildRaidGuildRewardSpec& reward) {
    // Has to come first, because it clears the second icon, which the gold below may fill. The
    // other order would wipe the gold out again.
    ShowPlacesAndPrize(reward, Specs().GuildRaidSpecManager->GetPrevGuildRewardSpec(reward));
    IconHolders->Icons()[0]->OtherItemIconControl->UpdateFromGuildPoint(reward.GuildPointReward);
    if (reward.RewardType == GuildRaidRewardType::Gold)
        IconHolders->Icons()[1]->OtherItemIconControl->UpdateFromGold(reward.RewardAmount);
}

void GuildRaidBossRewardListItem::InitBattleRewardData(const GuildRaidRewardSpec& reward) {
    // The first icon is the row's gold; the second belongs to the prize and is left to
    // ShowPlacesAndPrize.
    ShowPlacesAndPrize(reward, Specs().GuildRaidSpecManager->GetPrevBattleRewardSpec(reward));
    IconHolders->Icons()[0]->OtherItemIconControl->UpdateFromGold(reward.GoldReward);
}

void GuildRaidBossRewardListItem::ShowPlacesAndPrize(const GuildRaidRewardColumns& reward,
                                                     const GuildRaidRewardColumns* better) {
    // The row before this one marks where its places begin. For a row at 10 that follows one at 3,
    // the text gets both 10 and 3. The top row has none before it, so better is null and the text
    // gets nullopt.
    RankLabel->Text = RewardedPlacesText(
        {reward.RankType, reward.Ranking}, better ? std::optional(better->Ranking) : std::nullopt,
        ConstString.UI_GuildRaid_PercentageRewardTextFormat, ConstString.UI_GuildRaid_RankRewardTextFormat);

    StandardIconHandler& prize = *IconHolders->Icons()[1];
    // Cleared for every row, so that one without a prize does not keep the icon of data shown
    // earlier in the same item.
    prize.Clear();
    if (reward.RewardType == GuildRaidRewardType::RewardGacha)
        prize.OtherItemIconControl->UpdateFromGuildRaidGachaReward(reward.RewardAmount,
                                                                   reward.RewardTextureName);
}

void UiWinPopUpGuildRaidRewardResult::Create(const GuildRaidSeasonRewardInfo& info) {
    const auto window =
        Push<UiWinPopUpGuildRaidRewardResult>("UI2/Window/Guild/Raid/WinPopUpGuildRaidRewardResult");
    // The last argument is where ShowRanking passes a guild's score; this popup has none to tell,
    // so it gives 0.
    window->RankLabel->Text =
        RaidStandingText(ConstString.UI_GuildRaid_RewardGuildPointRankFormat, info.Rank, info.Total, 0);
    window->IconHolder->Icon().OtherItemIconControl->UpdateFromGuildPoint(info.GuildPointReward);
    window->Show();
}

} // namespace inn
