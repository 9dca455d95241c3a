// Signing in, and the account that its owner gets right after that.
#include "server/areas/Names.h"
#include "server/areas/Stamina.h"
#include "server/game/Routes.h"

namespace inn::server {

namespace {

// A token that nobody has used before opens a new account.
AuthLoginToClient Login(World& world, const LoginRequestInfo& request) {
    if (request.AccessToken.IsEmpty())
        Refuse(ServerFailureType::EmptyAccountID);
    const std::string id = AccountIdOf(request.LoginPlatformType, request.AccessToken);
    const Account* const known = world.Accounts.FindById(id);
    Account& account = known ? world.Accounts.Edit(*known) : world.NewAccounts.Open(world.Accounts, id);
    const UTCDateTime now = UTCDateTime::Now();
    account.Info.language = ToText(request.LanguageType);
    account.Info.lastLoginTime = now;
    ++account.Info.LoginCount;
    const auto session = world.Sessions.Open(account.Info.userId, id);
    return {id, session->Index, session->Key, now};
}

void Create(World& world, const CreateAccountRequestInfo& request) {
    if (request.AccessToken.IsEmpty())
        Refuse(ServerFailureType::EmptyAccountID);
    const std::string id = AccountIdOf(request.PlatformType, request.AccessToken);
    if (world.Accounts.FindById(id))
        Refuse(ServerFailureType::AlreadyHaveAccount);
    CheckNewName(world.Accounts, request.UserName);
    world.NewAccounts.Open(world.Accounts, id).Info.name = request.UserName;
}

AccountInfo Retrieve(Player& player) {
    SupplyStamina(player.Account.Info);
    return player.Account.Info;
}

EventInfo RunningEvents(Player& player) { return *player.Account.Info.EventInfo; }

const Routes login{
    {"/auth/login", &Login},
    {"/account/create", &Create},
    {"/account/retrieve", &Retrieve},
    {"/eventinforetrieve/retrieve", &RunningEvents},
};

} // namespace

} // namespace inn::server
