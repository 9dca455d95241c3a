// Five materials and how many of each, as the tables of recipes and costs name them. A row with fewer
// leaves the others 0.
#pragma once

#include <vector>

namespace inn {

struct MaterialColumns {
    int Material1 = 0, Quantity1 = 0;
    int Material2 = 0, Quantity2 = 0;
    int Material3 = 0, Quantity3 = 0;
    int Material4 = 0, Quantity4 = 0;
    int Material5 = 0, Quantity5 = 0;
};

// The same as lists, always of five.
struct MaterialCosts : MaterialColumns {
    std::vector<int> Materials;
    std::vector<int> Quantitiies;
};

} // namespace inn
