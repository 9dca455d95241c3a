// Every item of the game, and the quality and options it can have.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

// A kind of item.
struct ItemGenBaseSpec {
    static constexpr int InvalidIndex = 0; // no item

    int UniqueIndex = 0;
    Text UiNameId;
    inn::ItemCategory ItemCategory{};
    inn::ItemSubCategory ItemSubCategory{};
    ClassType UseClass1{};
    ClassType UseClass2{};
    Text IconName, IconName2;
    inn::Rarity Rarity{};
    int EquipGachaID = 0, MimicGachaID = 0, MaterialGachaID = 0; // the draws it can come out of
    int MaxStack = 1;
    ItemMainValueType MainValueType{};
    float MainValueBase = 0, MainValueGrowth = 0; // as new, and for each level of reinforcement
    Text UseType;
    int UseValueCount = 0, UseValue0 = 0, UseValue1 = 0;
    int Price = 0, PriceBonus = 0;
    ItemOptionType OptionType{};
    int FixedOption = 0;
    Text UsePlace;
    int DisassembleBonusDropSetId = 0;
    int HasPassiveID = 0;
    ItemQuestType QuestType{};
    bool UserCreated = false;
    bool IsHonor = false; // has options and costs of its own
};

// How many options an item of a rarity gets, and what it costs to free them.
struct ItemGenRarityConfigSpec {
    Rarity ConfigRarity{};
    int Frequency = 0;
    int OptionCount = 0;
    int BaseGoldToRelease = 0, ReinforceCostToRelease = 0;
};

struct ItemGenOptionSpec {
    static constexpr int InvalidOptionIndex = 0; // an empty place

    int UniqueIndex = 0;
    ItemOptionType OptionType{};
    ItemSourceType CreatePlace{};
    inn::Rarity Rarity{}; // of the items that can have it
    int Frequency = 0;
    inn::ParamType ParamType{}; // no item has two options for the same value
    float ValueMin = 0, ValueMax = 0;
    Text UiDescriptionId;
    bool IsHonor = false, IsRuneOnly = false, IsMainEquipOnly = false;
};

// Quality, which makes the main value larger or smaller.
struct ItemGenInnerGradeSpec {
    ItemInnerGrade InnerGrade{};
    int Frequency = 0;
    int CraftFrequency = 0;
    float MainValueFactor = 0;
    int FrequencyByCatalystGrade1 = 0, FrequencyByCatalystGrade2 = 0;
    int FrequencyByCatalystGrade3 = 0, FrequencyByCatalystGrade4 = 0;
    int FrequencyByCatalystGrade5 = 0;
};

struct ItemMainValueFactorSpec {
    int Index = 0;
    int CraftFrequency = 0;
    float MainValueFactor = 0;
};

// --- Not used by the game yet

struct ItemGenEquipmentSetColumns {
    static constexpr int InvalidSetIndex = 0;
    static constexpr int SetOptionCount = 3;

    int UniqueIndex = 0;
    Text UiName;
    int Option1 = 0, Option2 = 0, Option3 = 0;
};

struct ItemGenEquipmentSetSpec : ItemGenEquipmentSetColumns {
    std::vector<int> SetOptionIdList;
};

} // namespace inn
