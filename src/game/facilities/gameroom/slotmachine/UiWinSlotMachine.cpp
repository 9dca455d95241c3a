#include "facilities/gameroom/slotmachine/UiWinSlotMachine.h"

#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Button.h"
#include "facilities/gameroom/slotmachine/SlotMachinePlay.h"
#include "facilities/gameroom/slotmachine/SlotMachineShow.h"

#include <ranges>

namespace inn {

BINDABLE(UiWinSlotMachine, UiWindow, SlotPlay, JackPotMedalLabel, OnMoreInfoButtonClicked);
BINDABLE(UiWinSlotMachineResult, UiWindow, UseMedalLabel, GainMedalLabel, ResultMedalLabel);
BINDABLE(UiWinPopUpSlotMachineInfo, UiWindow, IconGroup, IconExplainLabel);
BINDABLE(SlotMachine, Component);

namespace {

std::string Counted(int medals) { return Format("{0:#,##0}", medals); }

std::string Explain(const ArcadeSlotSpec& symbol) {
    switch (symbol.BonusType) {
    case BonusType::Jackpot: return ConstString.UI_GameRoom_RewardNotice_Jackpot.Value();
    case BonusType::Gold: return ConstString.UI_GameRoom_RewardNotice_Gold.Value();
    case BonusType::Stamina: return ConstString.UI_GameRoom_RewardNotice_Stamina.Value();
    case BonusType::FreeSpin: return ConstString.UI_GameRoom_RewardNotice_FreeSpin.Value();
    default:
        return Format("{0} {1}{2}", ConstString.UI_GameRoom_RewardNotice_Medal,
                      ConstString.UI_GameRoom_RewardMessage_x, symbol.RewardRatio);
    }
}

} // namespace

Ref<UiWinSlotMachine> UiWinSlotMachine::Create() {
    constexpr int shownJackpot = 100000;
    const auto window = Push<UiWinSlotMachine>("UI2/Window/GameRoom/GameRoomGame/SlotMachine/WinSlotMachine");
    window->SlotPlay->Init();
    window->JackPotMedalLabel->Text = Counted(shownJackpot);
    window->Show();
    return window;
}

void UiWinSlotMachine::OnMoreInfoButtonClicked() { UiWinPopUpSlotMachineInfo::Create(); }

void UiWinSlotMachine::OnClosedEvent() {
    SlotPlay->Leave();
    UiWinSlotMachineResult::Create(SlotPlay->TotalUseMedal(), SlotPlay->TotalGainMedal());
}

Ref<UiWinSlotMachineResult> UiWinSlotMachineResult::Create(int useMedal, int gainMedal) {
    const auto window =
        Push<UiWinSlotMachineResult>("UI2/Window/GameRoom/GameRoomGame/SlotMachine/WinSlotMachineResult");
    window->UseMedalLabel->Text = Counted(useMedal);
    window->GainMedalLabel->Text = Counted(gainMedal);
    window->ResultMedalLabel->Text = Counted(gainMedal - useMedal);
    window->ResultMedalLabel->Tint = gainMedal < useMedal ? Colour{1, 0, 0, 1} : Colour{0, 1, 0, 1};
    window->Show();
    return window;
}

Ref<UiWinPopUpSlotMachineInfo> UiWinPopUpSlotMachineInfo::Create() {
    constexpr int iconTypeCnt = 9, iconRepeatCnt = 3;
    constexpr float iconSizeX = 110, iconSizeY = 120;
    const auto window = Push<UiWinPopUpSlotMachineInfo>(
        "UI2/Window/GameRoom/GameRoomGame/SlotMachine/WinPopUpSlotMachineInfo");
    Vec3 rowStart{-265, -135, 0};
    for (const ArcadeSlotSpec& symbol : Specs().ArcadeSlotSpec->Rows() | std::views::take(iconTypeCnt)) {
        Vec3 place = rowStart;
        for (int column = 0; column < iconRepeatCnt; ++column, place.x += iconSizeX)
            SlotMachineIcon::CreateUnder(*window->IconGroup, place).Show(symbol);
        Object& explanation = *Instantiate(window->IconExplainLabel->Owner(), window->IconGroup);
        explanation.SetLocalPosition(place - Vec3(iconSizeX / 3, 0, 0));
        explanation.Get<Label>()->Text = Explain(symbol);
        explanation.SetActive(true);
        rowStart.y -= iconSizeY;
    }
    window->Show();
    return window;
}

void SlotMachine::OnUpdate() {
    Owner().Get<Sprite>()->Name = Owner().Get<Button>()->State() == ButtonState::Normal
                                      ? ClientConstants::UI_SpriteName_CoinIcon
                                      : "cashicon";
}

} // namespace inn
