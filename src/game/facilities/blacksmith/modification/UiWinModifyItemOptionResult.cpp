#include "facilities/blacksmith/modification/UiWinModifyItemOptionResult.h"

#include "app/sound/GlobalEffectSoundManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionFixControl.h"
#include "items/ItemTexts.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UiWinModifyItemOptionResult, UiWindow, TargetItem, ItemNameLabel, MainStat, StatNames, StatValues,
         OptionStatuses);

Ref<UiWinModifyItemOptionResult> UiWinModifyItemOptionResult::Create(const ItemPtr& item,
                                                                     const List<bool>& oldOptionFixedInfo) {
    const auto window =
        Push<UiWinModifyItemOptionResult>("UI2/Window/Blacksmith/Modify/WinModifyItemOptionResult");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    window->ItemNameLabel->Text = ItemTexts::ReinforcedName(*item);
    window->TargetItem->Icon().UpdateFrom(item);
    window->MainStat->Text = MainStatLine(*item);
    window->SetOptions(*item, oldOptionFixedInfo);
    window->Show();
    return window;
}

void UiWinModifyItemOptionResult::SetOptions(const ItemInstance& item, const List<bool>& oldOptionFixedInfo) {
    const std::vector<int> places = OptionPlacesOf(item);
    std::vector<ItemStatText> lines = ItemTexts::Options(item, item.Options.Count());
    for (std::size_t row = 0; row < StatNames.size(); ++row)
        StatNames[row]->Owner().Parent()->SetActive(row < lines.size());
    lines.resize(std::min(lines.size(), StatNames.size()));
    const auto wasFixed = [&](int place) {
        return place < oldOptionFixedInfo.Count() && oldOptionFixedInfo[place];
    };
    for (std::size_t row = 0; row < lines.size(); ++row) {
        const bool isNew = row < places.size() && !wasFixed(places[row]);
        const auto& [name, value] = lines[row];
        StatNames[row]->Text = isNew ? BBCodeProcedure::SetBBCode(BBCodeType::Blue, name) : name;
        StatValues[row]->Text = isNew ? BBCodeProcedure::SetBBCode(BBCodeType::Blue, value) : value;
        OptionStatuses[row]->Owner().SetActive(isNew);
    }
}

} // namespace inn
