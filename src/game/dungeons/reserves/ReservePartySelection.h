// The party selection of the infinite dungeon and the guild raid, which share their saved parties of up to
// fifteen: UI2/Window/DungeonPartySelection/ReservePartySelection.
#pragma once

#include "dungeons/selection/PartySelection.h"

namespace inn {

class ReservePartySelection : public UIWinPopUpDungeonPartySelection {
public:
    bool SelectsInfiniteParties() const override { return true; }

protected:
    // All is checked, and somebody stands on the field.
    virtual void OnClickedEnterButton() = 0;
    // Makes the party the recent one, asks to enter, and closes all windows.
    void EnterWithReserves();

private:
    void SelectRecentlyUsedFormation() override;
    void OnEntryChecked() override;
};

} // namespace inn
