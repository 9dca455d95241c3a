#include "items/windows/EquipmentBlocks.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenEnumExtentions.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "items/ItemTexts.h"
#include "items/icons/ItemIconControls.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpEquipDetailItemInfo, Component, Icon, ItemNameLabel, MainStatName, MainStatValue,
         StatNames, StatValues, EmptyOptionLabel, DescriptionLabel, SelectTargetLabel, OptionGroup,
         DescriptionGroup);
BINDABLE(UIEquipmentStat, Component, Icon, ItemNameLabel, StatNameList, StatValueList);

namespace {

// The labels that are left over are emptied.
void FillLines(const std::vector<Ref<Label>>& names, const std::vector<Ref<Label>>& values,
               std::vector<ItemStatText> lines) {
    lines.resize(std::min(names.size(), values.size()));
    for (std::size_t at = 0; at < lines.size(); ++at) {
        names[at]->Text = lines[at].Name;
        values[at]->Text = lines[at].Value;
    }
}

void ShowIfPresent(const Ref<Label>& label, bool isShown) {
    if (label)
        label->Owner().SetActive(isShown);
}

void ShowMessageIfPresent(const Ref<Label>& label, std::string_view message) {
    ShowIfPresent(label, true);
    if (label)
        label->Text = message;
}

bool IsRelic(const ItemGenBaseSpec& spec) {
    const ItemSlotType slot = ItemGenEnumExtentions::ToSlotType(spec.ItemSubCategory);
    return slot >= ItemSlotType::AtkRelic && slot <= ItemSlotType::HpRelic;
}

} // namespace

// --- The large one

void UiWinPopUpEquipDetailItemInfo::Clear() {
    Icon->Icon().ClearAndShowBaseBackgroundImage();
    ItemNameLabel->Text = MainStatName->Text = MainStatValue->Text = "";
    FillLines(StatNames, StatValues, {});
    ShowIfPresent(EmptyOptionLabel, false);
    ShowDescription(false);
    ShowMessageIfPresent(SelectTargetLabel, ConstString.UI_Blacksmith_SelectTarget);
}

void UiWinPopUpEquipDetailItemInfo::UpdateFrom(const ItemPtr& item) {
    Clear();
    if (!item)
        return;
    const ItemGenBaseSpec& spec = item->BaseSpec();
    const bool isMereKind = item->ReinforceLevel < 1 && item->InnerGrade == ItemInnerGrade::Invalid;
    ItemNameLabel->Text =
        isMereKind ? Specs().ItemNameLangSpec->FindByName(spec.UiNameId) : ItemTexts::ReinforcedName(*item);
    SetMainStat(*item);
    Icon->Owner().SetActive(true);
    Icon->Icon().EquipmentIconControl->HideEquippedFlag();
    Icon->Icon().UpdateFrom(item);
    if (IsRelic(spec))
        SetDescriptionLabel(*item);
    else
        SetOptionLabel(*item);
}

void UiWinPopUpEquipDetailItemInfo::SetMainStat(const ItemInstance& item) {
    const ItemStatText stat = ItemTexts::MainStat(item);
    MainStatName->Text = stat.Name;
    MainStatValue->Text =
        item.InnerGrade == ItemInnerGrade::Invalid ? ItemTexts::MainValueRange(item) : stat.Value;
    ShowIfPresent(SelectTargetLabel, false);
}

void UiWinPopUpEquipDetailItemInfo::SetDescriptionLabel(const ItemInstance& item) {
    ShowDescription(true);
    ShowMessageIfPresent(DescriptionLabel,
                         Specs().LocationNameLangSpec->FindByName(item.BaseSpec().UsePlace));
}

void UiWinPopUpEquipDetailItemInfo::SetOptionLabel(const ItemInstance& item) {
    const auto options = ItemTexts::Options(item, item.Options.Count());
    FillLines(StatNames, StatValues, options);
    if (options.empty())
        ShowMessageIfPresent(EmptyOptionLabel, ConstString.UI_Blacksmith_ItemModify_NoOption);
}

void UiWinPopUpEquipDetailItemInfo::ShowDescription(bool isShown) {
    ShowIfPresent(DescriptionLabel, isShown);
    if (DescriptionGroup)
        DescriptionGroup->SetActive(isShown);
    if (OptionGroup)
        OptionGroup->SetActive(!isShown);
}

// --- The narrow one

void UIEquipmentStat::Initialize() {
    if (Icon)
        Icon->Icon().ClearAndShowBaseBackgroundImage();
    if (ItemNameLabel)
        ItemNameLabel->Text.clear();
    FillLines(StatNameList, StatValueList, {});
}

void UIEquipmentStat::UpdateFrom(const ItemPtr& item) {
    Initialize();
    if (!item)
        return;
    if (ItemNameLabel)
        ItemNameLabel->Text = ItemTexts::ReinforcedName(*item);
    if (Icon) {
        Icon->Owner().SetActive(true);
        Icon->Icon().UpdateFrom(item);
    }
    auto lines = ItemTexts::Options(*item, item->OptionCount());
    lines.insert(lines.begin(), ItemTexts::MainStat(*item));
    FillLines(StatNameList, StatValueList, std::move(lines));
}

void UIEquipmentStat::HideEquippedStatus() {
    if (Icon)
        Icon->Icon().EquipmentIconControl->HideEquippedFlag();
}

} // namespace inn
