/*
 * Puts the word for an item's inner grade into its name. The word comes from specs.ItemKindLang
 * under MainValueFactor_ and the grade's number: with a {0} it takes the name in, without one it
 * goes in front.
 */
#include "data/items/ItemInstance.h"
#include "data/texts/LangSpecManager.h"
#include "tests/data/items/ItemFixture.h"

#include <gtest/gtest.h>

namespace inn {

using ItemNamesTest = ItemFixture;

TEST_F(ItemNamesTest, TellTheQualityOrTheChampion) {
    Write("Names", "UniqueName,English\nSword,Sword\nRune,Rune of {0}{1}\n");
    Write("Kinds", "UniqueName,English\nMainValueFactor_4,{0} of Old\nMainValueFactor_6,Perfect\n");
    const ItemNameLangSpecManager names("Names");
    specs.ItemKindLang = std::make_shared<LangSpecManager>("Kinds");

    const auto nameOf = [&](const char* name, int index, ItemInnerGrade grade) {
        const auto item = ItemInstance::Unpack(
            {.BaseItemIndex = index, .InnerGrade = grade, .SuperGrandSlammerName = "Ann"});
        return names.FindByName(name, item.get());
    };
    EXPECT_EQ(nameOf("Sword", sword, ItemInnerGrade::Grade6), "Perfect Sword");
    EXPECT_EQ(nameOf("Sword", sword, ItemInnerGrade::Grade4), "Sword of Old");
    // Powder shows no quality, though its grade is the same.
    EXPECT_EQ(nameOf("Sword", powder, ItemInnerGrade::Grade6), "Sword");
    EXPECT_EQ(nameOf("Sword", 1, ItemInnerGrade::Grade6), "Sword"); // of no known kind
    // The champion's name fills {0}. No grade is added, and {1} stays as it is.
    EXPECT_EQ(nameOf("Rune", championRune, ItemInnerGrade::Grade6), "Rune of Ann{1}");
    EXPECT_EQ(names.FindByName("Sword", nullptr), "Sword");
}

} // namespace inn
