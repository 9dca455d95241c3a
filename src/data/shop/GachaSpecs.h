// How likely each group of heroes and of equipment is to be drawn. HeroSpec and ItemGenBaseSpec name the
// group that they belong to.
#pragma once

namespace inn {

struct GachaHeroSpec {
    int HeroGachaID = 0;
    int NormalGachaFrequency = 0, EventGachaFrequency = 0;
};

struct GachaEquipSpec {
    int EquipGachaID = 0;
    int NormalGachaFrequency = 0, EventGachaFrequency = 0;
};

} // namespace inn
