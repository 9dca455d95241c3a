#include "items/icons/ItemIconControls.h"

#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/ItemSpriteNames.h"
#include "items/windows/ItemDetailWindows.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

BINDABLE(ItemStandardIconControl, StandardIconPart, MainItemIconTexture, FrameSprite, GlowSprite,
         RaritySprite, LockSprite, NewSprite);
BINDABLE(MiscItemStandardIconControl, ItemStandardIconControl, CountLabel, CountLabelBottom);
BINDABLE(EquipmentStandardIconControl, ItemStandardIconControl, ReinforceLevelLabel, ItemInnerGradeArea,
         ItemInnerGradeSprite, Rune, RuneBackground, EquippableIndicator, SuperiorMark, HasSuperiorMark,
         SortTarget);

static bool IsQuestItem(const ItemInstance& item) {
    return item.BaseSpec().QuestType == ItemQuestType::Quest;
}

// --- All items

void ItemStandardIconControl::Clear() {
    TargetItem = nullptr;
    StandardIconHandler& icon = BaseIcon();
    icon.ShowBaseIcon();
    icon.ShowContents();
    HideAll(MainItemIconTexture, FrameSprite, GlowSprite, RaritySprite, LockSprite);
    HideNewMark();
    icon.ItemSellCostControl->ClearSellCost();
    icon.ItemStateLabelControl->ClearStateLabel();
    icon.ItemStateLabelControl->ClearEquippedState();
}

void ItemStandardIconControl::Clear(HandlerType handlerType) {
    BaseIcon().SetIconType(handlerType);
    Clear();
}

bool ItemStandardIconControl::ShowItem(HandlerType handlerType, ItemPtr item) {
    Clear(handlerType);
    TargetItem = std::move(item);
    if (!TargetItem)
        return false;
    BaseIcon().HideBaseIcon();
    ShowSprite(*FrameSprite, ItemIconImageNameProcedure::ItemIconFrameName(*TargetItem));
    ShowSprite(*GlowSprite, ItemIconImageNameProcedure::ItemGlowImageName(*TargetItem));
    ShowSprite(*RaritySprite, ItemIconImageNameProcedure::ItemRaritySpriteName(*TargetItem));
    RefreshLockInfo();
    return true;
}

void ItemStandardIconControl::ShowPicture() {
    MainItemIconTexture->Picture = LoadIcon(TargetItem->BaseSpec().IconName);
    MainItemIconTexture->Owner().SetActive(true);
}

ItemStateLabelControl& ItemStandardIconControl::StateLabel() const {
    return *BaseIcon().ItemStateLabelControl;
}

void ItemStandardIconControl::RefreshLockInfo() {
    LockSprite->Owner().SetActive(TargetItem && TargetItem->IsLocked);
}

void ItemStandardIconControl::DefaultClickHandler() { OpenItemDetails(TargetItem); }

// --- Stacks

void MiscItemStandardIconControl::UpdateFrom(const ItemPtr& itemData, bool removeCountLabel) {
    if (!ShowItem(HandlerType::Consumable, itemData))
        return;
    const ItemCountShowLocationType place = BaseIcon().ItemCountLocationType;
    if (!removeCountLabel && place != ItemCountShowLocationType::Hide)
        ShowText(place == ItemCountShowLocationType::Normal ? *CountLabel : *CountLabelBottom,
                 Format("{0:n0}", TargetItem->StackCount()));
    ShowPicture();
    if (IsQuestItem(*TargetItem))
        StateLabel().SetQuestItemState();
}

void MiscItemStandardIconControl::Clear() {
    ItemStandardIconControl::Clear();
    HideAll(CountLabel, CountLabelBottom);
}

void MiscItemStandardIconControl::SetCountLabelColor(Colour color) {
    CountLabel->Tint = CountLabelBottom->Tint = color;
}

void MiscItemStandardIconControl::SetCustomCount(int count) {
    CountLabel->Text = CountLabelBottom->Text = Format("{0:n0}", count);
}

