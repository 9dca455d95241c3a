// The three by three cells of a formation, as standard icons: UI2/Party/FormationGrid. The five that it uses
// are numbered in their order, the others are dark. Clicks are the window's business.
// A window for a party with reserves adds ten more cells.
#pragma once

#include "heroes/parties/Party.h"
#include "ui/icons/StandardIconHolders.h"

#include <set>

namespace inn {

class FormationGrid : public StandardIconDefaultHolders {
public:
    StandardIconHandler& Cell(int key) { return *Icons().at(key - 1); } // from 1

    void Show(const FormationSpec& formation, const Party::HeroMap& heroes);
    bool IsDark(const StandardIconHandler& cell) const { return dark.contains(&cell); }
    void ShowPlaces(const FormationSpec& formation); // only to be looked at: fingers reach what lies behind

private:
    std::set<const StandardIconHandler*> dark;
};

} // namespace inn
