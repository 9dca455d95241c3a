// What a hero wears beside what it might wear instead. The values of the right side are green where they are
// better, and red where they are worse.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"
#include "items/Items.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

class UIEquipmentStat;

struct ItemInstanceHelper {
    // The place of its first option for that stat, or -1.
    static int GetOptionIndexByParamType(const ItemInstance& item, ParamType paramType);
};

class UiEquipmentCompare : public Component {
public:
    static constexpr Colour increaseStatColor{0.19607843f, 1, 0, 1}, decreaseStatColor{1, 0, 0, 1};

    Ref<UIEquipmentStat> leftEquipment, rightEquipment;
    Ref<Label> LeftEmptyLabel, RightEmptyLabel;
    Ref<Object> ArrowGo;
    Colour defaultStatColor;

    void Initialize();
    void UpdateForm(const ItemPtr& a, const ItemPtr& b); // either may be null
    static std::vector<ParamType> FindOverlappedOptions(const ItemPtr& a, const ItemPtr& b);
    void SetDeltaIndicator(const ItemPtr& a, const ItemPtr& b,
                           const std::vector<ParamType>& overlappedOptionTypes);
    void ClearDeltaIndicator();

private:
    void ColourLine(int line, float before, float after);
};

} // namespace inn
