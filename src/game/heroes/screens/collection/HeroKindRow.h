// Five kinds of heroes side by side, as the row of a list: UI2/Hero/KindRow. The album and the choice of a
// hero each have their own, which says how an icon looks and what a tap does.
#pragma once

#include "engine/records/List.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/BaseListItem.h"

#include <span>
#include <vector>

namespace inn {

struct CollectionData {
    const inn::HeroSpec* HeroSpec = nullptr;
    bool IsCollected = true; // grey where not
};

class HeroKindRow : public BaseListItem {
public:
    static constexpr std::size_t iconCountInRow = 5;

    struct Data {
        std::vector<CollectionData> CollectionDataList;
    };
    static List<Data> CutIntoRows(std::span<const CollectionData> entries);

    Data ConnectedData;

    const std::vector<Ref<StandardIconHandler>>& Icons() const; // of the holders on its object
    void OnSetItemData(int index, ListEntry data) override;
    virtual void UpdateHeroIcons();

protected:
    virtual void OnIconClicked(StandardIconHandler& icon, bool isLongPress); // opens the preview
};

} // namespace inn
