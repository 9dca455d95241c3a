// What the panels for equipment and for stacks share. A panel is hidden until the window hands it a tap on
// its list; then it ticks that entry, tells about it and has the list leave it room. It lives with its
// window.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "items/lists/InventoryIconContext.h"

#include <functional>

namespace inn {

class AdvenceListContent;

class ItemInfoPanel : public Component {
public:
    using Action = std::function<void()>;

    float ListMarginAfterClicked = 390;
    Event<> StatusChanged; // another entry is selected, or none

    void OnIconClicked(const ItemContext& iconContext, bool isLongPress); // the selected one again: closes
    void Close();                                                         // unless it is busy
    void Clear();                                                         // in any case

protected:
    ItemPtr SelectedItem() const { return selectedItemContext ? selectedItemContext->TargetData : nullptr; }
    void Select(ItemContext context); // in place of the one before; null for none

    // It is busy for as long as a copy of this lives, or until Free. A question and a request keep one in
    // their handlers, which go with them however they end.
    [[nodiscard]] std::shared_ptr<void> GoBusy();
    void Free() { busy.reset(); }
    bool IsBusy() const { return !busy.expired(); }
    bool CanAct() const { return !IsBusy() && selectedItemContext; }

    virtual void Fill(const ItemPtr& item) = 0;
    virtual AdvenceListContent& HostList() const = 0;

private:
    ItemContext selectedItemContext;
    std::weak_ptr<void> busy;
};

} // namespace inn
