// Guilds, their shop and their raids.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"
#include "wire/types/Inn.h"

namespace inn::services {

// Covers a guild's membership, its floors, its shop and its raids through typed calls to the
// server. Someone joins by a request that is then accepted, refused or withdrawn, and a floor is
// reinforced by one call and completed by another. A raid has an exploration side and a dungeon
// side, the latter entered and left under permits. No guild state is stored here: where an
// operation answers with void, the caller must learn of the change from one of the reading calls.
struct Guild {
    RawClient& client;

    Operation<GuildInfo()> GetGuildInfo{client, "/guild/getinfo"};
    // Only asks about the name. CreateGuild can still refuse afterwards, so its own answer has to
    // be checked too.
    Operation<bool(Text)> IsExistGuildName{client, "/guild/isexistguildname"};
    // An answer does not by itself mean that there is a guild: test the sign before using the
    // number. An answer of -1, for example, is a refusal and must not be kept as an id.
    Operation<std::int64_t(CreateGuildRequestInfo)> CreateGuild{
        client, "/guild/create"}; // negative where it was refused
    // Takes the same request as CreateGuild but answers with the whole GuildInfo, so the sign test
    // used there has no place here.
    Operation<GuildInfo(CreateGuildRequestInfo)> ModifyGuild{client, "/guild/modify"};
    Operation<void(Text)> ChangeGuildName{client, "/guild/changename"};
    Operation<GuildInfo(Text)> ChangeGuildNotice{client, "/guild/changenotice"};
    Operation<void()> DeleteGuild{client, "/guild/delete"};
    Operation<void()> QuitGuild{client, "/guild/quit"};
    Operation<void(Text)> ForceQuitGuild{client, "/guild/forcequit"};
    Operation<bool()> AttendCheck{client, "/guild/attendcheck"};
    Operation<int()> AttendReward{client, "/guild/attendreward"};
    Operation<GuildShortInfo(Text)> SearchGuild{client, "/guild/search"};
    Operation<List<GuildShortInfo>()> GetHighRanking{client, "/guild/ranking"};
    Operation<List<GuildShortInfo>()> GetRecommendGuild{client, "/guild/recommend"};
    Operation<GuildInfo(Text)> JoinGuild{client, "/guild/join"};
    // Accepting and refusing identify the applicant by number, while ForceQuitGuild and
    // TransferGuild take a Text. The two forms are not interchangeable.
    Operation<void(std::int64_t)> AcceptJoinGuild{client, "/guild/acceptjoin"};
    Operation<void(std::int64_t)> RefuseJoinGuild{client, "/guild/refusejoin"};
    Operation<void(Text)> CancelGuildJoinRequest{client, "/guild/canceljoinrequest"};
    // The two lists look at join requests from opposite sides: this one gives guilds, the next
    // gives accounts.
    Operation<List<GuildShortInfo>()> GetAllJoinRequestGuild{client, "/guild/alljoinrequestedguilds"};
    Operation<List<AccountEnquiryResult>()> GetAllJoinRequestUser{client, "/guild/alljoinrequestedusers"};
    Operation<void(TextMailSendRequestInfo)> SendMailToAll{client, "/guild/mailtoall"};
    Operation<void(Text)> TransferGuild{client, "/guild/transfer"};
    Operation<GuildReinforceResultInfo(GuildReinforceRequestInfo)> ReinforceGuild{client, "/guild/reinforce"};
    Operation<GuildReinforceCompleteInfo(GuildFloorType)> CompleteReinforceGuild{client,
                                                                                 "/guild/completereinforce"};
    Operation<GuildReinforceDetailUserInfo(GuildReinforceUserDetailRequestInfo)> GetDetailReinforceUserInfo{
        client, "/guild/getdetailuserinfo"};
    Operation<void(GuildFloorType)> AccelerateGuildReinforce{client, "/guild/accelreinforce"};
    // Gives, keyed by floor, the same record that CompleteReinforceGuild returns for a single
    // floor, so one routine can apply both.
    Operation<Map<GuildFloorType, GuildReinforceCompleteInfo>()> GetGuildReinforceCompletedInfo{
        client, "/guild/getcompletereinforceinfo"};
    Operation<GuildDonateResponseInfo(GuildDonateRequestInfo)> Donate{client, "/guild/donate"};
    Operation<GuildAddViceMasterResultInfo(GuildAddViceMasterRequestInfo)> AddViceMaster{
        client, "/guild/addvicemaster"};
    Operation<GuildRemoveViceMasterResultInfo(GuildRemoveViceMasterRequestInfo)> RemoveViceMaster{
        client, "/guild/removevicemaster"};
};

struct GuildShop {
    RawClient& client;

    Operation<void(int)> BuyProduct{client, "/guildshop/buyproduct"};
};

struct GuildRaid {
    RawClient& client;

    Operation<GuildRaidExplorationInfo()> GetExplorationInfo{client, "/guildraid/getexplorationinfo"};
    Operation<void(int)> StartExploration{client, "/guildraid/startexploration"};
    // Takes a list of numbers, so several can be sent in one call; CompleteExploration answers
    // with a list of the same element type.
    Operation<void(List<std::int64_t>)> SupportExploration{client, "/guildraid/supportexploration"};
    Operation<List<std::int64_t>()> CompleteExploration{
        client, "/guildraid/completeexploration"}; // the heroes who come back
    Operation<void()> RetryExploration{client, "/guildraid/retryexploration"};
    Operation<void(int)> AccelerateExploration{client, "/guildraid/accelerateexploration"};
    Operation<GuildRaidBossInfo()> GetBossInfo{client, "/guildraid/getbossinfo"};
    Operation<void()> RefreshEnterCount{client, "/guildraid/refreshentercount"};
    Operation<bool()> IsMaintenanceTime{client, "/guildraid/ismaintenancetime"};
    Operation<List<GuildRaidGuildRankingInfo>()> GetHighRanking{client, "/guildraid/gethighranking"};
    // Reads the details of a completed exploration, whereas CompleteExploration above returns the
    // heroes. The paths are nearly alike, so take care when editing either.
    Operation<GuildRaidExplorationCompletedInfo()> GetCompletedExplorationInfo{
        client, "/guildraid/getcompletedexploration"};
    // The only call of the raid service made with InBackground.
    Operation<GuildRaidSeasonRewardInfo()> CheckGuildRaidGuildReward{
        client, "/guildraid/checklastseasonreward", InBackground};
};

struct GuildRaidDungeon {
    RawClient& client;

    Operation<GuildRaidDungeonEnterPermitInfo(GuildRaidDungeonEnterInfo)> Enter{client,
                                                                                "/guildraiddungeon/enter"};
    Operation<GuildRaidDungeonReturnPermitInfo(GuildRaidDungeonReturnInfo)> Return{
        client, "/guildraiddungeon/return"};
    Operation<void(int)> UseHelpItem{client, "/guildraiddungeon/usehelpitem"};
};

} // namespace inn::services
