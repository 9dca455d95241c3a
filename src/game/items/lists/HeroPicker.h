// Lets the player choose heroes for a work: a row of slots above the list of all hired heroes,
// UI2/Item/HeroPicker. It has five slots; a template deactivates those that it has no use for.
//
//     Cooks->Changed += Bind(this, &UiWinCooking::ShowDuration);
//     Cooks->Begin(ParamType::CookPoint);
//
// A tap chooses an idle hero, or lets a chosen one go, in the list and in its slot; a long press opens its
// details. No hero is chosen in two of its forms. The window's own conditions go into Candidates->Filter.
#pragma once

#include "items/lists/InventoryControllerHero.h"

namespace inn {

class StandardIconDefaultHolders;

class HeroPicker : public Component {
public:
    Ref<InventoryControllerHero> Candidates;
    Ref<StandardIconDefaultHolders> Slots;
    Event<> Changed; // by the player, or by Select and Deselect

    // Lists the heroes, sorted by this value and showing it, or Invalid for the usual order. The list of
    // those who are chosen already stays shared with the caller.
    void Begin(ParamType shownValue, ChosenHeroes alreadyChosen = Empty);

    const ChosenHeroes& Chosen() const { return chosen; } // in the order of their slots
    int MaxCount() const;
    bool IsFullySelected() const { return chosen.Count() >= MaxCount(); }

    // False where that changes nothing.
    bool Select(const std::shared_ptr<HeroData>& hero);
    bool Deselect(const std::shared_ptr<HeroData>& hero);
    // For a window that is on top again: a hero's details lead to other work.
    void DeselectBusyHeroes();

private:
    void OnHeroTapped(StandardIconHandler& icon, bool isLongPress);
    void ShowChoice();

    ChosenHeroes chosen = Empty;
    Event<const HeroContext&, bool>::Token listening = 0;
};

} // namespace inn
