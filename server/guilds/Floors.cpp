/*
 * Counts the volunteers' work on a guild's floors whenever it is asked to, without a timer. Each
 * floor carries CountedUntil, the moment up to which its volunteers' power has been added to what
 * they collected. AdvanceFloors moves that mark forward, and EndTime reckons the finish from it,
 * so a guild must be advanced before its volunteers change. A raise runs from StartFloor through
 * SetVolunteers to CompleteFloor, which resets the floor for the next one.
 */
#include "server/guilds/Floors.h"

#include "data/SpecManagers.h"
#include "data/formulas/Heroes.h"
#include "data/formulas/Work.h"
#include "data/guild/GuildSpecManagers.h"
#include "server/accounts/Residents.h"
#include "server/game/Refuse.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/Lending.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// Null when the table has no row for the level after the current one. CanStartFloor then answers
// false and StartFloor refuses, while EndTime relies on the row being there.
const GuildReinforceSpec* NextLevel(const Guild& guild, GuildFloorType type) {
    const int level = Need(guild.Floors.Find(type)).Level;
    return Need(Specs().GuildReinforceSpecManager).FindByFloorTypeAndLevel(type, level + 1);
}

// The last of all times while nobody works.
UTCDateTime EndTime(const Guild& guild, GuildFloorType type) {
    constexpr double negligible = 0.001; // what rounding the time leaves over
    const GuildFloor& floor = guild.Floors.At(type);
    // With 100 required, 40 and 20 collected, and powers of 5 and 3, 40 are missing at 8 an hour:
    // the work ends 5 hours after CountedUntil.
    double missing = Need(NextLevel(guild, type)).RequiredProductionPower, power = 0;
    for (const GuildReinforceDetailUserInfo& volunteer : floor.Volunteers) {
        missing -= volunteer.CollectedProductionPower;
        power += volunteer.CurrentProductionPower;
    }
    // Without this, a sliver left over would put the end at MaxValue once all volunteers had
    // withdrawn and the power was 0.
    if (missing < negligible)
        return floor.CountedUntil;
    return power > 0 ? floor.CountedUntil.AddHours(missing / power) : UTCDateTime::MaxValue();
}

} // namespace

void AdvanceFloors(Guild& guild) {
    for (auto& [type, floor] : guild.Floors) {
        // EndTime needs a next level, which an idle floor may not have, so idle floors are passed
        // over first.
        if (!floor.IsReinforcing)
            continue;
        const UTCDateTime now = UTCDateTime::Now();
        floor.CountedUntil = std::min(floor.CountedUntil, now); // the clock may have been ahead
        // Nobody is credited for hours after the end of the work. While nobody works the end is
        // MaxValue, and the mark still moves on to now, so that idle hours are not credited to
        // those who come later.
        const UTCDateTime until = std::min(now, EndTime(guild, type));
        const double hours = (until - floor.CountedUntil).TotalHours();
        if (hours <= 0)
            continue;
        for (GuildReinforceDetailUserInfo& volunteer : floor.Volunteers)
            volunteer.CollectedProductionPower += volunteer.CurrentProductionPower * hours;
        floor.CountedUntil = until;
    }
}

bool CanStartFloor(const Guild& guild, GuildFloorType type) {
    const GuildReinforceSpec* const next = NextLevel(guild, type);
    return next && guild.Level >= next->Level && guild.Points >= next->ReinforceGuildPointCost;
}

// The whole price is paid at the start. A missing next level is refused like a guild level that is
// too low.
void StartFloor(Guild& guild, GuildFloorType type) {
    const GuildReinforceSpec& next = Need(NextLevel(guild, type), Failure::NotEnoughGuildLevel);
    Require(guild.Level >= next.Level, Failure::NotEnoughGuildLevel);
    Require(guild.Points >= next.ReinforceGuildPointCost, Failure::NotEnoughGuildPoint);
    guild.Points -= next.ReinforceGuildPointCost;
    GuildFloor& floor = guild.Floors.At(type);
    floor.IsReinforcing = true;
    floor.StartTime = floor.CountedUntil = UTCDateTime::Now();
}

// CollectedProductionPower stays untouched, so an empty list ends the member's power but keeps the
// work done. Hours not yet counted would be valued at the new power, hence AdvanceFloors has to
// come first.
void SetVolunteers(Guild& guild, GuildFloorType type, const Account& member, List<HeroInfo> heroes) {
    GuildReinforceDetailUserInfo& share = ShareOf(guild.Floors.At(type).Volunteers, member);
    share.FloorType = type;
    share.Heroes = heroes;
    share.CurrentProductionPower = 0;
    for (const HeroInfo& hero : heroes)
        share.CurrentProductionPower +=
            CommonCalculator::GetProductionPower(CommonCalculator::BuildPoint(hero), hero.ReinfoceLevel);
}

bool IsFloorDone(const Guild& guild, GuildFloorType type) {
    return guild.Floors.At(type).IsReinforcing && EndTime(guild, type) <= UTCDateTime::Now();
}

void CompleteFloor(World& world, Guild& guild, GuildFloorType type) {
    GuildFloor& floor = guild.Floors.At(type);
    // Built before the floor is reset below, so it holds the level from before the raise and the
    // volunteers who did the work.
    const GuildReinforceCompleteInfo result{type, floor.Level, floor.Volunteers};
    for (const GuildReinforceDetailUserInfo& volunteer : floor.Volunteers)
        if (PlayingMember(world, guild, volunteer.UserID))
            CardOf(world, volunteer.UserID).UnseenFloors.Add(engine::Clone(result));
    floor = {.Level = floor.Level + 1};
}

void LeaveFloors(Player& member, Guild& guild) {
    Account& account = member.Account;
    for (auto& [type, listed] : account.Info.GuildReinforceStatus)
        TakeBack(account, listed, listed);
    for (const auto& [type, floor] : guild.Floors)
        if (FindShare(floor.Volunteers, account.Info.userId))
            SetVolunteers(guild, type, account, Empty);
    CardOf(member.World, account.Info.userId).UnseenFloors.Clear();
}

GuildFloorStatusInfo StatusOf(const Guild& guild, GuildFloorType type, std::int64_t viewerId) {
    const GuildFloor& floor = guild.Floors.At(type);
    GuildFloorStatusInfo status{.FloorType = type, .Level = floor.Level, .ReinforceUserInfos = Empty};
    if (!floor.IsReinforcing)
        return status;
    status.IsReinforcing = true;
    status.ReinforceStartTime = floor.StartTime;
    status.ReinforceEndTime = EndTime(guild, type);
    // Collected power is sent together with CountedUntil, the time for which it holds.
    for (const GuildReinforceDetailUserInfo& each : floor.Volunteers)
        status.ReinforceUserInfos.Add({each.UserID, each.UserName, each.Mascot, type,
                                       each.CollectedProductionPower, each.CurrentProductionPower,
                                       floor.CountedUntil, status.ReinforceEndTime});
    if (const auto* const own = FindShare(floor.Volunteers, viewerId))
        status.MyReinforceInfo = *own;
    return status;
}

} // namespace inn::server
