/*
 * Cuts a flat list of hero kinds into rows and draws each row's icons from its entries.
 * OnSetItemData stores one row's data and then draws through the virtual UpdateHeroIcons, which a
 * derived row can extend.
 */
#include "heroes/screens/collection/HeroKindRow.h"

#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetailCollection.h"

namespace inn {

BINDABLE(HeroKindRow, BaseListItem);

List<HeroKindRow::Data> HeroKindRow::CutIntoRows(std::span<const CollectionData> entries) {
    List<Data> rows = Empty;
    // Twelve entries give rows of 5, 5 and 2, and an empty span gives none.
    while (!entries.empty()) {
        const auto row = entries.first(std::min(entries.size(), iconCountInRow));
        rows.Add({{row.begin(), row.end()}});
        entries = entries.subspan(row.size());
    }
    return rows;
}

const std::vector<Ref<StandardIconHandler>>& HeroKindRow::Icons() const {
    return Owner().Get<StandardIconDefaultHolders>()->Icons();
}

void HeroKindRow::OnSetItemData(int, ListEntry data) {
    ConnectedData = data.As<Data>();
    UpdateHeroIcons();
}

void HeroKindRow::UpdateHeroIcons() {
    const std::vector<CollectionData>& entries = ConnectedData.CollectionDataList;
    for (std::size_t place = 0; place < Icons().size(); ++place) {
        StandardIconHandler& icon = *Icons()[place];
        // A short row hides its spare icons: with 2 entries, places 2 and up are switched off and
        // skipped.
        icon.Owner().SetActive(place < entries.size());
        if (place >= entries.size())
            continue;
        icon.UpdateFrom(*entries[place].HeroSpec, true);
        icon.SetButtonColor(entries[place].IsCollected);
        // OnIconClicked is virtual, so a derived row's override receives the click.
        icon.SetClickHandler(Bind(this, &HeroKindRow::OnIconClicked));
    }
}

// The preview evolves its hero, so it must not have the icon's.
void HeroKindRow::OnIconClicked(StandardIconHandler& icon, bool) {
    UIWinPopUpHeroDetailCollection::Create(
        HeroDataManager::CreateDummyHeroData(*icon.TargetHeroData()->HeroSpec, 1));
}

} // namespace inn
