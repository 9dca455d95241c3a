// What a hero's character is like, what its growth costs, and how parties stand.
#pragma once

#include "data/MaterialColumns.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

struct HeroPersonalitySpec {
    Text UniqueName;
    Text UiDescId;
    int GamblingGold = 0;
    int ShopMaxGold = 0, ShopMaxValue = 0;
};

struct HeroEvolutionColumns {
    inn::HeroGrade HeroGrade{};
    int EvolutionLevel = 0;
    ClassType HeroClassType{};
    int GoldCost = 0;
};

struct HeroEvolutionSpec : HeroEvolutionColumns, MaterialCosts {};

struct HeroReinforceColumns {
    inn::HeroGrade HeroGrade{};
    ClassType HeroClassType{};
    int ReinforceLvMin = 0, ReinforceLvMax = 0; // both included
};

struct HeroReinforceSpec : HeroReinforceColumns, MaterialCosts {};

struct SkillLevelUpSpec {
    inn::HeroGrade HeroGrade{};
    int SkillLevel = 0;
    int GoldCost = 0;
};

struct FormationColumns {
    int UniqueID = 0;
    Text UIName;
    int GoldCost = 0;
    int Lv = 0;
    // Where members 1 to 5 stand, 1 to 9.
    int PositionNumber1 = 0, PositionNumber2 = 0, PositionNumber3 = 0;
    int PositionNumber4 = 0, PositionNumber5 = 0;
    int Passive1 = 0, Passive2 = 0;
};

struct FormationSpec : FormationColumns {
    std::vector<int> PositionNumbers;
    std::vector<int> PassiveSkillIDs;
};

// --- Not used by the game yet

// An opponent for the arena that stands in for a player.
struct ArenaDummySpecData {
    Text UserName;
    int FormationID = 0;
    int HeroLevel = 0;
    Text HeroUniqueName01, HeroUniqueName02, HeroUniqueName03, HeroUniqueName04, HeroUniqueName05;
    HeroGrade HonorArenaGrade{};
};

} // namespace inn
