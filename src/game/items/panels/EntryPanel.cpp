#include "items/panels/EntryPanel.h"

#include "ui/lists/AdvenceListContent.h"

namespace inn {

template <class Entry> void EntryPanel<Entry>::OnCreate() {
    HostList().OnDataReset += Bind(this, &EntryPanel::FollowList);
}

template <class Entry> void EntryPanel<Entry>::OnIconClicked(const Context& context, bool) {
    if (!context || !context->TargetData)
        return;
    if (context == selectedItemContext)
        return Close();
    Owner().SetActive(true);
    HostList().SetMargin(ListMarginAfterClicked);
    SelectItem(context);
    StatusChanged();
}

template <class Entry> void EntryPanel<Entry>::SelectItem(const Context& context) {
    DeselectItem();
    selectedItemContext = context;
    context->SetChosen(true);
    Fill(context->TargetData);
}

template <class Entry> void EntryPanel<Entry>::SelectItemIconOfItemData(const Entry& entry) {
    if (const Context context = FindContext(entry))
        SelectItem(context);
}

template <class Entry> void EntryPanel<Entry>::DeselectItem() {
    if (const Context context = std::exchange(selectedItemContext, nullptr))
        context->SetChosen(false);
}

// A list that is sorted or extended has new entries.
template <class Entry> void EntryPanel<Entry>::FollowList() {
    if (!selectedItemContext)
        return;
    if (const Context context = FindContext(SelectedItem())) {
        selectedItemContext = context;
        context->SetChosen(true);
    }
}

template <class Entry> void EntryPanel<Entry>::Close() {
    if (!IsBusy())
        Clear();
}

template <class Entry> void EntryPanel<Entry>::Clear() {
    DeselectItem();
    StatusChanged();
    if (Owner().IsSelfActive())
        HostList().SetMargin(0);
    Owner().SetActive(false);
}

template class EntryPanel<ItemPtr>;
template class EntryPanel<std::shared_ptr<HeroData>>;

} // namespace inn
