#include "ui/lists/AdvenceListContent.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(AdvenceListContent, ScrollingList, cellHeight, OnDataReset);

namespace {

constexpr float springStrength = 20;
constexpr float slideSeconds = 0.2f;

} // namespace

// --- Data

void AdvenceListContent::SetData(AnyList list, bool resetScroll) {
    dataList = std::move(list);
    ClearRows();
    if (!IsUsable())
        return;
    TellContents();
    if (resetScroll)
        scrollView->Reset();
    else if (BeyondEnd() > 0)
        scrollView->ScrollBy(0); // as far as there is something to see
    if (GetDataLength() == 0)
        return;
    fIndex = FirstIndex();
    MakeMissingRows(Arrival::Stands);
    allItemStoped();
    OnDataReset();
}

void AdvenceListContent::ShowAdded(Arrival arrival) {
    if (!IsUsable())
        return;
    TellContents();
    fIndex = FirstIndex();
    MakeMissingRows(arrival);
    Rearrange(); // the view may already stand where the new elements are
    allItemStoped();
    const float further = std::min(cellHeight, ContentLength() - ViewLength());
    if (arrival == Arrival::SlidesIn && further > 0)
        scrollView->SpringTo(scrollView->Owner().LocalPosition() + Towards(further), springStrength);
    OnDataReset();
}

// The scroll view sees only a few rows and cannot measure the whole.
void AdvenceListContent::TellContents() {
    const engine::Panel& panel = Panel();
    Rect contents{panel.ClipCentre - panel.Size * 0.5f, panel.ClipCentre + panel.Size * 0.5f};
    if (IsVertical())
        contents.Min.y = contents.Max.y - ContentLength();
    else
        contents.Max.x = contents.Min.x + ContentLength();
    scrollView->Contents = contents;
}

// --- Rows

Ref<BaseListItem> AdvenceListContent::GetItem(int index) const {
    const bool isThere = index >= 0 && index < std::min(GetDataLength(), static_cast<int>(itemList.size()));
    return isThere ? itemList[index] : nullptr;
}

void AdvenceListContent::MakeMissingRows(Arrival arrival) {
    shownIn = ViewPlace();
    const int needed =
        std::min(static_cast<int>(std::ceil(shownIn.Length / cellHeight)) + 1, GetDataLength());
    const int before = static_cast<int>(itemList.size());
    for (int made = before; made < needed; ++made) {
        BaseListItem& row = MakeRow();
        if (arrival == Arrival::SlidesIn)
            SlideIn(row);
    }
    if (needed > before) // which gives each row another place among them
        Rearrange();
}

// Each row takes the one element in view whose index is its own place plus or minus a multiple of
// the number of rows.
void AdvenceListContent::Rearrange() {
    const int first = std::max(fIndex, 0);
    const int rows = static_cast<int>(itemList.size());
    for (int place = 0; place < rows; ++place) {
        if (!itemList[place])
            continue;
        BaseListItem& row = *itemList[place];
        int index = first + ((place - first) % rows + rows) % rows;
        if (index >= GetDataLength()) // past the end: it stays what it was, out of sight
            index = row.itemIndex < 0 ? index - rows : row.itemIndex;
        if (index != row.itemIndex)
            Show(row, index);
    }
}

void AdvenceListContent::Show(BaseListItem& row, int index) {
    row.itemIndex = index;
    row.Owner().SetLocalPosition(SlotOf(index));
    row.OnSetItemData(index, dataList[index]);
}

Vec3 AdvenceListContent::SlotOf(int index) const {
    const float way = cellHeight * (static_cast<float>(index) + 0.5f);
    const Vec2 place = IsVertical() ? Vec2(0, shownIn.Start - way) : Vec2(shownIn.Start + way, 0);
    return {place + offset, 0};
}

// From just past the view's far edge to the place of whatever the row shows by then.
void AdvenceListContent::SlideIn(BaseListItem& row) {
    const int outside = static_cast<int>(std::ceil(ViewLength() / cellHeight)) + 1;
    MakeTween(row.Owner(), slideSeconds, [list = Ref(this), row = Ref(row), outside]() -> TweenWay {
        return [=](float share) {
            if (list)
                row->Owner().SetLocalPosition(
                    Between(list->SlotOf(outside), list->SlotOf(row->itemIndex), share));
        };
    }).Ease(Easing::QuadInOut);
    if (const Ref<Widget> widget = row.Owner().Get<Widget>()) {
        const float alpha = std::exchange(widget->Alpha, 0.0f);
        FadeTo(widget, alpha, slideSeconds);
    }
}

// --- View

AdvenceListContent::Place AdvenceListContent::ViewPlace() const {
    const engine::Panel& panel = Panel();
    const Vec2 half = panel.Size * 0.5f;
    return IsVertical() ? Place{panel.ClipCentre.y + half.y, panel.Size.y + _margin, panel.Size.x}
                        : Place{panel.ClipCentre.x - half.x, panel.Size.x + _margin, panel.Size.y};
}

float AdvenceListContent::Scrolled() const {
    return IsVertical() ? -Panel().ClipOffset.y : Panel().ClipOffset.x;
}

int AdvenceListContent::FirstIndex() const { return static_cast<int>(std::floor(Scrolled() / cellHeight)); }

Vec3 AdvenceListContent::Towards(float units) const {
    return IsVertical() ? Vec3(0, units, 0) : Vec3(-units, 0, 0);
}

void AdvenceListContent::ScrollTo(float units) {
    scrollView->Reset();
    scrollView->ScrollBy(std::max(units, 0.0f));
}

void AdvenceListContent::SetMargin(float margin) {
    if (GetDataLength() == 0 && _margin == 0) // one that has run empty can still give its margin back
        return;
    const float more = _margin - margin;
    _margin = margin;
    engine::Panel& panel = Panel();
    // The view's start stays where it is.
    if (IsVertical()) {
        panel.Size.y += more;
        panel.ClipCentre.y -= more / 2;
    } else {
        panel.Size.x += more;
        panel.ClipCentre.x += more / 2;
    }
    if (const float beyond = BeyondEnd(); beyond > 0)
        scrollView->SpringTo(scrollView->Owner().LocalPosition() + Towards(-beyond), springStrength);
    OnDataReset();
}

void AdvenceListContent::OnAfterUpdate() {
    if (!IsReady())
        return;
    // A page that opens, or a window that is resized, gives the view its size only now.
    if (shownIn != ViewPlace()) {
        TellContents();
        MakeMissingRows(Arrival::Stands);
        for (const Ref<BaseListItem>& row : itemList) {
            FitAcross(*row);
            row->Owner().SetLocalPosition(SlotOf(row->itemIndex));
        }
    }
    if (focus)
        ScrollTo(cellHeight * static_cast<float>(std::min(GetDataLength(), *focus + 2)) - ViewLength());
    focus.reset();

    if (const int first = FirstIndex(); first != fIndex) {
        fIndex = first;
        Rearrange();
    }
}

} // namespace inn
