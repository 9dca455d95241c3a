// A hero sleeps for gold, and fights better for a while afterwards.
#include "data/rooms/GuestRules.h"
#include "data/rooms/RoomSpecManagers.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"
#include "server/rules/Work.h"

namespace inn::server {

namespace {

using enum ServerFailureType;

const BedroomSpec& RestOfLevel(int level) {
    return Need(Need(Specs().BedroomSpecManager).GetSpecOfLevel(level), Bedroom_NoConstantSpecForSuchLevel);
}

UsingBedInfo UseBed(Player& player, const UseBedRequestInfo& request) {
    Account& account = player.Account;
    const LevelInfo& bedroom = OwnFloor(account, LevelType::Bedroom);
    Require(request.BedIndex >= 0 && request.BedIndex < GuestRules::BedCount, Bedroom_InvalidBed);
    Require(!account.Info.BedInfo.Contains(request.BedIndex), Bedroom_BusyBed);
    Require(!account.Info.BedroomBuffs.Contains(request.UsingHeroId), Bedroom_AlreadyHasBuff);
    IdleHero(account, request.UsingHeroId).OwnerPartyID = bedroom.InstanceID;

    const BedroomSpec& rest = RestOfLevel(bedroom.Level);
    Pay(account, CostType::Gold, rest.RequireGold);
    const UTCDateTime now = UTCDateTime::Now();
    return account.Info.BedInfo[request.BedIndex] = {.BedLevel = bedroom.Level,
                                                     .BedIndex = request.BedIndex,
                                                     .UsingHeroId = request.UsingHeroId,
                                                     .UsedGold = rest.RequireGold,
                                                     .StartTime = now,
                                                     .FinishTime =
                                                         now + TimeSpan::FromSeconds(rest.RunningTimeSec)};
}

UsingBedInfo Wake(Account& account, int bedIndex) {
    return Vacate(account, account.Info.BedInfo, bedIndex, Bedroom_NotUsingBed);
}

void CancelUsingBed(Player& player, const CancelUsingBedRequestInfo& request) {
    Wake(player.Account, request.BedIndex);
}

BedroomBuffInfo CompleteUsingBed(Player& player, const CompleteUsingBedRequestInfo& request) {
    Account& account = player.Account;
    const UsingBedInfo bed = Wake(account, request.BedIndex);
    PayOfferToFinish(account, bed.FinishTime, request.GemCost);
    ReportDeed(account, PubRareRequestMissionType::Bedroom);
    CountMission(account, QuestMissionTypes::CompletedUsingBedCount);
    const TimeSpan lasts = TimeSpan::FromSeconds(RestOfLevel(bed.BedLevel).MaintainTimeSec);
    return account.Info.BedroomBuffs[bed.UsingHeroId] = {bed.BedLevel, bed.UsingHeroId,
                                                         UTCDateTime::Now() + lasts};
}

void DropEndedBuffs(Player& player) {
    auto& buffs = player.Account.Info.BedroomBuffs;
    for (const auto& [heroId, buff] : buffs.Copy())
        if (buff.BuffFinishTime <= UTCDateTime::Now())
            buffs.Remove(heroId);
}

const CatchUp buffs{{.Timers = &DropEndedBuffs}};

const Routes bedroom{
    {&services::BedRoom::UseBed, &UseBed},
    {&services::BedRoom::CancelUsingBed, &CancelUsingBed},
    {&services::BedRoom::CompleteUsingBed, &CompleteUsingBed},
};

} // namespace

} // namespace inn::server
