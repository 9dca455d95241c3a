#include "items/sorting/FilteringTypeExtentions.h"
#include "items/sorting/InventoryFilters.h"
#include "items/sorting/SortingTypeExtentions.h"
#include "tests/game/items/ItemTablesFixture.h"

namespace inn {
namespace {

class ItemSorting : public ItemTablesFixture {
protected:
    template <class T> static std::string Ids(const std::vector<std::shared_ptr<T>>& entries) {
        std::string ids;
        for (const auto& entry : entries)
            ids += entry ? std::to_string(entry->InstanceID) : "-";
        return ids;
    }
};

TEST_F(ItemSorting, OrdersAndNarrowsEquipment) {
    constexpr int hitOption = 5, hpOption = 6;
    const ItemList all = {
        Make(mail, {.Id = 5}),
        Make(mail,
             {.Id = 4, .Options = {hpOption, hitOption}, .OptionValues = {9999}}), // one value is missing
        Make(blade, {.Id = 3}),
        Make(mail, {.Id = 2}),
        Make(ring, {.Id = 1, .Options = {hitOption}, .OptionValues = {0.1f}, .ReinforceLevel = 1}),
    };
    using enum EquipSortingType;
    for (const auto& [key, isAscending, order] : {std::tuple(Grade, false, "31425"),
                                                  {Grade, true, "25413"},
                                                  {HP, false, "41325"},
                                                  {Accuracy, false, "13425"},
                                                  {Type, false, "14253"}}) {
        ItemList items = all;
        SortEquipList(items, key, isAscending);
        EXPECT_EQ(Ids(items), order) << ToText(key);
    }
    using Filter = EquipFilteringType;
    for (const auto& [selection, kept] :
         {std::pair<List<Filter>, const char*>({Filter::Weapon, Filter::Accessory}, "31"),
          {{Filter::Weapon, Filter::Armor, Filter::Grade2}, "542"},
          {{Filter::InnerGradeS}, "54321"},
          {{Filter::Weapon, Filter::All}, "54321"}}) {
        ItemList items = all;
        FilterEquipList(items, selection);
        EXPECT_EQ(Ids(items), kept);
    }
}

TEST_F(ItemSorting, OrdersAndNarrowsStacks) {
    Row(meat).ItemSubCategory = ItemSubCategory::EventItem;
    Row(bread).UseType = "Eat";
    const ItemList all = {nullptr,
                          Make(tonic, {.Id = 1, .StackCount = 12}),
                          Make(wheat, {.Id = 2}),
                          Make(tonic, {.Id = 3, .StackCount = 99}),
                          Make(bread, {.Id = 4}),
                          Make(meat, {.Id = 5})};
    for (const auto& [key, order] :
         {std::pair(MiscSortingType::Type, "54231-"), {MiscSortingType::Grade, "54312-"}}) {
        ItemList items = all;
        SortMiscList(items, key, false);
        EXPECT_EQ(Ids(items), order);
    }
    using enum MiscFilteringType;
    for (const auto& [selection, kept] : {std::pair<List<MiscFilteringType>, const char*>({Consumable}, "13"),
                                          {{Material, Food}, "24"},
                                          {{Invalid}, ""}}) {
        ItemList items = all;
        FilterMiscList(items, selection);
        EXPECT_EQ(Ids(items), kept);
    }
}

TEST_F(ItemSorting, OrdersAndNarrowsHeroes) {
    const HeroDataList all = {Hire("31_Wren_01", 9), Hire("54_Alice_01", 5), Hire("11_RedHood_01", 1),
                              Hire("11_RedHood_01", 1)};
    all[0]->IsLocked = true;
    all[1]->ActionType.AddActionType(HeroActionType::Cooking);
    const auto sorted = [&](HeroSortingType key, bool idleFirst, bool lockedLast) {
        HeroDataList heroes = all;
        SortHeroList(heroes, key, idleFirst, lockedLast);
        return Ids(heroes);
    };
    EXPECT_EQ(sorted(HeroSortingType::Level, false, false), "1234");
    EXPECT_EQ(sorted(HeroSortingType::Level, true, false), "1342");
    EXPECT_EQ(sorted(HeroSortingType::Level, true, true), "3421");
    EXPECT_EQ(sorted(HeroSortingType::HeroName, false, false), "2341");
    EXPECT_EQ(sorted(HeroSortingType::MasteryCook, false, false).back(), '2');

    HeroDataList heroes = all;
    FilterHeroList(heroes,
                   {HeroFilteringType::Dealer, HeroFilteringType::Archer, HeroFilteringType::PartyAssigned});
    EXPECT_EQ(Ids(heroes), "134"); // nobody is in a party
}

TEST_F(ItemSorting, SwitchesAPresetOnOnce) {
    ItemFilterPreset::Initialize();
    IHasFilter<ItemInstance> list;
    InventoryFilterController<ItemInstance> presets(list);
    EXPECT_TRUE(ItemFilterExtension::TryRegister(presets, "ArmorOnly"));
    EXPECT_FALSE(ItemFilterExtension::TryRegister(presets, "ArmorOnly"));
    EXPECT_TRUE(list.Filter.Accepts(*Make(mail)) && !list.Filter.Accepts(*Make(blade)));
    ItemFilterExtension::Toggle(presets, "ArmorOnly");
    EXPECT_TRUE(list.Filter.Accepts(*Make(blade)));
}

} // namespace
} // namespace inn
