#include "guild/GuildDataManager.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "guild/GuildWork.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "net/NetworkAPI.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/texts/BBCodeProcedure.h"
#include "wire/AccountInfo.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

GuildRecord ToGuildRecord(const GuildInfo& answer) { return answer.ID > 0 ? answer : GuildRecord(); }

void GuildDataManager::LoadFromServer(const AccountInfo& account) {
    for (const auto& [floor, heroes] : account.GuildReinforceStatus)
        FloorWork.Mark(GuildWork::Find(heroes));
    Game().Network().Guild.GetGuildInfo([this](const GuildInfo& answer) { Store(ToGuildRecord(answer)); });
}

void GuildDataManager::Store(GuildRecord guild) {
    info = std::move(guild);
    if (!info)
        return;
    MainTopPanel::Instance->SetGuildPoint(info->GuildPoint);
    SetGuildMoney(*info);
    GuildShopProductPurchaseCount = info->ProductPurchasedCount;
}

void GuildDataManager::UpdateGuildInfo(GuildRecord guild) {
    Store(std::move(guild));
    if (info)
        return;
    for (const auto& hero : Player().HeroManager->AllHiredHeroes) {
        if (FloorWork.Holds(*hero))
            FloorWork.Release(*hero);
        else if (ExplorationWork.Holds(*hero))
            ExplorationWork.Release(*hero);
    }
}

void GuildDataManager::Reload(std::function<void(const GuildRecord&)> then) {
    Game().Network().Guild.GetGuildInfo([this, then = std::move(then)](const GuildInfo& answer) {
        UpdateGuildInfo(ToGuildRecord(answer));
        then(GuildRecord(info));
    });
}

bool GuildDataManager::AmIMaster() const { return GuildProcedure::AmIGuildMaster(info); }

GuildMemberType GuildDataManager::MyMemberType() const {
    const auto own =
        std::ranges::find(info->MemberInfos, Player().AccountData.UserID, &GuildMemberInfo::UserID);
    return own == info->MemberInfos.end() ? GuildMemberType::Invalid : own->MemberType;
}

void GuildDataManager::SetRank(const GuildMemberInfo& member, GuildMemberType rank) {
    List<GuildMemberInfo> members = info->MemberInfos;
    if (const auto found = std::ranges::find(members, member.UserID, &GuildMemberInfo::UserID);
        found != members.end())
        found->MemberType = rank;
}

void GuildDataManager::UseGuildPoint(int amount) {
    if (GuildPoint < amount)
        throw std::logic_error("Guild Point Minus Error");
    GuildPoint -= amount;
}

int GuildDataManager::GetGuildShopProductPurchaseCount(int index) const {
    const int* const count = GuildShopProductPurchaseCount.Find(index);
    return count ? *count : 0;
}

std::string GuildDataManager::SpeedString(float pointsPerMinute) {
    const float thousands = pointsPerMinute / 1000;
    const std::string text = pointsPerMinute < 10'000 ? Format(ConstString.UI_PointPerMinute, pointsPerMinute)
                             : thousands < 1000       ? Format(ConstString.UI_PointPerMinute_K, thousands)
                                                : Format(ConstString.UI_PointPerMinute_M, thousands / 1000);
    return BBCodeProcedure::SetBBCode(BBCodeType::Yellow, text);
}

std::string GuildDataManager::PointString(float points) {
    const int whole = static_cast<int>(points);
    if (whole < 10'000)
        return Format("{0:n0}", whole);
    return whole < 1'000'000 ? Format("{0:n0}K", whole / 1000) : Format("{0:n0}M", whole / 1'000'000);
}

List<GuildMemberInfo> GuildProcedure::GetViceMasterInfos(const GuildRecord& guild) {
    List<GuildMemberInfo> viceMasters = Empty;
    for (const GuildMemberInfo& member : guild->MemberInfos)
        if (member.MemberType == GuildMemberType::ViceMaster)
            viceMasters.Add(member);
    return viceMasters;
}

bool GuildProcedure::AmIGuildMaster(const GuildRecord& guild) {
    return guild && guild->MasterUserName == Player().AccountData.UserName();
}

std::string GuildProcedure::MemberCountText(const GuildInfo& guild) {
    return Format("{0} {1}/{2}", ConstString.UI_GuildMember, guild.MemberInfos.Count(), guild.MaxMemberCount);
}

} // namespace inn
