// Which token opens an account: its owner may tie it to another one, take it to another device, or close it.
#include "foundation/codes/Digest.h"
#include "foundation/text/Format.h"
#include "server/game/Routes.h"

namespace inn::server {

namespace {

void Close(World& world, const Account& account) {
    world.Sessions.Close(account.Info.userId);
    world.Accounts.Remove(account);
}

// The token opens this account from now on. One that it opened before is closed.
void Give(World& world, Account& account, PlatformTypes platform, const Text& accessToken) {
    if (accessToken.IsEmpty())
        Refuse(ServerFailureType::EmptyAccountID);
    const std::string id = AccountIdOf(platform, accessToken);
    const Account* const other = world.Accounts.FindById(id);
    if (other && other != &account)
        Close(world, *other);
    account.Info.accountId = id;
}

// What a player learns of the account that a token opens, "GOOGLE:token"; empty where there is none.
Text Enquire(World& world, const Text& name) {
    const std::string_view text = name;
    const auto colon = std::min(text.find(':'), text.size());
    const auto platform = engine::FromText<PlatformTypes>(text.substr(0, colon));
    if (!platform || colon == text.size())
        return "";
    const Account* const account = world.Accounts.FindById(AccountIdOf(*platform, text.substr(colon + 1)));
    if (!account)
        return "";
    const AccountInfo& info = account->Info;
    return info.name.IsEmpty() ? Text(Format("Lv. {0}", info.level)) : info.name;
}

// --- Another token

Text EnquireForPlayer(Player& player, const Text& name) { return Enquire(player.World, name); }

void Link(Player& player, const AccountLinkRequestInfo& request) {
    Give(player.World, player.Account, request.PlatformType, request.AccessToken);
}

// --- Another device

std::string DigestOf(const Text& code) { return SHA256Text(code); }

// In figures, which are typed easily on any device.
DataTransferIssuedCodeInfo IssueCode(Player& player) {
    constexpr std::uint64_t codes = 1'000'000'000'000;
    const std::string code = Format("{0:000000000000}", std::stoull(RandomText(15), nullptr, 16) % codes);
    player.Account.TransferCode = DigestOf(code);
    player.Account.TransferCodeExpiry = UTCDateTime::Now().AddDays(2);
    return {code, player.Account.TransferCodeExpiry};
}

void Transfer(World& world, const DataTransferRequestInfo& request) {
    const Account* const found =
        request.UserName.IsEmpty() ? nullptr : world.Accounts.FindByName(request.UserName);
    if (!found)
        Refuse(ServerFailureType::CouchbaseReadFailed);
    if (found->TransferCode.IsEmpty() || found->TransferCode != DigestOf(request.Code))
        Refuse(ServerFailureType::DataTransfer_NotMatchedCode);
    if (found->TransferCodeExpiry < UTCDateTime::Now())
        Refuse(ServerFailureType::DataTransfer_CodeExpired);
    Account& account = world.Accounts.Edit(*found);
    account.TransferCode = "";
    world.Sessions.Close(account.Info.userId);
    Give(world, account, request.PlatformType, request.AccessToken);
}

// --- No more

void Reset(World& world, const LoginRequestInfo& request) {
    const Account* const account =
        world.Accounts.FindById(AccountIdOf(request.LoginPlatformType, request.AccessToken));
    if (!account)
        Refuse(ServerFailureType::NonexistentAccount);
    Close(world, *account);
}

const Routes keys{
    {"/account/enquiryaccountbyaccountid", &EnquireForPlayer},
    {"/account/linkaccount", &Link},
    {"/datatransfer/issuecode", &IssueCode},
    {"/datatransfer/checkaccount", &Enquire},
    {"/datatransfer/transfer", &Transfer},
    {"/account/resetaccount", &Reset},
    {"/account/resetaccount_for_dev", &Reset},
};

} // namespace

} // namespace inn::server
