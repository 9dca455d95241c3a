#include "items/lists/InventoryRows.h"

#include "engine/core/Bindable.h"
#include "engine/ui/TouchBox.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

template <class Icon>
auto InventoryRow<Icon>::Data::BuildFrom(std::span<const Target>& entries, bool isTemporary) -> Data {
    Data row{.IsTemporary = isTemporary};
    for (; !entries.empty() && row.IconDataList.size() < IconCountInRow; entries = entries.subspan(1))
        row.IconDataList.push_back(std::make_shared<InventoryIconContext<Target>>(entries.front()));
    return row;
}

template <class Icon> void InventoryRow<Icon>::OnSetItemData(int, ListEntry data) {
    ConnectedData = data.As<Data>();
    while (Icons.size() < IconCountInRow) {
        Icon& icon = *Icons.emplace_back(Icon::CreateUnder(Owner()));
        if (ConnectedData.SetUpIcon)
            ConnectedData.SetUpIcon(icon);
    }
    PlaceIcons();

    for (std::size_t cell = 0; cell < Icons.size(); ++cell) {
        if (cell < ConnectedData.IconDataList.size()) {
            Icons[cell]->IconHandler->ShowContents();
            Icons[cell]->UpdateFrom(ConnectedData.IconDataList[cell]);
        } else {
            Icons[cell]->Clear(ConnectedData.IsTemporary);
        }
    }
}

template <class Icon> void InventoryRow<Icon>::ClearIconsIfDataIsNull() {
    for (const Ref<Icon>& icon : Icons)
        if (!icon->CurrentIconContext || icon->CurrentIconContext->TargetData == Target{})
            icon->Clear(false);
}

// The gaps between the icons can be touched, too.
template <class Icon> void InventoryRow<Icon>::PlaceIcons() {
    constexpr float iconSize = 128, filled = 0.93f, largestScale = 0.9f;
    const float width = Owner().template Get<Widget>()->Size.x;
    if (width == placedWidth || Icons.empty())
        return;
    placedWidth = width;
    const float pitch = width / IconCountInRow;
    const float scale = std::min(largestScale, pitch * filled / iconSize);
    float x = (pitch - width) / 2;
    for (const Ref<Icon>& icon : Icons) {
        icon->Owner().SetLocalPosition({std::exchange(x, x + pitch), 0, 0});
        icon->Owner().SetLocalScale({scale, scale, 1});
        icon->IconHandler->Owner().template Get<TouchBox>()->Scale = Vec2(1 / filled);
    }
}

template class InventoryRow<InventoryIconEquip>;
template class InventoryRow<InventoryIconConsumable>;
template class InventoryRow<InventoryIconHero>;
template class InventoryRow<InventoryIconOther>;

BINDABLE(InventoryRowEquip, BaseListItem);
BINDABLE(InventoryRowConsumable, BaseListItem);
BINDABLE(InventoryRowHero, BaseListItem);
BINDABLE(InventoryRowOther, BaseListItem);

} // namespace inn
