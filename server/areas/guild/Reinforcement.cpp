// Members lend heroes to the guild's floors; masters and vice masters start and complete the work.
#include "server/game/Routes.h"
#include "server/guilds/Floors.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/Lending.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

GuildReinforceResultInfo Volunteer(Player& player, const GuildReinforceRequestInfo& request) {
    Account& account = player.Account;
    const GuildFloorType type = request.FloorType;
    Guild& guild = OwnGuild(player);
    const GuildFloor& floor = Need(guild.Floors.Find(type));
    const bool isStart = !floor.IsReinforcing;
    if (isStart)
        StartFloor(OwnGuild(player, GuildMemberType::ViceMaster), type);

    List<std::int64_t>& listed = account.Info.GuildReinforceStatus[type];
    const GuildReinforceDetailUserInfo* const before = FindShare(floor.Volunteers, account.Info.userId);
    if (before)
        TakeBack(account, IdsOf(before->Heroes), listed);
    const List<HeroInfo> heroes = Lend(account, request.Heroes, listed);
    if (heroes.IsEmpty()) {
        Require(!isStart && !IsGuildMaster(player.World, account), Failure::MasterMustVolunteerHero);
        Require(before, Failure::NoHero);
    }
    SetVolunteers(guild, type, account, heroes);
    return {type, StatusOf(guild, type, account.Info.userId)};
}

// The player's heroes are free from here on.
void HandOver(Account& account, const GuildReinforceCompleteInfo& result) {
    if (const auto* const own = FindShare(result.ParticipatedUserInfos, account.Info.userId))
        TakeBack(account, IdsOf(own->Heroes), account.Info.GuildReinforceStatus[result.FloorType]);
}

GuildReinforceCompleteInfo Complete(Player& player, const GuildFloorType& type) {
    const std::int64_t userId = player.Account.Info.userId;
    Guild& guild = OwnGuild(player, GuildMemberType::ViceMaster);
    const GuildFloor& floor = Need(guild.Floors.Find(type));
    Require(floor.IsReinforcing, Failure::GuildFloorIsNotReinforcing);
    Require(IsFloorDone(guild, type), Failure::GuildReinforceIsNotCompleted);
    const GuildReinforceCompleteInfo result{type, floor.Level, floor.Volunteers};
    CompleteFloor(player.World, guild, type);
    if (FindShare(result.ParticipatedUserInfos, userId))
        CardOf(player.World, userId).UnseenFloors.Edit().pop_back(); // seen with this answer
    HandOver(player.Account, result);
    return result;
}

// The oldest of each floor; a second one waits for the next time.
Map<GuildFloorType, GuildReinforceCompleteInfo> CollectResults(Player& player) {
    OwnGuild(player);
    Map<GuildFloorType, GuildReinforceCompleteInfo> results = Empty;
    auto& unseen = CardOf(player.World, player.Account.Info.userId).UnseenFloors;
    for (const GuildReinforceCompleteInfo& result : std::exchange(unseen, Empty)) {
        if (results.Add(result.FloorType, result))
            HandOver(player.Account, result);
        else
            unseen.Add(result);
    }
    return results;
}

GuildReinforceDetailUserInfo VolunteerDetail(Player& player,
                                             const GuildReinforceUserDetailRequestInfo& request) {
    const GuildFloor& floor = Need(OwnGuild(player).Floors.Find(request.FloorType));
    return Need(FindShare(floor.Volunteers, request.UserID), Failure::GuildFloorIsNotReinforcing);
}

const Routes reinforcement{
    {&services::Guild::ReinforceGuild, &Volunteer},
    {&services::Guild::CompleteReinforceGuild, &Complete},
    {&services::Guild::GetGuildReinforceCompletedInfo, &CollectResults},
    {&services::Guild::GetDetailReinforceUserInfo, &VolunteerDetail},
};

} // namespace

} // namespace inn::server
