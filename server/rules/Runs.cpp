#include "server/rules/Runs.h"

#include "data/items/ItemSpecs.h"
#include "data/stages/DungeonMode.h"
#include "data/stages/StageSpecManager.h"
#include "server/game/Refuse.h"
#include "server/rules/Missions.h"
#include "server/rules/Rewards.h"

#include <algorithm>

namespace inn::server {

using Failure = ServerFailureType;

const StageSpec& NeedStage(StageType type, std::string_view name, ServerFailureType otherwise) {
    for (const StageSpec* const stage : Need(DungeonMode::Of(type).FindStages()).AllSpecs())
        if (stage->UniqueName == name)
            return *stage;
    Refuse(otherwise);
}

static void UseHelpItem(Account& account, int index) {
    if (index == ItemGenBaseSpec::InvalidIndex)
        return;
    Require(ItemSpec(index).ItemSubCategory == ItemSubCategory::CombatConsumable, Failure::UseTypeMismatch);
    TakeItems(account, index, 1);
    ReportDeed(account, {PubRareRequestMissionType::UsePotion, "Dungeon"});
}

Run& BeginRun(Account& account, PartyType party, std::optional<RetryDungeonType> retry,
              const List<std::int64_t>& members, int helpItem, int mostMembers) {
    EndRun(account);
    const std::vector<HeroInfo*> heroes = OwnHeroes(account, members);
    Require(!heroes.empty() && std::ssize(heroes) <= mostMembers, Failure::Dungeon_NoParty);

    Run& run = account.Run = {.Retry = {.PartyID = NewInstanceId(account),
                                        .FormID = account.Info.RecentlyUsedFormationID,
                                        .Type = retry.value_or(RetryDungeonType{}),
                                        .PartyMembers = Empty,
                                        .HelpItemUniqueIndex = helpItem},
                              .Party = party,
                              .Dead = Empty,
                              .Begun = UTCDateTime::Now()};
    for (HeroInfo* const hero : heroes) {
        Require(hero->OwnerPartyID == 0, Failure::Dungeon_BusyHero);
        hero->OwnerPartyID = run.Retry.PartyID;
        run.Retry.PartyMembers.Add(hero->InstanceID);
    }
    account.Info.HasUnfinishedDungeonRecord = retry.has_value();
    UseHelpItem(account, helpItem);
    return run;
}

Run& BeginRun(Account& account, const StageSpec& stage, const List<std::int64_t>& members, int helpItem,
              int stamina, int mostMembers) {
    const DungeonMode& mode = DungeonMode::Of(stage.Type);
    Run& run = BeginRun(account, mode.Party, mode.Retry, members, helpItem, mostMembers);
    run.Retry.TargetStageSpec = stage.UniqueName;
    run.PaidStamina = stamina;
    Pay(account, CostType::Stamina, stamina);
    if (mode.PlayCount)
        CountMission(account, *mode.PlayCount);
    return run;
}

static bool IsUnderWay(const Run& run, PartyType type, std::int64_t partyID) {
    return partyID != 0 && run.Retry.PartyID == partyID && run.Party == type;
}

Run& NeedRun(Account& account, PartyType type, std::int64_t partyID) {
    Require(IsUnderWay(account.Run, type, partyID), Failure::Dungeon_WrongParty);
    return account.Run;
}

bool IsLost(const Run& run) {
    return run.IsGivenUp || std::ranges::all_of(run.Retry.PartyMembers,
                                                [&](std::int64_t id) { return run.Dead.Contains(id); });
}

std::optional<Run> TakeRun(Account& account, PartyType type, std::int64_t partyID) {
    if (!IsUnderWay(account.Run, type, partyID))
        return {};
    const Run run = account.Run;
    EndRun(account);
    return run;
}

void EndRun(Account& account) {
    const std::int64_t partyID = account.Run.Retry.PartyID;
    if (partyID == 0)
        return;
    for (const std::int64_t id : account.Run.Retry.PartyMembers)
        if (HeroInfo* const hero = account.Info.HeroInventory.Find(std::to_string(id));
            hero && hero->OwnerPartyID == partyID)
            hero->OwnerPartyID = 0;
    account.Run = {};
    account.Info.HasUnfinishedDungeonRecord = false;
}

} // namespace inn::server
