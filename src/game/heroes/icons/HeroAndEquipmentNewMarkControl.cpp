/*
 * Clears the menu's hero inventory mark when the stored lists of new heroes and new equipment are
 * both empty.
 */
#include "heroes/icons/HeroAndEquipmentNewMarkControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "ui/menu/MainMenu.h"

namespace inn {

void HeroAndEquipmentNewMarkControl::CheckInventoryMark() {
    const LocalStorageDataManager& marks = Player().LocalStorage;
    if (!marks.NewHeroStroage.GetDataList().IsEmpty() || !marks.NewEquipmentStorage.GetDataList().IsEmpty())
        return;
    // The menu may not exist at the moment; then there is nothing to clear.
    if (const Ref<MainMenu> menu = SceneObjects().InnBottomMenu)
        menu->ClearNewEvent(MenuItemType::HeroInventory);
}

void HeroAndEquipmentNewMarkControl::RemoveNewMarks() const {
    if (showHeroInventory)
        Player().LocalStorage.NewHeroStroage.RemoveAll();
    if (showEquipmentInventory)
        Player().LocalStorage.NewEquipmentStorage.RemoveAll();
    // Comes after the removals, so that lists just emptied count.
    CheckInventoryMark();
}

} // namespace inn
