// What the panels for equipment and for stacks share.
#pragma once

#include "items/panels/EntryPanel.h"

#include <functional>

namespace inn {

class ItemInfoPanel : public EntryPanel<ItemPtr> {
public:
    using Action = std::function<void()>;

    void Clear(); // also frees it

protected:
    // It is busy for as long as a copy of this lives, or until Free. A question and a request keep one in
    // their handlers, which go with them however they end.
    [[nodiscard]] std::shared_ptr<void> GoBusy();
    void Free() { busy.reset(); }
    bool IsBusy() const override { return !busy.expired(); }
    bool CanAct() const { return !IsBusy() && SelectedItem(); }

private:
    std::weak_ptr<void> busy;
};

} // namespace inn
