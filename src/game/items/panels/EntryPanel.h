// What the panels below the lists of heroes, of equipment and of other items share. A panel is hidden until
// the window hands it a tap on its list; then it ticks that entry, tells about it and has the list leave it
// room. It stays with its entry when the list is built anew. It lives with its window.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "items/lists/InventoryIconContext.h"

namespace inn {

class AdvenceListContent;

template <class Entry> class EntryPanel : public Component {
public:
    using Context = ContextPtr<Entry>;

    float ListMarginAfterClicked = 390; // so much of the list it covers
    Event<> StatusChanged;              // another entry is selected, or none

    void OnIconClicked(const Context& context, bool isLongPress); // the selected one again: closes
    void Close();                                                 // unless it is busy
    void Clear();                                                 // in any case

    void SelectItem(const Context& context);           // in place of the one before
    void SelectItemIconOfItemData(const Entry& entry); // where it is listed
    void DeselectItem();

    void OnCreate() override;

protected:
    Entry SelectedItem() const { return selectedItemContext ? selectedItemContext->TargetData : nullptr; }

    virtual bool IsBusy() const { return false; }
    virtual void Fill(const Entry& entry) = 0;
    virtual Context FindContext(const Entry& entry) const = 0; // in its list
    virtual AdvenceListContent& HostList() const = 0;

private:
    void FollowList();

    Context selectedItemContext;
};

} // namespace inn
