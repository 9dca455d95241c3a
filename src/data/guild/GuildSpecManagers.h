// What guilds can become: their levels, attendance, floors and shop.
#pragma once

#include "data/guild/GuildSpecs.h"
#include "data/tables/SpecMap.h"
#include "data/tables/SpecOfLevel.h"

#include <span>
#include <string_view>
#include <vector>

namespace inn {

class GuildLevelSpecManager : public SpecInOrderOfLevel<GuildLevelSpec> {
public:
    using SpecInOrderOfLevel::SpecInOrderOfLevel;

    // -1 for the last level.
    int ExpToNextLevel(int level) const {
        const GuildLevelSpec* const next = Find(level + 1);
        return next ? next->Exp : -1;
    }
};

class GuildAttendSpecManager {
public:
    explicit GuildAttendSpecManager(std::string_view table) : specs(table) {}

    std::span<const GuildAttendSpec> GetAllSpec() const { return specs.Rows(); }
    // What the members of a guild can earn, by how many of them it takes.
    std::vector<const GuildAttendSpec*> FindByLevel(int guildLevel) const;
    // What so many have earned; null where they are too few.
    const GuildAttendSpec* Find(int guildLevel, int memberCount) const;

private:
    SpecLoader<GuildAttendSpec> specs;
};

// The floors of the guild's house, level by level.
class GuildReinforceSpecManager {
public:
    GuildReinforceSpecManager(std::string_view floors, std::string_view accelerations)
        : floors(floors), accelerations(accelerations) {}

    // Null where there is no such level.
    const GuildReinforceSpec* FindByFloorTypeAndLevel(GuildFloorType type, int level) const {
        return byLevel.Find(type, level);
    }
    std::vector<const GuildReinforceSpec*> FindByFloorType(GuildFloorType type) const;
    std::vector<GuildFloorType> AllFloorTypes() const;

    // In guild points, for the level after this one; 0 for the last.
    int GetReinforceCost(const GuildReinforceSpec& floor) const;

    // --- Not used by the game yet
    const GuildReinforceSpec* FindByUniqueIndex(int index) const { return byID.Find(index); }
    // What it takes to hasten the work once more. The last price stays.
    const GuildReinforceAccelerateSpec* GetAccelSpec(int currentCount) const;

private:
    using Floor = GuildReinforceSpec;
    using Acceleration = GuildReinforceAccelerateSpec;

    SpecLoader<Floor> floors;
    SpecMap<Floor, &Floor::UniqueID> byID{floors, Repeated::IsIgnored};
    SpecMap<Floor, &Floor::GuildFloorType, &Floor::Level> byLevel{floors, Repeated::IsIgnored};
    SpecLoader<Acceleration> accelerations;
    SpecMap<Acceleration, &Acceleration::Count> byCount{accelerations, Repeated::IsIgnored};
};

class GuildShopSpecManager {
public:
    GuildShopSpecManager(std::string_view products, std::string_view draws)
        : products(products), draws(draws) {}

    // In the order in which they are shown.
    std::vector<const GuildShopSpec*> GetAllList() const;
    // Null where there is no such product.
    const GuildShopSpec* GetProduct(int uniqueIndex) const { return byIndex.Find(uniqueIndex); }
    // Draws what a product gives. Throws where there is no such product, or nothing to draw.
    int GetGachaID(int uniqueIndex) const;

private:
    SpecLoader<GuildShopSpec> products;
    SpecMap<GuildShopSpec, &GuildShopSpec::UniqueIndex> byIndex{products, Repeated::Fails};
    SpecLoader<GuildShopGachaSpec> draws;
};

} // namespace inn
