// What a status of the infinite dungeon says about the player's day. A record below 0 is none.
#pragma once

#include "wire/Dungeons.h"

#include <string>

namespace inn {

class InfiniteStanding {
public:
    explicit InfiniteStanding(InfiniteStatusInfo status);

    bool HasRecord(int round) const;

    // Each is the text for "no record" where there is none.
    std::string RoundScoreText(int round) const;
    std::string TotalScoreText() const;
    std::string RankText(std::string_view format) const; // with place, number of all, and their fraction
    std::string WaveText(std::string_view format) const; // with the day's best

private:
    std::string IfPlayed(std::string text) const;

    InfiniteStatusInfo status;
    std::int64_t totalScore = 0;
    int bestWave = -1;
};

} // namespace inn
