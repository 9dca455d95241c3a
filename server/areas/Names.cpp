#include "server/areas/Names.h"

#include "data/constants/SharedConstants.h"
#include "data/constants/TutorialNames.h"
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

// The tutorial that asks for a name asks again after an interruption.
bool IsBeingNamed(const Account& account) {
    return account.Info.CurrentTutorialName == TutorialNames::PortalTutorial;
}

bool IsExistUserName(Player& player, const Text& name) {
    CheckIsAllowed(name);
    const Account* const bearer = player.World.Accounts.FindByName(name);
    return bearer && !(IsBeingNamed(player.Account) && bearer->Info.userId == player.Account.Info.userId);
}

// The first name is free. Another one costs gems, and lasts for a month.
void ChangeUserName(Player& player, const Text& name) {
    AccountInfo& info = player.Account.Info;
    const UTCDateTime now = UTCDateTime::Now();
    Require(!IsExistUserName(player, name), ServerFailureType::UserNameExist);
    if (!info.name.IsEmpty() && !IsBeingNamed(player.Account)) {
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
