// Whether the player has rated the game.
#include "server/game/Routes.h"

namespace inn::server {

namespace {

void Record(Player& player) { player.Account.Info.HasRatedThisGame = true; }

const Routes rating{
    {&services::GameRateRecord::Record, &Record},
};

} // namespace

} // namespace inn::server
