// Picking heroes or items from a grid of icons, UI2/Parts/IconSelection, with the picks shown in a row of
// slots. The window gives the candidates and reads the picks; they outlast scrolling.
#pragma once

#include "heroes/HeroLists.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

// The picks, in their order. Its kind says which of the two lists counts.
class UiIconSelectedData : public Component {
public:
    // The one on this object or below it, or else a new one.
    static UiIconSelectedData& Of(Object& object);

    HandlerType IconType = HandlerType::Hero;
    HeroDataList SelectedHeroList;
    ItemList SelectedItemList;
    std::function<void()> SetDataCallback; // after it was filled from icons, or by a controller

    int GetSelectedIconCount() const; // without null entries
    // Throws for a kind that is neither heroes nor items.
    void SetDataFromSelectedData(const UiIconSelectedData& selectedData);
    void Clear();
    void ClearAll();

    // --- Not used by the game yet
    void SetDataFromIcons(const std::vector<Ref<StandardIconHandler>>& selectedIcons);
};

class UiIconSelectionController : public Component {
public:
    using IconCallback = std::function<void(StandardIconHandler&)>;

    Ref<AdvenceListContent> IconCandidates;
    int MaxSelectionCount = 1;
    bool ChangeSelectedIconBySelectOtherWhenMaxIsOne = true;
    bool IgnoreLongTouch = false; // otherwise it opens the details
    std::function<bool(UiIconSelectionController&, StandardIconHandler&)>
        ValidateCheckFunctor; // false refuses
    IconCallback OnSelectedCallback, OnDeselectedCallback;

    void SetCandidates(const HeroDataList& heroList); // only idle ones can be picked
    void SetCandidates(const ItemList& itemList);

    UiIconSelectedData& SelectedData() const { return UiIconSelectedData::Of(Owner()); }
    HandlerType IconType() const { return SelectedData().IconType; }
    int CurrentSelectedCount() const { return SelectedData().GetSelectedIconCount(); }
    void CopyData(UiIconSelectedData& destination) const;

    bool CanSelectMore() const;
    bool IsSelected(const StandardIconHandler& icon) const;
    void OnIconClicked(StandardIconHandler& icon, bool isLongTouch);
    void OnIconSelected(StandardIconHandler& icon);
    void OnIconDeselected(StandardIconHandler& icon);

    // --- Not used by the game yet
    ItemPtr LastSelectedItem() const; // null without one

private:
    bool IsReplacing() const { return MaxSelectionCount == 1 && ChangeSelectedIconBySelectOtherWhenMaxIsOne; }
    void DropOnlyPick();
};

class UiIconSelectionRow : public BaseListItem {
public:
    static constexpr int IconCount = 5;

    struct Data {
        HeroDataList HeroData; // one of the two is filled
        ItemList ItemData;
        Ref<UiIconSelectionController> OwnerController;
    };

    const std::vector<Ref<StandardIconHandler>>& Icons() const; // of the holders on its object
    void OnSetItemData(int index, ListEntry data) override;
};

// --- Not used by the game yet

// Shows a controller's picks. It needs a slot for as many as that allows.
class UiIconSelectionViewer : public Component {
public:
    Ref<StandardIconDefaultHolders> SelectedIconHolders;
    OptionalRef<UiIconSelectionController> SelectionController;

    UiIconSelectedData& SelectedData() const {
        return UiIconSelectedData::Of(Owner());
    } // a copy of the picks
    void SetSelectionController(UiIconSelectionController& controller); // takes over its two callbacks
    void UpdateSelectionIcons(bool added);
    void OnStart() override;
};

} // namespace inn
