/*
 * Keeps the player's choice about the midnight push in the account and routes the setter to it.
 */
#include "server/game/Routes.h"

namespace inn::server {

namespace {

void UpdateMidnightPush(Player& player, bool isWanted) { player.Account.WantsMidnightPush = isWanted; }

const Routes settings{
    {&services::Account::SetMidnightPushNotification, &UpdateMidnightPush},
};

} // namespace

} // namespace inn::server
