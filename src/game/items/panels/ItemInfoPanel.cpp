#include "items/panels/ItemInfoPanel.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(ItemInfoPanel, Component, ListMarginAfterClicked, Close);

void ItemInfoPanel::Clear() {
    Free();
    EntryPanel::Clear();
}

std::shared_ptr<void> ItemInfoPanel::GoBusy() {
    const auto token = std::make_shared<bool>();
    busy = token;
    return token;
}

} // namespace inn
