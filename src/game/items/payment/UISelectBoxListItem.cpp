#include "items/payment/UISelectBoxListItem.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "items/ItemInventoryData.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UISelectBoxListItem, Component, IconHolder, TextLabel, SelectedIcon);

void UISelectBoxListItem::Init(CostType costType, int cost) {
    using Control = OtherItemStandardIconControl;
    const auto show = [&](void (Control::*currency)(int), const Text& format) {
        StandardIconHandler& icon = IconHolder->Icon();
        icon.SetTouchable(false);
        ((*icon.OtherItemIconControl).*currency)(cost);
        TextLabel->Text = Format(format, cost);
    };
    if (costType == CostType::Gold)
        show(&Control::UpdateFromGold, ConstString.UI_SelectUseGold);
    else if (costType == CostType::Gem)
        show(&Control::UpdateFromGem, ConstString.UI_SelectUseGems);
    else if (costType == CostType::FriendshipPoint)
        show(&Control::UpdateFromFriendshipPoint, ConstString.UI_SelectUseFriendshipPoints);
}

void UISelectBoxListItem::Init(const ItemPtr& targetItem) {
    IconHolder->Owner().SetActive(targetItem != nullptr);
    if (!targetItem)
        return InitFromString(ConstString.UI_ShowAdsForRebirth);
    const ItemGenBaseSpec* const means =
        Specs().ItemGenSpec->FindBaseSpec(ItemSubCategory::EquipmentCancel, targetItem->ItemRarity());
    IconHolder->Icon().SetTouchable(false);
    IconHolder->Icon().UpdateFrom(means, true);
    const bool isHeld = means && Player().InventoryData->GetMiscItemTotalCount(means->UniqueIndex) > 0;
    InitFromString(isHeld ? Specs().ItemNameLangSpec->FindByName(means->UiNameId, targetItem.get())
                          : ConstString.UI_Bedroom_EmptyUsableItem.Value());
    TextLabel->Tint = isHeld ? Colour{} : Colour{1, 0, 0, 1};
}

} // namespace inn
