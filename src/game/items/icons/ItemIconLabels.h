// What lies over the picture of an item on its icon: its state, the value that its list is sorted by, what
// it sells for, and the shimmer of the best quality. All but the first sit on what they show and hide.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "items/Items.h"
#include "ui/icons/StandardIconPart.h"
#include "wire/types/Heroes.h"

namespace inn {

// Shows either a state or who wears the item.
class ItemStateLabelControl : public StandardIconPart {
public:
    Ref<Object> StateGroup, EquipStateGroup;
    Ref<Label> StateLabel, EquipStateLabel;
    Ref<PictureWidget> EquipOwnerIcon;

    bool HasAbnormalState() const { return hasAbnormalState; } // then the icon keeps its colours

    void SetQuestItemState();
    void SetInProgressState();
    void ClearStateLabel();
    void SetEquippedState(std::int64_t heroID);
    void SetOwnerIcon(std::int64_t heroID); // no wearer is shown who is not the player's
    void ClearEquippedState();
    void UpdateEquipmentStatusType(const ItemInstance& item, bool isUpdatingBlindByEquipmentState,
                                   bool activeColorState);

    void TurnOnStateGroup();
    void TurnOffStateGroup() { StateGroup->SetActive(false); }
    void TurnOnEquipStateGroup();
    void TurnOffEquipStateGroup() { EquipStateGroup->SetActive(false); }

    // --- Not used by the game yet
    void SetRequiredLevelState(int level);

private:
    void ShowState(std::string text);

    bool hasAbnormalState = false;
};

// Takes the place of the state.
class EquipmentSortTargetPointLabelControl : public StandardIconPart {
public:
    Ref<Sprite> SortTargetIcon;
    Ref<Label> SortTargetPointLabel;

    void SetSortType(ParamType type) { sortType = type; }
    void SetItem(const ItemInstance& item);
    void Show();
    void Hide();

private:
    ParamType sortType = ParamType::Invalid;
};

class ItemSellCostControl : public StandardIconPart {
public:
    Ref<Label> SellCostLabel;

    void SetSellCost(const ItemInstance& item, int count);
    void ClearSellCost() { Owner().SetActive(false); }
};

class ItemSellCountControl : public StandardIconPart {
public:
    Ref<Label> SellCountLabel;

    void SetSellCount(int sellCount, int stackCount);
    void ClearSellCount() { Owner().SetActive(false); }
};

// A band of light that rises over the icon, again and again. It ends with its widget.
class PrismControl : public StandardIconPart {
public:
    Ref<Sprite> PrismTexture;

    void Show();
    void Hide() { Owner().SetActive(false); }
    void OnUpdate() override;

private:
    void Place();

    float seconds = 0; // into this round
};

} // namespace inn
