#include "app/account/AccountArena.h"

#include "app/GameInstance.h"
#include "arena/honor/Boasting.h"
#include "data/account/ArenaTickets.h"
#include "foundation/time/TimeManager.h"
#include "wire/Arena.h"

#include <stdexcept>
#include <utility>

namespace inn {

void AccountArena::Init(const AccountInfo& info) {
    tickets = {info.ArenaTicket, info.HonorArenaTicket};
    arenaTicketNextRefillTime = info.ArenaTicketNextRefillTime;
}

AccountArena::Tickets AccountArena::Tickets::Full() {
    Tickets full;
    ArenaTickets::FillUp(full.Arena, full.HonorArena);
    return full;
}

AccountArena::Tickets& AccountArena::Refilled() {
    ArenaTickets::CatchUp(tickets.Arena, tickets.HonorArena, arenaTicketNextRefillTime, TimeManager::Now());
    return tickets;
}

void AccountArena::SetArenaTicketRefillTime(UTCDateTime time) {
    if (std::exchange(arenaTicketNextRefillTime, time) < time)
        tickets = Tickets::Full();
}

int AccountArena::Checked(int count) {
    if (count < 0)
        throw std::invalid_argument("Minus value error");
    return count;
}

void AccountArena::UseArenaTicket() {
    if (ArenaTicket() == 0)
        throw std::logic_error("ArenaTicket is Zero");
    --tickets.Arena;
}

void AccountArena::UseHonorArenaTicket() {
    if (HonorArenaTicket() == 0)
        throw std::logic_error("HonorArenaTicket is Zero");
    --tickets.HonorArena;
}

void AccountArena::SetHonorArenaFreeRefreshCountInfo(int count, UTCDateTime nextTime) {
    HonorArenaFreeMatchingListRefreshCount = count;
    HonorArenaNextFreeMatchingListRefreshCountRefillTime = nextTime;
}

void AccountArena::SetHonorArenaMascotInfo(Text uniqueName, int seasonIndex, Text winnerName) {
    HonorArenaWinnerMascotCharacterUniqueName = std::move(uniqueName);
    HonorArenaSeasonIndoexOfMascotCharacter = seasonIndex;
    HonorArenaWinnerName = std::move(winnerName);
}

void AccountArena::SetHonorArenaRuneInfo(const HonorArenaSuperGrandSlamRuneInfo& rune) {
    HonorArenaSuperGrandSlamRunePrefix = rune.NamePrefix;
    HonorArenaSuperGrandSlamRuneUniqueIndex = rune.RuneUniqueIndex;
    HonorArenaSuperGrandSlamSeasonIndex = rune.AchievedSeasonIndex;
    HonorArenaSuperGrandSlamRuneSaleEndTime = rune.SaleEndTime;
    HasNewHonorArenaSuperGrandSlamRune = rune.HasNewRune;
}

void AccountArena::SetSuperGrandSlamRuneAsBought() {
    HasNewHonorArenaSuperGrandSlamRune = false;
    Game().HonorArenaGrandSlamRuneShoppingManager->OnRuneBought();
}

} // namespace inn
