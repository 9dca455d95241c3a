#include "items/payment/SelectionChecks.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/ItemInventoryData.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/UiIconSelection.h"
#include "ui/procedures/CommonProcedure.h"

#include <optional>

namespace inn {

BINDABLE(CheckIconSelection, ConditionBase, TargetSelected, MinSelectionCount, CustomFailureMessage);
BINDABLE(CheckInventorySpace, ConditionBase, CheckEquipInventory, CheckMiscInventory);

bool CheckIconSelection::CanPass() { return TargetSelected->GetSelectedIconCount() >= MinSelectionCount; }

void CheckIconSelection::AfterFailure() {
    const HandlerType kind = TargetSelected->IconType;
    if (!CustomFailureMessage.empty())
        UiWinSimpleNotification::CreateA1(CustomFailureMessage);
    else if (kind == HandlerType::Hero)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoSelectedHeroPopUpMsg);
    else if (kind == HandlerType::Equipment || kind == HandlerType::Consumable)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoSelectedItemPopUpMsg);
}

static std::optional<InventoryType> FirstOverfull(const CheckInventorySpace& check) {
    for (const auto& [isWatched, type] : {std::pair(check.CheckEquipInventory, InventoryType::Equipment),
                                          std::pair(check.CheckMiscInventory, InventoryType::Miscellaneous)})
        if (isWatched && Player().InventoryData->IsUsingTemporarySlots(type))
            return type;
    return std::nullopt;
}

bool CheckInventorySpace::CanPass() { return !FirstOverfull(*this); }

void CheckInventorySpace::AfterFailure() {
    if (const auto overfull = FirstOverfull(*this))
        CommonProcedure::CreateNotEnoughInventoryPopUp(*overfull);
}

} // namespace inn
