#include "items/windows/InventoryButtonBars.h"

#include "engine/core/Bindable.h"
#include "items/sorting/SortingTypeExtentions.h"

namespace inn {

BINDABLE(InventoryEquipSortButton, Component, SortingMethod);
BINDABLE(InventoryHeroSortButton, Component, SortingMethod);
BINDABLE(InventoryHeroFilterButton, Component, FilteringMethod);
BINDABLE(InventoryButtonBar, Component, HidingYPos, Buttons, ButtonLabels);
BINDABLE(InventorySortButtonsBase, InventoryButtonBar);
BINDABLE(InventoryFilterButtonsBase, InventoryButtonBar);
BINDABLE(InventoryEquipSortButtons, InventorySortButtonsBase);
BINDABLE(InventoryHeroSortButtons, InventorySortButtonsBase);
BINDABLE(InventoryHeroFilterButtons, InventoryFilterButtonsBase);

void InventoryButtonBar::SetShown(bool shown) {
    isShown = shown;
    Owner().SetActive(shown);
    const Vec3 place = Owner().LocalPosition();
    Owner().SetLocalPosition({place.x, shown ? 0 : HidingYPos, place.z});
}

template <class Extentions, class Holder, class Key> void InventoryButtonBar::NameButtons(Key Holder::* key) {
    for (std::size_t at = 0; at < ButtonLabels.size(); ++at)
        if (const Ref<Holder> button = Buttons.at(at)->Owner().Get<Holder>())
            ButtonLabels[at]->Text = Extentions::ToString((*button).*key);
}

void InventoryEquipSortButtons::OnStart() {
    NameButtons<SortingTypeExtentions>(&InventoryEquipSortButton::SortingMethod);
}

void InventoryHeroSortButtons::OnStart() {
    NameButtons<SortingTypeExtentions>(&InventoryHeroSortButton::SortingMethod);
}

void InventoryHeroFilterButtons::OnStart() {
    NameButtons<FilteringTypeExtentions>(&InventoryHeroFilterButton::FilteringMethod);
}

} // namespace inn
