#include "facilities/gameroom/slotmachine/SlotMachineBetting.h"

#include "data/rooms/GuestRules.h"
#include "engine/animation/StatedTween.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"
#include "ui/controls/ButtonSpriteProcedure.h"

#include <algorithm>

namespace inn {

BINDABLE(SlotMachineBettingLine, Component, LineBackGround, LineSprite, OnLineButtonClicked);
BINDABLE(SlotMachineBettingMedal, Component, BackGroundMedal, OnMedalButtonClicked);

void ShowSlotButton(Sprite& background, bool isChosen, bool isEnabled) {
    ButtonSpriteProcedure::SetSmallChoice(background, isChosen && isEnabled, isEnabled);
    if (const Ref<Button> button = background.Owner().Get<Button>())
        button->SetEnabled(isEnabled);
}

int SlotMachineBettingLine::Count() const {
    return static_cast<int>(std::count(selected.begin(), selected.end(), true));
}

void SlotMachineBettingLine::OnLineButtonClicked(int line) {
    selected[line] = !selected[line];
    ShowSlotButton(*LineBackGround.at(line), selected[line]);
    LineSprite.at(line)->SetActive(selected[line]);
    if (selected[line])
        PlayTweensBelow(*LineSprite[line]);
}

void SlotMachineBettingLine::ReSetLine() {
    selected = {false, false, false, false, false};
    for (const Ref<Object>& drawing : LineSprite)
        drawing->SetActive(false);
    SetButtonsEnabled(true);
}

void SlotMachineBettingLine::SetButtonsEnabled(bool isEnabled) {
    for (int line = 0; line < selected.Count(); ++line)
        ShowSlotButton(*LineBackGround.at(line), selected[line], isEnabled);
}

void SlotMachineBettingMedal::OnMedalButtonClicked(int medals) {
    bettingMedal = medals;
    SetButtonsEnabled(true);
}

void SlotMachineBettingMedal::SetButtonsEnabled(bool isEnabled) {
    for (std::size_t place = 0; place < GuestRules::Bets.size(); ++place)
        ShowSlotButton(*BackGroundMedal.at(place), GuestRules::Bets[place] == bettingMedal, isEnabled);
}

} // namespace inn
