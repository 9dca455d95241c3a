/*
 * Lets the player choose a party for the boss and, after the fight, shows the damage, the score
 * and what is left of the boss. Both windows start a fight in the same order: they give the boss
 * and the heroes to the raid's controller with InitInfo, then ask for entry. The result window
 * keeps its own copy of the boss, which decides whether a retry is offered and is passed on to the
 * next fight. Buying entries changes the count in that copy.
 */
#include "guild/raid/battle/RaidBattleWindows.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/constants/VornhollowConstants.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/run/StageData.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "guild/raid/UiWinGuildRaid.h"
#include "guild/raid/battle/GuildRaidDungeonController.h"
#include "heroes/parties/FormationDataManager.h"
#include "items/payment/CheckCost.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/procedures/CommonProcedure.h"

namespace inn {

BINDABLE(UiWinPopUpGuildRaidDungeonPartySelection, ReservePartySelection);
BINDABLE(UiWinPopUpGuildRaidDungeonResult, UiWinPopUpResultBase, BossEliminatedTopArea,
         BossNotEliminatedTopArea, RetryButton, BossIcon, BossHPBar, BossHPLabel, DamageAmountLabel,
         ScoreAmountLabel, RetryStminaCost, OnClickedReturn, OnClickedRetry);

using Selection = UiWinPopUpGuildRaidDungeonPartySelection;
using Result = UiWinPopUpGuildRaidDungeonResult;

// --- The party

Ref<Selection> Selection::Create(const StageSpec& sSpec, GuildRaidBossInfo info) {
    const auto window = Push<Selection>("UI2/Window/Guild/Raid/WinPopUpGuildRaidDungeonPartySelection");
    window->info = std::move(info);
    window->Init(sSpec);
    window->MainTitleLabel->Text = ConstString.UI_GuildRaidDungeonPartySelection_Title;
    window->Show();
    return window;
}

void Selection::OnClickedEnterButton() {
    // Must come before EnterWithReserves, because the controller builds the fight from what it
    // holds by then. Both arguments are copied, so the window keeps its own.
    SceneObjects().GuildRaidDungeonBehaviourHandler->InitInfo(info, enteredPartyList);
    EnterWithReserves();
}

// --- The result

Ref<Result> Result::Create(int damage, GuildRaidBossInfo bossInfo,
                           const GuildRaidDungeonReturnPermitInfo& resultInfo,
                           std::shared_ptr<StageData> targetStage) {
    GlobalEffectSoundManager::PlayResultPopUpSound();
    const auto window = Push<Result>("UI2/Window/Guild/Raid/WinPopUpGuildRaidDungeonResult");
    window->bossInfo = std::move(bossInfo);
    // InitBase has to receive the stage, and bossInfo has to be set, before ShowBoss and
    // ShowRetryCost, which read them.
    window->InitBase(std::move(targetStage), {.Gold = resultInfo.TotalGold}, resultInfo.RewardItems);
    window->DamageAmountLabel->Text = Format("{0:n0}", damage);
    window->ScoreAmountLabel->Text = Format("{0:n0}", resultInfo.EarnedScore);
    window->ShowBoss();
    window->ShowRetryCost();
    window->Show();
    return window;
}

void Result::ShowBoss() {
    const int stageIndex = targetStage->StageSpec->StageIndex;
    // The life is worked out for the stage that was fought, so it means something only while the
    // guild is still on that stage.
    const GuildRaidBossLife life(stageIndex, bossInfo.DamagedHPAmount);
    // The guild may have set out anew while the result waited.
    const bool bossEliminated = life.Left == 0 || bossInfo.TargetStageIndex != stageIndex;
    // After a fight on stage 12, a guild now at stage 13, or at 0 with no boss, counts as having
    // eliminated it, whatever damage bossInfo holds. On stage 12 with 300 life left, the retry
    // button is shown.
    BossEliminatedTopArea->SetActive(bossEliminated);
    BossNotEliminatedTopArea->SetActive(!bossEliminated);
    RetryButton->SetActive(!bossEliminated);
    // The bar and its text are not filled here, since life may combine the old stage with a new
    // boss's damage.
    if (bossEliminated)
        return;
    BossIcon->Icon().UpdateFrom(GuildRaidBoss::OfStage(stageIndex).MakeForDisplay(), true);
    BossIcon->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    BossHPBar->Value = life.Share();
    BossHPLabel->Text = life.ToText();
}

void Result::ShowRetryCost() { RetryStminaCost->SetAmount(targetStage->StageSpec->RequireActingpower); }

void Result::Refresh() {
    UiWinPopUpResultBase::Refresh();
    ShowRetryCost();
}

void Result::OnClickedReturn() {
    // The escape key also comes through here, so this check holds back both ways of leaving until
    // the routine is done.
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    UiWinGuildRaid::Create();
}

void Result::OnClickedRetry() {
    if (!IsRoutineCompleted())
        return;
    // Entries are checked before stamina, so a player short of both is offered entries first and
    // meets the stamina check on the next click. Stamina equal to the cost is enough: 10 passes
    // for a cost of 10.
    if (bossInfo.RemainEnterCount == 0)
        GuildRaidProcedure::OfferEntries(bossInfo, Bind(this, &Result::BuyEntries));
    else if (Player().AccountData.Stamina < targetStage->StageSpec->RequireActingpower)
        CommonProcedure::CreateNotEnoughStaminaPopUp();
    else
        RetryDungeon();
}

void Result::BuyEntries(int gemCost) {
    // The count is raised before the request, so that the callback, which puts it back to 0, has
    // the last word. Zero is the right value to go back to, because OnClickedRetry offers entries
    // only at zero.
    bossInfo.RemainEnterCount = VornhollowConstants.GuildRaidMaxClearCount;
    GuildRaidProcedure::RefreshCountHandler(gemCost, Bind(this, [this] { bossInfo.RemainEnterCount = 0; }));
}

void Result::RetryDungeon() {
    const FormationDataManager& saved = *Player().FormationDataManager;
    // The retry uses the party last saved for the infinite dungeon, not the heroes of the fight
    // just ended, so changes made to it since then take effect.
    const auto recent = saved.infinitePartyList.FindByID(saved.RecentPartyIDOnInfinite);
    if (!recent || !recent->HasStarter()) { // it was changed during the fight
        UiWinSimpleNotification::CreateA1(ConstString.UI_InfiniteDungeon_NoStartUpHero);
        return;
    }
    DungeonEntry entry{.Stage = *targetStage->StageSpec, .FormID = recent->InstanceID};
    // Only the heroes are passed on; their cells stay with the formation that FormID names.
    for (const auto& [cell, hero] : recent->Heroes)
        entry.Heroes.push_back(hero);
    ReturnToWorldMap();
    // bossInfo was fetched after the last fight, so the boss enters the new one with that damage
    // already taken off.
    SceneObjects().GuildRaidDungeonBehaviourHandler->InitInfo(bossInfo, entry.Heroes);
    entry.EnterDungeonRequest();
}

} // namespace inn
