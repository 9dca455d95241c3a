/*
 * Checks the texts that the player reads: lookup by key with other languages to fall back on,
 * greetings with the player's name, lines for passive skills and the messages used by code. The
 * text managers ask specs.Reader for the language at each lookup, so it can change after loading.
 * ConstString is filled when its manager is built and changes when that is told to reload.
 */
#include "data/SpecManagers.h"
#include "data/skills/SkillSpecs.h"
#include "data/texts/ConstString.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

class TextsTest : public TableFixture {
protected:
    SpecManagers specs;
};

TEST_F(TextsTest, FallBackToAnotherLanguageWhereOneIsMissing) {
    Write("LangSpecMenu", "Korean,English,Spanish,UniqueName\n빵,bread,pan,Bread\n국,soup,,Soup\n차,,,Tea\n"
                          "밥,rice,arroz,Bread\n");
    const LangSpecManager texts("LangSpecMenu");
    const ItemNameLangSpecManager items("LangSpecMenu");
    // Twice because both managers load the table. The first Bread stays: Spanish gives pan, not
    // arroz.
    EXPECT_THAT(TakeLog(), testing::Contains("Error [LangSpecMenu] Duplicated Row name : 'Bread'").Times(2));

    // Text goes from the chosen language to English and then to Korean, while ItemName goes
    // straight to Korean: Soup in Spanish is "soup" for one and "국" for the other. Japanese has no
    // column at all and falls back likewise. An unknown key gives an empty text.
    const struct {
        LanguageType Language;
        const char* Key;
        const char* Text;
        const char* ItemName;
    } cases[] = {
        {LanguageType::Spanish, "Bread", "pan", "pan"},   {LanguageType::Spanish, "Soup", "soup", "국"},
        {LanguageType::Spanish, "Tea", "차", "차"},       {LanguageType::English, "Tea", "차", "차"},
        {LanguageType::Japanese, "Bread", "bread", "빵"}, {LanguageType::Korean, "Soup", "국", "국"},
        {LanguageType::Korean, "Wine", "", ""},
    };
    for (const auto& [language, key, text, itemName] : cases) {
        specs.Reader.Language = language;
        EXPECT_EQ(texts.FindByName(key), text) << key;
        EXPECT_EQ(items.FindByName(key), itemName) << key;
    }
}

TEST_F(TextsTest, NameTheContentOfRowsWithoutAKey) {
    Write("LangSpecMenu", "UniqueName,Korean\n,빵\nSoup,국\n");
    EXPECT_TRUE(LangSpecManager("LangSpecMenu").Contains("Soup"));
    // The content is logged because the row has no key to find it by. Loading goes on, and Soup is
    // there.
    EXPECT_THAT(TakeLog(), testing::Contains("Error name lang spec UniqueName is Null! Korean Content : 빵"));
}

TEST_F(TextsTest, GreetThePlayerByName) {
    Write("LangSpecGreetings", "UniqueName,English\nHello,%USERID%! Is it you\\c %USERID%?\n");
    Write("LangSpecNothing", "UniqueName,English\n");
    // A name that is itself the placeholder must be put in once and not replaced again.
    specs.Reader.UserName = "%USERID%";
    EXPECT_EQ(LangSpecManager("LangSpecGreetings").FindRandomly(),
              "[32FF00]%USERID%[-]! Is it you, [32FF00]%USERID%[-]?");
    EXPECT_EQ(LangSpecManager("LangSpecNothing").FindRandomly(), "");
}

TEST_F(TextsTest, SayWhatAPassiveSkillRaises) {
    Write("LangSpecStat_Data",
          "ParamType,English\nManaGain,Mana\nManaMax,Most mana\nExploration_AddItem,Finds\nSumAtk,Attack\n");
    const StatNameLangSpecManager names("LangSpecStat_Data");
    // Cut, not rounded: 12.7 shows as 12.
    EXPECT_EQ(names.GetStringOfPassiveSkill({.CreateMana = 12.7f}, false), "Mana +12");
    EXPECT_EQ(names.GetStringOfPassiveSkill({.MaxMana = 50}, false), "Most mana +50");
    EXPECT_EQ(names.GetStringOfPassiveSkill({.FindBonusRate = 0.25f}, true), "Finds [6692FF]+25%[-]");
    // With both attacks set the line goes by SumAtk and shows the 0.125 of Attack. Attack alone
    // does not take that text and throws here.
    EXPECT_EQ(names.GetStringOfPassiveSkill({.Attack = 0.125f, .M_Attack = 0.1f}, false), "Attack +12.5%");
    EXPECT_THROW(names.GetStringOfPassiveSkill({.Attack = 0.1f}, false), std::runtime_error);
}

TEST_F(TextsTest, ChangeAllMessagesWithTheLanguage) {
    std::string table = "UniqueName,Korean,English\n";
// The included list calls MESSAGE for each message, so the table gets a row for each and grows
// with the list.
#define MESSAGE(Key) table += #Key ",한," #Key "!\n";
#include "data/texts/ConstString.def"
#undef MESSAGE
    Write("ConstString_Data", table);
    ConstStringDataSpecManager messages("ConstString_Data");
    EXPECT_EQ(ConstString.Confirm, "Confirm!");
    messages.Reload(LanguageType::Korean);
    EXPECT_EQ(ConstString.Confirm, "한");
    // The table has no Indonesian column, so the messages come in English.
    messages.Reload(LanguageType::Indonesian);
    EXPECT_EQ(ConstString.Cancel, "Cancel!");

    Write("ConstString_Less", "UniqueName,English\nConfirm,Yes\n");
    EXPECT_THROW(ConstStringDataSpecManager("ConstString_Less"), std::runtime_error);
}

} // namespace inn
