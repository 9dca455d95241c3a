// The slot machine. Each of its nine symbols is drawn by itself, and three of a kind on a chosen line win.
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "server/game/Routes.h"
#include "server/rules/Money.h"
#include "server/rules/Work.h"

#include <algorithm>

namespace inn::server {

namespace {

using namespace GuestRules;
using enum ServerFailureType;

// Free spins end with the visit in which they were won.
GameRoomSlotMachineEnterInfo Enter(Player& player) {
    player.Account.Gambling.FreeSpins = 0;
    return {Balance(player.Account, CostType::Medal)};
}

// What it has cost.
int TakeStake(Account& account, const GameRoomBetRequestInfo& bet) {
    Require(std::ranges::count(Bets, bet.BetMedalCount) == 1, InvalidMoneyAmount);
    Require(bet.SelectLine.Count() == std::ssize(PayLines) && bet.BetLineCount > 0 &&
                bet.BetLineCount == std::count(bet.SelectLine.begin(), bet.SelectLine.end(), true),
            InvalidOperation);
    Gambling& gambling = account.Gambling;
    if (bet.NoCharge) {
        Require(gambling.FreeSpins-- > 0 && bet.BetMedalCount == gambling.FreeBet &&
                    bet.BetLineCount == gambling.FreeLineCount,
                InvalidOperation);
        return 0;
    }
    gambling.FreeSpins = 0; // one that the client has passed over
    gambling.FreeBet = bet.BetMedalCount;
    gambling.FreeLineCount = bet.BetLineCount;
    const int stake = bet.BetMedalCount * bet.BetLineCount;
    Pay(account, CostType::Medal, stake);
    return stake;
}

List<ArcadeSlotSpec> Spin() {
    GachaTable<const ArcadeSlotSpec*> symbols(SharedRandom());
    for (const ArcadeSlotSpec& symbol : Need(Specs().ArcadeSlotSpec).Rows())
        symbols.AddItem(&symbol, symbol.Frequency);
    List<ArcadeSlotSpec> inView = Empty;
    while (inView.Count() < ReelCount * RowCount)
        inView.Add(*symbols.SelectRandomItem());
    return inView;
}

Record<ArcadeSlotSpec> WinnerOf(const std::array<int, ReelCount>& line, const List<ArcadeSlotSpec>& inView) {
    const ArcadeSlotSpec& first = inView[CellOf(0, line[0])];
    for (int reel = 1; reel < ReelCount; ++reel)
        if (inView[CellOf(reel, line[reel])].UniqueIndex != first.UniqueIndex)
            return {};
    return first;
}

void PayOut(Account& account, const ArcadeSlotSpec& symbol, int bet) {
    switch (symbol.BonusType) {
    case BonusType::Jackpot: break; // the honour is all
    case BonusType::Medal: Grant(account, CostType::Medal, Price(bet, symbol.RewardRatio)); break;
    case BonusType::Gold: Grant(account, CostType::Gold, symbol.BonusAmount); break;
    case BonusType::Stamina: Grant(account, CostType::Stamina, symbol.BonusAmount); break;
    case BonusType::FreeSpin: ++account.Gambling.FreeSpins; break;
    }
}

GameRoomBetResponseInfo Play(Player& player, const GameRoomBetRequestInfo& bet) {
    Account& account = player.Account;
    OwnFloor(account, LevelType::GameRoom);
    GameRoomBetResponseInfo answer{
        .UseMedalCount = TakeStake(account, bet), .RewardSpec = Empty, .SelectMarkSpec = Spin()};
    for (int line = 0; line < std::ssize(PayLines); ++line) {
        const auto winner =
            bet.SelectLine[line] ? WinnerOf(PayLines[line], answer.SelectMarkSpec) : Record<ArcadeSlotSpec>();
        if (winner)
            PayOut(account, *winner, bet.BetMedalCount);
        answer.RewardSpec.Add(winner);
    }
    answer.PossessionMedal = Balance(account, CostType::Medal);
    return answer;
}

const Routes slotMachine{
    {&services::GameRoom::SlotMachineEnter, &Enter},
    {&services::GameRoom::SlotMachinePlay, &Play},
};

} // namespace

} // namespace inn::server
