// Walks through the game's own tables. Most broken links would otherwise only show as a missing monster
// or an empty label.
#include "data/SpecOrder.h"
#include "data/formulas/Blacksmith.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/shop/GachaSpecManager.h"
#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "engine/pictures/ArtMap.h"
#include "engine/platform/FileBytes.h"
#include "engine/records/JsonValue.h"
#include "foundation/text/Format.h"
#include "tests/data/content/RawTable.h"
#include "tests/foundation/LogLines.h"
#include "tests/support/EngineFixture.h"
#include "wire/Heroes.h"

#include <gmock/gmock.h>

#include <fstream>
#include <iterator>
#include <map>
#include <regex>
#include <set>

namespace inn {

namespace {

// How a link bears on the items it names: Given for rows that hand them out, Taken for rows that
// use them up. ItemsCanBeGotAndAreGoodForSomething sorts its two sets by this; links with None
// play no part there.
enum class Items { None, Given, Taken };
using enum Items;

// One rule: what the cells under Columns of Table say must be found under Names. The line with
// "Skill#", for example, takes Skill1, Skill2 and so on from HeroSpec_Data and looks each name up
// in the SkillName column of SkillSpec_Data.
struct Link {
    const char* Table;
    const char* Columns; // "#" stands for the numbers from 1
    const char* Names;   // a table and, unless it is "UniqueName", its column; or a kind of art
    Items Way = None;    // what becomes of an item
};

// KeysOf splits these at the dot into table and column. EveryRowIsNamed pools names by the whole
// string, so links to the same column must spell it alike, or their names would be compared apart.
constexpr auto item = "ItemGenSpec_BaseItem.UniqueIndex";
constexpr auto skill = "SkillSpec_Data.SkillName";
constexpr auto passiveSkill = "SkillSpec_PassiveSkill.ID";
constexpr auto dropSet = "DropSetSpec_Data.id";
constexpr auto figure = "HeroActorSpec_Data.ActorUniqueName";

// A new table adds its lines here, and the texts that it names to GameTextsTest.cpp. What names nothing is
// empty, 0 or "None" in any letter case.
constexpr Link links[] = {
    {"HeroSpec_Data", "ActorName", figure},
    {"HeroSpec_Data", "FaceIconName", "Pictures"},
    {"HeroSpec_Data", "RelicActorName#", "PropActorSpec_Data"},
    {"HeroSpec_Data", "Skill#", skill},
    {"HeroSpec_Data", "PassiveSkill#", passiveSkill},
    {"HeroSpec_Data", "Personality", "HeroSpec_Personality"},
    {"HeroSpec_Data", "HeroVoiceSpec", "HeroVoiceSpec_Data"},
    {"HeroVoiceSpec_Data", "Die", "SoundSpec_Settings"},
    {"HeroVoiceSpec_Data", "Train", "SoundSpec_Settings"},
    {"HeroSpec_Data", "HeroGachaID", "CashshopSpec_GachaHero.HeroGachaID"},
    {"HeroActorSpec_Data", "PrefabName", "HeroActorPrefabSpec_Data"},
    {"HeroActorSpec_Data", "PrefabName", "Figures"},
    {"HeroActorSpec_Data", "DrinkProp", "PropActorSpec_Data"},
    {"HeroActorSpec_Data", "DownSound", "SoundSpec_Settings"},
    {"HeroActorPrefabSpec_Data", "VariantFrom", "Figures"},
    {"HeroEvolutionSpec_Data", "Material#", item, Taken},
    {"HeroReinforceSpec_Data", "Material#", item, Taken},
    {"FormationSpec_Data", "Passive#", passiveSkill},
    {"AttendSpec_Data", "UiName", "LangSpecAttendUiName_Data"},
    {"AttendSpec_Event", "UiName", "LangSpecAttendUiName_Data"},
    {"AttendSpec_Comeback", "UiName", "LangSpecAttendUiName_Data"},
    {"NoticeSpec_Data", "UiTitleNameID", "LangSpecNoticeTitle_Data"},
    {"NoticeSpec_Data", "DecoTextureName", "AssetSpec_texture"},
    {"NoticeSpec_Data", "MainTextureName", "AssetSpec_texture"},
    {"EventRewardSpec_Data", "UiConditionID", "LangSpecEventReward_Data"},
    {"EventRewardSpec_Data", "RewardHeroUniqueName", "HeroSpec_Data"},
    {"EventRewardSpec_Data", "RewardEquipUniqueIndex", item, Given},
    {"SpeechSpec_Data", "Personality", "HeroSpec_Personality"},

    {"SkillSpec_Data", "UiIconName", "Pictures"},
    {"SkillSpec_Data", "TargetBuffName", "BuffSpec_Data"},
    {"SkillSpec_Data", "CancelBuffName", "BuffSpec_Data"},
    {"SkillSpec_Data", "CarpetEffect", "SkillSpec_CarpetEffect"},
    {"SkillSpec_Data", "PickingNotiMaterial", "AssetSpec_texture"},
    {"SkillSpec_Data", "SoundSkillCasting", "SoundSpec_Settings"},
    {"SkillSpec_Data", "SoundSkillMain", "SoundSpec_Settings"},
    {"SkillSpec_Data", "SoundHit", "SoundSpec_Settings"},
    {"SkillSpec_Data", "SoundCriticalHit", "SoundSpec_Settings"},
    {"SkillSpec_PassiveSkill", "SkillIcon", "Pictures"},
    {"BuffSpec_Data", "NextBuff", "BuffSpec_Data"},
    {"BuffSpec_Data", "RelayBuff", "BuffSpec_Data"},
    {"BuffSpec_Data", "IconName", "Pictures"},

    {"ItemGenSpec_BaseItem", "IconName", "Pictures"},
    {"ItemGenSpec_BaseItem", "IconName2", "Pictures"},
    {"ItemGenSpec_BaseItem", "HasPassiveID", passiveSkill},
    {"ItemGenSpec_BaseItem", "DisassembleBonusDropSetId", dropSet},
    {"ItemGenSpec_BaseItem", "EquipGachaID", "CashshopSpec_GachaEquip.EquipGachaID"},
    {"InfiniteShopSpec_GachaType", "ItemGachaID", "ItemGenSpec_BaseItem.MimicGachaID"},
    {"InfiniteShopSpec_Data", "IconName", "AssetSpec_texture"},
    {"CashshopSpec_CashShop", "IconName", "AssetSpec_texture"},
    {"CashshopSpec_CashShop", "PackageID", "CashshopSpec_Package.PackageID"},
    {"CashshopSpec_Package", "ItemIndex#", item, Given},
    {"ItemGenSpec_ItemCraftData", "RecipeIndex", item, Taken},
    {"ItemGenSpec_ItemCraftData", "DropSetID", dropSet},
    {"ItemGenSpec_ItemCraftData", "Material#", item, Taken},
    {"ItemGenSpec_ItemCraftData", "TargetSilhouetteIconName", "Pictures"},
    {"ItemGenSpec_ItemReinforceData", "Material#", item, Taken},
    {"ItemGenSpec_ItemModifyData", "Material#", item, Taken},

    {"StageSpec_Scenario", "LevelActorName", "LevelActorSpec_Data"},
    {"StageSpec_Scenario", "WaveGroupName", "WaveSpec_Data.WaveGroup"},
    {"StageSpec_Scenario", "DropSetId", dropSet},
    {"StageSpec_Weekly", "LevelActorName", "LevelActorSpec_Data"},
    {"StageSpec_Weekly", "WaveGroupName", "WaveSpec_Data.WaveGroup"},
    {"StageSpec_Guerrilla", "LevelActorName", "LevelActorSpec_Data"},
    {"StageSpec_Guerrilla", "WaveGroupName", "WaveSpec_Data.WaveGroup"},
    {"StageSpec_Mimic", "LevelActorName", "LevelActorSpec_Data"},
    {"StageSpec_Mimic", "WaveGroupName", "WaveSpec_Data.WaveGroup"},
    {"AdventSpec_DungeonStage", "LevelActorName", "LevelActorSpec_Data"},
    {"AdventSpec_DungeonStage", "WaveGroupName", "WaveSpec_Data.WaveGroup"},
    {"StageSpec_Weekly", "DropSetId", dropSet},
    {"StageSpec_Scenario", "MaxGuerrillaDungeonID", "StageSpec_Guerrilla.StageIndex"},
    {"WaveSpec_Data", "MonsterName#", "HeroSpec_Data"},

    {"LevelActorSpec_Data", "NpcActorName", "HeroSpec_Data"},
    {"LevelActorSpec_Data", "SoundMain", "SoundSpec_Settings"},
    {"LevelActorFeatureSpec_Data", "LevelActorName", "LevelActorSpec_Data"},
    {"LevelAnimSpec_Data", "LevelActorName", "LevelActorSpec_Data"},
    {"PropActorSpec_Data", "SoundInit", "SoundSpec_Settings"},
    {"BedroomSpec_Data", "PassiveID", passiveSkill},
    {"ArcadeSpec_GuestCondition", "Personality", "HeroSpec_Personality"},
    {"ArcadeShopSpec_Data", "IconName", "AssetSpec_texture"},
    {"ArcadeShopSpec_Data", "RewardGachaTableIndex", "ArcadeShopSpec_RewardGacha.TableIndex"},
    {"ArcadeShopSpec_Data", "HeroGachaTableIndex", "ArcadeShopSpec_HeroGacha.TableIndex"},
    {"ArcadeShopSpec_Data", "EquipGachaTableIndex", "ArcadeShopSpec_EquipGacha.TableIndex"},
    {"ArcadeShopSpec_Data", "MaterialGachaTableIndex", "ArcadeShopSpec_MaterialGacha.TableIndex"},
    {"ArcadeShopSpec_HeroGacha", "HeroGachaID", "HeroSpec_Data.HeroGachaID"},
    {"ArcadeShopSpec_EquipGacha", "EquipGachaID", "ItemGenSpec_BaseItem.EquipGachaID"},
    {"ArcadeShopSpec_MaterialGacha", "MaterialGachaID", "ItemGenSpec_BaseItem.MaterialGachaID"},
    {"RestaurantSpec_Data", "RewardItemIndex", item, Given},
    {"RestaurantSpec_Data", "Material#", item, Taken},
    {"AlchemySpec_Data", "RewardItemIndex", item, Given},
    {"AlchemySpec_Data", "Material#", item, Taken},
    {"InnManagementSpec_Data", "MaterialItemIndex#", item, Taken},

    {"PubRequestSpec_Main", "DropItemID#", item, Given},
    {"PubRequestSpec_Main", "DropHero", "HeroSpec_Data"},
    {"PubRequestSpec_Main", "RequestLevel", "StageSpec_Scenario"},
    {"PubRequestSpec_Main", "RequestClientIcon", "Pictures"},
    {"PubRequestSpec_Main", "OpenContentIcon", "Pictures"},
    {"PubRequestSpec_Main", "NpcDescTypeValue#", "StoryScriptSpec_Data.StageUniqueName"},
    {"PubRequestSpec_Data", "DropItemID#", item, Given},
    {"PubRequestSpec_Data", "RequestClientIcon", "Pictures"},
    {"PubRequestSpec_TypeCollecting", "ItemID_#", item, Taken},
    {"PubRequestSpec_TypeQuestItem", "MaterialItemID#", item, Taken},
    {"PubRequestSpec_TypePlaying", "QuestBarIcon", "Pictures"},
    {"QuestSpec_Quest", "RewardItemID", item, Given},
    {"QuestSpec_Quest", "TrophyType", "Pictures"},
    {"ArenaRankRewardSpec_PointRewardData", "ItemIndex", item, Given},
    {"AdventSpec_DungeonQuest", "DropSetId", dropSet},
    {"AdventSpec_QuestTypeBase", "ItemID_#", item, Taken},
    {"ExplorationSpec_Data", "DropSetID", dropSet},
    {"ExplorationSpec_Data", "EnterWindowBackgroundImage", "AssetSpec_texture"},
    {"StoryScriptSpec_Data", "LeftPortraitName", "Pictures"},
    {"StoryScriptSpec_Data", "RightPortraitName", "Pictures"},

    {"GuildShopSpec_Data", "DropSetID", dropSet},
    {"GuildShopSpec_Data", "GachaID", "GuildShopSpec_GuildShopGacha.GachaID"},
    {"GuildExplorationSpec_Data", "BackgroundImage", "AssetSpec_texture"},
    {"GuildExplorationSpec_Data", "GuildRaidStageIndex", "StageSpec_GuildRaid.StageIndex"},
    {"GuildRaidRewardSpec_ExplorationReward", "RewardGachaTableIndex",
     "GuildRaidRewardSpec_RewardGachaTable.TableIndex"},
    {"GuildRaidRewardSpec_BattleReward", "RewardGachaTableIndex",
     "GuildRaidRewardSpec_RewardGachaTable.TableIndex"},
    {"GuildRaidRewardSpec_GuildReward", "RewardGachaTableIndex",
     "GuildRaidRewardSpec_RewardGachaTable.TableIndex"},
    {"LockedContentSpec_Data", "StoryScript", "StoryScriptSpec_Data.StageUniqueName"},
    {"GuildRaidRewardSpec_RewardGachaTable", "EquipGachaID", "ItemGenSpec_BaseItem.EquipGachaID"},
    {"StageSpec_GuildRaid", "LevelActorName", "LevelActorSpec_Data"},
    {"StageSpec_GuildRaid", "WaveGroupName", "WaveSpec_Data.WaveGroup"},

    {"MenuSpec_Category", "ButtonIconName", "Pictures"},
    {"MenuSpec_Item", "ButtonIconName", "Pictures"},
    {"AssetSpec_texture", "English", "Pictures"},
    {"AssetSpec_texture", "Korean", "Pictures"},
    {"AssetSpec_texture", "Chinese", "Pictures"},
    {"AssetSpec_texture", "Japanese", "Pictures"},
    {"IntroSceneSpec_Data", "SceneImage", "AssetSpec_texture"},
    {"SoundSpec_BGM", "ResourceName", "SoundSpec_Settings"},
    {"SoundSpec_LevelPickingSound", "LevelName", "LevelActorSpec_Data"},
    {"SoundSpec_LevelPickingSound", "SoundName", "SoundSpec_Settings"},
    {"SoundSpec_Settings", "UniqueName", "Sounds"},
};

// Works on its own copy, so the caller's cell keeps its letter case for messages and lookups.
// "None", "NONE", "0" and an empty cell are nothing; "00" would be a name.
bool IsNothing(std::string text) {
    // The unsigned char matters: tolower is undefined for negative values, which the bytes of
    // non-English text can be where char is signed.
    std::ranges::transform(text, text.begin(), [](unsigned char c) { return std::tolower(c); });
    return text.empty() || text == "0" || text == "none";
}

// Without '#' at its end the pattern must equal the title. With it, only digits may follow:
// "Material#" fits "Material1" and "Material12", but neither "Material" nor "MaterialCount1".
bool IsNumbered(std::string_view title, std::string_view pattern) {
    if (!pattern.ends_with('#'))
        return title == pattern;
    pattern.remove_suffix(1);
    // The title must be longer than the pattern, because all_of is true for an empty rest and
    // would let the bare "Material" through.
    return title.size() > pattern.size() && title.starts_with(pattern) &&
           std::ranges::all_of(title.substr(pattern.size()), [](unsigned char c) { return std::isdigit(c); });
}

} // namespace

// Reads the tables as raw text, apart from the managers, so that a broken link can be reported
// with its table, column and name. Each test gets a fixture of its own, so what is kept here lasts
// for one test.
class DataCheck : public engine::EngineFixture {
protected:
    // Reads a table at its first use and returns the kept one from then on. A table without a file
    // fails the test but is kept as one made from empty text, so the caller can go on and the
    // failure is reported once per test.
    const RawTable& Table(const std::string& name) {
        const auto known = tables.find(name);
        if (known != tables.end())
            return known->second;
        const auto text = engine::Files().Bytes("tables/" + name + ".csv");
        // An ASSERT cannot stand here: it returns without a value, and this method has to return a
        // reference.
        EXPECT_TRUE(text) << name << " is missing";
        return tables.emplace(name, RawTable(text.value_or(""))).first->second;
    }
    // Three words stand for kinds of art and are asked of the art map. Anything else is taken for
    // a table, with or without a column, so a new kind of art needs a branch here before a link
    // may use it.
    bool Knows(const std::string& names, const std::string& name) {
        if (names == "Pictures")
            return IsThere(engine::Art()->Picture(name));
        if (names == "Figures")
            return IsThere(engine::Art()->Figure(name));
        if (names == "Sounds")
            return IsThere(engine::Art()->Sound(name));
        return KeysOf(names).contains(name);
    }
    // What its columns name.
    std::set<std::string> NamesIn(const Link& link) {
        const RawTable& table = Table(link.Table);
        std::set<std::string> names;
        // One pattern can fit several titles, so all columns are tried, and the set folds names
        // that occur more than once. The check of the row's length keeps a short row from being
        // read past its end.
        for (std::size_t column = 0; column < table.Titles.size(); ++column)
            for (const RawTable::Cells& row : table.Rows)
                if (IsNumbered(table.Titles[column], link.Columns) && column < row.size() &&
                    !IsNothing(row[column]))
                    names.insert(row[column]);
        return names;
    }
    // All that a column says: "HeroSpec_Data" for its names, "DropSetSpec_Data.id" for another.
    const std::set<std::string>& KeysOf(const std::string& names) {
        // Looks up and makes room in one step: only a new, still empty set is filled below. A
        // table without rows leaves it empty, and it is not read again.
        const auto [known, isNew] = keys.try_emplace(names);
        if (isNew) {
            // In "DropSetSpec_Data.id" the dot is at 16, so the table is the 16 characters before
            // it and the column is "id". Without a dot this is npos: substr then takes the whole
            // text as the table, and the column is "UniqueName".
            const auto dot = names.find('.');
            const RawTable& table = Table(names.substr(0, dot));
            for (const RawTable::Cells& row : table.Rows)
                known->second.insert(
                    table.Cell(row, dot == names.npos ? "UniqueName" : names.substr(dot + 1)));
        }
        return known->second;
    }

private:
    // Where the art is installed, its file must be there too.
    static bool IsThere(const auto& art) {
        // Worked out at the first call and then kept: art counts as installed if the picture
        // icon_gold has a file. Only then must other entries have a file as well; otherwise it is
        // enough that the art map lists them. The art map must therefore always list icon_gold.
        static const bool isInstalled = !engine::Art()->Picture("icon_gold")->File.empty();
        return art && (!art->File.empty() || !isInstalled);
    }

