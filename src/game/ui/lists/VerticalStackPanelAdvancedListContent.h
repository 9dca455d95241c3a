// A short list whose rows have different heights: one row for each element, each measured once it
// is bound and put below the one before.
#pragma once

#include "ui/lists/ScrollingList.h"

namespace inn {

// --- Not used by the game yet

class VerticalStackPanelAdvancedListContent : public ScrollingList {
public:
    // Rows of the template's own before and after the others. They take part in everything that
    // concerns all rows, and go with them when other data comes.
    OptionalRef<BaseListItem> fItem;
    OptionalRef<BaseListItem> lItem;

    // Builds nothing while the list is inactive.
    void SetData(AnyList list);
    void ForEachListItem(const BaseListItemDelegate& func) const override;

protected:
    void ClearRows() override;

private:
    AnyList dataList;
};

} // namespace inn
