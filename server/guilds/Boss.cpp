/*
 * Keeps the fight against a guild's boss: strikes add to the members' shares, and the shares
 * decide places and prizes. The life that is left isn't stored, but worked out as the full life
 * less the sum of the shares. StrikeBoss keeps the shares sorted by damage, and RankedFighters and
 * PayFighters rely on that order. The strike that takes the last life ends the fight and pays at
 * once.
 */
#include "server/guilds/Boss.h"

#include "data/SpecManagers.h"
#include "data/constants/MailTypes.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "server/game/Refuse.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/Lending.h"
#include "server/guilds/RaidLadder.h"
#include "server/rules/Draws.h"
#include "server/rules/Mail.h"

namespace inn::server {

int BossStageOf(const Guild& guild) {
    // Relies on the order of the phases in their enumeration. A fallen boss still has its stage,
    // which PayFighters needs after StrikeBoss has set Eliminated.
    return guild.Raid.Phase >= RaidPhase::Summoned ? AreaOf(guild).GuildRaidStageIndex : 0;
}

std::int64_t BossDamage(const Guild& guild) {
    std::int64_t damage = 0;
    for (const RaidFighter& fighter : guild.Raid.Fighters)
        damage += fighter.Damage;
    return damage;
}

List<GuildRaidRankerShortProfile> RankedFighters(const Guild& guild) {
    List<GuildRaidRankerShortProfile> ranking = Empty;
    // The place is the number of fighters added before, so the first one gets 0.
    for (const RaidFighter& each : guild.Raid.Fighters)
        ranking.Add({each.Mascot, ranking.Count(), each.UserID, each.UserName,
                     CommonCalculator::CalculateGuildRaidDungeonScore(each.Damage)});
    return ranking;
}

double StrikeBoss(World& world, Guild& guild, const Account& member, std::int64_t damage) {
    GuildRaidState& raid = guild.Raid;
    const std::int64_t lifeLeft = CommonCalculator::GuildRaidBossLife(BossStageOf(guild)) - BossDamage(guild);
    // With 100 life left, a strike of 300 counts as 100. The equality with lifeLeft further down
    // therefore tells the killing blow.
    damage = std::min(damage, lifeLeft);
    if (damage <= 0)
        return 0;

    if (!FindShare(raid.Fighters, member.Info.userId))
        raid.Fighters.Add({.UserID = member.Info.userId});
    RaidFighter& fighter = *FindShare(raid.Fighters, member.Info.userId);
    fighter.UserName = member.Info.name;
    fighter.Mascot = member.Info.AccountMascot.Copy();
    fighter.Damage += damage;
    // Equal damage keeps the earlier order. Sorting moves the shares, so `fighter` may mean
    // somebody else from here on.
    std::ranges::stable_sort(raid.Fighters.Edit(), std::greater(), &RaidFighter::Damage);

    const double score = CommonCalculator::CalculateGuildRaidDungeonScore(damage);
    AddRaidScore(world, guild, BossStageOf(guild), score);
    if (damage == lifeLeft) {
        raid.Phase = RaidPhase::Eliminated;
        raid.EliminatedTime = UTCDateTime::Now();
        PayFighters(world, guild);
    }
    return score;
}

void PayFighters(World& world, Guild& guild) {
    const auto ranking = RankedFighters(guild);
    for (const GuildRaidRankerShortProfile& ranker : ranking) {
        Account* const account = PlayingMember(world, guild, ranker.UserID);
        const GuildRaidRewardSpec* const reward = Specs().GuildRaidSpecManager->TryGetBattleRewardFromRank(
            ranker.Rank, ranking.Count(), BossStageOf(guild));
        // Whoever is skipped still holds a place, so nobody behind moves up and the count given to
        // the reward table stays the same.
        if (!account || !reward)
            continue;
        Player fighter{world, *account};
        SendMail(fighter, SharedConstants::MailType_GuildRaidBossRewardGold,
                 Enclosure::Money(MoneyTypes::Gold, reward->GoldReward));
        SendRaidPrizes(fighter, SharedConstants::MailType_GuildRaidBossRewardMisc, *reward);
    }
}

void SendRaidPrizes(Player& member, std::string_view mailType, const GuildRaidRewardColumns& reward) {
    if (reward.RewardType != GuildRaidRewardType::RewardGacha)
        return;
    for (int drawn = 0; drawn < reward.RewardAmount; ++drawn) {
        const auto& prize =
            Need(Need(Specs().GuildRaidSpecManager).SelectRandomRewardGacha(reward.RewardGachaTableIndex));
        const ItemInfo item = DrawItem(&ItemGenBaseSpec::EquipGachaID, prize.EquipGachaID);
        SendMail(member, mailType, Enclosure::Items(item.BaseItemIndex));
    }
}

} // namespace inn::server
