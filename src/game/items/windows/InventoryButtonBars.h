// Bars of buttons that slide in, one button for each sort key or filter. A button only says what it stands
// for: what a tap does is up to the window.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "items/sorting/FilteringTypeExtentions.h"
#include "wire/types/Heroes.h"

#include <vector>

namespace inn {

// --- Not used by the game yet

struct InventoryEquipSortButton : Component {
    EquipSortingType SortingMethod{};
};

struct InventoryHeroSortButton : Component {
    HeroSortingType SortingMethod{};
};

struct InventoryHeroFilterButton : Component {
    HeroFilteringType FilteringMethod{};
};

class InventoryButtonBar : public Component {
public:
    float HidingYPos = 0;
    std::vector<Ref<Button>> Buttons;
    std::vector<Ref<Label>> ButtonLabels; // one for each button

    bool IsShown() const { return isShown; }
    void SetShown(bool shown);

protected:
    template <class Extentions, class Holder, class Key> void NameButtons(Key Holder::* key);

private:
    bool isShown = false;
};

class InventorySortButtonsBase : public InventoryButtonBar {};

class InventoryFilterButtonsBase : public InventoryButtonBar {};

struct InventoryEquipSortButtons : InventorySortButtonsBase {
    void OnStart() override;
};

struct InventoryHeroSortButtons : InventorySortButtonsBase {
    void OnStart() override;
};

struct InventoryHeroFilterButtons : InventoryFilterButtonsBase {
    void OnStart() override;
};

} // namespace inn