    // By table name, without folder and ending. Callers hold references to one table while others
    // are being read, which works because a std::map never moves its entries when it grows; a
    // vector or a flat map would break them.
    std::map<std::string, RawTable> tables;
    // By the text that links use in Names, such as "HeroSpec_Data" or "DropSetSpec_Data.id", so
    // one table can have several entries, one for each column asked for.
    std::map<std::string, std::set<std::string>> keys;
};

// Takes its list of tables from SpecOrder, so a table that a new step names there is checked
// without a change here. Other tests rely on the shape that this one demands, above all on rows as
// long as the titles.
TEST_F(DataCheck, AllTablesAreThereAndEveryRowEndsInAFilledCell) {
    for (const SpecStep& step : SpecOrder()) {
        for (const std::string_view name : step.Tables) {
            const RawTable& table = Table(std::string(name));
            // Must end the test, as the next check takes the first title, and an empty list has
            // none.
            ASSERT_FALSE(table.Titles.empty()) << name;
            // These bytes are the UTF-8 form of the mark. They would become part of the first
            // title, and that column could no longer be found by its name.
            EXPECT_FALSE(table.Titles.front().starts_with("\xEF\xBB\xBF"))
                << name << " has a byte-order mark";
            // A comma too many or too few moves cells under the wrong titles, and the count shows
            // it. The count is compared first, so back() is only asked of a row that has as many
            // cells as there are titles, which is at least one.
            for (const RawTable::Cells& row : table.Rows)
                EXPECT_TRUE(row.size() == table.Titles.size() && !row.back().empty())
                    << name << ": " << row.front();
        }
    }
}

// Follows each link forwards, from the cells that name something to what they name.
// EveryRowIsNamed goes the opposite way over the same list.
TEST_F(DataCheck, WhatRowsNameIsThere) {
    for (const Link& link : links) {
        // The check that some title fits comes first: if a column were renamed, NamesIn would find
        // no names, and the link would pass without having looked at anything.
        const RawTable& table = Table(link.Table);
        EXPECT_TRUE(
            std::ranges::any_of(table.Titles, [&](auto& title) { return IsNumbered(title, link.Columns); }))
            << link.Table << " has no " << link.Columns;
        // Starts with all that the columns name and strikes out what is known, so that one failure
        // lists all the broken names of a link together.
        std::set<std::string> missing = NamesIn(link);
        std::erase_if(missing, [&](const std::string& name) { return Knows(link.Names, name); });
        EXPECT_THAT(missing, testing::IsEmpty()) << link.Table << " " << link.Columns << " in " << link.Names;
    }
}

// The other way round: nobody meets a row that neither another one nor the code names.
TEST_F(DataCheck, EveryRowIsNamed) {
    // All of these are met by themselves: heroes in draws, stages on the map; items have a test of their own.
    constexpr std::string_view metAnyway[] = {"HeroSpec_Data", "StageSpec_Scenario", item};
    // The interface's templates play the first. Code puts the others together from parts.
    const std::regex namedOtherwise("button|ui_img_pvp_[1-5]star(_g)?|ui_img_shop_item_[3-5]?(item|hero)|"
                                    "ui_img_shop_item_1hero|Tower_Bonus");
    // The sources of game and server in one string, searched below for keys in quotes. They are
    // looked for next to the content folder, and the iterator throws if a folder is not there, so
    // this test needs the source tree around it.
    std::string code;
    for (const char* const folder : {"src", "server"})
        for (const auto& file :
             std::filesystem::recursive_directory_iterator(engine::Files().Content() / ".." / folder))
            if (file.path().extension() == ".cpp" || file.path().extension() == ".h")
                code += engine::FileBytes(file.path()).value_or("");

    // By the Names of the links. A row may be named through any of several links, so their names
    // must be brought together before the comparison; taken one by one, nearly each link would
    // leave rows over.
    std::map<std::string, std::set<std::string>> named;
    for (const Link& link : links)
        named[link.Names].merge(NamesIn(link));
    // Item1, Item2 and so on hold items in some sets and further sets in others, depending on
    // DropItemType, so they have no line in links and are added by hand.
    named[dropSet].merge(NamesIn({"DropSetSpec_Data", "Item#", dropSet}));
    for (const auto& [names, byRows] : named) {
        // Kinds of art must be passed over, since KeysOf would take "Pictures" for a table and
        // fail because it has no file.
        if (std::ranges::count(metAnyway, names) > 0 || names == "Pictures" || names == "Figures" ||
            names == "Sounds")
            continue;
        std::set<std::string> unmet = KeysOf(names);
        // A key is met if a cell names it, if the pattern fits it as a whole, or if it stands in
        // quotes in the code. The quotes keep "Tower" from being found inside "Tower_Bonus"; a
        // name that code puts together from parts is not found and needs a place in the pattern.
        std::erase_if(unmet, [&](const std::string& name) {
            return IsNothing(name) || byRows.contains(name) || std::regex_match(name, namedOtherwise) ||
                   code.find('"' + name + '"') != std::string::npos;
        });
        EXPECT_THAT(unmet, testing::IsEmpty()) << names;
    }
}

// Gathers which items are handed out and which are used up, from links and from drop sets, then
// asks of each item that it is in both sets or that its own row gives another reason.
TEST_F(DataCheck, ItemsCanBeGotAndAreGoodForSomething) {
    // Text rather than numbers, because they are compared with raw cells of UniqueIndex.
    constexpr auto gemstone = "890001", soulStone = "7010";
    std::set<std::string> got{gemstone, soulStone}; // from spare items; for a guild's hurried expedition
    std::set<std::string> useful{soulStone};        // a keepsake, to be sold
    // A line in links with the wrong Way, or with none, shows up here as an item that nobody gets
    // or needs.
    for (const Link& link : links)
        if (link.Way != None)
            (link.Way == Given ? got : useful).merge(NamesIn(link));
    const RawTable& sets = Table("DropSetSpec_Data");
    // The type stands in the loop's condition, so a set of further sets ends its loop before the
    // first round. Its entries are ids of sets and could be mistaken for the indexes of items.
    for (const RawTable::Cells& row : sets.Rows)
        for (int entry = 1; entry <= 9 && sets.Cell(row, "DropItemType") == "BaseItem"; ++entry)
            got.insert(sets.Cell(row, "Item" + std::to_string(entry)));

    const RawTable& items = Table("ItemGenSpec_BaseItem");
    for (const RawTable::Cells& row : items.Rows) {
        // Goes through IsNothing, so 0 and "None" count as an unfilled column just as an empty
        // cell does.
        const auto has = [&](const char* column) { return !IsNothing(items.Cell(row, column)); };
        const std::string &kind = items.Cell(row, "ItemSubCategory"), &index = items.Cell(row, "UniqueIndex");
        if (kind.find("Relic") != std::string::npos) // nobody can wear one, so nothing hands them out
            continue;
        const bool isMadeByCode = has("UserCreated"); // for a grand slam
        // What is worn is useful without being used up, so no Taken link has to name it.
        const bool isWorn = items.Cell(row, "ItemCategory") == "Equipment" || kind.ends_with("Rune");
        // Goes by the ending, so AdventTicket and ClearTicket both pass, as would a further kind
        // of ticket.
        const bool isTakenByCode = kind.ends_with("Ticket") || kind == "Catalyst";
        // A filled gacha column is enough, because draws name the id of a group and not the item:
        // a row of ArcadeShopSpec_EquipGacha, for instance, leads to all items with the same
        // EquipGachaID.
        EXPECT_TRUE(got.contains(index) || isMadeByCode || has("EquipGachaID") || has("MimicGachaID") ||
                    has("MaterialGachaID"))
            << "Nobody gets " << items.Cell(row, "UiNameId");
        // Besides being taken by a row or by code, an item can carry its use in itself, as a
        // UseType or a passive skill.
        EXPECT_TRUE(useful.contains(index) || isWorn || isTakenByCode || has("UseType") ||
                    has("HasPassiveID"))
            << "Nobody needs " << items.Cell(row, "UiNameId");
    }
}

// The managers say which items are missing, but a set that leads nowhere only shows when it is drawn.
TEST_F(DataCheck, DropSetsLeadToOthersThatAreThere) {
    // Looks one step ahead only. That is enough, since the set an entry leads to is itself a row
    // of this table and has its own entries checked in its turn.
    const RawTable& sets = Table("DropSetSpec_Data");
    for (const RawTable::Cells& row : sets.Rows) {
        // Sets whose entries are items are passed over by the loop's condition. Unfilled entries
        // are allowed, so a set need not use all its columns.
        for (int entry = 1; entry <= 10 && sets.Cell(row, "DropItemType") == "DropSet"; ++entry) {
            const std::string& next = sets.Cell(row, "Item" + std::to_string(entry));
            EXPECT_TRUE(IsNothing(next) || Knows(dropSet, next)) << row.front() << " leads to " << next;
        }
    }
}

// The game asks for these by name, so that an empty cell would be a name that nobody has.
TEST_F(DataCheck, WhatNamesNobodySaysSo) {
    // WhatRowsNameIsThere takes an empty cell and "None" alike for nothing. In these columns the
    // difference counts: "None" has to be written out.
    constexpr std::pair<const char*, const char*> spoken[] = {
        {"WaveSpec_Data", "MonsterName#"},    {"SkillSpec_Data", "TargetBuffName"},
        {"SkillSpec_Data", "CancelBuffName"}, {"SkillSpec_Data", "CarpetEffect"},
        {"BuffSpec_Data", "NextBuff"},        {"BuffSpec_Data", "RelayBuff"},
    };
    for (const auto& [name, columns] : spoken) {
        const RawTable& table = Table(name);
        // The cell is read without a look at the row's length, so this needs rows as long as the
        // titles, which the first test demands.
        for (std::size_t column = 0; column < table.Titles.size(); ++column)
            for (const RawTable::Cells& row : table.Rows)
                EXPECT_FALSE(IsNumbered(table.Titles[column], columns) && row[column].empty())
                    << name << " " << table.Titles[column] << ": " << row.front();
    }
}

// A run is won when its boss falls, so none may come before the last wave. Only the tower goes on.
TEST_F(DataCheck, WavesEndWithABossAndHaveNoneEarlier) {
    // The names of all heroes marked as bosses. The mark is compared as text, so it has to be
    // written exactly "true".
    std::set<std::string> bosses;
    const RawTable& heroes = Table("HeroSpec_Data");
    for (const RawTable::Cells& row : heroes.Rows)
        if (heroes.Cell(row, "IsBoss") == "true")
            bosses.insert(heroes.Cell(row, "UniqueName"));

    const RawTable& waves = Table("WaveSpec_Data");
    std::map<std::string, std::map<int, bool>> hasBoss; // by group and index
    // Searches the whole row, so it does not matter which column names the boss. The index becomes
    // a number because the map must sort by wave: as text, "10" would come before "2", and the
    // wrong wave would count as the last.
    for (const RawTable::Cells& row : waves.Rows)
        hasBoss[waves.Cell(row, "WaveGroup")][std::stoi(waves.Cell(row, "Index"))] =
            std::ranges::any_of(row, [&](const std::string& cell) { return bosses.contains(cell); });
    // Must come before the two groups are taken out, as [] would then make them anew, both empty,
    // and the sizes would be equal whatever the table says.
    EXPECT_EQ(hasBoss["Tower_Bonus"].size(), hasBoss["Tower"].size());
    hasBoss.erase("Tower");
    hasBoss.erase("Tower_Bonus");
    // The map is sorted, so rbegin() is the wave with the highest index. For waves 1, 2 and 3 the
    // marks must be false, false and true; a boss in wave 2 fails there, and a last wave without
    // one fails at 3.
    for (const auto& [group, indexes] : hasBoss)
        for (const auto& [index, has] : indexes)
            EXPECT_EQ(has, index == indexes.rbegin()->first) << group << ", wave " << index;
}

// The marks by which dungeons open one another: "_01" in the name of a dungeon's first stage and of no
// other, "_15" in the waves of each difficulty's last.
TEST_F(DataCheck, StagesCarryTheirMarks) {
    const RawTable& stages = Table("StageSpec_Scenario");
    // firstOf counts by dungeon, the other two by dungeon and difficulty, since the first mark
    // occurs once in a whole dungeon but the last mark once in each difficulty.
    std::map<std::string, int> firstOf, lastOf, count;
    for (const RawTable::Cells& row : stages.Rows) {
        const std::string dungeon = stages.Cell(row, "DungeonIndex");
        if (dungeon == "0") // the tutorial's
            continue;
        const std::string part = dungeon + " " + stages.Cell(row, "Difficulty");
        // Adds 0 or 1 on purpose in place of an if: a dungeon without the mark still gets an
        // entry, with 0, and fails in the loop below. With an if it would have no entry and go
        // unnoticed.
        firstOf[dungeon] += stages.Cell(row, "UniqueName").find("_01") != std::string::npos;
        const bool isLast = stages.Cell(row, "WaveGroupName").find("_15") != std::string::npos;
        lastOf[part] += isLast;
        // Counts the stages of a part in the order of the table, so the order of rows matters. The
        // 15th must carry the mark and the others must not: at the 14th, 14 == 15 is false, so a
        // mark there fails.
        EXPECT_EQ(++count[part] == 15, isLast) << stages.Cell(row, "UniqueName");
    }
    for (const auto& [dungeon, number] : firstOf)
        EXPECT_EQ(number, 1) << dungeon;
    // Catches a part with fewer than 15 stages: the check above passes for each of its rows, but
    // no row brought the mark, so its number is 0.
    for (const auto& [part, number] : lastOf)
        EXPECT_EQ(number, 1) << part;
}

// The managers themselves report what they cannot use, by throwing or by logging. The test accepts
// neither, so a new complaint in a manager is checked here against the real tables at once.
TEST_F(DataCheck, ManagersTakeThemWithoutAWord) {
    TestLog log;
    SpecManagers specs;
    // Goes through the whole order once for each group, so all steps of group 0 are done before
    // the first of group 1. Within a group the order of SpecOrder holds.
    for (int group = 0; group <= SpecStep::LastGroup; ++group) {
        for (const SpecStep& step : SpecOrder()) {
            // The step whose first table is ConstString_Data is skipped while that table has no
            // rows. The name is compared first, so the table is only read for that step.
            const bool waitsForTexts =
                step.Tables.front() == "ConstString_Data" && Table("ConstString_Data").Rows.empty();
            // Not fatal, so one manager that throws does not keep the others from being tried.
            if (step.Group == group && !waitsForTexts)
                EXPECT_NO_THROW(step.Create(specs)) << step.Tables.front();
        }
    }
    EXPECT_THAT(log.Take(), testing::IsEmpty());
}

// Fills specs in the same order of groups as the test above, for the tests that need finished
// managers. An exception is not caught here and ends the calling test, since there would be
// nothing sound to check.
void LoadAll(SpecManagers& specs) {
    for (int group = 0; group <= SpecStep::LastGroup; ++group)
        for (const SpecStep& step : SpecOrder())
            if (step.Group == group)
                step.Create(specs);
}

TEST_F(DataCheck, TheBlacksmithHasAPriceForEveryPieceAndLevel) {
    SpecManagers specs;
    LoadAll(specs);
    const ItemGenSpecManager& items = *specs.ItemGenSpec;
    // A copy, because IsHonor is changed below and the manager's own spec must stay as it is.
    for (ItemGenBaseSpec piece : items.GetAllIItemSpecs()) {
        if (!ItemGenSpecManager::IsEquipment(piece))
            continue;
        // Tries both values whatever the piece's own row says, so prices must be there for the
        // honor form of each piece too.
        for (const bool isHonor : {false, true}) {
            piece.IsHonor = isHonor;
            ASSERT_NO_THROW(items.FindModifySpec(piece.Rarity, isHonor)) << piece.UniqueIndex;
            // Level 1 is the first that is paid for, and the highest level is included. The first
            // price that throws ends the test, which keeps one gap in the table from being
            // reported for piece after piece.
            for (int level = 1; level <= MaxItemReinforceLevel; ++level)
                ASSERT_NO_THROW(items.GetReinforceSpec(piece, level)) << piece.UniqueIndex << " +" << level;
        }
    }
}

TEST_F(DataCheck, TheTrainingRoomHasAPriceForEveryHeroAndStep) {
    using namespace CommonCalculator;
    SpecManagers specs;
    LoadAll(specs);
    // With no heroes the loop would not run, and the test would pass without having checked a
    // single price.
    ASSERT_FALSE(specs.HeroSpec->CollectableHeroSpecs().empty());
    for (const HeroSpec* const hero : specs.HeroSpec->CollectableHeroSpecs()) {
        // Adds the hero's name to each failure of this round, so the checks below need not name it
        // themselves.
        SCOPED_TRACE(std::string(hero->UniqueName));
        EXPECT_EQ(GetHighestReinforceLevel(*hero, 0), MaxHeroReinforceLevel);
        // Reads as: if there is an evolved form, there must be a cost. A hero that cannot evolve
        // passes without one.
        EXPECT_TRUE(!specs.HeroSpec->FindEvolvedByName(*hero) || FindEvolutionCost(*hero));
        for (int level = 1; level <= MaxHeroSkillLevel; ++level) {
            // The cost at a level is that of the step to the next one, so each level but the
            // highest must have one, and the highest must have none.
            EXPECT_EQ(GetSkillEnhanceCost(*hero, level).has_value(), level < MaxHeroSkillLevel);
            // The value is compared like an index from 0: if it is 1, the hero must have at least
            // two passive skills, as 2 > 1. This must hold from level 1 on.
            if (const auto learnt = GetPassiveSkillLearntAt(*hero))
                EXPECT_GT(GetSkillsOfHero(*hero, level).PassiveSkillIDs.Count(), static_cast<int>(*learnt));
        }
    }
}

// Who draws a better supporter puts them in the first one's place.
TEST_F(DataCheck, EverySupporterHealsTheParty) {
    SpecManagers specs;
    LoadAll(specs);
    for (const HeroSpec* const hero : specs.HeroSpec->CollectableHeroSpecs())
        if (hero->HeroClassType == ClassType::Supporter)
            EXPECT_TRUE(std::ranges::any_of(hero->SkillSpecNames, [&](const Text& name) {
                // A name without a skill at level 1 counts as not healing, so the hero fails by
                // name and the test goes on.
                const SkillSpec* const skill = specs.SkillSpec->FindByNameAndLevel(name, 1);
                // Healing one ally or oneself is not enough: the target must be the whole party.
                // The skill may heal directly or through a buff whose Heal is above 0, and one
                // such skill per hero will do.
                return skill && skill->SkillTarget == SkillTargetType::PartyAll &&
                       (skill->SkillHandler == SkillHandler::Heal ||
                        (skill->TargetBuffSpec && skill->TargetBuffSpec->Heal > 0));
            })) << hero->UniqueName;
}

TEST_F(DataCheck, TheShopTellsTheTrueChancesOfItsDraws) {
    SpecManagers specs;
    LoadAll(specs);
    const std::string told = specs.InformationLangSpec->FindByName("QOB_JewelShop");
    // Works out each group's share of all draws and looks for it in the text shown to players. The
    // id is passed as a pointer to a member, because heroes and equipment keep it in fields of
    // different names.
    const auto expectTold = [&](const auto& groups, auto id) {
        int all = 0;
        for (const auto* const group : groups)
            all += group->NormalGachaFrequency;
        // Multiplies before it divides, which matters for whole numbers: 30 of 200 gives 3000 /
        // 200 = 15, while 30 / 200 would already be 0. Whoever changes a frequency must change the
        // text as well.
        for (const auto* const group : groups)
            EXPECT_THAT(told, testing::HasSubstr(
                                  Format("{0}★ {1}%", group->*id, 100 * group->NormalGachaFrequency / all)));
    };
    // Heroes and equipment are told apart by two calls, so each kind has its own total and its
    // shares refer to that alone.
    expectTold(specs.GachaSpecManager->GetHeroGachaTableList(), &GachaHeroSpec::HeroGachaID);
    expectTold(specs.GachaSpecManager->GetEquipGachaTableList(), &GachaEquipSpec::EquipGachaID);
}

// What players begin with, on the local server.
TEST_F(DataCheck, NewAccountsHoldWhatThereIs) {
    std::ifstream file(engine::Files().Content() / "../server/accounts.json");
    const auto accounts = engine::JsonValue::Parse(std::string(std::istreambuf_iterator(file), {})).Members();
    // Without accounts none of the loops below would run, and the test would pass on an empty
    // file.
    EXPECT_FALSE(accounts.empty());
    for (const auto& [name, account] : accounts) {
        for (const auto& stage : account["Info"]["UnlockedScenarioDungeonStageNames"].Items())
            EXPECT_TRUE(Knows("StageSpec_Scenario", stage.As<std::string>())) << name;
        // A number in the accounts but text in the raw tables, so it is turned into text before it
        // is looked up.
        for (const auto& formation : account["Info"]["FormationInventory"].Items())
            EXPECT_TRUE(Knows("FormationSpec_Data.UniqueID", std::to_string(formation.As<int>()))) << name;
        for (const auto& floor : account["Floors"].Items())
            EXPECT_TRUE(Knows("LevelActorSpec_Data", floor["SpecName"].As<std::string>())) << name;
        for (const auto& hero : account["Heroes"].Items()) {
            EXPECT_TRUE(Knows("HeroSpec_Data", hero["UniqueName"].As<std::string>())) << name;
            // Looked up by SkillName, the same column that the skills of HeroSpec_Data lead to.
            for (const auto& known : hero["HeroSkill"]["ActiveSkillNames"].Items())
                EXPECT_TRUE(Knows(skill, known.As<std::string>())) << name;
        }
        for (const auto& worn : account["Equipment"].Items())
            EXPECT_TRUE(Knows(item, std::to_string(worn["BaseItemIndex"].As<int>()))) << name;
        // Here the items' indexes are the names of the members and so already text; how many of
        // each there are is not checked.
        for (const auto& [index, count] : account["Items"].Members())
            EXPECT_TRUE(Knows(item, index)) << name << ": " << index;
    }
}

} // namespace inn