void MiscItemStandardIconControl::SetInfoScale(float newScale) {
    for (const Ref<Label>& label : {CountLabel, CountLabelBottom})
        label->Owner().SetLocalScale({newScale, newScale, label->Owner().LocalScale().z});
}

// --- Equipment and runes

void EquipmentStandardIconControl::UpdateFrom(const ItemPtr& itemData, bool removeReinforcementLabel,
                                              bool activeColorState) {
    if (!ShowItem(HandlerType::Equipment, itemData))
        return;
    const ItemInstance& item = *TargetItem;
    if (!removeReinforcementLabel && item.ReinforceLevel > 0)
        ShowText(*ReinforceLevelLabel, Format("+{0}", item.ReinforceLevel));
    if (showEquippedFlag && item.OwnerHeroInstanceId != 0)
        StateLabel().SetEquippedState(item.OwnerHeroInstanceId);
    if (item.BaseSpec().ItemCategory == ItemCategory::Rune) {
        ShowSprite(*Rune, item.BaseSpec().IconName);
        ShowSprite(*RuneBackground, item.BaseSpec().IconName2);
    } else {
        ShowPicture();
    }
    if (isUpdatingStateLabelForEquipment || IsQuestItem(item))
        UpdateStateLabel(activeColorState);
    EquippableIndicator->RemoveIndicator();
    SuperiorMark->TryShow();
    HasSuperiorMark->TryShow();
    ShowInnerGrade(item.InnerGrade);
    SortTarget->SetItem(item);
}

void EquipmentStandardIconControl::Clear() {
    ItemStandardIconControl::Clear();
    HideAll(ReinforceLevelLabel, Rune, RuneBackground);
    EquippableIndicator->SetIndicator();
    SuperiorMark->Hide();
    HasSuperiorMark->Hide();
    SortTarget->Hide();
    HideInnerGrade();
    BaseIcon().Prism->Hide();
}

void EquipmentStandardIconControl::ShowNewMark() {
    NewSprite->SetActive(true);
    if (TargetItem)
        Player().LocalStorage.NewEquipmentStorage.Remove(TargetItem->InstanceID);
}

void EquipmentStandardIconControl::ShowInnerGrade(ItemInnerGrade grade) {
    ItemInnerGradeArea->SetActive(true);
    ItemInnerGradeSprite->Name = EquipmentInnerGradeSpriteNameProcedure::GetInnerGradeSpriteName(grade);
    ItemInnerGradeSprite->Size = grade == ItemInnerGrade::Grade6   ? Vec2(30, 22)
                                 : grade == ItemInnerGrade::Grade5 ? Vec2(20, 22)
                                                                   : Vec2(17, 17);
    if (grade == ItemInnerGrade::Grade6)
        BaseIcon().Prism->Show();
    else
        BaseIcon().Prism->Hide();
}

void EquipmentStandardIconControl::SetEmptyEquipmentBackground(ItemSlotType category) {
    constexpr std::string_view bySlot[] = {
        "ui_img_itemslot_weapon", "ui_img_itemslot_armor", "ui_img_itemslot_accessory",
        "ui_img_runeslot1",       "ui_img_runeslot2",      "ui_img_runeslot3",
        "ui_img_relicslot1",      "ui_img_relicslot2",     "ui_img_relicslot3"};
    BaseIcon().ShowBaseIcon();
    if (const auto slot = static_cast<std::size_t>(category); slot < std::size(bySlot))
        BaseIcon().SetBaseIcon(bySlot[slot]);
}

void EquipmentStandardIconControl::SetUpdatingStateLabelForEquipment() {
    isUpdatingStateLabelForEquipment = true;
    UpdateStateLabel(true);
}

void EquipmentStandardIconControl::SetUpdatingBlindByEquipmentState() {
    isUpdatingBlindByEquipmentState = true;
    UpdateStateLabel(true);
}

void EquipmentStandardIconControl::UpdateStateLabel(bool activeColorState) {
    if (TargetItem)
        StateLabel().UpdateEquipmentStatusType(*TargetItem, isUpdatingBlindByEquipmentState,
                                               activeColorState);
}

} // namespace inn
