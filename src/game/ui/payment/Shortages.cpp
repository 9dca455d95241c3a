/*
 * Tells the player what is lacking: a plain notification, or a confirmation where the notice
 * offers a remedy. Full inventories have their own texts.
 */
#include "ui/payment/Shortages.h"

#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

void TellShortage(const ShortageNotice* notice) {
    // Null means that there is nothing to tell, so callers may pass on an optional notice
    // unchecked.
    if (!notice)
        return;
    if (notice->Offer == ShortageNotice::Remedy::None)
        UiWinSimpleNotification::CreateA1(notice->ToText());
    else // the shops and the stamina window come with their features
        UiWinSimpleConfirm::CreateB1(notice->ToText(),
                                     [] { UiWinSimpleNotification::CreateForWhatIsToCome(); });
}

void TellFullInventory(InventoryType type) {
    // A type other than Hero and Equipment gets the text for miscellaneous items.
    UiWinSimpleNotification::CreateA1(
        type == InventoryType::Hero        ? ConstString.UI_NotEnoughHeroInventorySizeMsg
        : type == InventoryType::Equipment ? ConstString.UI_NotEnoughEquipInventorySizeMsg
                                           : ConstString.UI_NotEnoughMiscInventorySizeMsg);
}

} // namespace inn
