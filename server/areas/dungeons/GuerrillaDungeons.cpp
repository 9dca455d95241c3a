// Guerrilla dungeons are found in the campaign and entered while their event is on, so many a day. In the hot
// time they pay double and are not counted. What was found keeps for the next week.
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Events.h"
#include "data/stages/StageSpecs.h"
#include "server/areas/dungeons/Spoils.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

void BeginDay(Player& player) {
    player.Account.Info.GuerrillaDungeonClearLimitCount = VornhollowConstants.MaxGuerrillaDungeonClearCount;
    player.Account.Info.LastGuerrillaClearLimitCountResetTime = UTCDateTime::Now();
}

const GuerrillaDungeonStageSpec& StageNamed(std::string_view name) {
    return static_cast<const GuerrillaDungeonStageSpec&>(
        NeedStage(StageType::Guerrilla, name, Failure::GuerrillaDungeon_NotOpenedDungeon));
}

GuerrillaDungeonEnterPermitInfo Enter(Player& player, const GuerrillaDungeonEnterInfo& request) {
    Account& account = player.Account;
    const GuerrillaDungeonStageSpec& stage = StageNamed(request.TargetStageSpec);
    Require(IsEventOn(account, LimitedEventType::GuerrillaDungeon), Failure::GuerrillaDungeon_NotOpenedEvent);
    Require(account.Info.GuerrillaDungeonOpenInfo.Contains(stage.UniqueName),
            Failure::GuerrillaDungeon_NotOpenedDungeon);
    Require(account.Info.GuerrillaDungeonClearLimitCount > 0 ||
                IsEventOn(account, LimitedEventType::GuerrillaGoldBoost),
            Failure::GuerrillaDungeon_ClearCountLimited);
    account.Info.RecentlyEnteredGuerrillaDungeon = stage.UniqueName;
    return {
        BeginRun(account, stage, request.PartyMembers, request.HelpItemUniqueIndex, stage.RequireActingpower)
            .Retry.PartyID};
}

GuerrillaDungeonReturnPermitInfo Return(Player& player, const GuerrillaDungeonReturnInfo& request) {
    Account& account = player.Account;
    AccountInfo& info = account.Info;
    GuerrillaDungeonReturnPermitInfo permit{.PartyID = request.PartyID, .PartyMembers = Empty};
    if (const auto run = TakeRun(account, PartyType::GuerrillaDungeon, request.PartyID);
        run && !IsLost(*run)) {
        const GuerrillaDungeonStageSpec& stage = StageNamed(run->Retry.TargetStageSpec);
        int times = 1;
        if (IsEventOn(account, LimitedEventType::GuerrillaGoldBoost))
            times = std::max(
                CommonCalculator::GetEventValue(info.EventInfo, LimitedEventType::GuerrillaGoldBoost), 1);
        else if (info.GuerrillaDungeonClearLimitCount > 0)
            --info.GuerrillaDungeonClearLimitCount;
        if (auto* const held = info.GuerrillaDungeonOpenInfo.Find(stage.UniqueName);
            held && --held->StackCount < 1)
            info.GuerrillaDungeonOpenInfo.Remove(stage.UniqueName);
        permit.PartyMembers = run->Retry.PartyMembers;
        permit.TotalGold = GrantGold(account, Price(stage.RewardGold, times));
    }
    permit.ClearCountLimit = info.GuerrillaDungeonClearLimitCount;
    return permit;
}

const CatchUp victoriesOfTheDay{{.NewDay = &BeginDay}};

const Routes guerrillaDungeons{
    {&services::GuerrillaDungeon::Enter, &Enter},
    {&services::GuerrillaDungeon::Return, &Return},
};

} // namespace

} // namespace inn::server
