#include "server/game/Answers.h"

namespace inn::server {

namespace {

void UpdateMidnightPush(Player& player, bool isWanted) { player.Account.WantsMidnightPush = isWanted; }

const Answers settings{
    {"/account/updatemidnightpush", &UpdateMidnightPush},
};

} // namespace

} // namespace inn::server
