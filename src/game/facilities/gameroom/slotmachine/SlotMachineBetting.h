// The slot machine's two rows of buttons: the lines that are played, and the bet on each.
#pragma once

#include "engine/records/List.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

// Chosen or not; grey and dead while it is not enabled, if it is a button.
void ShowSlotButton(Sprite& background, bool isChosen, bool isEnabled = true);

class SlotMachineBettingLine : public Component {
public:
    std::vector<Ref<Sprite>> LineBackGround; // the buttons
    std::vector<Ref<Object>> LineSprite;     // the lines across the reels

    List<bool> LineSelect() const { return selected.Copy(); }
    int Count() const;

    void OnLineButtonClicked(int line);
    void ReSetLine();
    void SetButtonsEnabled(bool isEnabled);

private:
    List<bool> selected;
};

class SlotMachineBettingMedal : public Component {
public:
    std::vector<Ref<Sprite>> BackGroundMedal; // the buttons, in the order of GuestRules::Bets

    int BettingMedal() const { return bettingMedal; } // 0 while none is chosen

    void OnMedalButtonClicked(int medals);
    void ResetMedal() { OnMedalButtonClicked(0); }
    void SetButtonsEnabled(bool isEnabled);

private:
    int bettingMedal = 0;
};

} // namespace inn
