// The list of heroes: UI2/Item/HeroList. A window that has the player choose a few of them for a work takes
// a HeroPicker, which is made of one.
#pragma once

#include "heroes/HeroLists.h"
#include "items/lists/InventoryController.h"
#include "wire/types/Heroes.h"

namespace inn {

// Heroes that a window has chosen and goes on changing. Missing where nothing is being chosen.
using ChosenHeroes = List<std::shared_ptr<HeroData>>;

class InventoryControllerHero : public InventoryController<HeroListTraits> {
public:
    bool ShowsNames = false;      // below the icons, in rows that have the room
    ChosenHeroes CheckedHeroList; // as given to the last build, which showed them as chosen
    Event<HeroSortingType> OnHeroSortingTypeChanged;

    // All hired heroes, from the start of the list. Heroes are sorted in one direction only.
    void CreateListContents(ChosenHeroes alreadyCheckedHeroList, bool isInventory, bool isAscending = false);
    void CreateListContents(HeroDataSpan heroes, ChosenHeroes alreadyCheckedHeroList, bool isInventory,
                            bool isAscending, bool resetScroll);
    void InvokeClickedHandlerForTutorial(InventoryIconHero& icon, bool isLongPress);

    HeroSortingType GetCurrentSortingType() const { return currentSortingType; }
    void SetCurrentSortingType(HeroSortingType type);
    static ParamType
    GetParamTypeFromSortingType(HeroSortingType sortingType); // Invalid where icons show none

    // --- Options, from the next build on
    void ShowSortTargetPoint(ParamType paramType); // and sorts by it
    void SetAutoStatusLabel() { autoStatusLabel = true; }
    void SetAutoBlindIcon() { autoBlindIconByActionTypeStatus = true; } // greys those with a status
    void SetUseLockedLabel() { useLockedLabel = true; }                 // and puts the locked last
    void SetSortActionTypeFirst() { sortActionTypeFirst = true; }       // the idle first
    void SetHonorArenaSeasonGrade(HeroGrade grade) { honorArenaSeasonGrade = grade; } // first, if not Invalid
    void ShowForMascot() { showForMascot = true; } // each face once, and nothing but the face

private:
    void SetUpIcon(Icon& icon) override;
    void ShowWholeInventory() override { CreateListContents({}, true); }

    HeroSortingType currentSortingType = HeroSortingType::Grade;
    ParamType sortType = ParamType::Invalid;
    HeroGrade honorArenaSeasonGrade = HeroGrade::Invalid;
    bool autoStatusLabel = false;
    bool autoBlindIconByActionTypeStatus = false;
    bool useLockedLabel = false;
    bool sortActionTypeFirst = false;
    bool showForMascot = false;
};

struct HeroInventoryControllerCommonProcedure {
    // What all forms of one hero have in common: "54" of "54_Alice_03".
    static std::string_view HeroNumber(const HeroData& hero);
    // Greys who can't join: all once the party is full, and before that its members in any of their forms.
    // All others get their colour back. Null members do not count.
    static void UpdateSameHeroStatus(HeroDataSpan partyHeroes, InventoryControllerHero& controller,
                                     int maxCount);
    // The same, unless the list is missing. It loses its null members.
    static void UpdateSameHeroStatus(ChosenHeroes& partyHeroes, InventoryControllerHero& controller,
                                     int maxCount);
};

} // namespace inn
