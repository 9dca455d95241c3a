// A piece of equipment with its name, main value and options, as windows embed it.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <vector>

namespace inn {

class StandardIconDefaultHolder;

// The large one: UI2/Item/EquipmentInfo. A relic has a description in place of options.
class UiWinPopUpEquipDetailItemInfo : public Component {
public:
    Ref<StandardIconDefaultHolder> Icon;
    Ref<Label> ItemNameLabel, MainStatName, MainStatValue;
    std::vector<Ref<Label>> StatNames, StatValues; // a pair for each option
    OptionalRef<Label> EmptyOptionLabel, DescriptionLabel;
    OptionalRef<Label> SelectTargetLabel; // asks for an item while there is none
    OptionalRef<Object> OptionGroup, DescriptionGroup;

    void Clear();
    void UpdateFrom(const ItemPtr& item);
    void SetMainStat(const ItemInstance& item); // a range, where its quality is still to be drawn
    void SetDescriptionLabel(const ItemInstance& item);
    void SetOptionLabel(const ItemInstance& item);

private:
    void ShowDescription(bool isShown);
};

// The narrow one, for two side by side: UI2/Item/EquipmentStat.
class UIEquipmentStat : public Component {
public:
    OptionalRef<StandardIconDefaultHolder> Icon;
    OptionalRef<Label> ItemNameLabel;
    std::vector<Ref<Label>> StatNameList, StatValueList; // the main value, then the options

    void Initialize(); // empties it
    void UpdateFrom(const ItemPtr& item);
    void HideEquippedStatus();
};

} // namespace inn
