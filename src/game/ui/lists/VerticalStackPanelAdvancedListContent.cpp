/*
 * Rebuilds all rows on each call, from the middle of the view's top edge downwards. Old rows go
 * even when nothing new is built, since clearing comes before the checks. A row is bound and laid
 * out before it is measured, as its height depends on its data.
 */
#include "ui/lists/VerticalStackPanelAdvancedListContent.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Layout.h"

namespace inn {

BINDABLE(VerticalStackPanelAdvancedListContent, ScrollingList, fItem, lItem);

void VerticalStackPanelAdvancedListContent::SetData(AnyList list) {
    ClearRows();
    dataList = std::move(list);
    if (dataList.Count() == 0 || !IsUsable() || !Owner().IsActive())
        return;
    const Vec2 top = Panel().ClipCentre + Vec2(0, Panel().Size.y / 2);
    area->SetLocalPosition({top, 0});
    float filled = 0;
    for (int index = 0; index < dataList.Count(); ++index) {
        BaseListItem& row = MakeRow();
        row.itemIndex = index;
        row.OnSetItemData(index, dataList[index]);
        LayOut(row.Owner());
        const float height = std::nearbyint(BoundsOf(row.Owner(), *area).Size().y);
        // A row is placed by its middle: heights 40 and 61 give -20 and -70, and 101 filled.
        row.Owner().SetLocalPosition({offset - Vec2(0, filled + std::trunc(height / 2)), 0});
        filled += height;
    }
    // Old rows are there until the end of the frame, and no part of what there is to see.
    scrollView->Contents = {top - Vec2(Panel().Size.x / 2, filled), top + Vec2(Panel().Size.x / 2, 0)};
    scrollView->Reset();
    allItemStoped();
}

void VerticalStackPanelAdvancedListContent::ForEachListItem(const BaseListItemDelegate& func) const {
    bool goesOn = !fItem || func(*fItem);
    if (!goesOn)
        return;
    // Keeps the last answer, so a false from any row also spares the closing one.
    ScrollingList::ForEachListItem([&](BaseListItem& row) { return goesOn = func(row); });
    if (goesOn && lItem)
        func(*lItem);
}

void VerticalStackPanelAdvancedListContent::ClearRows() {
    ScrollingList::ClearRows();
    for (OptionalRef<BaseListItem>* const own : {&fItem, &lItem}) {
        // Emptied as well as destroyed, so later visits pass over them.
        if (*own)
            (*own)->Owner().Destroy();
        *own = {};
    }
}

} // namespace inn
