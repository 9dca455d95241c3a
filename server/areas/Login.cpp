// Signing in, and the account that its owner gets right after that.
#include "server/areas/Names.h"
#include "server/areas/quests/Tutorials.h"
#include "server/game/Routes.h"
#include "server/rules/Quests.h"
#include "server/rules/Runs.h"

namespace inn::server {

namespace {

// A token that nobody has used before opens a new account.
AuthLoginToClient Login(World& world, const LoginRequestInfo& request) {
    if (request.AccessToken.IsEmpty())
        Refuse(ServerFailureType::EmptyAccountID);
    const std::string id = AccountIdOf(request.LoginPlatformType, request.AccessToken);
    const Account* const known = world.Accounts.FindById(id);
    Account& account = known ? world.Accounts.Edit(*known) : world.NewAccounts.Open(world, id);
    const UTCDateTime now = UTCDateTime::Now();
    account.Info.language = ToText(request.LanguageType);
    account.Info.lastLoginTime = now;
    ++account.Info.LoginCount;
    const auto session = world.Sessions.Make(account.Info.userId);
    world.Store.AfterCommit([&world, session, id] { world.Sessions.Open(session, id); });
    return {id, session->Index, session->Key, now};
}

void Create(World& world, const CreateAccountRequestInfo& request) {
    if (request.AccessToken.IsEmpty())
        Refuse(ServerFailureType::EmptyAccountID);
    const std::string id = AccountIdOf(request.PlatformType, request.AccessToken);
    const std::int64_t known = world.Accounts.UserOf(id);
    if (world.Accounts.FindByUser(known))
        Refuse(ServerFailureType::AlreadyHaveAccount);
    if (known != 0) { // it can't be read: its owner begins anew
        world.Accounts.SetAside(id);
        world.NewAccounts.Open(world, id);
        return;
    }
    CheckNewName(world.Accounts, request.UserName);
    world.NewAccounts.Open(world, id).Info.name = request.UserName;
}

AccountInfo Retrieve(Player& player) {
    TakeBackEmergencies(player.Account);
    TakeBackTutorialRun(player.Account);
    if (!player.Account.Info.HasUnfinishedDungeonRecord) // one that cannot be resumed
        EndRun(player.Account);
    return player.Account.Info;
}

EventInfo RunningEvents(Player& player) { return *player.Account.Info.EventInfo; }

const Routes login{
    {&services::Auth::LoginOperation, &Login, Public},
    {&services::Account::CreateOperation, &Create, Public},
    {&services::Account::Retrieve, &Retrieve},
    {&services::EventInfoRetrieve::Retrieve, &RunningEvents},
};

} // namespace

} // namespace inn::server
