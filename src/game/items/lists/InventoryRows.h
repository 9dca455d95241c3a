// Five icons side by side, as the row of an AdvenceListContent. The template's row is only a widget: its
// icons are made when it is first bound, and share its width.
#pragma once

#include "items/lists/InventoryIcons.h"
#include "ui/lists/BaseListItem.h"

#include <functional>
#include <span>
#include <vector>

namespace inn {

template <class IconType> class InventoryRow : public BaseListItem {
public:
    using Icon = IconType;
    using Target = typename Icon::Target;
    static constexpr int IconCountInRow = 5;

    struct Data {
        std::vector<ContextPtr<Target>> IconDataList; // none in a row of free room
        bool IsTemporary = false;                     // its cells without an entry are invisible
        // Called once for each icon, also for those that the list makes later: gives it handlers and options.
        std::function<void(Icon&)> SetUpIcon;

        // Takes a row's worth from the front.
        static Data BuildFrom(std::span<const Target>& entries, bool isTemporary);
    };

    std::vector<Ref<Icon>> Icons;
    Data ConnectedData;

    void OnSetItemData(int index, ListEntry data) override;
    void OnAfterUpdate() override { PlaceIcons(); }

    // --- Not used by the game yet
    void ClearIconsIfDataIsNull();

private:
    void PlaceIcons();

    float placedWidth = -1;
};

class InventoryRowEquip : public InventoryRow<InventoryIconEquip> {};
class InventoryRowConsumable : public InventoryRow<InventoryIconConsumable> {};
class InventoryRowHero : public InventoryRow<InventoryIconHero> {};
class InventoryRowOther : public InventoryRow<InventoryIconOther> {};

} // namespace inn
