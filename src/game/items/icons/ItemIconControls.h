// What a standard icon shows of an item: one control for equipment and runes, one for stacks. They sit on
// the icon's own object and share its widgets with the controls of the other kinds.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "items/Items.h"
#include "items/icons/EquipmentIndicators.h"
#include "items/icons/ItemIconLabels.h"
#include "wire/types/Items.h"

namespace inn {

class ItemStandardIconControl : public StandardIconPart {
public:
    Ref<PictureWidget> MainItemIconTexture;
    Ref<Sprite> FrameSprite, GlowSprite, RaritySprite, LockSprite;
    Ref<Object> NewSprite;
    ItemPtr TargetItem;

    virtual void Clear();
    void Clear(HandlerType handlerType);
    void RefreshLockInfo();
    void HideNewMark() { NewSprite->SetActive(false); }
    void DefaultClickHandler(); // opens the item's details

protected:
    // Takes the icon over and shows what all items have. False without an item.
    bool ShowItem(HandlerType handlerType, ItemPtr item);
    void ShowPicture();
    ItemStateLabelControl& StateLabel() const;
};

class MiscItemStandardIconControl : public ItemStandardIconControl {
public:
    Ref<Label> CountLabel, CountLabelBottom;

    void UpdateFrom(const ItemPtr& itemData, bool removeCountLabel);
    using ItemStandardIconControl::Clear;
    void Clear() override;
    void ShowNewMark() { NewSprite->SetActive(true); }

    void SetCustomCount(int count);
    void SetInfoScale(float newScale);

    // --- Not used by the game yet
    void SetCountLabelColor(Colour color);
};

class EquipmentStandardIconControl : public ItemStandardIconControl {
public:
    Ref<Label> ReinforceLevelLabel;
    Ref<Object> ItemInnerGradeArea;
    Ref<Sprite> ItemInnerGradeSprite, Rune, RuneBackground;
    Ref<EquipmentStandardIconEquippableIndicator> EquippableIndicator;
    Ref<EquipmentStandardIconSuperiorIndicator> SuperiorMark;
    Ref<EquipmentStandardIconHasSuperiorCandidateIndicator> HasSuperiorMark;
    Ref<EquipmentSortTargetPointLabelControl> SortTarget;

    void UpdateFrom(const ItemPtr& itemData, bool removeReinforcementLabel, bool activeColorState);
    using ItemStandardIconControl::Clear;
    void Clear() override;
    void ShowNewMark(); // once: from here on the item is not new anywhere else
    void ShowInnerGrade(ItemInnerGrade grade);
    void HideInnerGrade() { ItemInnerGradeArea->SetActive(false); }
    void SetEmptyEquipmentBackground(ItemSlotType category);

    // --- Options, for the icon's life
    void SetUpdatingStateLabelForEquipment(); // says when the item is being modified
    void SetUpdatingBlindByEquipmentState();  // and greys it then
    void HideEquippedFlag() { showEquippedFlag = false; }
    void SetSortType(ParamType type) { SortTarget->SetSortType(type); }

private:
    void UpdateStateLabel(bool activeColorState);

    bool showEquippedFlag = true;
    bool isUpdatingBlindByEquipmentState = false;
    bool isUpdatingStateLabelForEquipment = false;
};

} // namespace inn
