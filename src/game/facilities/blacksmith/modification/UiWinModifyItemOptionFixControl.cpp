#include "facilities/blacksmith/modification/UiWinModifyItemOptionFixControl.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/ItemTexts.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiModifyItemOptionStat, Component, StatName, StatValue, FixButtonLabel, FixButtonSprite,
         OnFixbuttonClicked);
BINDABLE(UiWinModifyItemOptionFixControl, Component, TargetItemIcon, ItemNameLabel, MainStat, Stats);

std::vector<int> OptionPlacesOf(const ItemInstance& item) {
    std::vector<int> places;
    for (int place = 0; place < item.Options.Count(); ++place)
        if (Specs().ItemGenSpec->FindOption(item.Options[place]))
            places.push_back(place);
    return places;
}

std::string MainStatLine(const ItemInstance& item) {
    const auto [name, value] = ItemTexts::MainStat(item);
    return name + "  " + value;
}

// --- One option

void UiModifyItemOptionStat::SetState(State newState) {
    switch (state = newState) {
    case State::Free:
        FixButtonLabel->Text = ConstString.UI_ModifyFixedButton;
        return ButtonSpriteProcedure::SetSmallButtonRed(*FixButtonSprite);
    case State::Fixed:
        FixButtonLabel->Text = ConstString.Cancel;
        return ButtonSpriteProcedure::SetSmallButtonGreen(*FixButtonSprite);
    case State::Blocked:
        FixButtonLabel->Text = ConstString.UI_ModifyFixButtonBlocked;
        return ButtonSpriteProcedure::SetSmallButtonGray(*FixButtonSprite);
    }
}

void UiModifyItemOptionStat::OnFixbuttonClicked() {
    if (state != State::Blocked)
        OnToggled();
}

// --- All of them

void UiWinModifyItemOptionFixControl::Init(const ItemPtr& item) {
    Item = item;
    ShownValues = item->OptionValues;
    OptionFixInfo = List<bool>(List<bool>::Items(item->Options.Count()));
    TargetItemIcon->Icon().UpdateFrom(item);
    ItemNameLabel->Text = ItemTexts::ReinforcedName(*item);
    MainStat->Text = MainStatLine(*item);

    const std::vector<int> places = OptionPlacesOf(*item);
    const std::vector<ItemStatText> options = ItemTexts::Options(*item, item->Options.Count());
    for (std::size_t row = 0; row < Stats.size(); ++row) {
        Stats[row]->Owner().SetActive(row < places.size());
        if (row >= places.size())
            continue;
        Stats[row]->StatName->Text = options[row].Name;
        Stats[row]->StatValue->Text = options[row].Value;
        Stats[row]->OnToggled = Bind(this, [this, place = places[row]] { Toggle(place); });
    }
    ShowButtons();
}

int UiWinModifyItemOptionFixControl::FixedCount() const {
    return static_cast<int>(std::ranges::count_if(OptionFixInfo, [](bool isFixed) { return isFixed; }));
}

void UiWinModifyItemOptionFixControl::Toggle(int place) {
    OptionFixInfo[place] = !OptionFixInfo[place];
    ShowButtons();
    Changed();
}

void UiWinModifyItemOptionFixControl::ShowButtons() {
    using State = UiModifyItemOptionStat::State;
    const std::vector<int> places = OptionPlacesOf(*Item);
    const State unfixed = FixedCount() < std::ssize(places) - 1 ? State::Free : State::Blocked;
    for (std::size_t row = 0; row < std::min(places.size(), Stats.size()); ++row)
        Stats[row]->SetState(OptionFixInfo[places[row]] ? State::Fixed : unfixed);
}

} // namespace inn
