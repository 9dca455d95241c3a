// What the lists of equipment, of other items and of heroes have in common. A build copies its source,
// filters and sorts it, and shows it five to a row. The window hears of taps, and selects by itself:
//
//     Items->Clicked += Bind(this, [](const ItemContext& entry, bool) { entry->SetChosen(!entry->IsChecked);
//     }); Items->CreateListContents(true, false, true);
//
// As an inventory, the list shows its free room as empty slots. It lives as long as its window.
#pragma once

#include "engine/ui/Label.h"
#include "items/lists/InventoryRows.h"
#include "items/sorting/FilteringTypeExtentions.h"
#include "items/sorting/InventoryFilters.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

struct EquipListTraits {
    using Thing = ItemInstance;
    using Row = InventoryRowEquip;
    using FilteringType = EquipFilteringType;
    static constexpr auto Inventory = InventoryType::Equipment;
    static constexpr auto ApplySelection = &FilterEquipList;
};

struct MiscListTraits {
    using Thing = ItemInstance;
    using Row = InventoryRowConsumable;
    using FilteringType = MiscFilteringType;
    static constexpr auto Inventory = InventoryType::Miscellaneous;
    static constexpr auto ApplySelection = &FilterMiscList;
};

struct HeroListTraits {
    using Thing = HeroData;
    using Row = InventoryRowHero;
    using FilteringType = HeroFilteringType;
    static constexpr auto Inventory = InventoryType::Hero;
    static constexpr auto ApplySelection = &FilterHeroList;
};

template <class Traits> class InventoryController : public Component,
                                                    public IHasFilter<typename Traits::Thing> {
public:
    using Entry = std::shared_ptr<typename Traits::Thing>;
    using Context = ContextPtr<Entry>;
    using Row = typename Traits::Row;
    using Icon = typename Row::Icon;
    using FilteringType = typename Traits::FilteringType;

    Ref<AdvenceListContent> ListContents;
    OptionalRef<Label> InvenSize, InvenSizeMax;
    OptionalRef<Label> EmptyLabel; // shown while nothing is listed

    InventoryIconContextDelegate<Entry> Clicked; // while nobody listens, a tap opens the entry's details
    std::vector<Context> IconDataList;           // of the last build, in their order
    bool IsInventory = false;

    Context FindContext(const Entry& entry) const; // null where it is not listed
    Ref<Icon> FindIcon(const Entry& entry) const;  // none while it is scrolled out of sight
    virtual void Clear();

    // What the player has selected. It is shared: the filter window edits it in place.
    List<FilteringType> CurrentFilteringTypes();
    void SetFilteringTypes(List<FilteringType> types) { currentFilteringTypes = std::move(types); }

    void SetEmptyLabel(std::string_view text) { EmptyLabel->Text = text; }
    void SetInvenSizeText(int invenSize, int itemCount);
    void CleanClickedEvent() { Clicked.Clear(); }
    void OnClickedExtendInventorySize(); // offers more room for gems

protected:
    void ApplyFilters(std::vector<Entry>& entries);
    void ShowEntries(const std::vector<Entry>& sorted, int capacity, bool resetScroll);
    void Redraw(const Entry& entry);

    virtual void SetUpIcon(Icon&) {}
    virtual void ShowWholeInventory() = 0;

private:
    void OnIconClicked(Icon& icon, bool isLongPress);

    List<FilteringType> currentFilteringTypes;
};

} // namespace inn
