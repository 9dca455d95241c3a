// The game's scrolling list: any number of elements, shown by one view's worth of rows.
//
//     MailList->SetData(mails, true);
//
// The rows exist when the call returns. One that leaves the view at one end is bound anew at the
// other; none is made or destroyed while the list scrolls. The list of elements stays shared with
// the caller, and what is added here is added there.
//
// Templates build on UI2/Parts/AdvenceListContent. See ScrollingList.h for their row.
#pragma once

#include "ui/lists/ScrollingList.h"

#include <optional>

namespace inn {

class AdvenceListContent : public ScrollingList {
public:
    static constexpr int UpdatePlace = 1; // rows follow the view in the same frame

    float cellHeight = 100; // from one row to the next; a width where the list scrolls sideways
    Event<> OnDataReset;    // other data, more of it, or another margin

    // --- Data
    // From the start, or as near as it can be to where the view stands.
    void SetData(AnyList list, bool resetScroll);
    // The new row slides in, and the view moves on by as much as a row.
    template <class T> void AddData(T element) {
        dataList.As<T>().Add(std::move(element));
        ShowAdded(Arrival::SlidesIn);
    }
    // The same for several, at once.
    template <class T> void AddData(const List<T>& elements) {
        List<T>& all = dataList.As<T>();
        for (const T& element : elements.Copy())
            all.Add(element);
        ShowAdded(Arrival::Stands);
    }
    int GetDataLength() const { return dataList.Count(); }
    template <class T> List<T> GetItemDataDirectly() { return dataList.As<T>(); }

    // --- Rows. Row p shows element p until the list scrolls, and then p plus or minus some multiple
    // of the number of rows.
    bool IsReady() const { return !itemList.empty(); }
    const std::vector<Ref<BaseListItem>>& getItemList() const { return itemList; }
    Ref<BaseListItem> GetItem(int index) const;
    template <class T> Ref<T> FindRow(const std::function<bool(T&)>& comparator) const;

    // --- View
    int index() const { return fIndex; } // of the first element in view
    void SetIndex(int first) { ScrollTo(cellHeight * static_cast<float>(first)); }
    // Scrolls, later in this frame, until the next element after this one is in view too.
    void SetFocusItem(int n) { focus = n; }
    // Leaves so much free at the end, where something covers the view.
    void SetMargin(float margin);
    void SetScrollEnable(bool enable) { scrollView->SetEnabled(enable); }
    float Scrolled() const; // from the start

    void OnAfterUpdate() override;

private:
    enum class Arrival { Stands, SlidesIn };

    // The view without a margin, along the list's axis.
    struct Place {
        float Start = 0;
        float Length = 0;
        float Across = 0;
        friend bool operator==(const Place&, const Place&) = default;
    };
    Place ViewPlace() const;
    float ViewLength() const { return ViewPlace().Length - _margin; }
    float ContentLength() const { return cellHeight * static_cast<float>(GetDataLength()); }
    // How far beyond its end the view stands.
    float BeyondEnd() const { return Scrolled() - std::max(ContentLength() - ViewLength(), 0.0f); }
    Vec3 Towards(float units) const; // the panel's way when so much more is scrolled

    void ShowAdded(Arrival arrival);
    void TellContents();
    void ScrollTo(float units);
    int FirstIndex() const;
    void MakeMissingRows(Arrival arrival);
    void Rearrange();
    void Show(BaseListItem& row, int index);
    Vec3 SlotOf(int index) const;
    void SlideIn(BaseListItem& row);

    AnyList dataList;
    int fIndex = 0;
    float _margin = 0;
    Place shownIn; // as rows were last placed
    std::optional<int> focus;
};

template <class T> Ref<T> AdvenceListContent::FindRow(const std::function<bool(T&)>& comparator) const {
    for (const Ref<BaseListItem>& row : itemList)
        if (T* const found = row ? As<T>(*row) : nullptr; found && comparator(*found))
            return found;
    return {};
}

} // namespace inn
