/*
 * Shows the raid's current boss, its life, the entries left and the members' ranking, and leads
 * from there into a fight. Refresh asks the server, and Show stores the answer in info, which the
 * buttons then work from. Until a first answer has come, the buttons that read info do nothing. A
 * stage index of 0 means that there is no boss, and whatever looks up a stage is kept behind a
 * test for it. The way into a fight checks the entries and the time left before SelectParty opens
 * the party window.
 */
#include "guild/raid/boss/UiWinGuildRaidBossEliminateTab.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "data/constants/VornhollowConstants.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/texts/ConstString.h"
#include "dungeons/selection/UIWinPopUpMonsterDetail.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildFailures.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "guild/raid/battle/RaidBattleWindows.h"
#include "guild/raid/boss/BossPopups.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/texts/SeasonCountdown.h"

#include <cmath>

namespace inn {

BINDABLE(UiWinGuildRaidBossEliminateTab, Component, RemainTimeLabel, BossExistArea, EliminatedArea,
         NoBossLabel, NoMemberLabel, BossTexture, BossIcon, BossHPBar, BossHPBarLabel, CurrentBossLabel,
         EnterCountLabel, GuildMemberLeaderboardList, EnterButtonSprite, OnClicked_BossInfoButton,
         OnClicked_GuildRankingButton, OnClicked_RewardListButton, OnClicked_EnterCountRefreshButton,
         OnClicked_EnterBattleButton);

using Tab = UiWinGuildRaidBossEliminateTab;

// --- Showing

void Tab::Refresh() {
    // Cleared before the request, so the boss button does nothing until Show has a boss again.
    // info keeps the last answer meanwhile, and the other buttons go on using it.
    bossData = nullptr;
    Game().Network().GuildRaid.GetBossInfo(Bind(this, &Tab::Show), TellGuildFailure);
}

void Tab::Show(const GuildRaidBossInfo& answer) {
    // Stored even when the season is over, so the buttons then work from that answer, while the
    // labels below stay as they were.
    info = answer;
    if (answer.IsMaintenanceTime)
        return TellRaidSeasonOver();
    const bool hasBoss = answer.TargetStageIndex != 0;
    RemainTimeLabel->CountTo(answer.SeasonEndTime);
    EnterCountLabel->Text =
        Format("{0}/{1}", answer.RemainEnterCount, VornhollowConstants.GuildRaidMaxClearCount);
    BossExistArea->SetActive(hasBoss);
    NoBossLabel->SetActive(!hasBoss);
    // ShowBoss looks up the stage's spec, so it must not run for stage 0. bossData then stays null
    // from Refresh.
    if (hasBoss)
        ShowBoss();
    // This only sets the look of the button. The click handler tests CanFight again for itself.
    CanFight() ? ButtonSpriteProcedure::SetConfirmButtonSprite(*EnterButtonSprite)
               : ButtonSpriteProcedure::SetDisabledButtonSprite(*EnterButtonSprite);
    NoMemberLabel->SetActive(answer.RankersInfo.IsEmpty());
    GuildMemberLeaderboardList->SetData(answer.RankersInfo, true);
    // Left to the end, so that the tab is fully filled in before the completed exploration is
    // dealt with.
    if (hasBoss && answer.IsExistsCompletedExploration)
        GuildRaidProcedure::ProcessAfterCompleteExploration();
}

void Tab::ShowBoss() {
    const int stageIndex = info->TargetStageIndex;
    const auto boss = GuildRaidBoss::OfStage(stageIndex);
    const GuildRaidBossLife life(stageIndex, info->DamagedHPAmount);
    bossData = boss.MakeForDisplay();
    currentHP = life.Left;
    BossTexture->Picture = LoadTexture(GuildRaidSpecManager::GetBossStageSpec(stageIndex).BackgroundImage);
    BossIcon->Icon().UpdateFrom(bossData, true);
    BossIcon->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    CurrentBossLabel->Text = Format("Lv.{0} {1}", boss.Level, boss.Name());
    BossHPBar->Value = life.Share();
    BossHPBarLabel->Text = life.ToText();
    EliminatedArea->SetActive(life.Left == 0);
}

// --- Buttons

void Tab::OnClicked_BossInfoButton() {
    if (bossData)
        UIWinPopUpMonsterDetail::Create(bossData);
}

void Tab::OnClicked_GuildRankingButton() {
    if (info)
        UiWinPopUpGuildRaidGuildRanking::Create(info->TargetStageIndex);
}

void Tab::OnClicked_RewardListButton() {
    if (!info)
        return;
    // The reward tables are looked up by stage, so without a boss the player is told to summon one
    // instead.
    if (info->TargetStageIndex != 0)
        UiWinPopUpGuildRaidBossRewardInfo::Create(*info);
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_SummonGuildRaidBoss);
}

void Tab::OnClicked_EnterCountRefreshButton() {
    if (!info)
        return;
    // With a maximum of 3, a player with 3 entries left gets the notice, and one with 2 left gets
    // the offer.
    if (info->RemainEnterCount == VornhollowConstants.GuildRaidMaxClearCount)
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaidDungeon_EnterCountIsMax);
    else
        GuildRaidProcedure::OfferEntries(*info,
                                         [](int cost) { GuildRaidProcedure::RefreshCountHandler(cost); });
}

void Tab::OnClicked_EnterBattleButton() {
    constexpr double lastMinutes = 10;
    // info is read below without a test of its own, so CanFight has to be false as long as there
    // is no answer.
    if (!CanFight())
        return;
    // Without an entry left, the click becomes an offer to refill them, and the fight needs
    // another click afterwards.
    if (info->RemainEnterCount < 1)
        return OnClicked_EnterCountRefreshButton();
    const TimeSpan left = info->SeasonEndTime - TimeManager::Now();
    if (left <= TimeSpan())
        return TellRaidSeasonOver();
    // With 12 minutes left the party window opens at once. With exactly 10, or with 7, the player
    // must first confirm. At zero or less the check above has already ended it.
    if (left.TotalMinutes() > lastMinutes)
        return SelectParty();
    UiWinSimpleConfirm::CreateB1(
        Format(ConstString.UI_GuildRaid_TimeLimitPopupMsgFormat, DurationUIProcedure::GetTimeLeftLabel(left)),
        Bind(this, &Tab::SelectParty));
}

void Tab::SelectParty() {
    // Tested again because the confirmation can be answered later, when Show may have replaced
    // info with an answer that has no boss.
    if (info->TargetStageIndex != 0)
        UiWinPopUpGuildRaidDungeonPartySelection::Create(
            GuildRaidSpecManager::GetBossStageSpec(info->TargetStageIndex), *info);
}

} // namespace inn
