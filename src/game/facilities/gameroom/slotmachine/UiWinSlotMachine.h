// The slot machine's windows. However the first one closes, the sum of the visit follows, and after that the
// camera's way back (GameRoomEventControl).
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class SlotMachinePlay;

class UiWinSlotMachine : public UiWindow {
public:
    static Ref<UiWinSlotMachine> Create();

    Ref<SlotMachinePlay> SlotPlay;
    Ref<Label> JackPotMedalLabel;

    void OnMoreInfoButtonClicked();
    void OnClosedEvent() override;
};

class UiWinSlotMachineResult : public UiWindow {
public:
    static Ref<UiWinSlotMachineResult> Create(int useMedal, int gainMedal);

    Ref<Label> UseMedalLabel, GainMedalLabel, ResultMedalLabel;
};

// Each symbol, and what three of it win.
class UiWinPopUpSlotMachineInfo : public UiWindow {
public:
    static Ref<UiWinPopUpSlotMachineInfo> Create();

    Ref<Object> IconGroup;
    Ref<Label> IconExplainLabel; // inactive; each row has a copy of it
};

// On the machine's coin, a sprite with a button: it turns into a gem under the pointer.
class SlotMachine : public Component {
public:
    void OnUpdate() override;
};

} // namespace inn
