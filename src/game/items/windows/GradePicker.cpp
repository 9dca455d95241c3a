#include "items/windows/GradePicker.h"

#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(GradePicker, WinFilterController);

static bool IsGrade(EquipFilteringType type) {
    return type >= EquipFilteringType::Grade1 && type <= EquipFilteringType::Grade5;
}

void GradePicker::Reset(std::function<void()> listener) {
    onChanged = std::move(listener);
    Init(List<EquipFilteringType>(Empty), false);
    for (const Ref<WinFilterItem>& entry : FilterItems) {
        entry->OnEquipFilteringChanged.Clear();
        entry->OnEquipFilteringChanged += Bind(this, &GradePicker::OnEquipFilteringChanged);
    }
}

std::vector<EquipFilteringType> GradePicker::Checked() const {
    std::vector<EquipFilteringType> types;
    for (const Ref<WinFilterItem>& entry : FilterItems)
        if (entry->CheckIcon->IsSelfActive())
            types.push_back(entry->EquipFilteringType);
    return types;
}

bool GradePicker::Matches(const ItemInstance& equipment) const {
    bool hasGrade = false, hasQuality = false;
    for (const EquipFilteringType type : Checked()) {
        if (IsGrade(type))
            hasGrade |= FilteringTypeExtentions::ToRarity(type) == equipment.ItemRarity();
        else
            hasQuality |= FilteringTypeExtentions::ToInnerGrade(type) == equipment.InnerGrade;
    }
    return hasGrade && hasQuality;
}

void GradePicker::OnEquipFilteringChanged(WinFilterItem&, EquipFilteringType type, bool isChecked) {
    if (std::ranges::none_of(Checked(), IsGrade))
        SetAllQualities(false);
    else if (IsGrade(type) && isChecked)
        SetAllQualities(true);
    onChanged();
}

void GradePicker::SetAllQualities(bool isChecked) {
    for (const Ref<WinFilterItem>& entry : FilterItems)
        if (!IsGrade(entry->EquipFilteringType))
            entry->CheckIcon->SetActive(isChecked);
}

} // namespace inn
