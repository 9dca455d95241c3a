// What the windows that choose a party for a battle have in common: the numbered slots of the saved parties,
// UI2/Party/PartyButtons, and the name of the one that is shown, UI2/Party/PartyName.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/UiWindow.h"

#include <memory>

namespace inn {

class Party;

// A window with a row of slots.
class PartySelectionWindow : public UiWindow {
public:
    // Shows the saved party of that index, or a new one for the slot after the last.
    virtual void OnPartyButtonClicked(int index) = 0;
    virtual bool SelectsInfiniteParties() const { return false; } // the infinite dungeon, the guild raid
};

class PartyButton : public Component {
public:
    Ref<Sprite> Background;
    Ref<engine::Label> Label;
    int ButtonIndex = 0;

    void Init(bool isEnabled, bool isSelected);
    void OnClicked();
};

// The slots of the saved parties and one more can be chosen. It tells the window that it is part of.
class PartyButtonController : public Component {
public:
    void Init(); // draws them, for as many parties as there are now
    void OnPartyButtonClicked(int index);

private:
    PartySelectionWindow& ParentWindow() const;
    int PartyCount() const;

    int activatedButtonIndex = 0;
};

class PartyRenameHandler : public Component {
public:
    OptionalRef<Label> PartyNameLabel;

    void SetActiveParty(int activePartyIndex); // of the normal parties
    void OnRenameClicked();

private:
    std::shared_ptr<Party> party; // null in the slot for a new one
    int partyIndex = 0;
};

} // namespace inn
