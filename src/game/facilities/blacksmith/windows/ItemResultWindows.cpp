#include "facilities/blacksmith/windows/ItemResultWindows.h"

#include "app/sound/GlobalEffectSoundManager.h"
#include "data/items/ItemInstance.h"
#include "data/items/ItemValueTexts.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "items/lists/ItemLists.h"
#include "items/windows/EquipmentBlocks.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(ItemResultPopup, UiWindow, EquipmentStatController);
BINDABLE(WinItemCraftResultPopup, ItemResultPopup);
BINDABLE(WinItemReclassifyResultPopup, ItemResultPopup);
BINDABLE(WinItemReinforceResultPopup, ItemResultPopup, OldLevelLabel, NewLevelLabel);
BINDABLE(UiWinDisassembleResultPopUp, UiWindow, Materials);

static std::string Blue(std::string_view text) { return BBCodeProcedure::SetBBCode(BBCodeType::Blue, text); }

void ItemResultPopup::Present(const ItemPtr& item) {
    GlobalEffectSoundManager::PlayResultPopUpSound();
    EquipmentStatController->UpdateFrom(item);
    Show();
}

Ref<WinItemCraftResultPopup> WinItemCraftResultPopup::Create(const ItemPtr& item) {
    const auto window = Push<WinItemCraftResultPopup>("UI2/Window/Blacksmith/WinCraftResultPopUp");
    window->Present(item);
    return window;
}

Ref<WinItemReclassifyResultPopup> WinItemReclassifyResultPopup::Create(const ItemPtr& item) {
    const auto window =
        Push<WinItemReclassifyResultPopup>("UI2/Window/Blacksmith/Reclassify/WinReclassifyResultPopUp");
    window->Present(item);
    return window;
}

Ref<WinItemReinforceResultPopup> WinItemReinforceResultPopup::Create(const ItemPtr& item, int oldLevel,
                                                                     float oldValue) {
    const auto window =
        Push<WinItemReinforceResultPopup>("UI2/Window/Blacksmith/Reinforce/WinReinforceResultPopUp");
    const std::string level = Format("+{0}", item->ReinforceLevel);
    window->Present(item);
    window->OldLevelLabel->Text = Format("+{0}", oldLevel);
    window->NewLevelLabel->Text = oldLevel < item->ReinforceLevel ? Blue(level) : level;
    if (oldValue <= item->MainValue) {
        const std::string gain = ItemMainValueTypeExtension::GetValueStringForUI(
            item->BaseSpec().MainValueType, item->MainValue - oldValue);
        Label& value = *window->EquipmentStatController->MainStatValue;
        value.Text = Format("{0} {1}", value.Text, Blue("(+" + gain + ")"));
    }
    return window;
}

Ref<UiWinDisassembleResultPopUp> UiWinDisassembleResultPopUp::Create(const Map<int, int>& result) {
    const auto window = Push<UiWinDisassembleResultPopUp>("UI2/Window/Blacksmith/WinDisassembleResultPopUp");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    window->Materials->CreateListContents(StacksToShow(result), false, false, true);
    window->Show();
    return window;
}

} // namespace inn
