// A saved line-up: a formation, the heroes on its cells, and a name. FormationDataManager keeps it; the
// editor and the selection windows change it in place before they tell the server.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <cstdint>
#include <memory>

namespace inn {

class HeroData;
struct FormationSpec;

class Party {
public:
    // By cell of the grid, 1 to 9; infinite parties have their reserves at 10 to 19.
    using HeroMap = Map<int, std::shared_ptr<HeroData>>;

    static constexpr int FirstReserve = 10, MostWithReserves = 15;

    Party(std::int64_t instanceID, HeroMap heroList, int formationSpecID, Text partyName);

    std::int64_t InstanceID; // 0 until the server knows it
    int SpecID;
    HeroMap Heroes; // shared with whoever gave it
    Text UserDefinedName;

    const FormationSpec* Spec() const; // null where the table has no such formation
    Map<int, std::int64_t> HeroInstanceIDs() const;
    bool Holds(const HeroData& hero) const;
    bool IsReserve(const HeroData& hero) const;
    bool HasStarter() const; // anybody on the grid

    void SetSpecID(int id) { SpecID = id; }
    void SetHeroes(HeroMap heroes); // a missing map empties the present one in place
    // As the roster has them now. Those that it lacks are left out.
    void SetHeroInstanceIDs(const Map<int, std::int64_t>& ids);
};

} // namespace inn
