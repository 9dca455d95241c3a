// Five materials and how many of each, as the tables of recipes and costs name them. A row with fewer
// leaves the others 0.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

struct MaterialColumns {
    int Material1 = 0, Quantity1 = 0;
    int Material2 = 0, Quantity2 = 0;
    int Material3 = 0, Quantity3 = 0;
    int Material4 = 0, Quantity4 = 0;
    int Material5 = 0, Quantity5 = 0;

    // All five, always.
    std::vector<int> AllMaterials() const { return {Material1, Material2, Material3, Material4, Material5}; }
    std::vector<int> AllQuantities() const { return {Quantity1, Quantity2, Quantity3, Quantity4, Quantity5}; }
};

// Adds so many of each material to what is needed in all.
inline void AddMaterials(Map<int, int>& needed, const std::vector<int>& materials,
                         const std::vector<int>& quantities) {
    for (std::size_t at = 0; at < materials.size(); ++at)
        needed[materials[at]] += quantities.at(at);
}

// The same as lists. A row's manager fills them while it is made.
struct MaterialCosts : MaterialColumns {
    std::vector<int> Materials;
    std::vector<int> Quantitiies;

    void FillLists() {
        Materials = AllMaterials();
        Quantitiies = AllQuantities();
    }
};

} // namespace inn
