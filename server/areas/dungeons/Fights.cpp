// What the runs of all modes share: deaths, revivals, potions, and taking one up again.
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemSpecs.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"
#include "server/rules/Runs.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

void HeroDeath(Player& player, const DungeonHeroDeathInfo& death) {
    Run& run = NeedRun(player.Account, death.PartyType, death.PartyID);
    Require(run.Retry.PartyMembers.Contains(death.HeroID), Failure::Dungeon_WrongParty);
    if (run.Dead.Contains(death.HeroID))
        return;
    run.Dead.Add(death.HeroID);
    CountMission(player.Account, QuestMissionTypes::DeadHeroCount);
}

void AllHeroDeath(Player& player, const DungeonHeroDeathAllInfo& death) {
    NeedRun(player.Account, death.PartyType, death.PartyID).IsGivenUp = true;
}

// The price is the server's, whatever the request offers. A party that stands pays nothing.
template <PartyType Type, class Request> void Rebirth(Player& player, const Request& request) {
    Run& run = NeedRun(player.Account, Type, request.PartyID);
    Require(!run.IsGivenUp, Failure::Dungeon_WrongParty);
    if (!IsLost(run))
        return;
    Pay(player.Account, CostType::Gem, VornhollowConstants.AllRebirthGemCost);
    run.Dead = Empty;
}

void RefuseRebirth(Player&, const ScenarioDungeonRebirthInfo&) { Refuse(Failure::DungeonRebirthBlocked); }

// In the middle of the fight.
template <PartyType Type> void UseHelpItem(Player& player, int index) {
    NeedRun(player.Account, Type, player.Account.Run.Retry.PartyID);
    Require(ItemSpec(index).ItemSubCategory == ItemSubCategory::CombatConsumable, Failure::UseTypeMismatch);
    TakeItems(player.Account, index, 1);
}

RetryDungeonInfo Retry(Player& player) {
    Account& account = player.Account;
    Require(account.Info.HasUnfinishedDungeonRecord, Failure::Dungeon_NoRecordToRetry);
    Run& run = account.Run;
    run.Dead = Empty;
    run.IsGivenUp = false;
    return run.Retry;
}

void Remove(Player& player) { EndRun(player.Account); }

const Routes fights{
    {&services::DungeonHeroDeath::HeroDeath, &HeroDeath},
    {&services::DungeonHeroDeath::AllHeroDeath, &AllHeroDeath},
    {&services::ScenarioDungeon::Rebirth, &RefuseRebirth},
    {&services::WeeklyDungeon::Rebirth, &Rebirth<PartyType::WeeklyDungeon, WeeklyDungeonRebirthInfo>},
    {&services::GuerrillaDungeon::Rebirth,
     &Rebirth<PartyType::GuerrillaDungeon, GuerrillaDungeonRebirthInfo>},
    {&services::AdventDungeon::Rebirth, &Rebirth<PartyType::AdventDungeon, AdventDungeonRebirthInfo>},
    {&services::InfiniteDungeon::UseHelpItem, &UseHelpItem<PartyType::InfiniteDungeon>},
    {&services::GuildRaidDungeon::UseHelpItem, &UseHelpItem<PartyType::GuildRaidDungeon>},
    {&services::RetryDungeon::Retry, &Retry},
    {&services::RetryDungeon::Remove, &Remove},
};

} // namespace

} // namespace inn::server
