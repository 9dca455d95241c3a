// The stages of the advent that is on, one after the other, for stamina or for tickets. They bring points.
#include "data/constants/SharedConstants.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageOpening.h"
#include "data/stages/StageSpecManagers.h"
#include "server/areas/dungeons/Spoils.h"
#include "server/game/Routes.h"
#include "server/rules/AddOnce.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

const AdventDungeonStageSpec& StageNamed(std::string_view name) {
    return static_cast<const AdventDungeonStageSpec&>(NeedStage(StageType::Advent, name, Failure::NoSpec));
}

bool IsOpen(const AccountInfo& info, const AdventDungeonStageSpec& stage) {
    return StageOpening::BeginsRunningAdvent(stage) ||
           std::ranges::any_of(info.ClearedAdventDungeonStageNames, [&](const Text& cleared) {
               return StageNamed(cleared).StageIndex + 1 == stage.StageIndex;
           });
}

AdventDungeonEnterPermitInfo Enter(Player& player, const AdventDungeonEnterInfo& request) {
    Account& account = player.Account;
    const AdventDungeonStageSpec& stage = StageNamed(request.TargetStageSpec);
    const AdventSpecManager& advents = Need(Specs().AdventSpecManager);
    Require(advents.AdventDungeonStatus() == AdventStatus::Dungeon &&
                advents.AdventGroupID() == stage.GroupID,
            Failure::AlreadyTerminatedEvent);
    Require(IsOpen(account.Info, stage), Failure::AdventDungeon_NotOpenedDungeon);
    if (request.IsUseTicket) {
        Require(CountItems(account, SharedConstants::AdventTicketBaseIndex) >= stage.RequireActingticket,
                Failure::NotEnoughTicket);
        TakeItems(account, SharedConstants::AdventTicketBaseIndex, stage.RequireActingticket);
    }
    const Run& run = BeginRun(account, stage, request.PartyMembers, request.HelpItemUniqueIndex,
                              request.IsUseTicket ? 0 : stage.RequireActingpower);
    return {.PartyID = run.Retry.PartyID, .UsedAP = run.PaidStamina, .AdventPoint = stage.RewardPoint};
}

AdventDungeonReturnPermitInfo Return(Player& player, const AdventDungeonReturnInfo& request) {
    Account& account = player.Account;
    const std::optional<Run> run = TakeRun(account, PartyType::AdventDungeon, request.PartyID);
    if (!run || IsLost(*run))
        return {.PartyID = request.PartyID, .PartyMembers = Empty};
    const AdventDungeonStageSpec& stage = StageNamed(run->Retry.TargetStageSpec);
    AddOnce(account.Info.ClearedAdventDungeonStageNames, stage.UniqueName);
    // TODO(social): both rewards of each rung of AdventSpec_Reward that these points reach, by mail, as
    // MailType_AdventPointReward_Gold and its like
    account.Info.adventpoint += stage.RewardPoint;
    return {.PartyID = request.PartyID,
            .PartyMembers = run->Retry.PartyMembers,
            .TotalHeroExp = GrantHeroExp(account, *run, stage.HeroExpReward),
            .TotalAccountExp = GrantAccountExp(account, stage.PlayerExpReward),
            .TotalGold = GrantGold(account, stage.RewardGold),
            .TotalAdventPoint = stage.RewardPoint};
}

const Routes adventDungeons{
    {&services::AdventDungeon::Enter, &Enter},
    {&services::AdventDungeon::Return, &Return},
};

} // namespace

} // namespace inn::server
