#include "server/areas/Names.h"

#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "foundation/text/UserNameVerifier.h"
#include "server/game/Routes.h"
#include "server/rules/Money.h"

namespace inn::server {

namespace {

void CheckIsAllowed(const Text& name) {
    static const UserNameVerifier rules({}, SharedConstants::UserNameMaxUTF8Bytes);
    if (!rules.IsVerified(name))
        Refuse(ServerFailureType::UserNameNotVerified);
}

bool IsExistUserName(Player& player, const Text& name) {
    CheckIsAllowed(name);
    return player.World.Accounts.FindByName(name) != nullptr;
}

// The first name is free. Another one costs gems, and lasts for a month.
void ChangeUserName(Player& player, const Text& name) {
    AccountInfo& info = player.Account.Info;
    const UTCDateTime now = UTCDateTime::Now();
    CheckNewName(player.World.Accounts, name);
    if (!info.name.IsEmpty()) {
        if (now < info.name_timestamp.AddDays(SharedConstants::ChangeNameBlockTimeDay))
            Refuse(ServerFailureType::CannotChangeUserName);
        Pay(player.Account, CostType::Gem, VornhollowConstants.ChangeNameGemCost);
        info.name_timestamp = now;
    }
    info.name = name;
}

const Routes names{
    {&services::Account::IsExistUserName, &IsExistUserName},
    {&services::Account::ChangeUserName, &ChangeUserName},
};

} // namespace

void CheckNewName(const Accounts& accounts, const Text& name) {
    CheckIsAllowed(name);
    if (accounts.FindByName(name))
        Refuse(ServerFailureType::UserNameExist);
}

} // namespace inn::server
