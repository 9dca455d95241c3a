// What a hero wears, in rows of three slots: UI2/Item/HeroEquipmentRow.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "items/Items.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

class HeroData;
class StandardIconHandler;
struct HeroSpec;

// One slot. It can be tapped also while it is empty.
class UiHeroEquipmentIcon : public Component {
public:
    int SlotIndex = 0; // among the hero's nine
    ItemSlotType IconSlotType = ItemSlotType::NoEquip;
    Event<UiHeroEquipmentIcon&, bool> Clicked; // and whether it was held long

    StandardIconHandler& IconHandler();
    void UpdateFrom(const ItemPtr& itemInstance, ItemSlotType slotType, int slotIndex);
    void Clear();
    void ShowEquippableItemIndicator(ItemSlotType slotType, const HeroSpec& heroSpec);
    void ShowHasSuperiorCandidateMark();

    void OnCreate() override { IconHandler(); }

private:
    Ref<StandardIconHandler> iconHandler;
};

NAMED_ENUM(UiHeroEquipmentIconUpdaterType, Equipment, Rune, Relic);

class UiHeroEquipmentIconUpdater : public Component {
public:
    UiHeroEquipmentIconUpdaterType UpdaterType{};
    std::vector<Ref<UiHeroEquipmentIcon>> Equipments;

    int equipmentIndexOffset() const { return 3 * static_cast<int>(UpdaterType); } // its first slot

    void UpdateFrom(const HeroData* heroData); // null clears it
    void Clear();
    void ShowEquippableItemIndicator(const HeroSpec& heroSpec);
    void ShowHasSuperiorCandidateMark();

    // --- Not used by the game yet
    void ShowSelectedFrame(int index); // within this row
    void ClearSelctedFrame();
};

} // namespace inn
