// The day's ranking in the infinite dungeon. The residents climb too, each about as far as its heroes would.
// A day that is over is paid by mail, and forgotten.
#pragma once

#include "server/game/World.h"
#include "server/rules/Seasons.h"
#include "wire/Dungeons.h"

#include <string_view>

namespace inn::server {

struct Climb {
    std::int64_t UserID = 0;
    Map<int, InfiniteRecord> Records = Empty; // by round
    List<std::int64_t> Party = Empty;         // that entered last

    InfiniteRecord OfTheDay() const; // the sum of the scores, and the furthest wave
};

struct Tower {
    static constexpr std::string_view Collection = "tower";
    static constexpr std::string_view Key = "today";
    static constexpr SeasonCalendar Calendar{.Days = 1};

    Text SeasonID;
    List<Climb> Climbs = Empty; // the best first; among equals, who was there first

    int RankOf(std::int64_t userID) const; // from 0, or -1
    void Sort();                           // who has no record left is out
};

Tower& TowerOfToday(World& world);

} // namespace inn::server
