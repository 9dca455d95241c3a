// Picks equipment by grade and quality: UI2/Item/GradePicker. The first grade brings all qualities with it,
// the last takes them away, and there is no quality without a grade. Its check marks are all its state.
#pragma once

#include "items/Items.h"
#include "items/windows/SortFilterControls.h"

namespace inn {

class GradePicker : public WinFilterController {
public:
    // Unchecks everything. The listener hears of each tap, in place of an earlier one.
    void Reset(std::function<void()> onChanged);
    bool Matches(const ItemInstance& equipment) const;

private:
    void OnEquipFilteringChanged(WinFilterItem& entry, EquipFilteringType type, bool isChecked);
    std::vector<EquipFilteringType> Checked() const;
    void SetAllQualities(bool isChecked);

    std::function<void()> onChanged;
};

} // namespace inn
