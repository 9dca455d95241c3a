#include "items/panels/ItemInfoPanel.h"

#include "engine/core/Bindable.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(ItemInfoPanel, Component, ListMarginAfterClicked, Close);

void ItemInfoPanel::OnIconClicked(const ItemContext& iconContext, bool) {
    if (!iconContext || !iconContext->TargetData)
        return;
    if (iconContext == selectedItemContext)
        return Close();
    Owner().SetActive(true);
    HostList().SetMargin(ListMarginAfterClicked);
    Select(iconContext);
    StatusChanged();
}

void ItemInfoPanel::Select(ItemContext context) {
    if (selectedItemContext)
        selectedItemContext->SetChosen(false);
    selectedItemContext = std::move(context);
    if (!selectedItemContext)
        return;
    selectedItemContext->SetChosen(true);
    Fill(selectedItemContext->TargetData);
}

void ItemInfoPanel::Close() {
    if (!IsBusy())
        Clear();
}

void ItemInfoPanel::Clear() {
    Free();
    Select(nullptr);
    StatusChanged();
    if (Owner().IsSelfActive())
        HostList().SetMargin(0);
    Owner().SetActive(false);
}

std::shared_ptr<void> ItemInfoPanel::GoBusy() {
    const auto token = std::make_shared<bool>();
    busy = token;
    return token;
}

} // namespace inn
