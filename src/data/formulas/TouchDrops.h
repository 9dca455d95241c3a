// How often a day heroes drop gold and gems for the player to pick up. The client decides on the drops, and
// the server holds the same limits.
#pragma once

namespace inn {

struct TouchDropLimit {
    int MostInADay;
    int ResetHour; // after midnight
};

constexpr TouchDropLimit TouchGoldLimit{100, 9};
constexpr TouchDropLimit TouchGemLimit{10, 0};

} // namespace inn
