/*
 * Paints a party's cells from its formation and heroes, and remembers which cells came out dark.
 * Show decides per cell between hero, number and dark, and IsDark answers from the latest Show.
 * ShowPlaces runs the same pass without heroes and then turns touch off.
 */
#include "heroes/parties/windows/FormationGrid.h"

#include "constants/Names.h"
#include "data/heroes/HeroGrowthSpecs.h"
#include "engine/core/Bindable.h"
#include "heroes/icons/HeroStandardIconControl.h"

#include <algorithm>

namespace inn {

BINDABLE(FormationGrid, StandardIconDefaultHolders);

void FormationGrid::Show(const FormationSpec& formation, const Party::HeroMap& heroes) {
    const std::vector<int>& places = formation.PositionNumbers;
    dark.clear();
    for (int key = 1; key <= std::ssize(Icons()); ++key) {
        StandardIconHandler& cell = Cell(key);
        cell.ClearAndShowBaseBackgroundImage();
        if (const auto* const hero = heroes.Find(key)) {
            cell.SetBaseIcon(ClientConstants::FormationBackgroundSpriteName);
            cell.UpdateFrom(*hero);
            cell.HeroIconControl->PartyPinSprite->Owner().SetActive(false); // all are in this one
        } else if (const auto place = std::ranges::find(places, key); place != places.end()) {
            // The number is the rank in PositionNumbers, not the key: with places 2, 4 and 6, key
            // 4 shows 2.
            cell.UpdateFormationNumber(static_cast<int>(place - places.begin()) + 1);
        } else if (const int number = std::ssize(places) + key - Party::FirstReserve + 1;
                   key >= Party::FirstReserve && number <= Party::MostWithReserves) {
            // Reserves count on after the formation's places: with five places, key FirstReserve
            // gives 6. A number above MostWithReserves falls through to dark.
            cell.UpdateFormationNumber(number);
        } else {
            cell.ClearAndShowUnavailableFormationBackgroundImage();
            dark.insert(&cell);
        }
    }
}

void FormationGrid::ShowPlaces(const FormationSpec& formation) {
    Show(formation, {});
    for (const Ref<StandardIconHandler>& cell : Icons())
        cell->SetTouchable(false);
}

} // namespace inn
