#include "data/items/ItemDropSetSpec.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/texts/ConstString.h"
#include "heroes/icons/UiHeroEquipmentIcon.h"
#include "items/icons/ItemIconControls.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "items/payment/UISelectBoxListItem.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "items/windows/EquipmentBlocks.h"
#include "items/windows/ItemDetailWindows.h"
#include "items/windows/ItemDisplays.h"
#include "tests/game/items/ItemTablesFixture.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {
namespace {

class ItemIcons : public ItemTablesFixture {
protected:
    // The texts that are seen on it.
    static std::string Texts(const Component& shown) {
        std::string texts;
        for (const Ref<Label>& label : shown.Owner().GetAllInChildren<Label>())
            if (!label->Text.empty())
                texts += (texts.empty() ? "" : "|") + label->Text;
        return texts;
    }
    bool Shows(std::string_view part) const { return icon.Owner().Find(part)->IsActive(); }

    Object& place = Find("MainBaseUiPanel");
    StandardIconHandler& icon = StandardIconCache::CreateIconObjectUnder(place);
};

TEST_F(ItemIcons, KeepNothingOfWhatTheyShowedBefore) {
    const ItemPtr worn =
        Make(blade, {.ReinforceLevel = 3, .IsLocked = true, .InnerGrade = ItemInnerGrade::Grade6});
    worn->OwnerHeroInstanceId = Hire("11_RedHood_01")->InstanceID;
    icon.UpdateFrom(worn);
    EXPECT_EQ(Texts(icon), "+3|Worn");
    EXPECT_TRUE(Shows("Prism") && Shows("LockSprite") && Shows("MainIconTexture"));

    icon.UpdateFrom(&Row(tonic), 250, false);
    EXPECT_EQ(Texts(icon), "250");
    EXPECT_FALSE(Shows("Prism") || Shows("LockSprite") || Shows("ItemInnerGradeArea"));

    icon.UpdateFrom(Make(attackRune));
    EXPECT_TRUE(Shows("Rune") && !Shows("MainIconTexture"));

    icon.OtherItemIconControl->UpdateFromGold(1500000);
    EXPECT_EQ(Texts(icon), "1,500,000");
    EXPECT_FALSE(icon.TargetItemData() || Shows("Rune") || Shows("RaritySprite"));
    icon.OtherItemIconControl->UpdateFromGemAsReward();
    EXPECT_EQ(Texts(icon), "");

    worn->OwnerHeroInstanceId = 999; // another player's
    icon.UpdateFrom(worn, true);
    EXPECT_EQ(Texts(icon), "");
    icon.UpdateFrom(ItemPtr());
    EXPECT_TRUE(icon.IsCleared());
}

TEST_F(ItemIcons, ShimmerUntilTheyAreDestroyed) {
    icon.UpdateFrom(Make(blade, {.InnerGrade = ItemInnerGrade::Grade6}));
    Advance(0.4);
    EXPECT_GT(icon.Prism->PrismTexture->Alpha, 0.9f);
    Advance(1);
    EXPECT_EQ(icon.Prism->PrismTexture->Alpha, 0);
    icon.Owner().Destroy();
    Advance(2); // a write to it would be reported
}

TEST_F(ItemIcons, GreyOnceAndNotWhileTheItemIsAtTheAnvil) {
    int changes = 0;
    icon.ButtonColorStatusChanged += [&](StandardIconHandler&) { ++changes; };
    icon.UpdateFrom(Make(blade));
    icon.SetButtonColorForUnactive();
    icon.SetButtonColorForUnactive();
    EXPECT_EQ(changes, 1);

    icon.EquipmentIconControl->SetUpdatingStateLabelForEquipment();
    icon.EquipmentIconControl->SetUpdatingBlindByEquipmentState();
    EXPECT_FALSE(Shows("Fader"));
    icon.UpdateFrom(Make(blade, {.IsModifying = true}));
    icon.SetButtonColorForActive();
    EXPECT_TRUE(Shows("Fader"));

    Row(ring).MainValueType = ItemMainValueType::Critical;
    const ItemPtr busy = Make(ring, {.IsModifying = true});
    busy->MainValue = 0.153f;
    for (const auto& [stat, texts] :
         {std::pair(ParamType::Critical, "15.3%"), {ParamType::Hit, "At the anvil"}}) {
        icon.EquipmentIconControl->SetSortType(stat);
        icon.UpdateFrom(busy);
        EXPECT_EQ(Texts(icon), texts);
    }
}

TEST_F(ItemIcons, OpenTheirDetailsAndForgetThatTheyWereNew) {
    Frame();
    Tap("StandardIcon(Clone)");
    EXPECT_FALSE(Stack().Peek());

    const ItemPtr item = Make(blade);
    inventory.AddItem(item, true);
    icon.UpdateFrom(item);
    icon.SetClickHandler(nullptr);
    Tap("StandardIcon(Clone)");
    EXPECT_FALSE(Stack().Peek() || player.LocalStorage.NewEquipmentStorage.Has(item->InstanceID));

    icon.Clear();
    icon.UpdateFrom(Make(tonic));
    Tap("StandardIcon(Clone)");
    Frame();
    EXPECT_EQ(Shown("ItemUseLabel").find('{'), std::string::npos);
    EXPECT_EQ(Shown("PriceLabel"), "80");
    Tap("ConfirmButton");
    EXPECT_FALSE(Stack().Peek());
}

TEST_F(ItemIcons, OnAHeroPointToWhatTheInventoryHasForIt) {
    const auto hero = Hire("11_RedHood_01");
    hero->Equipments[1] = Make(mail);
    auto& row = *Instantiate<UiHeroEquipmentIconUpdater>("UI2/Item/HeroEquipmentRow", place);
    const auto marks = [&] {
        row.UpdateFrom(hero.get());
        row.ShowEquippableItemIndicator(*hero->HeroSpec);
        row.ShowHasSuperiorCandidateMark();
        std::string found;
        for (const auto& slot : row.Equipments)
            found += slot->Owner().Find("EquippableIndicator")->IsActive() ? '+'
                     : slot->Owner().Find("HasSuperiorMark")->IsActive()   ? '^'
                                                                           : '.';
        return found;
    };
    Give(bow), Give(mail);
    EXPECT_EQ(marks(), "...");
    Give(blade), Give(mail + 1);
    EXPECT_EQ(marks(), "+^.");
    row.UpdaterType = UiHeroEquipmentIconUpdaterType::Rune;
    Give(attackRune);
    EXPECT_EQ(marks(), "+..");
    EXPECT_EQ(row.Equipments[2]->SlotIndex, 5);
    EXPECT_EQ(row.Equipments[2]->IconHandler().BaseIcon->Name, "ui_img_runeslot3");
}

TEST_F(ItemIcons, ShowTheRewardsOfDropSetsColumnByColumn) {
    ItemDropSetSpec first, second;
    first.Item1 = bread, first.Item2 = wheat, first.Item5 = bow;
    second.Item1 = tonic, second.Item2 = meat;
    const ItemDropSetSpec* const sets[] = {&first, nullptr, &second};
    EXPECT_EQ(RewardIconProcedure::GetItemBaseSpecs(sets),
              (std::vector<const ItemGenBaseSpec*>{&Row(bread), &Row(tonic), &Row(wheat), &Row(meat)}));
}

TEST_F(ItemIcons, OfMaterialsRefuseWhileOneIsShort) {
    auto& needed = *Instantiate<UiRequiredMaterialsHolder>("UI2/Parts/RequiredMaterials", place);
    inventory.AddMiscItem(wheat, 8);
    inventory.AddMiscItem(meat, 3);
    AlchemySpec recipe;
    recipe.MaterialId = {wheat, meat, wheat, 0, bread};
    recipe.Quantity = {2, 1, 1, 4, 0};
    needed.UpdateFrom(recipe, 3);
    EXPECT_EQ(Texts(needed), "[FF0000]8[-]/9|3/3");
    EXPECT_FALSE(needed.CanPass());
    inventory.AddMiscItem(wheat, 1);
    needed.RefreshByConfirm();
    EXPECT_TRUE(needed.CanPass());
}

TEST_F(ItemIcons, OfWaysToPayNameThePriceOrWhatIsMissing) {
    auto& row = *Instantiate<UISelectBoxListItem>("UI2/Parts/SelectBoxListItem", place);
    row.Init(CostType::Gem, 1200);
    EXPECT_EQ(Texts(row), "1,200|Pay 1,200 gems");

    Row(tonic).ItemSubCategory = ItemSubCategory::EquipmentCancel;
    row.Init(Make(mail));
    EXPECT_EQ(Texts(row), ConstString.UI_Bedroom_EmptyUsableItem);
    Give(tonic);
    row.Init(Make(mail));
    EXPECT_NE(Texts(row), ConstString.UI_Bedroom_EmptyUsableItem);
    EXPECT_EQ(row.TextLabel->Tint.G, 1);
}

TEST_F(ItemIcons, InDetailShowOptionsARangeOrADescription) {
    auto& info = *Instantiate<UiWinPopUpEquipDetailItemInfo>("UI2/Item/EquipmentInfo", place);
    auto& narrow = *Instantiate<UIEquipmentStat>("UI2/Item/EquipmentStat", place);
    // The second option has lost its value.
    const ItemPtr item = Make(blade, {.Options = {1, 0, 2, 0}, .OptionValues = {7.9f}, .ReinforceLevel = 2});
    info.UpdateFrom(item);
    EXPECT_TRUE(info.ItemNameLabel->Text.ends_with(" +2"));
    EXPECT_EQ(info.StatValues[0]->Text + info.StatValues[1]->Text + info.StatValues[2]->Text, "+7+0");
    narrow.UpdateFrom(item);
    EXPECT_EQ(narrow.StatValueList[1]->Text + narrow.StatValueList[2]->Text, "+7");

    const ItemPtr unrolled = Make(blade);
    unrolled->InnerGrade = ItemInnerGrade::Invalid;
    info.UpdateFrom(unrolled);
    EXPECT_EQ(info.MainStatValue->Text, "58\n~118");
    EXPECT_TRUE(info.EmptyOptionLabel->Owner().IsActive());

    info.UpdateFrom(Make(fang));
    EXPECT_TRUE(info.DescriptionLabel->Owner().IsActive() && !info.OptionGroup->IsActive());
}

} // namespace
} // namespace inn
