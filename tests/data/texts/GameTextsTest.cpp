// What the game's own tables say to the player. A key without a text shows as an empty label and
// nothing else, so these follow every table to its texts.
#include "data/SpecManagers.h"
#include "data/SpecOrder.h"
#include "data/tables/JsonSpecLoader.h"
#include "data/tables/TableTexts.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "engine/records/Derive.h"
#include "tests/support/EngineFixture.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Levels.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <regex>
#include <set>
#include <sstream>

namespace inn {

// The keys in a row of "MailTemplate" or "ChatMessageTemplate".
struct TemplateKeys {
    Text ActionText, MessageTemplateName;
};

} // namespace inn

DESCRIBE(inn::TemplateKeys);

namespace inn {

namespace {

using Line = std::vector<std::string>;

// Splits at each comma and keeps empty cells: "a,,b" gives three and "a," gives two. Unlike
// SpecLoader it neither trims nor turns \c into a comma, so the tests below see the raw text.
Line Cells(const std::string& line) {
    // Starts with one empty cell, so that back() is valid from the first character on. An empty
    // line thus gives one empty cell.
    Line cells{""};
    for (const char c : line)
        c == ',' ? (void)cells.emplace_back() : cells.back().push_back(c);
    return cells;
}

// A table as raw cells, without the defaults and conversions of SpecLoader. Column reads Lines[0],
// so the text must have a title line.
struct Table {
    std::vector<Line> Lines; // the titles first

