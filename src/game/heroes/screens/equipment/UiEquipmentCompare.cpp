/*
 * Shows two items side by side and tints the right one's values by how they differ from the left
 * one's. UpdateForm fills both sides, works out which option types the items share and hands these
 * to SetDeltaIndicator, which tints the lines that can be compared. Only labels of the right side
 * are tinted, so clearing the tints touches that side alone.
 */
#include "heroes/screens/equipment/UiEquipmentCompare.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "items/windows/EquipmentBlocks.h"

namespace inn {

BINDABLE(UiEquipmentCompare, Component, leftEquipment, rightEquipment, LeftEmptyLabel, RightEmptyLabel,
         ArrowGo, defaultStatColor);

namespace {

// Null for an empty place.
const ItemGenOptionSpec* FindOption(int id) {
    return id == ItemGenOptionSpec::InvalidOptionIndex ? nullptr : Specs().ItemGenSpec->FindOption(id);
}

// An item may hold fewer values than options; a missing one counts as 0. The place must not be
// negative, since only the upper end is tested.
float OptionValue(const ItemInstance& item, int place) {
    return place < item.OptionValues.Count() ? item.OptionValues[place] : 0;
}

void ShowSide(UIEquipmentStat& side, Label& emptyLabel, const ItemPtr& item) {
    side.Owner().SetActive(item != nullptr);
    emptyLabel.Owner().SetActive(!item);
    side.UpdateFrom(item);
}

} // namespace

int ItemInstanceHelper::GetOptionIndexByParamType(const ItemInstance& item, ParamType paramType) {
    for (int place = 0; place < item.Options.Count(); ++place)
        if (const auto* const option = FindOption(item.Options[place]);
            option && option->ParamType == paramType)
            return place;
    return -1;
}

void UiEquipmentCompare::Initialize() {
    leftEquipment->Initialize();
    leftEquipment->HideEquippedStatus();
    rightEquipment->Initialize();
    ClearDeltaIndicator();
}

void UiEquipmentCompare::UpdateForm(const ItemPtr& a, const ItemPtr& b) {
    Initialize();
    ShowSide(*leftEquipment, *LeftEmptyLabel, a);
    ShowSide(*rightEquipment, *RightEmptyLabel, b);
    ArrowGo->SetActive(a && b);
    SetDeltaIndicator(a, b, FindOverlappedOptions(a, b));
}

std::vector<ParamType> UiEquipmentCompare::FindOverlappedOptions(const ItemPtr& a, const ItemPtr& b) {
    std::vector<ParamType> shared;
    if (!a || !b)
        return shared;
    // Two options of one type in the first item give that type twice. This does no harm: both
    // look-ups in SetDeltaIndicator stop at the first match, so the same line just gets the same
    // colour again.
    for (const int id : a->Options)
        if (const auto* const option = FindOption(id);
            option && ItemInstanceHelper::GetOptionIndexByParamType(*b, option->ParamType) >= 0)
            shared.push_back(option->ParamType);
    return shared;
}

// Each type must occur in both items, as FindOverlappedOptions ensures, because the places found
// here go to OptionValue without a test for -1.
void UiEquipmentCompare::SetDeltaIndicator(const ItemPtr& a, const ItemPtr& b,
                                           const std::vector<ParamType>& overlappedOptionTypes) {
    ClearDeltaIndicator();
    if (!a || !b)
        return;
    if (a->BaseSpec().MainValueType == b->BaseSpec().MainValueType)
        ColourLine(0, a->MainValue, b->MainValue);
    for (const ParamType type : overlappedOptionTypes) {
        const int inA = ItemInstanceHelper::GetOptionIndexByParamType(*a, type);
        const int inB = ItemInstanceHelper::GetOptionIndexByParamType(*b, type);
        ColourLine(inB + 1, OptionValue(*a, inA), OptionValue(*b, inB));
    }
}

void UiEquipmentCompare::ColourLine(int line, float before, float after) {
    // Equal values keep the default colour, and a line the template has no label for is skipped.
    if (before != after && line < std::ssize(rightEquipment->StatValueList))
        rightEquipment->StatValueList[line]->Tint = after > before ? increaseStatColor : decreaseStatColor;
}

void UiEquipmentCompare::ClearDeltaIndicator() {
    for (const Ref<Label>& value : rightEquipment->StatValueList)
        value->Tint = defaultStatColor;
}

} // namespace inn
