// The game room's slot machine, guests and shop.
#pragma once

#include "data/rooms/ArcadeSpecs.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecLoader.h"
#include "wire/Guests.h"

#include <span>
#include <stdexcept>
#include <string_view>

namespace inn {

template <class Row> class ArcadeTable {
public:
    explicit ArcadeTable(std::string_view table) : specs(table) {}

    std::span<const Row> Rows() const { return specs.Rows(); }
    // By its place in the table, from 0. Throws where there is none.
    const Row& At(int index) const {
        if (const Row* const row = specs.OfLevel(index + 1))
            return *row;
        throw std::out_of_range(specs.Name() + " has no row " + std::to_string(index) + ".");
    }

protected:
    const SpecLoader<Row> specs;
};

// Prizes belong to tables of their own. A draw throws where the table has none.
template <class Row> class ArcadePrizeTable : public ArcadeTable<Row> {
public:
    using ArcadeTable<Row>::ArcadeTable;

protected:
    const Row& Draw(int tableIndex) const { return *PrizesOf(this->specs, tableIndex).SelectRandomItem(); }
};

class ArcadeSlotSpecManager : public ArcadeTable<ArcadeSlotSpec> {
public:
    using ArcadeTable::ArcadeTable;

    // --- Not used by the game yet
    std::span<const ArcadeSlotSpec> ArcadeSlotSpecArray() const { return Rows(); }
};
class ArcadeGuestSpecManager : public ArcadeTable<ArcadeGuestSpec> {
public:
    using ArcadeTable::ArcadeTable;

    // --- Not used by the game yet
    std::span<const ArcadeGuestSpec> ArcadeGuestSpecArray() const { return Rows(); }
};
class ArcadeGuestConditionSpecManager : public ArcadeTable<ArcadeGuestConditionSpec> {
public:
    using ArcadeTable::ArcadeTable;

    // --- Not used by the game yet
    std::span<const ArcadeGuestConditionSpec> ArcadeGuestConditionSpecArray() const { return Rows(); }
};

class ArcadeShopDataSpecManager : public ArcadeTable<ArcadeShopDataSpec> {
public:
    using ArcadeTable::ArcadeTable;

    // Draws the product of the day; its UniqueIndex.
    int DailyShopDataSpecGacha() const {
        return DrawTable(specs.AllWhere(&ArcadeShopDataSpec::IsDailyItem),
                         &ArcadeShopDataSpec::DailyItemFrequency)
            .SelectRandomItem()
            ->UniqueIndex;
    }
};

class ArcadeShopRewardGachaSpecManager : public ArcadePrizeTable<ArcadeShopRewardGachaSpec> {
public:
    using ArcadePrizeTable::ArcadePrizeTable;
    const ArcadeShopRewardGachaSpec& RewardGachaSpec(int tableIndex) const { return Draw(tableIndex); }
};
class ArcadeShopHeroGachaSpecManager : public ArcadePrizeTable<ArcadeShopHeroGachaSpec> {
public:
    using ArcadePrizeTable::ArcadePrizeTable;
    const ArcadeShopHeroGachaSpec& HeroGachaSpec(int tableIndex) const { return Draw(tableIndex); }
};
class ArcadeShopEquipGachaSpecManager : public ArcadePrizeTable<ArcadeShopEquipGachaSpec> {
public:
    using ArcadePrizeTable::ArcadePrizeTable;
    const ArcadeShopEquipGachaSpec& EquipGachaSpec(int tableIndex) const { return Draw(tableIndex); }
};
class ArcadeShopMaterialGachaSpecManager : public ArcadePrizeTable<ArcadeShopMaterialGachaSpec> {
public:
    using ArcadePrizeTable::ArcadePrizeTable;
    const ArcadeShopMaterialGachaSpec& MaterialGachaSpec(int tableIndex) const { return Draw(tableIndex); }
};

} // namespace inn
