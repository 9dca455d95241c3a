/*
 * Sets up what the rows of a list need and makes each row as a copy of the template's example. A
 * subclass must pass IsUsable before MakeRow, because that creates the area the copies hang from.
 */
#include "ui/lists/ScrollingList.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/log/DebugQuorv.h"

namespace inn {

BINDABLE(BaseListItem, Component);
BINDABLE(ScrollingList, Component, scrollView, item, offset, IsCenterOnChild, CenterOnChildSpringStrength);

void ScrollingList::ForEachListItem(const BaseListItemDelegate& func) const {
    for (const Ref<BaseListItem>& row : std::vector(itemList)) // it may bind the list anew
        if (row && !func(*row))
            return;
}

bool ScrollingList::IsUsable() {
    if (!scrollView) {
        DebugQuorv::LogError("The list " + Owner().Name() + " has no scroll view");
        return false;
    }
    if (!item) {
        DebugQuorv::LogError("The list " + Owner().Name() + " has no row named item");
        return false;
    }
    // An existing area means the set-up is done; going on would make a second parent and subscribe
    // to Stopped twice.
    if (area)
        return true;
    area = Object::Make("AREA", scrollView->Owner());
    if (IsCenterOnChild)
        area->Add<CentreOnChild>().Strength = CenterOnChildSpringStrength;
    scrollView->Stopped += Bind(this, &ScrollingList::allItemStoped);
    return true;
}

BaseListItem& ScrollingList::MakeRow() {
    item->Owner().SetActive(false); // it is only an example
    const Ref<Object> copy = Instantiate(item->Owner(), area);
    BaseListItem& row = *copy->Get<BaseListItem>();
    // Fitted before it is switched on, so the row has its size across by then.
    FitAcross(row);
    copy->SetActive(true);
    itemList.emplace_back(row);
    return row;
}

void ScrollingList::FitAcross(BaseListItem& row) const {
    const int across = IsVertical() ? 0 : 1;
    const Ref<Widget> example = item->Owner().Get<Widget>();
    // The example's zero decides, not the row's own size, so a row already fitted can be fitted
    // again when the view changes.
    if (example && example->Size[across] == 0)
        row.Owner().Get<Widget>()->Size[across] = Panel().Size[across];
}

void ScrollingList::ClearRows() {
    // The list is emptied first, so a walk over the rows no longer meets those being destroyed.
    for (const Ref<BaseListItem>& row : std::exchange(itemList, {}))
        if (row)
            row->Owner().Destroy();
}

void ScrollingList::allItemStoped() {
    ForEachListItem([](BaseListItem& row) {
        row.OnStopedList();
        return true;
    });
}

} // namespace inn
