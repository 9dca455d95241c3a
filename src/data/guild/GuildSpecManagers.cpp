/*
 * Answers questions about guild tables by filtering rows and then sorting the pointers to them.
 * The sorts are stable, so rows with equal keys keep their order in the table. The lists are built
 * anew on each call, and the single lookups build on the lists or on the maps set up in the
 * header.
 */
#include "data/guild/GuildSpecManagers.h"

#include "data/tables/SpecDraws.h"

#include <algorithm>

namespace inn {

std::vector<const GuildAttendSpec*> GuildAttendSpecManager::FindByLevel(int guildLevel) const {
    auto rewards =
        specs.AllWhere([=](const GuildAttendSpec& reward) { return reward.GuildLevel == guildLevel; });
    std::ranges::stable_sort(rewards, {}, &GuildAttendSpec::AttendCheckedMembers);
    return rewards;
}

const GuildAttendSpec* GuildAttendSpecManager::Find(int guildLevel, int memberCount) const {
    const auto rewards = FindByLevel(guildLevel);
    // Finds the first reward that needs more members than there are; the one before it is the
    // highest reached. With rewards at 5, 10 and 20, 12 members stop at 20 and get the one for 10,
    // while 4 stop at the first and get null. An empty list gives null too. This relies on the
    // sorting in FindByLevel.
    const auto tooMany =
        std::ranges::upper_bound(rewards, memberCount, {}, &GuildAttendSpec::AttendCheckedMembers);
    return tooMany == rewards.begin() ? nullptr : *std::prev(tooMany);
}

std::vector<const GuildReinforceSpec*> GuildReinforceSpecManager::FindByFloorType(GuildFloorType type) const {
    auto levels = floors.AllWhere([type](const Floor& floor) { return floor.GuildFloorType == type; });
    std::ranges::stable_sort(levels, {}, &Floor::Level);
    return levels;
}

std::vector<GuildFloorType> GuildReinforceSpecManager::AllFloorTypes() const {
    std::vector<GuildFloorType> types;
    for (const Floor& floor : floors.Rows()) {
        // Taking only the rows of level 1 names each floor type once, in table order, provided
        // that each has exactly one such row.
        if (floor.Level == 1)
            types.push_back(floor.GuildFloorType);
    }
    return types;
}

int GuildReinforceSpecManager::GetReinforceCost(const GuildReinforceSpec& floor) const {
    // A row holds the price of reaching its own level, so the price of going on is in the next
    // level's row.
    const Floor* const next = FindByFloorTypeAndLevel(floor.GuildFloorType, floor.Level + 1);
    return next ? next->ReinforceGuildPointCost : 0;
}

const GuildReinforceAccelerateSpec* GuildReinforceSpecManager::GetAccelSpec(int currentCount) const {
    int last = 0;
    for (const Acceleration& acceleration : accelerations.Rows())
        last = std::max(last, acceleration.Count);
    // The price wanted is that of the next time, capped at the highest Count in the table. With
    // rows 1 to 5, a count of 2 looks up 3, and 5 or 9 both look up 5.
    return byCount.Find(std::min(currentCount + 1, last));
}

std::vector<const GuildShopSpec*> GuildShopSpecManager::GetAllList() const {
    auto list = products.GetAllSpecList();
    std::ranges::stable_sort(list, {}, &GuildShopSpec::SortNumber);
    return list;
}

int GuildShopSpecManager::GetGachaID(int uniqueIndex) const {
    // The product is looked up once, as the lambda is made, and not for each row of draws.
    const auto ofProduct = [id = byIndex.At(uniqueIndex).GachaID](const GuildShopGachaSpec& draw) {
        return draw.GachaID == id;
    };
    // GachaFrequency is the weight of each row, so a row with 30 is drawn three times as often as
    // one with 10.
    return DrawTable(draws.AllWhere(ofProduct), &GuildShopGachaSpec::GachaFrequency)
        .SelectRandomItem()
        ->GachaGroupID;
}

} // namespace inn
