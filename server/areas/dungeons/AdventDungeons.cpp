// The stages of the advent that is on, one after the other, for stamina or for tickets. They bring points.
#include "data/constants/MailTypes.h"
#include "data/constants/SharedConstants.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "data/stages/StageOpening.h"
#include "data/stages/StageSpecManagers.h"
#include "server/areas/dungeons/Spoils.h"
#include "server/game/Routes.h"
#include "server/rules/AddOnce.h"
#include "server/rules/Mail.h"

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

void MailReward(Player& player, AdventRewardType type, const Text& value) {
    using namespace SharedConstants;
    const auto number = [&] { return std::stoi(value.Value()); };
    const auto money = [&](MoneyTypes kind) { return Enclosure::Money(kind, number()); };
    switch (type) {
    case AdventRewardType::Gold:
        return SendMail(player, MailType_AdventPointReward_Gold, money(MoneyTypes::Gold));
    case AdventRewardType::Gem:
        return SendMail(player, MailType_AdventPointReward_Gem, money(MoneyTypes::Gem));
    case AdventRewardType::Mileage:
        return SendMail(player, MailType_AdventPointReward_Mileage, money(MoneyTypes::Mileage));
    case AdventRewardType::Hero:
        return SendMail(player, MailType_AdventPointReward_Hero, Enclosure::Hero(value));
    case AdventRewardType::Item:
        return SendMail(player, MailType_AdventPointReward_Item, Enclosure::Items(number()));
    case AdventRewardType::None: return;
    }
}

// Each rung of the advent's ladder that they reach pays by mail.
void AddPoints(Player& player, int advent, int points) {
    const std::int64_t before = player.Account.Info.adventpoint;
    player.Account.Info.adventpoint += points;
    for (const AdventRewardSpec& rung : Need(Specs().AdventRewardSpecManager).AllSpecs()) {
        if (rung.RewardGroupID != advent || rung.AchievePoint <= before ||
            rung.AchievePoint > before + points)
            continue;
        MailReward(player, rung.RewardType1, rung.Value1);
        MailReward(player, rung.RewardType2, rung.Value2);
    }
}

AdventDungeonReturnPermitInfo Return(Player& player, const AdventDungeonReturnInfo& request) {
    Account& account = player.Account;
    const std::optional<Run> run = TakeRun(account, PartyType::AdventDungeon, request.PartyID);
    if (!run || IsLost(*run))
        return {.PartyID = request.PartyID, .PartyMembers = Empty};
    const AdventDungeonStageSpec& stage = StageNamed(run->Retry.TargetStageSpec);
    AddOnce(account.Info.ClearedAdventDungeonStageNames, stage.UniqueName);
    AddPoints(player, stage.GroupID, stage.RewardPoint);
    return {.PartyID = request.PartyID,
            .PartyMembers = run->Retry.PartyMembers,
            .TotalHeroExp = GrantHeroExp(player, *run, stage.HeroExpReward).BeforeSkills,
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
