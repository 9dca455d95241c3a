// The hints on an equipment icon that something better can be worn. Each sits on its own mark, and stays
// silent until a window enables it.
#pragma once

#include "items/Items.h"
#include "ui/icons/StandardIconPart.h"
#include "wire/types/Items.h"

namespace inn {

struct HeroSpec;

// On a hero's empty slot: the inventory has something for it.
class EquipmentStandardIconEquippableIndicator : public StandardIconPart {
public:
    void ShowEquippableItemIndicator(ItemSlotType type, const HeroSpec& heroSpec);
    void SetIndicator();
    void RemoveIndicator() { Owner().SetActive(false); }

private:
    ItemSlotType slotType = ItemSlotType::NoEquip;
    const HeroSpec* targetHeroSpec = nullptr;
};

// On an item in the inventory: it beats the one that it would replace.
class EquipmentStandardIconSuperiorIndicator : public StandardIconPart {
public:
    void EnableSuperiorMark(ItemPtr replaced); // every item beats none
    void TryShow();
    void Hide() { Owner().SetActive(false); }

private:
    ItemPtr comparisonTarget;
    bool showMark = false;
};

// On a worn item: the inventory has a better one.
class EquipmentStandardIconHasSuperiorCandidateIndicator : public StandardIconPart {
public:
    void EnableMark();
    void TryShow();
    void Hide() { Owner().SetActive(false); }

private:
    bool showMark = false;
};

} // namespace inn
