/*
 * Holds the raid logic that several windows use: marking and freeing exploring heroes, collecting
 * a completed exploration, selling more entries, and working out a boss's level, life and ranking
 * texts. Server requests take a pair of callbacks, and local data such as gems or hero marks
 * changes in the one for success. A collected exploration leads on to the summoned boss and from
 * there to the raid window's boss tab.
 */
#include "guild/raid/GuildRaidProcedure.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/GuildWork.h"
#include "guild/raid/UiWinGuildRaid.h"
#include "guild/raid/boss/BossPopups.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "wire/AccountInfo.h"

namespace inn {

// Finds the heroes that the account's exploration status names and marks them with the exploration
// work.
void GuildRaidDataManager::LoadFromServer(const AccountInfo& account) {
    ExplorationWork.Mark(GuildWork::Find(account.GuildExplorationStatus));
}

void GuildRaidProcedure::ReleaseAllExploringHeroes() {
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        if (hero->ActionType.IsActionType(ExplorationWork.Flag))
            ExplorationWork.Release(*hero);
}

void GuildRaidProcedure::ProcessAfterCompleteExploration() {
    const auto collect = [](const GuildRaidExplorationCompletedInfo& completed) {
        // The heroes are freed before the area is looked up, so they come home even when the
        // lookup gives null and no boss is shown.
        ExplorationWork.Release(GuildWork::Find(completed.Heroes));
        // None where two refreshes have asked for it.
        if (const auto* const area = Specs().GuildRaidSpecManager->GetExplorationSpec(completed.UniqueIndex))
            ShowSummonedBoss(*area);
    };
    Game().Network().GuildRaid.GetCompletedExplorationInfo(collect, TellGuildFailure);
}

void GuildRaidProcedure::ShowSummonedBoss(const GuildExplorationSpec& area) {
    // The raid window is looked up when the callback runs, not when the popup opens, because it
    // may have been closed by then. In that case nothing is selected.
    UiWinPopUpGuildRaidExplorationResult::Create(area, [] {
        if (const auto raid = MainUiConnector::Instance->WindowStack->FindWindow<UiWinGuildRaid>())
            raid->SelectBossTab();
    });
}

// --- Entries

void GuildRaidProcedure::OfferEntries(const GuildRaidBossInfo& info, std::function<void(int)> whenWanted) {
    // The price depends on how often the entries have been refreshed already. It is captured, so
    // whenWanted receives the very price the player agreed to.
    const int cost = CommonCalculator::CalculateGuildRaidEnterCountRefreshCost(info.RefreshCount);
    UiWinSimpleConfirmUseGem::Create(cost, ConstString.UI_GuildRaidDungeon_RefreshEnterCount,
                                     [cost, whenWanted] { whenWanted(cost); });
}

void GuildRaidProcedure::RefreshCountHandler(int gemCost, std::function<void()> whenRefused) {
    const auto onRefreshed = [gemCost] {
        AccountProcedure::Pay(CostType::Gem, gemCost);
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaidDungeon_RefreshedEnterCount);
    };
    Game().Network().GuildRaid.RefreshEnterCount(onRefreshed, [whenRefused](ServerFailureType failure) {
        // This case ends here: no gems are paid, whenRefused isn't called, and NONE is returned in
        // place of TellGuildFailure's result.
        if (failure == ServerFailureType::GuildRaidDungeonEnterCountExceeded) { // midnight has refilled them
            UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaidDungeon_EnterCountIsMax);
            return FailoverActions::NONE;
        }
        // The parameter defaults to an empty function, and calling an empty std::function throws.
        if (whenRefused)
            whenRefused();
        return TellGuildFailure(failure);
    });
}

// --- The boss

GuildRaidBoss GuildRaidBoss::OfStage(int stageIndex) {
    const HeroSpec& spec = Specs().HeroSpec->FindByName(GuildRaidSpecManager::GetBossUniqueName(stageIndex));
    // A boss's level is the stage's level plus the hero's own modifier: stage level 30 with a
    // modifier of 5 gives 35. Spec is kept as a reference, so the HeroSpec must outlive the
    // returned value.
    return {spec, GuildRaidSpecManager::GetBossStageSpec(stageIndex).StageLevel + spec.LevelMod};
}

std::string GuildRaidBoss::Name() const { return Specs().HeroNameLangSpec->FindByName(Spec.UiNameId); }

std::shared_ptr<HeroData> GuildRaidBoss::MakeForDisplay() const {
    return HeroDataManager::CreateDummyHeroData(Spec, Level);
}

// Left is computed from Full, which works because Full is declared first and members are
// initialized in that order. Damage beyond the full life stops at 0: 1000 life and 1200 damage
// leave 0, not -200.
GuildRaidBossLife::GuildRaidBossLife(int stageIndex, std::int64_t damage)
    : Full(CommonCalculator::GuildRaidBossLife(stageIndex)), Left(std::max<std::int64_t>(Full - damage, 0)) {}

std::string GuildRaidBossLife::ToText() const {
    return Format("{0:n0}/{1:n0} ({2:F2}%)", Left, Full, Share() * 100);
}

// --- Rankings

std::string RaidStandingText(std::string_view format, std::int64_t rank, std::int64_t total, double score) {
    // Ranks count from 0 and places from 1. Rank 0 of 20 becomes place 1 and 5 percent, rank 19
    // becomes place 20 and 100 percent. The total must not be 0.
    return Format(format, rank + 1, total, static_cast<float>(rank + 1) / static_cast<float>(total) * 100,
                  score);
}

std::string OwnRaidStandingText(std::string_view format, const List<GuildRaidRankerShortProfile>& rankers) {
    const auto own =
        std::ranges::find(rankers, Player().AccountData.UserID, &GuildRaidRankerShortProfile::UserID);
    // A player who isn't ranked gets a fixed text. Past this check the list has at least one
    // entry, so the percentage never divides by 0.
    if (own == rankers.end())
        return ConstString.UI_GuildRaid_BossRewardPopupNoInfo;
    return RaidStandingText(format, own->Rank, rankers.Count(), own->Score);
}

} // namespace inn
