// Changes what a hero wears in one slot: compares the worn item with one from the inventory, and puts on or
// takes off. The window that opened it stays in sight, and its rows of slots follow.
#pragma once

#include "app/Owned.h"
#include "engine/ui/Sprite.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class HeroData;
class InventoryControllerEquip;
class UiEquipmentCompare;
class UiHeroEquipmentIconUpdater;
class UiHeroEquipmentInventoryController;

class UIWinPopUpHeroDetailEquipItemControl : public UiWindow {
public:
    static Ref<UIWinPopUpHeroDetailEquipItemControl>
    Create(std::shared_ptr<HeroData> heroData, Ref<UiHeroEquipmentIconUpdater> equipmentIconUpdater,
           Ref<UiHeroEquipmentIconUpdater> runeIconUpdater, int slotIndex);

    Ref<UiEquipmentCompare> EquipmentCompareUIController;
    Ref<InventoryControllerEquip> EquipListController;
    Ref<Object> ReinforceCurrentItemButton, ReclassifyCurrentItemButton, ReleaseItemButton;
    Ref<Object> ReinforceNewItemButton, ReclassifyNewItemButton;
    Ref<Sprite> EquipItemButton;

    void OnClickEquipItem();
    void OnClickReleaseItem();
    void OnReinforceCurrentItemButtonClicked();
    void OnReclassifyCurrentItemButtonClicked();
    void OnReinforceNewItemButtonClicked();
    void OnReclassifyNewItemButtonClicked();
    void OnClickedCloseButton() { Hide(); }
    void OnClickEquipmentCompareCloseButton(); // shows all of it anew, without a pick

    void Refresh() override;

private:
    void Init(int slotIndex);
    void SetItemComparisonInfo();
    void ShowSlots();
    void Reinforce(const ItemPtr& item);
    void Reclassify(const ItemPtr& item);

    std::shared_ptr<HeroData> targetHeroData;
    Ref<UiHeroEquipmentIconUpdater> equipmentIconUpdater, runeIconUpdater;
    Owned<UiHeroEquipmentInventoryController> heroEquipmentController;
};

} // namespace inn
