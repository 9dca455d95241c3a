// Which token opens an account: its owner may tie it to another one, take it to another device, or close it.
#include "data/constants/SharedConstants.h"
#include "foundation/codes/Digest.h"
#include "foundation/text/Format.h"
#include "server/game/Routes.h"
#include "server/guilds/Guilds.h"

namespace inn::server {

namespace {

void SignOut(World& world, const Account& account) {
    world.Store.AfterCommit([&world, user = account.Info.userId] { world.Sessions.Close(user); });
}

// A guild's master is told to hand it over first, where the client knows that refusal.
enum class ItsGuild { HoldsItBack, GoesToAnother };

void Close(World& world, const Account& account, ItsGuild guild) {
    Require(guild == ItsGuild::GoesToAnother || !IsGuildMaster(world, account),
            ServerFailureType::GuildMasterCannotDeleteAccount);
    LeaveGuildsForGood(world, account);
    SignOut(world, account);
    world.Accounts.Remove(account);
}

// The token opens this account from now on. One that it opened before is closed.
void Give(World& world, Account& account, PlatformTypes platform, const Text& accessToken, ItsGuild guild) {
    if (accessToken.IsEmpty())
        Refuse(ServerFailureType::EmptyAccountID);
    const std::string id = AccountIdOf(platform, accessToken);
    const Account* const other = world.Accounts.FindById(id);
    if (other && other != &account)
        Close(world, *other, guild);
    world.Accounts.ChangeId(account, id);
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
    return info.name.IsEmpty() ? Text(Format("Lv.{0}", info.level)) : info.name;
}

// --- Another token

Text EnquireForPlayer(Player& player, const Text& name) { return Enquire(player.World, name); }

void Link(Player& player, const AccountLinkRequestInfo& request) {
    Give(player.World, player.Account, request.PlatformType, request.AccessToken, ItsGuild::HoldsItBack);
}

// --- Another device

constexpr std::uint64_t transferCodes = 1'000'000'000'000;
// A stranger who guesses won't hit a code among so many. Who goes on for minutes makes it useless to its
// owner too, who then needs a new one.
constexpr int mostWrongCodes = 1'000'000;

std::string DigestOf(const Text& code) { return SHA256Text(code); }

// In figures, which are typed easily on any device.
DataTransferIssuedCodeInfo IssueCode(Player& player) {
    const std::string code =
        Format("{0:000000000000}", std::stoull(RandomText(15), nullptr, 16) % transferCodes);
    player.Account.TransferCode = DigestOf(code);
    player.Account.TransferCodeExpiry =
        UTCDateTime::Now().AddHours(SharedConstants::DataTransferCodeValidityPeriodInHours);
    player.World.WrongTransferCodes.erase(player.Account.Info.userId);
    return {code, player.Account.TransferCodeExpiry};
}

void CheckCode(World& world, const Account& account, const Text& code) {
    int& wrongCodes = world.WrongTransferCodes[account.Info.userId];
    if (account.TransferCode.IsEmpty() || account.TransferCode != DigestOf(code)) {
        wrongCodes = std::min(wrongCodes + 1, mostWrongCodes);
        Refuse(ServerFailureType::DataTransfer_NotMatchedCode);
    }
    Require(wrongCodes < mostWrongCodes && UTCDateTime::Now() <= account.TransferCodeExpiry,
            ServerFailureType::DataTransfer_CodeExpired);
}

void Transfer(World& world, const DataTransferRequestInfo& request) {
    const Account* const found =
        request.UserName.IsEmpty() ? nullptr : world.Accounts.FindByName(request.UserName);
    if (!found)
        Refuse(ServerFailureType::CouchbaseReadFailed);
    if (found->Info.accountId == AccountIdOf(request.PlatformType, request.AccessToken))
        return; // the device has it already, and never heard so
    CheckCode(world, *found, request.Code);
    Account& account = world.Accounts.Edit(*found);
    account.TransferCode = "";
    SignOut(world, account);
    Give(world, account, request.PlatformType, request.AccessToken, ItsGuild::GoesToAnother);
}

// --- No more

void Reset(World& world, const LoginRequestInfo& request) {
    const Account* const account =
        world.Accounts.FindById(AccountIdOf(request.LoginPlatformType, request.AccessToken));
    if (!account)
        Refuse(ServerFailureType::NonexistentAccount);
    Close(world, *account, ItsGuild::HoldsItBack);
}

const Routes keys{
    {&services::Account::EnquiryAccountByAccountID, &EnquireForPlayer},
    {&services::Account::LinkAccount, &Link},
    {&services::DataTransfer::IssueCode, &IssueCode},
    {&services::DataTransfer::CheckAccountExists, &Enquire, Public},
    {&services::DataTransfer::TransferData, &Transfer, Public},
    {&services::Account::Reset, &Reset, Public},
    {&services::Account::ResetForDevOperation, &Reset, Public},
};

} // namespace

} // namespace inn::server
