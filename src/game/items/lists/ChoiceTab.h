// A page on which the player chooses one entry of a list, sees it on a panel, and confirms:
// UI2/Item/HeroChoiceTab, EquipChoiceTab and MiscChoiceTab. A tab derives from one of the names below,
// says who is listed and what its panel shows, and does its work in OnConfirmed.
//
// A tap chooses an entry or lets it go, in the list and on the panel's icon; a long press opens its details.
// The confirm button first tries all active conditions of the page: the price, then those of the panel.
#pragma once

#include "engine/ui/Sprite.h"
#include "items/lists/InventoryControllerHero.h"
#include "items/lists/ItemLists.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class CheckCost;
class StandardIconDefaultHolder;
class StandardIconHandler;

template <class ListControl, class Base> class ChoiceTab : public Base {
public:
    using Entry = typename ListControl::Entry; // a hero or an item

    Ref<ListControl> Candidates;
    Ref<StandardIconDefaultHolder> ChosenIcon;
    Ref<Object> Content;  // of the panel, shown while something is chosen
    Ref<Object> Prompt;   // shown in its place
    Ref<CheckCost> Price; // 0 while nothing is chosen; seen where a template activates its "PriceTag"
    Ref<Sprite> ConfirmButton;

    // Builds the list anew, with nothing chosen.
    void Initialize(bool resetScroll = true);
    void CloseTab(); // empties it

    const Entry& Chosen() const { return chosen; } // null for none
    // As a tap on it would. False, and nothing changes, where it is not listed or can't be chosen.
    bool Choose(const Entry& entry);
    void ClearSelection() { SetChosen(nullptr); }

    void ConditionCheckSuccessHandler();
    void OnUpdate() override;

protected:
    using Thing = typename Entry::element_type;

    virtual bool IsListed(const Thing&) const { return true; }
    // By default a hero who is idle, or an item that is not being modified.
    virtual bool CanChoose(const Thing& thing) const;
    // By default the hero's page of the management window, or the item's detail window.
    virtual void ShowDetails(const Entry& entry);
    // Fills the panel, which is active by then. The icon is filled already.
    virtual void ShowChosen(const Entry&) {}
    virtual void ShowNothingChosen() {}
    void ShowWhetherReady(); // once more where the price or the materials change after that
    virtual const Text& NothingChosenNotice() const; // what a confirmation without a choice is told
    virtual void OnConfirmed() = 0;                  // something is chosen, and all conditions hold

private:
    void Listen();
    void OnTapped(Entry entry, bool isLongPress);
    void SetChosen(Entry entry);

    Entry chosen;
    bool isListening = false, couldPay = true;
};

using HeroChoiceTab = ChoiceTab<InventoryControllerHero, Component>;
using EquipChoiceTab = ChoiceTab<InventoryControllerEquip, Component>;
using MiscChoiceTab = ChoiceTab<InventoryControllerConsumable, Component>;
// For a window that is one such page.
using HeroChoiceWindow = ChoiceTab<InventoryControllerHero, UiWindow>;
using EquipChoiceWindow = ChoiceTab<InventoryControllerEquip, UiWindow>;
using MiscChoiceWindow = ChoiceTab<InventoryControllerConsumable, UiWindow>;

} // namespace inn