    explicit Table(std::string_view name) {
        // The stream takes its own copy of the text, so nothing has to keep the loaded one alive.
        std::istringstream text(*LoadTableText(name));
        // getline cuts at the line feed alone. A carriage return would stay in the last cell of
        // its line and spoil the last title.
        for (std::string line; std::getline(text, line);)
            Lines.push_back(Cells(line));
    }
    // All that a column holds, without what stands for nothing.
    std::set<std::string> Column(const std::string& title) const {
        std::set<std::string> values;
        // A title that is not found gives the number of columns. The loop then does not run and
        // the set stays empty, so a column named in a test must match its title exactly to be
        // checked.
        const auto place = std::ranges::find(Lines[0], title) - Lines[0].begin();
        for (std::size_t row = 1; row < Lines.size() && place < std::ssize(Lines[0]); row++)
            values.insert(Lines[row][place]);
        for (const char* nothing : {"", "None", "NONE"})
            values.erase(nothing);
        return values;
    }
};

// The names of an enumeration's members, less those given. The type is deduced from the list, or
// stated where there is no list.
template <class T> std::set<std::string> NamesOf(std::initializer_list<T> without = {}) {
    std::set<std::string> names;
    for (const auto& member : InfoOf<T>().Members())
        names.emplace(member.Name);
    // Works by name: ToText has to give the same name that Members lists for the value.
    for (const T member : without)
        names.erase(engine::ToText(member));
    return names;
}

bool IsTextTable(std::string_view name) { return name.starts_with("LangSpec") || name == "ConstString_Data"; }

// What code fills in and what colours it, in the order of the alphabet: other languages order differently.
std::string PlacesIn(const std::string& text) {
    // Group 1 is what stands before a colon in braces, so {0:N0} and {0} count as the same place
    // and a language may format its numbers differently. The other half matches colours such as
    // [FF0000] and their end, [-].
    static const std::regex place(R"(\{([^}:]*)[^}]*\}|\[(-|[0-9A-Fa-f]{6})\])");
    // Sorted, but with repeats kept: a text that uses {0} twice needs it twice in each language.
    // "[FF0000]{1}{0}[-]" comes out as "[-][FF0000]{0}{1}".
    std::multiset<std::string> places;
    for (std::sregex_iterator found(text.begin(), text.end(), place), end; found != end; ++found)
        places.insert((*found)[0].str().front() == '{' ? "{" + (*found)[1].str() + "}" : found->str());
    // Joined into one string, so that a failed comparison prints both lists readably.
    std::string all;
    for (const std::string& one : places)
        all += one;
    return all;
}

} // namespace

// Built on EngineFixture and writing no tables of its own, so the tests read the game's tables
// under their real names.
class GameTexts : public EngineFixture {
protected:
    SpecManagers specs;
};

// Gathers, for each table of texts, the keys that other tables and enumerations ask of it, then
// compares them with the keys it has. A new column that holds keys must be added to the list here
// to be checked.
TEST_F(GameTexts, HaveOneForEveryKey) {
    // Each entry names a table of texts, a table that refers to it and the columns that hold the
    // keys. Several entries may share one table of texts: their keys are joined.
    const struct {
        const char* Texts;
        const char* Table;
        std::vector<const char*> Columns;
    } keys[] = {
        {"LangSpecAdvent_Data",
         "AdventSpec_Data",
         {"PreparatoryIconName", "AdventIconName", "AdventStanceIconName", "AdventMapName"}},
        {"LangSpecAdvent_Data", "AdventSpec_DungeonQuest", {"UiTitleID", "UiNameID", "RequestDescriptionID"}},
        {"LangSpecArcadeShop_Data", "ArcadeShopSpec_Data", {"UiNameID", "UiNameSubTextID"}},
        {"LangSpecAttendUiName_Data", "AttendSpec_Comeback", {"UiName"}},
        {"LangSpecAttendUiName_Data", "AttendSpec_Data", {"UiName"}},
        {"LangSpecAttendUiName_Data", "AttendSpec_Event", {"UiName"}},
        {"LangSpecCashShop_Data", "CashshopSpec_CashShop", {"UiNameID", "UiNameSubTextID"}},
        {"LangSpecCashShop_Data",
         "CashshopSpec_Package",
         {"PackageDescLine0", "PackageDescLine1", "PackageDescLine2"}},
        {"LangSpecEventReward_Data", "EventRewardSpec_Data", {"UiConditionID"}},
        {"LangSpecFormationUiName_Data", "FormationSpec_Data", {"UIName"}},
        {"LangSpecGuildRaid_Data",
         "GuildExplorationSpec_Data",
         {"UiNameId", "UiSubNameId", "MonsterDescriptionID", "RewardDescriptionID"}},
        {"LangSpecGuildReinforce_Data",
         "GuildReinforceSpec_Data",
         {"GuildFloorType", "ReinforceDescriptionID", "ReinforceStringFormatID"}},
        {"LangSpecGuildShop_Data", "GuildShopSpec_Data", {"TitleNameID", "UiNameID", "UiNameSubTextID"}},
        {"LangSpecHeroClassTypeDescription_Data", "HeroSpec_Data", {"HeroClassType"}},
        {"LangSpecHeroClassType_Data", "HeroSpec_Data", {"HeroClassType"}},
        {"LangSpecHeroDesc_Data", "HeroSpec_Data", {"UiDescriptionId"}},
        {"LangSpecHeroName_Data", "HeroSpec_Data", {"UiNameId", "UniqueName"}},
        {"LangSpecHeroName_Data", "StoryScriptSpec_Data", {"HeroNameLangId"}},
        {"LangSpecHeroPersonalityDesc_Data", "HeroSpec_Personality", {"UiDescId"}},
        {"LangSpecHeroPersonalityName_Data", "SpeechSpec_Data", {"Personality"}}, // monsters do not speak
        {"LangSpecInfiniteShop_Data", "InfiniteShopSpec_Data", {"UiNameID", "UiNameSubTextID"}},
        {"LangSpecInformation_Data", "LevelActorSpec_Data", {"MoreInfoUiId"}},
        {"LangSpecInnManagement_Data",
         "InnManagementSpec_Data",
         {"ClassNameId", "NextLevelStrUniqueName", "FloorInfoStrUniqueName1", "FloorInfoStrUniqueName2"}},
        {"LangSpecIntro_Data", "IntroSceneSpec_Data", {"SceneText"}},
        {"LangSpecItemName_Data", "ItemGenSpec_BaseItem", {"UiNameId"}},
        {"LangSpecLevelActorName_Data", "LevelActorSpec_Data", {"UiId"}},
        {"LangSpecLocation_Data", "ExplorationSpec_Data", {"UiNameId", "UiSubNameId"}},
        {"LangSpecLocation_Data", "ItemGenSpec_BaseItem", {"UsePlace"}},
        {"LangSpecLocation_Data", "StageSpec_Scenario", {"DungeonUiNameId"}},
        {"LangSpecMenuCategory_Data", "MenuSpec_Category", {"UiNameId"}},
        {"LangSpecMenuItem_Data", "MenuSpec_Item", {"UiNameId"}},
        {"LangSpecMercenaryBroker_Data",
         "MercenaryBrokerSpec_Data",
         {"UITitleName", "UIClientName", "UIClientSpeech"}},
        {"LangSpecNoticeTitle_Data", "NoticeSpec_Data", {"UiTitleNameID"}},
        {"LangSpecPubRequestClient_Data", "PubRequestSpec_Data", {"RequestClientDescriptID"}},
        {"LangSpecPubRequestCondition_Data", "PubRequestSpec_Data", {"PubRequestCondition"}},
        {"LangSpecPubRequestCondition_Data", "PubRequestSpec_Main", {"PubRequestCondition"}},
        {"LangSpecPubRequestDesc_Data", "PubRequestSpec_Data", {"RequestDescriptionID"}},
        {"LangSpecPubRequestDesc_Data", "PubRequestSpec_Main", {"RequestDescriptionID", "OpenContentText"}},
        {"LangSpecPubRequestTitle_Data", "PubRequestSpec_Data", {"UiNameID"}},
        {"LangSpecPubRequestTitle_Data", "PubRequestSpec_Main", {"UiNameID"}},
        {"LangSpecQuestAchievementTitle_Data", "QuestSpec_Quest", {"AchieveTitleID"}},
        {"LangSpecQuestMissionText_Data", "QuestSpec_Quest", {"MissionTextID"}},
        {"LangSpecSkillDesc_Data", "SkillSpec_Data", {"UiDescriptionId"}},
        {"LangSpecSkillDesc_Data", "SkillSpec_PassiveSkill", {"UiDescriptionId"}},
        {"LangSpecSkillName_Data", "SkillSpec_Data", {"UiNameId"}},
        {"LangSpecSkillName_Data", "SkillSpec_PassiveSkill", {"UiNameId"}},
        {"LangSpecSpeech_Data",
         "SpeechSpec_Data",
         {"Speech1", "Speech2", "Speech3", "Speech4", "Speech5", "Speech6", "Speech7", "Speech8", "Speech9",
          "Speech10"}},
        {"LangSpecStageNameAdvent_Data", "AdventSpec_DungeonStage", {"UiStageNameId"}},
        {"LangSpecStageNameGuerrilla_Data", "StageSpec_Guerrilla", {"UiStageNameId"}},
        {"LangSpecStageNameScenario_Data", "StageSpec_Scenario", {"UiStageNameId"}},
        {"LangSpecStageNameWeekly_Data", "StageSpec_Weekly", {"UiStageNameId"}},
        {"LangSpecStat_Data", "ItemGenSpec_Option", {"ParamType"}},
        {"LangSpecStoryScript_Data", "StoryScriptSpec_Data", {"ScriptLangId"}},
        {"LangSpecTitleNameWeekly_Data", "StageSpec_Weekly", {"UiTitleNameId"}},
    };
    // By table of texts. The sets are ordered, which set_difference below depends on.
    std::map<std::string, std::set<std::string>> needed;
    for (const auto& [texts, table, columns] : keys) {
        const Table rows(table);
        // merge moves the new keys over and leaves behind those already there, so a key used in
        // many tables is asked for once.
        for (const char* column : columns)
            needed[texts].merge(rows.Column(column));
    }
    // Those that code looks up by the names of its enumerations.
    needed["LangSpecDifficulty_Data"] = NamesOf<DifficultyType>();
    // Invalid, and MAX below, need no text. Any other member added to these enumerations needs one
    // from then on.
    needed["LangSpecItemKind_Data"] = NamesOf({ItemSubCategory::Invalid});
    needed["LangSpecStat_Data"].merge(NamesOf({ParamType::MAX}));
    for (const char* templates : {"MailTemplate", "ChatMessageTemplate"}) {
        // These tables are JSON, so Table cannot read them. Both keys of a row are looked up in
        // the same table of texts.
        for (const auto& row : JsonSpecLoader::Load<std::vector<TemplateKeys>>(templates)) {
            for (const Text& key : {row.ActionText, row.MessageTemplateName})
                needed["LangSpecMessageTemplate_Data"].emplace(key);
        }
    }
    // A row may lack one of its two keys. Column drops empty cells by itself, but these keys did
    // not come through it.
    needed["LangSpecMessageTemplate_Data"].erase("");

    for (const auto& [table, names] : needed) {
        const Table texts(table);
        std::vector<std::string> missing;
        // The first column of a table of texts is taken as its keys, whatever its title. Names a,
        // b, c against texts a, c, d leave b. Collecting first lets one run show all that a table
        // lacks.
        std::ranges::set_difference(names, texts.Column(texts.Lines[0][0]), std::back_inserter(missing));
        EXPECT_THAT(missing, testing::IsEmpty()) << table;
    }
    // This manager throws by itself when its table lacks a message, so no list of keys is needed.
    EXPECT_NO_THROW(ConstStringDataSpecManager("ConstString_Data"));
}

TEST_F(GameTexts, TellStoriesInEnglishWhereNobodyHasTranslatedThem) {
    const LangSpecManager stories("LangSpecStoryScript_Data");
    const std::string english = stories.FindByName("MainQuest_01_Start_1");
    // An unknown key gives an empty text. Two empty texts would be equal below and prove nothing.
    ASSERT_NE(english, "");
    // The same manager is asked again without loading anew, as the language is looked up at each
    // call.
    specs.Reader.Language = LanguageType::Spanish;
    EXPECT_EQ(stories.FindByName("MainQuest_01_Start_1"), english);
}

TEST_F(GameTexts, SayTheSameInEveryLanguage) {
    // One plain capitalised word, such as "Sword". Such a text may equal its key, while "ManaGain"
    // or "Pub_01" may not, as the whole text has to match.
    static const std::regex word("[A-Z][a-z]*");
    // Goes through the list of tables to load, so a table of texts added there is checked without
    // a change here.
    for (const SpecStep& step : SpecOrder()) {
        for (const std::string_view name : step.Tables) {
            if (!IsTextTable(name))
                continue;
            const Table table(name);
            const Line& titles = table.Lines[0];
            const auto english = std::ranges::find(titles, "English") - titles.begin();
            // A byte order mark would become part of the first title, and that column would no
            // longer be found by name.
            EXPECT_FALSE(titles[0].starts_with("\xEF\xBB\xBF")) << name;
            for (std::size_t row = 1; row < table.Lines.size(); row++) {
                const Line& cells = table.Lines[row];
                // Names the table and the key in each failure of this row, since the checks below
                // do not.
                SCOPED_TRACE(std::string(name) + ", " + cells[0]);
                // Stops the test, because the cells are indexed by the places of the titles from
                // here on. A plain comma inside a text shows up here as one cell too many: it has
                // to be written as \c.
                ASSERT_EQ(cells.size(), titles.size());
                // These three must be filled in each row. Other languages may stay empty, as the
                // lookup then falls back to another. A missing column counts as a missing text.
                for (const char* language : {"English", "Korean", "Indonesian"}) {
                    const std::size_t place = std::ranges::find(titles, language) - titles.begin();
                    EXPECT_TRUE(place < cells.size() && !cells[place].empty()) << language << " is missing";
                }
                // SpecLoader counts no cell after a comma at the end of a line. A row with an
                // empty last cell would be too short for it, and the whole table would be refused.
                EXPECT_NE(cells.back(), "");
                // Starts at 1 because cell 0 is the key. English is also compared with itself,
                // which does no harm.
                for (std::size_t language = 1; language < cells.size(); language++) {
                    const std::string& text = cells[language];
                    if (text.empty())
                        continue;
                    EXPECT_EQ(PlacesIn(text), PlacesIn(cells[english]));
                    // A text equal to its key is most likely a key that was copied into the wrong
                    // column.
                    EXPECT_TRUE(text != cells[0] || std::regex_match(text, word)) << "That is a key.";
                }
            }
        }
    }
}

} // namespace inn
