// What all lists have in common: where their rows hang and how one is made.
//
// A template brings the scroll view, and one row as an example: inactive and named "item". A row
// without a width, or without a height in a list that scrolls sideways, becomes as wide as the view.
#pragma once

#include "engine/ui/ScrollView.h"
#include "ui/lists/BaseListItem.h"

#include <functional>
#include <vector>

namespace inn {

class ScrollingList : public Component {
public:
    using BaseListItemDelegate = std::function<bool(BaseListItem&)>;

    Ref<ScrollView> scrollView;
    OptionalRef<BaseListItem> item;
    Vec2 offset{0, 0};           // of every row
    bool IsCenterOnChild = true; // the view comes to rest with a row in its middle
    float CenterOnChildSpringStrength = 8;

    engine::Panel& Panel() const { return scrollView->Panel(); }
    // Calls it for each row, in order, until it answers false.
    virtual void ForEachListItem(const BaseListItemDelegate& func) const;

protected:
    // Before rows are made; false where the template lacks something, which the log is told.
    bool IsUsable();
    BaseListItem& MakeRow();
    void FitAcross(BaseListItem& row) const;
    virtual void ClearRows();
    void allItemStoped();

    bool IsVertical() const { return scrollView->Axis == Axis::Vertical; }

    Ref<Object> area; // "AREA", in the view: the rows' parent
    std::vector<Ref<BaseListItem>> itemList;
};

} // namespace inn
