// Takes the mark off the menu's inventory button once no hero and no piece of equipment is new any more.
// The application object owns the one there is.
#pragma once

namespace inn {

class HeroAndEquipmentNewMarkControl {
public:
    static void CheckInventoryMark();

    // --- Not used by the game yet
    // Everything in the lists that were entered counts as seen.
    void EnteredHeroInventory() { showHeroInventory = true; }
    void EnteredEquipmentInventory() { showEquipmentInventory = true; }
    void RemoveNewMarks() const;

private:
    bool showHeroInventory = false;
    bool showEquipmentInventory = false;
};

} // namespace inn
