// The daily dungeon: each day of the week has its stages, and so many victories. Gems buy them back once a
// day.
#include "data/constants/VornhollowConstants.h"
#include "data/stages/StageSpecs.h"
#include "server/areas/dungeons/Spoils.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Missions.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

const WeeklyDungeonStageSpec& StageNamed(std::string_view name) {
    return static_cast<const WeeklyDungeonStageSpec&>(NeedStage(StageType::Weekly, name, Failure::NoSpec));
}

void BeginDay(Player& player) {
    player.Account.Info.WeeklyDungeonClearedCount = 0;
    player.Account.Info.WeeklyDungeonListRefreshed = false;
}

WeeklyDungeonEnterPermitInfo Enter(Player& player, const WeeklyDungeonEnterInfo& request) {
    Account& account = player.Account;
    const WeeklyDungeonStageSpec& stage = StageNamed(request.TargetStageSpec);
    // A list that was opened before midnight still offers yesterday's: for an hour they count. After that the
    // reason is one that the client tells the player, where WeeklyDungeon_InvalidDay would end the game.
    const UTCDateTime now = UTCDateTime::Now();
    Require(stage.Week == now.DayOfWeek() || stage.Week == now.AddHours(-1).DayOfWeek(),
            Failure::AlreadyTerminatedEvent);
    Require(account.Info.WeeklyDungeonClearedCount < VornhollowConstants.MaxDailyDungeonClearCount,
            Failure::WeeklyDungeon_ReachedMaxEntranceCount);
    account.Info.RecentlyEnteredWeeklyDungeon = stage.UniqueName;
    return {
        BeginRun(account, stage, request.PartyMembers, request.HelpItemUniqueIndex, stage.RequireActingpower)
            .Retry.PartyID};
}

WeeklyDungeonReturnPermitInfo Return(Player& player, const WeeklyDungeonReturnInfo& request) {
    Account& account = player.Account;
    AccountInfo& info = account.Info;
    WeeklyDungeonReturnPermitInfo permit{.PartyID = request.PartyID, .RewardItems = Empty};
    const std::optional<Run> run = TakeRun(account, PartyType::WeeklyDungeon, request.PartyID);
    if (run && IsLost(*run)) {
        permit.StaminaReturnByFailure = RefundStamina(account, *run);
    } else if (run) {
        const WeeklyDungeonStageSpec& stage = StageNamed(run->Retry.TargetStageSpec);
        permit.TotalHeroExp = GrantHeroExp(player, *run, stage.HeroExpReward).BeforeSkills;
        permit.TotalAccountExp = GrantAccountExp(account, stage.PlayerExpReward);
        permit.TotalGold = GrantGold(account, stage.RewardGold);
        permit.RewardItems = GrantDrops(account, stage.DropSetId, stage.MinRewardCount, stage.MaxRewardCount);
        ++info.WeeklyDungeonClearedCount;
        info.WeeklyDungeonClearedTime = UTCDateTime::Now();
        ReportDeed(account, stage);
    }
    permit.ClearCount = info.WeeklyDungeonClearedCount;
    permit.ClearedTime = info.WeeklyDungeonClearedTime;
    return permit;
}

void Reset(Player& player) {
    AccountInfo& info = player.Account.Info;
    Require(!info.WeeklyDungeonListRefreshed, Failure::WeeklyDungeon_AlreadyRefreshed);
    Require(info.WeeklyDungeonClearedCount > 0,
            Failure::AlreadyTerminatedEvent); // midnight has brought them back
    Pay(player.Account, CostType::Gem, VornhollowConstants.DailyDungeonResetGemCost);
    info.WeeklyDungeonClearedCount = 0;
    info.WeeklyDungeonListRefreshed = true;
}

const CatchUp victoriesOfTheDay{{.NewDay = &BeginDay}};

const Routes dailyDungeons{
    {&services::WeeklyDungeon::Enter, &Enter},
    {&services::WeeklyDungeon::Return, &Return},
    {&services::WeeklyDungeon::Reset, &Reset},
};

} // namespace

} // namespace inn::server
