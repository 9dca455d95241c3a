// Founding a guild, what it says of itself, the ranks of its members, and their leaving.
#include "data/constants/VornhollowConstants.h"
#include "data/guild/GuildLimits.h"
#include "foundation/text/Unicode.h"
#include "foundation/text/UserNameVerifier.h"
#include "server/accounts/Residents.h"
#include "server/game/Routes.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/ResidentGuilds.h"
#include "server/rules/Mail.h"
#include "server/rules/Money.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;
using enum GuildMemberType;

// --- Name and profile

// Words with one blank between them, so that no two names look the same.
bool IsNameTaken(Player& player, const Text& name) {
    constexpr int bytesOfAUnit = 3;
    static const UserNameVerifier rules(
        {.UseWhiteSpace = true, .BlacklistExpressions = {R"(^\s|\s$|\s\s|[^\S ])"}},
        bytesOfAUnit * GuildLimits::NameLength);
    Require(!name.IsEmpty() && Utf16Length(name) <= GuildLimits::NameLength && rules.IsVerified(name),
            Failure::GuildNameNotVerified);
    FoundResidentGuilds(player.World);
    return FindGuild(player.World, name) != nullptr;
}

// Name and notice have requests of their own.
void Describe(CreateGuildRequestInfo& profile, const CreateGuildRequestInfo& request) {
    constexpr std::size_t longestCountryCode = 3;
    Require(Utf16Length(request.Description) <= GuildLimits::TextLength && request.LogoID >= 0 &&
                request.CountryCode.Size() <= longestCountryCode,
            Failure::Packet_WrongPacket);
    profile.CountryCode = request.CountryCode;
    profile.LogoID = request.LogoID;
    profile.Description = request.Description.Value();
    profile.IsPrivateGuild = request.IsPrivateGuild;
}

std::int64_t Create(Player& player, const CreateGuildRequestInfo& request) {
    if (IsNameTaken(player, request.Name) || FindGuild(player.World, player.Account))
        return -1;
    CreateGuildRequestInfo profile{.Name = request.Name, .Notice = ""};
    Describe(profile, request);
    Pay(player.Account, CostType::Gem, VornhollowConstants.GuildCreateGemCost);
    return FoundGuild(player.World, player.Account, profile).ID;
}

GuildInfo Modify(Player& player, const CreateGuildRequestInfo& request) {
    Guild& guild = OwnGuild(player, Master);
    Describe(guild.Profile, request);
    return InfoOf(player, guild);
}

void Rename(Player& player, const Text& name) {
    Guild& guild = OwnGuild(player, Master);
    Require(!IsNameTaken(player, name), Failure::GuildNameExist);
    Require(UTCDateTime::Now() >= guild.RenamedTime.AddDays(GuildLimits::RenameBlockDays),
            Failure::CannotChangeUserName);
    Pay(player.Account, CostType::Gem, VornhollowConstants.GuildNameChangeGemCost);
    guild.Profile.Name = name;
    guild.RenamedTime = UTCDateTime::Now();
}

GuildInfo ChangeNotice(Player& player, const Text& notice) {
    Guild& guild = OwnGuild(player, Master);
    Require(GuildLimits::HasFewLines(notice) && Utf16Length(notice) <= GuildLimits::TextLength,
            Failure::InvalidGuildNotice);
    guild.Profile.Notice = notice;
    return InfoOf(player, guild);
}

void MailToAll(Player& player, const TextMailSendRequestInfo& letter) {
    for (const GuildMember& member : OwnGuild(player, Master).Members) {
        const Account* const account = player.World.Accounts.FindByUser(member.UserID);
        if (!account || account == &player.Account || IsResident(*account))
            continue;
        Player receiver{player.World, player.World.Accounts.Edit(*account)};
        SendLetter(receiver, player.Account.Info.name, letter);
    }
}

// --- Ranks

// Nobody acts on somebody of another rank than expected, or on a stranger.
GuildMember& MemberOfRank(Guild& guild, std::int64_t userId, GuildMemberType rank) {
    GuildMember& member = Need(FindMember(guild, userId), Failure::UnauthorizedGuildOperation);
    Require(member.Rank == rank, Failure::UnauthorizedGuildOperation);
    return member;
}

const Account& PlainMember(World& world, Guild& guild, const Text& name) {
    const Account& account = Need(world.Accounts.FindByName(name), Failure::UnauthorizedGuildOperation);
    MemberOfRank(guild, account.Info.userId, Member);
    return account;
}

GuildAddViceMasterResultInfo Promote(Player& player, const GuildAddViceMasterRequestInfo& request) {
    MemberOfRank(OwnGuild(player, Master), request.UserID, Member).Rank = ViceMaster;
    return {};
}

GuildRemoveViceMasterResultInfo Dismiss(Player& player, const GuildRemoveViceMasterRequestInfo& request) {
    MemberOfRank(OwnGuild(player, Master), request.UserID, ViceMaster).Rank = Member;
    return {};
}

void Transfer(Player& player, const Text& name) {
    Guild& guild = OwnGuild(player, Master);
    const Account& heir = PlainMember(player.World, guild, name);
    Require(std::ranges::none_of(guild.Floors, [](const auto& floor) { return floor.second.IsReinforcing; }),
            Failure::GuildFloorIsReinforcing);
    PassMastership(guild, *FindMember(guild, heir.Info.userId));
}

// --- Leaving

void Expel(Player& player, const Text& name) {
    World& world = player.World;
    Guild& guild = OwnGuild(player, ViceMaster);
    RemoveMember(world, guild, world.Accounts.Edit(PlainMember(world, guild, name)));
}

void Quit(Player& player) {
    Guild& guild = OwnGuild(player);
    Require(!IsGuildMaster(player.World, player.Account), Failure::GuildMasterCannotQuitGuild);
    MemberOfRank(guild, player.Account.Info.userId, Member);
    RemoveMember(player.World, guild, player.Account);
}

void Delete(Player& player) {
    Guild& guild = OwnGuild(player, Master);
    Require(guild.Members.Count() == 1, Failure::GuildCannotBeDeleted);
    RemoveMember(player.World, guild, player.Account);
}

const Routes management{
    {&services::Guild::IsExistGuildName, &IsNameTaken},
    {&services::Guild::CreateGuild, &Create},
    {&services::Guild::ModifyGuild, &Modify},
    {&services::Guild::ChangeGuildName, &Rename},
    {&services::Guild::ChangeGuildNotice, &ChangeNotice},
    {&services::Guild::SendMailToAll, &MailToAll},
    {&services::Guild::AddViceMaster, &Promote},
    {&services::Guild::RemoveViceMaster, &Dismiss},
    {&services::Guild::TransferGuild, &Transfer},
    {&services::Guild::ForceQuitGuild, &Expel},
    {&services::Guild::QuitGuild, &Quit},
    {&services::Guild::DeleteGuild, &Delete},
};

} // namespace

} // namespace inn::server
