// What a mail from the server is about, and what its parameters are called. The server puts the types for
// attendance and for full-grown heroes together from their parts.
#pragma once

#include <string_view>

namespace inn::SharedConstants {

constexpr std::string_view MailType_ChapterClearGem = "MailType_ChapterClearGem";
constexpr std::string_view MailType_LevelUpRewardGem = "MailType_LevelUpRewardGem";
constexpr std::string_view MailType_LevelUpRewardGold = "MailType_LevelUpRewardGold";
constexpr std::string_view MailType_SuperGrandSlamRune = "MailType_SuperGrandSlamRune";
constexpr std::string_view MailType_FirstInstallEventRewardGold = "MailType_FirstInstallEventRewardGold";
constexpr std::string_view MailType_FirstInstallEventRewardGem = "MailType_FirstInstallEventRewardGem";
constexpr std::string_view MailType_FirstInstallEventRewardEquip = "MailType_FirstInstallEventRewardEquip";
constexpr std::string_view MailType_InviteEventRewardGem = "MailType_InviteEventRewardGem";
constexpr std::string_view MailType_CouponRewardGold = "MailType_CouponRewardGold";
constexpr std::string_view MailType_CouponRewardGem = "MailType_CouponRewardGem";
constexpr std::string_view MailType_GuildRaidGuildRewardMisc = "MailType_GuildRaidGuildRewardMisc";
constexpr std::string_view MailType_GuildRaidGuildRewardGold = "MailType_GuildRaidGuildRewardGold";
constexpr std::string_view MailType_GuildRaidBossRewardMisc = "MailType_GuildRaidBossRewardMisc";
constexpr std::string_view MailType_GuildRaidBossRewardGold = "MailType_GuildRaidBossRewardGold";
constexpr std::string_view MailType_GuildRaidExplorationRewardMisc =
    "MailType_GuildRaidExplorationRewardMisc";
constexpr std::string_view MailType_GuildRaidExplorationRewardGold =
    "MailType_GuildRaidExplorationRewardGold";
constexpr std::string_view MailType_AdventPointReward_Gold = "MailType_AdventPointReward_Gold";
constexpr std::string_view MailType_AdventPointReward_Gem = "MailType_AdventPointReward_Gem";
constexpr std::string_view MailType_AdventPointReward_Mileage = "MailType_AdventPointReward_Mileage";
constexpr std::string_view MailType_AdventPointReward_Hero = "MailType_AdventPointReward_Hero";
constexpr std::string_view MailType_AdventPointReward_Item = "MailType_AdventPointReward_Item";
constexpr std::string_view MailType_AdventQuestReward_Gem = "MailType_AdventQuestReward_Gem";
constexpr std::string_view MailType_HeroFirstMaxLevelReward = "MailType_HeroFirstMaxLevel";
constexpr std::string_view MailType_HeroRepeatedMaxLevelReward = "MailType_HeroRepeatedMaxLevel";

constexpr std::string_view MailType_IssueMoneyParam_MoneyType = "moneytype";
constexpr std::string_view MailType_IssueHero_HeroUniqueName = "herouniquename";
constexpr std::string_view MailParameter_Count = "count";
constexpr std::string_view MailParameter_ItemSubCategory = "itemsubcategory";
constexpr std::string_view MailParameter_BaseItemIndex = "baseitemindex";
constexpr std::string_view MailParameter_CashShopProductIndex = "cashshopproductindex";

// --- Nothing here needs those below: to change one changes nothing.

constexpr std::string_view MailType_StageFirstClearGem = "MailType_StageFirstClearGem";
constexpr std::string_view MailType_HeroMaxLevelEventRewardGold = "MailType_HeroMaxLevelEventRewardGold";
constexpr std::string_view MailType_HeroMaxLevelEventRewardGem = "MailType_HeroMaxLevelEventRewardGem";
constexpr std::string_view MailType_HeroMaxLevelEventRewardMileage =
    "MailType_HeroMaxLevelEventRewardMileage";
constexpr std::string_view MailType_HeroMaxLevelEventRewardStamina =
    "MailType_HeroMaxLevelEventRewardStamina";
constexpr std::string_view MailType_HeroMaxLevelEventRewardHero = "MailType_HeroMaxLevelEventRewardHero";
constexpr std::string_view MailType_HeroMaxLevelEventRewardEquip = "MailType_HeroMaxLevelEventRewardEquip";
constexpr std::string_view MailType_GrowthPackageRewardGem = "MailType_GrowthPackageRewardGem";
constexpr std::string_view MailType_GrowthPackageRewardEquip = "MailType_GrowthPackageRewardEquip";
constexpr std::string_view MailType_CollectEventRewardGold = "MailType_CollectEventRewardGold";
constexpr std::string_view MailType_CollectEventRewardGem = "MailType_CollectEventRewardGem";
constexpr std::string_view MailType_CollectEventRewardMileage = "MailType_CollectEventRewardMileage";
constexpr std::string_view MailType_CollectEventRewardStamina = "MailType_CollectEventRewardStamina";
constexpr std::string_view MailType_CollectEventRewardHero = "MailType_CollectEventRewardHero";
constexpr std::string_view MailType_CollectEventRewardEquip = "MailType_CollectEventRewardEquip";
constexpr std::string_view MailType_CollectEventRewardMisc = "MailType_CollectEventRewardMisc";
constexpr std::string_view MailType_D1RetentionReward = "MailType_D1RetentionReward";
constexpr std::string_view MailType_FirstInstallEventRewardMileage =
    "MailType_FirstInstallEventRewardMileage";
constexpr std::string_view MailType_FirstInstallEventRewardStamina =
    "MailType_FirstInstallEventRewardStamina";
constexpr std::string_view MailType_FirstInstallEventRewardHero = "MailType_FirstInstallEventRewardHero";
constexpr std::string_view MailType_InviteEventRewardGold = "MailType_InviteEventRewardGold";
constexpr std::string_view MailType_InviteEventRewardMileage = "MailType_InviteEventRewardMileage";
constexpr std::string_view MailType_InviteEventRewardStamina = "MailType_InviteEventRewardStamina";
constexpr std::string_view MailType_InviteEventRewardHero = "MailType_InviteEventRewardHero";
constexpr std::string_view MailType_InviteEventRewardEquip = "MailType_InviteEventRewardEquip";
constexpr std::string_view MailType_ClearTicketPackageRewardStamina =
    "MailType_ClearTicketPackageRewardStamina";
constexpr std::string_view MailType_AttendRewardGold = "MailType_AttendRewardGold";
constexpr std::string_view MailType_AttendRewardGem = "MailType_AttendRewardGem";
constexpr std::string_view MailType_AttendRewardHonorPoint = "MailType_AttendRewardHonorPoint";
constexpr std::string_view MailType_AttendRewardStamina = "MailType_AttendRewardStamina";
constexpr std::string_view MailType_AttendRewardHero = "MailType_AttendRewardHero";
constexpr std::string_view MailType_AttendRewardItem = "MailType_AttendRewardItem";
constexpr std::string_view MailType_EventAttendRewardGold = "MailType_EventAttendRewardGold";
constexpr std::string_view MailType_EventAttendRewardGem = "MailType_EventAttendRewardGem";
constexpr std::string_view MailType_EventAttendRewardHonorPoint = "MailType_EventAttendRewardHonorPoint";
constexpr std::string_view MailType_EventAttendRewardStamina = "MailType_EventAttendRewardStamina";
constexpr std::string_view MailType_EventAttendRewardHero = "MailType_EventAttendRewardHero";
constexpr std::string_view MailType_EventAttendRewardItem = "MailType_EventAttendRewardItem";
constexpr std::string_view MailType_ComebackAttendRewardGold = "MailType_ComebackAttendRewardGold";
constexpr std::string_view MailType_ComebackAttendRewardGem = "MailType_ComebackAttendRewardGem";
constexpr std::string_view MailType_ComebackAttendRewardHonorPoint =
    "MailType_ComebackAttendRewardHonorPoint";
constexpr std::string_view MailType_ComebackAttendRewardStamina = "MailType_ComebackAttendRewardStamina";
constexpr std::string_view MailType_ComebackAttendRewardHero = "MailType_ComebackAttendRewardHero";
constexpr std::string_view MailType_ComebackAttendRewardItem = "MailType_ComebackAttendRewardItem";
constexpr std::string_view MailType_CouponRewardMileage = "MailType_CouponRewardMileage";
constexpr std::string_view MailType_CouponRewardStamina = "MailType_CouponRewardStamina";
constexpr std::string_view MailType_CouponRewardHero = "MailType_CouponRewardHero";
constexpr std::string_view MailType_CouponRewardEquip = "MailType_CouponRewardEquip";
constexpr std::string_view MailType_CouponRewardConsumable = "MailType_CouponRewardConsumable";
constexpr std::string_view MailType_HeroMaxReinforceLevelReward = "MailType_HeroMaxReinforceLevel";
constexpr std::string_view MailType_IssueMoneyParam_Count = "count";
constexpr std::string_view MailType_IssueMoneyParam_StartHour = "time";
constexpr std::string_view MailSender_System = "";

} // namespace inn::SharedConstants
