#include "server/areas/Names.h"

#include "foundation/text/UserNameVerifier.h"
#include "server/game/Answers.h"

namespace inn::server {

namespace {

void CheckIsAllowed(const Text& name) {
    constexpr int longest = 30; // as the rename window says
    static const UserNameVerifier rules({}, longest);
    if (!rules.IsVerified(name))
        Refuse(ServerFailureType::UserNameNotVerified);
}

bool IsExistUserName(Player& player, const Text& name) {
    CheckIsAllowed(name);
    return player.World.Accounts.FindByName(name) != nullptr;
}

// The first name is free.
void ChangeUserName(Player& player, const Text& name) {
    CheckNewName(player.World.Accounts, name);
    player.Account.Info.name = name;
    player.Account.Info.name_timestamp = UTCDateTime::Now();
}

const Answers names{
    {"/account/isexistusername", &IsExistUserName},
    {"/account/changeusername", &ChangeUserName},
};

} // namespace

void CheckNewName(const Accounts& accounts, const Text& name) {
    CheckIsAllowed(name);
    if (accounts.FindByName(name))
        Refuse(ServerFailureType::UserNameExist);
}

} // namespace inn::server
