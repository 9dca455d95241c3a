// The player's guild as the server last described it. PlayerData owns it. Windows share its record, and
// those that change the guild change that record in place.
#pragma once

#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Guild.h"

#include <functional>
#include <string>

namespace inn {

struct AccountInfo;

using GuildRecord = Record<GuildInfo>; // missing for a player without a guild

// The server's "none" arrives as a record without an id.
GuildRecord ToGuildRecord(const GuildInfo& answer);

class GuildDataManager {
public:
    void LoadFromServer(const AccountInfo& account);
    // Without a guild, the heroes that were lent to it are free.
    void UpdateGuildInfo(GuildRecord guild);
    // Asks the server, updates, and then tells.
    void Reload(std::function<void(const GuildRecord&)> then);

    const GuildRecord& Info() const { return info; }
    std::int64_t GuildID() const { return info ? info->ID : -1; }
    bool AmIMaster() const;
    GuildMemberType MyMemberType() const;
    // Only in the record: the request is the caller's.
    void AddViceMaster(const GuildMemberInfo& member) { SetRank(member, GuildMemberType::ViceMaster); }
    void RemoveViceMaster(const GuildMemberInfo& member) { SetRank(member, GuildMemberType::Member); }

    std::int64_t GuildPoint = 0;
    void SetGuildMoney(const GuildInfo& guild) { GuildPoint = guild.GuildPoint; }

    UTCDateTime AttendRewardReceived; // when this session last heard of it

    Map<int, int> GuildShopProductPurchaseCount; // the record's own
    int GetGuildShopProductPurchaseCount(int index) const;
    void IncreaseGuildShopProductPurchaseCount(int index) { ++GuildShopProductPurchaseCount[index]; }

    // Of the raid's exploration, in thousands and millions where they are large.
    static std::string SpeedString(float pointsPerMinute);

    // --- Not used by the game yet
    void UseGuildPoint(int amount); // throws where there are fewer
    static std::string PointString(float points);

private:
    void Store(GuildRecord guild);
    void SetRank(const GuildMemberInfo& member, GuildMemberType rank);

    GuildRecord info;
};

struct GuildProcedure {
    static List<GuildMemberInfo> GetViceMasterInfos(const GuildRecord& guild);
    static bool AmIGuildMaster(const GuildRecord& guild); // by name
    static std::string MemberCountText(const GuildInfo& guild);
};

} // namespace inn
