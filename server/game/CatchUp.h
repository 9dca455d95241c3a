// What time does to an account. The server has no timers: before each of a player's requests, and when
// the account is opened, it catches up with the clock. An area registers its share next to its routes:
//
//     const CatchUp tickets{{.NewDay = &RefillTickets}};
//
// Areas take their turns in no particular order.
#pragma once

namespace inn::server {

struct Player;

class CatchUp {
public:
    struct Steps {
        // Once, however many have passed. They begin when the missions' do: at midnight, and on Sunday.
        void (*NewDay)(Player&) = nullptr;
        void (*NewWeek)(Player&) = nullptr;
        // Every time, after the others: for what runs out at a time of its own.
        void (*Timers)(Player&) = nullptr;
    };
    explicit CatchUp(const Steps& steps);

    static void Run(Player& player);
};

} // namespace inn::server
