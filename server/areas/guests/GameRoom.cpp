// The game room's seats, where guests leave gold, and its machines, where heroes win medals.
#include "data/constants/SharedConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "server/areas/guests/GameRoomDay.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/rules/Money.h"
#include "server/rules/Work.h"

namespace inn::server {

namespace {

using enum ServerFailureType;

// --- Seats

// Guests exist only on the client. So no more rounds are paid than the seats allow, and the others bring 0.
bool TakeRound(Gambling& gambling) {
    constexpr double seconds = GuestRules::SecondsOfARound;
    const TimeSpan share = TimeSpan::FromSeconds(seconds / GuestRules::SeatCount);
    const UTCDateTime now = UTCDateTime::Now(), full = now.AddSeconds(seconds);
    UTCDateTime& until = gambling.SeatsPaidUntil;
    until = std::min(until, full + share); // the clock may have been ahead
    if (until >= full)
        return false;
    until = std::max(until, now) + share;
    return true;
}

GamerAfterPlayInfo PayForRound(Player& player, const GamerInfo& gamer) {
    Account& account = player.Account;
    Require(OwnFloor(account, LevelType::GameRoom).InstanceID == gamer.GameRoomID, InvalidLevel);
    const int purse = Need(Need(Specs().HeroSpec).Find(gamer.Personality)).GamblingGold;
    constexpr int roundsInAPurse = 20;
    const int gold = TakeRound(account.Gambling) ? 1 + SharedRandom().Next(purse / roundsInAPurse) : 0;
    Grant(account, CostType::Gold, gold);
    return {gold};
}

// --- Machines

const ArcadeGuestSpec& Machine(int index) { return Need(Specs().ArcadeGuestSpec).At(index); }

bool Meets(const HeroSpec& hero, const ArcadeGuestConditionSpec& condition) {
    switch (condition.ConditionType) {
    case ConditionType::Personality: return hero.Personality == condition.Personality;
    case ConditionType::Grade: return hero.Grade == condition.HeroGrade;
    case ConditionType::Class: return hero.HeroClassType == condition.ClassType;
    case ConditionType::Gender: return hero.GenderType == condition.GenderType;
    }
    return false;
}

UsingGameMachineInfo UseGameMachine(Player& player, const GameMachineRequestInfo& request) {
    AccountInfo& info = player.Account.Info;
    const LevelInfo& room = OwnFloor(player.Account, LevelType::GameRoom);
    const int machines =
        GuestRules::MachineCount(room.Level, OwnFloor(player.Account, LevelType::InnOwnerRoom).Level);
    const int index = request.GameMachineIndex;
    Require(index >= 0 && index < machines, GameRoom_InvalidGameMachine);
    Require(!info.GameMachineInfo.Contains(index), GameRoom_Guest_BusyGameMachine);
    Require(++info.GameMachinePlayCnt[index] <= Machine(index).MaxPlayCount, InvalidOperation);
    HeroInfo& hero = IdleHero(player.Account, request.UsingHeroId);
    hero.OwnerPartyID = room.InstanceID;

    const int condition = info.GameMachineRecommendConditionIndexList[index];
    const bool isRecommended = Meets(SpecOf(hero), Need(Specs().ArcadeGuestConditionSpec).At(condition - 1));
    const UTCDateTime now = UTCDateTime::Now();
    info.GameMachineUseTime = now;
    info.GameMachineRecommendConditionCheck[index] = isRecommended;
    info.GameMachineRecentUseHeroId[index] = hero.InstanceID;
    return info.GameMachineInfo[index] = {index, hero.InstanceID, now,
                                          now + TimeSpan::FromSeconds(Machine(index).RunningTime),
                                          isRecommended};
}

UsingGameMachineInfo EndPlay(Account& account, int index) {
    return Vacate(account, account.Info.GameMachineInfo, index, GameRoom_Guest_NotUsingGameMachine);
}

void CancelUsingGameMachine(Player& player, const CancelUsingGameMachineRequestInfo& request) {
    EndPlay(player.Account, request.GameMachineIndex);
}

void CompleteUsingGameMachine(Player& player, const CompleteUsingGameMachineRequestInfo& request) {
    Account& account = player.Account;
    const UsingGameMachineInfo play = EndPlay(account, request.GameMachineIndex);
    const ArcadeGuestSpec& machine = Machine(play.GameMachineIndex);
    const int medals = GuestRules::MachineMedals(
        machine, GuestRules::MedalPlusPercent(OwnFloor(account, LevelType::GameRoom).Level));
    Require(request.RewardMedal == medals, InvalidMoneyAmount);
    PayOfferToFinish(account, play.FinishTime, request.GemCost);
    Grant(account, CostType::Medal,
          medals + (play.GameMachineRecommendConditionCheck ? machine.BonusMedal : 0));
    account.Info.GameMachineRecommendConditionCheck[play.GameMachineIndex] = false;
}

GameMachineInitTimeResponseInfo BeginDayAtMachines(Player& player) {
    AccountInfo& info = player.Account.Info;
    BeginGameRoomDay(info.GameRoomGuestInitTime, GameRoom_Guest_NotInitTime);
    std::ranges::fill(info.GameMachinePlayCnt.Edit(), 0);
    GachaTable<int> conditions(SharedRandom());
    for (const ArcadeGuestConditionSpec& condition : Need(Specs().ArcadeGuestConditionSpec).Rows())
        conditions.AddItem(condition.UniqueIndex, condition.Frequency);
    List<int> drawn = Empty;
    while (drawn.Count() < SharedConstants::GameMachineMaxCount)
        drawn.Add(conditions.SelectRandomItem());
    info.GameMachineRecommendConditionIndexList = drawn.Copy();
    return {info.GameRoomGuestInitTime, drawn};
}

void BeginFirstDay(Player& player) {
    if (Specs().ArcadeGuestConditionSpec &&
        player.Account.Info.GameMachineRecommendConditionIndexList.IsEmpty())
        BeginDayAtMachines(player);
}

const CatchUp firstDay{{.Timers = &BeginFirstDay}};

const Routes gameRoom{
    {&services::GameRoom::Start, &PayForRound},
    {&services::GameRoom::UseGameMachine, &UseGameMachine},
    {&services::GameRoom::CancelUsingGameMachine, &CancelUsingGameMachine},
    {&services::GameRoom::CompleteUsingGameMachine, &CompleteUsingGameMachine},
    {&services::GameRoom::GameMachinePlaycntAndRecommendConditionInitialization, &BeginDayAtMachines},
};

} // namespace

} // namespace inn::server
