// How parties can stand, and what that does for them.
#pragma once

#include "data/heroes/HeroGrowthSpecs.h"
#include "data/tables/SpecMap.h"

#include <string_view>
#include <vector>

namespace inn {

class FormationSpecManager {
public:
    explicit FormationSpecManager(std::string_view table);

    // Null where there is no such formation.
    const FormationSpec* FindByIndex(int index) const { return byID.Find(index); }
    // Where a member stands, 1 to 9; members count from 0. -1 for one that a party does not have.
    static int GetFormationPosition(const FormationSpec& formation, int partyIndex);
    // The first level of each formation, by its id.
    std::vector<int> GetAllFirstFormationID() const;

private:
    SpecLoader<FormationSpec> specs;
    SpecMap<FormationSpec, &FormationSpec::UniqueID> byID{specs, Repeated::IsIgnored};
};

} // namespace inn
