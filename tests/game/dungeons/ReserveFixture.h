// For the modes whose party has reserves.
#pragma once

#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/UiWinPopUpSelectHelpItem.h"
#include "tests/game/dungeons/MapFixture.h"

namespace inn {

class ReserveFixture : public MapFixture {
protected:
    // The recent party, and so many more on the bench.
    void SaveReserveParty(int reserves) {
        FormationDataManager& saved = *Player().FormationDataManager;
        Party party = *saved.FindPartyByInstanceID(saved.RecentPartyID);
        party.Heroes = party.Heroes.Copy();
        int bench = Party::FirstReserve;
        for (const auto& hero : Player().HeroManager->AllHiredHeroes)
            if (!party.Holds(*hero) && bench < Party::FirstReserve + reserves &&
                hero->ActionType.IsActionType(HeroActionType::DoNothing))
                party.Heroes.Set(bench++, hero);
        saved.AddInfiniteParty(party);
        Settle();
    }
    // The first one in the bag, in the middle of the fight.
    void DrinkPotion() {
        TapOn(Find("HelpItemHolderButton"));
        auto& potions = *Top<UiWinPopUpSelectHelpItem>().ConsumableController;
        TapOn(potions.FindIcon(potions.IconDataList[0]->TargetData)->Owner());
        TapTop("ConfirmButton");
    }
};

} // namespace inn
