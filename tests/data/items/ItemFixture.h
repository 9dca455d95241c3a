// A few items, with all that the tables say about them.
#pragma once

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "tests/data/TableFixture.h"

#include <memory>

namespace inn {

// Writes eight tables and loads them into specs.ItemGenSpec while it is constructed, so a test
// starts with a ready manager. Tests in several files count on the exact numbers and on the order
// of the rows.
class ItemFixture : public TableFixture {
protected:
    static constexpr int sword = 100, rune = 200, relic = 300, powder = 400, championRune = 500;

    ItemFixture() {
        Write("Items",
              "UniqueIndex,ItemCategory,ItemSubCategory,Rarity,MaxStack,MainValueBase,MainValueGrowth,Price,"
              "PriceBonus,UserCreated,OptionType\n"
              "100,Equipment,Weapon,Grade3,,10,2.5,50,5,,Attack\n"
              "200,Rune,AtkRune,Grade3,,0.07,0.003,,,,Attack\n"
              "300,Equipment,AtkRelic,Grade3,,,,,,,Attack\n"
              "400,Material,ReinforcePowder,Grade1,20,1.5,9,,,,Attack\n"
              "500,Rune,DefRune,Grade2,,,,,,true,Defence\n");
        // The second Grade3 row has frequency 0; an item gets its 3 options, and its release price
        // of 100 and 10 for each level, from the first.
        Write("Rarities", "ConfigRarity,Frequency,OptionCount,BaseGoldToRelease,ReinforceCostToRelease\n"
                          "Grade3,1,3,100,10\nGrade3,0,1,7,7\n");
        // Four options weigh 10 each, so draws of 0, 10, 20 and 30 pick them in turn, and the
        // fifth is never drawn. The first two both raise HP and cannot meet on one item.
        Write("Options", "UniqueIndex,OptionType,CreatePlace,Rarity,Frequency,ParamType,ValueMin,ValueMax\n"
                         "1,Attack,Gacha,Grade3,10,HP,100,200\n2,Attack,Gacha,Grade3,10,HP,300,400\n"
                         "3,Attack,Gacha,Grade3,10,Critical,0.1,0.3\n4,Attack,Gacha,Grade3,10,Dodge,1,1\n"
                         "5,Attack,Gacha,Grade3,0,Block,1,1\n");
        // Two recipes share an index; the first one counts.
        Write("Crafts", "RecipeIndex,GoldCost\n100,30\n100,40\n");
        Write("Reinforcements",
              "Type,Rarity,ReinforceLvMin,ReinforceLvMax,GoldCost,Material1,Quantity1,Material2,Quantity2\n"
              "Weapon,Grade3,1,2,100,400,1,401,5\nWeapon,Grade3,3,5,300,400,2,0,0\n"
              "ArcherRelic,Grade3,1,5,900,402,1,0,0\n");
        Write("Modifications", "Rarity,Material1,Quantity1,Material2,Quantity2,Material3,Quantity3,FixCost1,"
                               "FixCost2,FixCost3,IsHonor\nGrade3,7,3,8,0,9,2,10,20,30,false\n");
        // Grade4 and Grade6 have no frequency for crafting, so the factor 9 does not make Grade6
        // the best quality. Grade2 and Grade3 tie at 1.5.
        Write("InnerGrades", "InnerGrade,CraftFrequency,MainValueFactor,FrequencyByCatalystGrade2\n"
                             "Grade1,1,1,0\nGrade2,1,1.5,1\nGrade3,1,1.5,0\nGrade4,0,1.21,0\nGrade6,0,9,0\n");
        Write("Factors", "Index,CraftFrequency,MainValueFactor\n1,1,0.9\n2,1,1.1\n");
        LoadItems();
    }

    // Replaces the manager, optionally with another table of options. Look specs up again
    // afterwards, since this fixture lets go of the former manager.
    void LoadItems(std::string_view options = "Options") {
        specs.ItemGenSpec =
            std::make_shared<ItemGenSpecManager>("Items", "Rarities", options, "Crafts", "Reinforcements",
                                                 "Modifications", "InnerGrades", "Factors");
    }
    const ItemGenSpecManager& Items() const { return *specs.ItemGenSpec; }

    SpecManagers specs;
};

} // namespace inn
