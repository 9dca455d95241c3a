// What the account may still do in both arenas today, and what the honour arena's seasons have left it.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/AccountInfo.h"

namespace inn {

class AccountArena : public AccountSeasons {
public:
    // --- Tickets. Both kinds are full again once a day, which is seen to whenever one is asked for.
    int ArenaTicket() { return Refilled().Arena; }
    int HonorArenaTicket() { return Refilled().HonorArena; }
    int GetArenaTicketCount(bool isHonor) { return isHonor ? HonorArenaTicket() : ArenaTicket(); }

    // Throws where there is none.
    void UseArenaTicket();
    void UseHonorArenaTicket();

    // As the server counts them.
    void SetArenaTicket(int count) { tickets.Arena = Checked(count); }
    void SetHonorArenaTicket(int count) { tickets.HonorArena = Checked(count); }
    // A later one than is known tells of a refill of both kinds: set a count after it.
    void SetArenaTicketRefillTime(UTCDateTime time);

    // --- Free looks at other opponents
    void SetHonorArenaFreeRefreshCountInfo(int count, UTCDateTime nextTime);

    // --- The last season's winner, whose mascot everyone sees
    void SetHonorArenaMascotInfo(Text uniqueName, int seasonIndex, Text winnerName);

    // --- The rune for winning everything, which its winner can buy for a while
    void SetHonorArenaRuneInfo(const HonorArenaSuperGrandSlamRuneInfo& rune);
    void SetHonorArenaSuperGrandSlamSeasonIndex(int index) { HonorArenaSuperGrandSlamSeasonIndex = index; }

    // --- Not used by the game yet
    void AddArenaTicket(int count) { Refilled().Arena += Checked(count); }
    void AddHonorArenaTicket(int count) { Refilled().HonorArena += Checked(count); }
    void SetSuperGrandSlamRuneAsBought();

protected:
    void Init(const AccountInfo& info);

private:
    struct Tickets {
        static Tickets Full();
        int Arena = 0;
        int HonorArena = 0;
    };
    Tickets& Refilled();
    static int Checked(int count);

    Tickets tickets;
    UTCDateTime arenaTicketNextRefillTime;
};

} // namespace inn
