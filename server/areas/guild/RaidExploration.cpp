// The raid's exploration. The master starts it and summons its boss; every member may help and hurry.
#include "data/formulas/Guild.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/Lending.h"
#include "server/rules/Mail.h"
#include "server/rules/Money.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr int soulStone = 7010;

Guild& RaidingGuild(Player& player, GuildMemberType leastRank = GuildMemberType::Member) {
    Guild& guild = OwnGuild(player, leastRank);
    Require(!IsRaidClosed(), Failure::GuildRaidSeasonEnded);
    return guild;
}

Guild& ExploringGuild(Player& player) {
    Guild& guild = RaidingGuild(player);
    Require(guild.Raid.Phase == RaidPhase::Exploring, Failure::GuildRaidExplorationIsAlreadyCompleted);
    return guild;
}

GuildRaidExplorationInfo GetInfo(Player& player) {
    const Guild& guild = OwnGuild(player);
    if (guild.Raid.Phase == RaidPhase::Ready) // the client lets its explorers go when it hears this
        CollectExplorers(player);
    return ExplorationInfoOf(player, guild);
}

void Start(Player& player, const int& area) {
    StartExploration(RaidingGuild(player, GuildMemberType::Master), area);
}

void Support(Player& player, const List<std::int64_t>& ids) {
    Account& account = player.Account;
    Guild& guild = ExploringGuild(player);
    const auto* const before = FindShare(guild.Raid.Explorers, account.Info.userId);
    if (before)
        TakeBack(account, IdsOf(before->Heroes), account.Info.GuildExplorationStatus);
    const List<HeroInfo> heroes = Lend(account, ids, account.Info.GuildExplorationStatus);
    if (before || !heroes.IsEmpty())
        SetExplorers(guild, account, heroes);
}

// Each soul stone is a point of the exploration as well.
void Accelerate(Player& player, const int& gems) {
    Guild& guild = ExploringGuild(player);
    Require(gems > 0, Failure::Packet_WrongPacket);
    Pay(player.Account, CostType::Gem, gems);
    const int stones = Price(CommonCalculator::CalculateGuildExplorationAccelerateSoulStoneCount(gems), 1);
    AddExplorationPoints(guild, player.Account, static_cast<float>(stones));
    SendMail(player, "MailType_GuildSoulStones", Enclosure::Items(soulStone, stones));
}

List<std::int64_t> Summon(Player& player) {
    SummonBoss(player.World, RaidingGuild(player, GuildMemberType::Master));
    return CollectExplorers(player).Heroes;
}

GuildRaidExplorationCompletedInfo CollectCompleted(Player& player) {
    OwnGuild(player);
    return CollectExplorers(player);
}

void Retry(Player& player) { RetryExploration(RaidingGuild(player, GuildMemberType::Master)); }

// Asked as the raid's window opens, which tells its story the first time.
bool IsMaintenanceTime(Player& player) {
    if (!IsRaidClosed())
        player.Account.Info.IsGuildRaidEntered = true;
    return IsRaidClosed();
}

// Explorers are home as the season ends, also for a client that hears of it at its login, or by a refusal,
// which changes nothing here.
void FollowSeason(Player& player) {
    const Guild* const guild = FindGuild(player.World, player.Account);
    if (guild && guild->Raid.Season < RaidSeason() && !player.Account.Info.GuildExplorationStatus.IsEmpty())
        EditGuild(player.World, *guild);
}

const CatchUp seasons{{.Timers = &FollowSeason}};

const Routes exploration{
    {&services::GuildRaid::GetExplorationInfo, &GetInfo},
    {&services::GuildRaid::StartExploration, &Start},
    {&services::GuildRaid::SupportExploration, &Support},
    {&services::GuildRaid::AccelerateExploration, &Accelerate},
    {&services::GuildRaid::CompleteExploration, &Summon},
    {&services::GuildRaid::GetCompletedExplorationInfo, &CollectCompleted},
    {&services::GuildRaid::RetryExploration, &Retry},
    {&services::GuildRaid::IsMaintenanceTime, &IsMaintenanceTime},
};

} // namespace

} // namespace inn::server
