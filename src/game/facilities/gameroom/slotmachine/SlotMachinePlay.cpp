#include "facilities/gameroom/slotmachine/SlotMachinePlay.h"

#include "app/GameInstance.h"
#include "app/Unanswered.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/gameroom/slotmachine/SlotMachineBetting.h"
#include "facilities/gameroom/slotmachine/SlotMachineShow.h"
#include "facilities/gameroom/slotmachine/UiSysMsgSlotReward.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(SlotMachinePlay, Component, PlayCostLabel, PossessionMedalLabel, SlotBettingMedal, SlotBettingLine,
         SlotMachineShow, LineSprite, ButtonBackGround, OnPlayButtonClicked, OnResetButtonClicked);

namespace {

constexpr float playTime = 6.5f;

std::int64_t Medals() { return Player().AccountData.GameRoomMedal; }

} // namespace

void SlotMachinePlay::Init() {
    OnResetButtonClicked();
    SlotMachineShow->Init();
    ShowMedals(Medals());
    Game().Network().GameRoom.SlotMachineEnter(Bind(
        this, [this](const GameRoomSlotMachineEnterInfo& answer) { ShowMedals(answer.PossessionMedal); }));
}

void SlotMachinePlay::Leave() {
    hasLeft = true;
    ChanceCnt = 0;
    BookWins();
}

void SlotMachinePlay::OnResetButtonClicked() {
    SlotBettingMedal->ResetMedal();
    SlotBettingLine->ReSetLine();
    for (const Ref<Sprite>& lamp : LineSprite)
        ShowSlotButton(*lamp, false);
}

void SlotMachinePlay::OnUpdate() {
    PlayCostLabel->Text = Format("{0:#,##0}", Cost());
    if (RewardEnd && ChanceCnt > 0) {
        --ChanceCnt;
        Play(true);
    }
}

int SlotMachinePlay::Cost() const { return SlotBettingLine->Count() * SlotBettingMedal->BettingMedal(); }

void SlotMachinePlay::ShowMedals(std::int64_t count) {
    PossessionMedalLabel->Text = Format("{0:#,##0}", count);
}

void SlotMachinePlay::SetIdle(bool isIdle) {
    RewardEnd = isIdle;
    SlotBettingLine->SetButtonsEnabled(isIdle);
    SlotBettingMedal->SetButtonsEnabled(isIdle);
    for (const Ref<Sprite>& button : ButtonBackGround)
        ShowSlotButton(*button, false, isIdle);
}

// --- Spinning

// Even a free spin needs the medals, and is lost without them.
void SlotMachinePlay::Play(bool noCharge) {
    if (Cost() == 0 || Medals() < Cost()) {
        UiWinSimpleNotification::CreateA1(Cost() == 0 ? ConstString.UI_GameRoom_PleaseSelectMedalAndLine
                                                      : ConstString.UI_GameRoom_NoMedal);
        return;
    }
    if (!RewardEnd)
        return;
    SetIdle(false);
    for (const Ref<Sprite>& lamp : LineSprite)
        ShowSlotButton(*lamp, false);
    SlotMachineShow->Spin(SlotBettingLine->LineSelect());
    Send({.BetMedalCount = SlotBettingMedal->BettingMedal(),
          .SelectLine = SlotBettingLine->LineSelect(),
          .BetLineCount = SlotBettingLine->Count(),
          .NoCharge = noCharge});
    Start(EndPlayWithoutWins());
}

void SlotMachinePlay::Send(const GameRoomBetRequestInfo& request) {
    isAsking = true;
    const auto unanswered = std::make_shared<Unanswered>();
    unanswered->Steps = Bind(this, [this](ServerFailureType) { isAsking = false; });
    const auto onAnswer = [unanswered, machine = Ref(*this),
                           bet = request.BetMedalCount](const GameRoomBetResponseInfo& answer) {
        unanswered->Steps = {};
        AccountProcedure::Pay(CostType::Medal, static_cast<int>(answer.UseMedalCount));
        if (machine && !machine->hasLeft)
            machine->OnAnswer(answer, bet);
        else
            std::ranges::for_each(WinsOf(answer, bet), &Book);
    };
    Game().Network().GameRoom.SlotMachinePlay(request, onAnswer);
}

void SlotMachinePlay::OnAnswer(const GameRoomBetResponseInfo& answer, int bet) {
    isAsking = false;
    SlotMachineShow->SetResult(answer.SelectMarkSpec);
    ShowMedals(Medals());
    totalUseMedal += static_cast<int>(answer.UseMedalCount);
    unrevealed = WinsOf(answer, bet);
    RewardMsgCnt = static_cast<int>(unrevealed.size());
    if (RewardMsgCnt > 0)
        Start(RevealWins());
}

// No second play begins before the first is paid for.
Routine SlotMachinePlay::EndPlayWithoutWins() {
    co_await Seconds(playTime);
    while (isAsking)
        co_await NextFrame();
    if (RewardMsgCnt == 0)
        SetIdle(true);
}

// --- Winning

std::vector<SlotMachinePlay::Win> SlotMachinePlay::WinsOf(const GameRoomBetResponseInfo& answer, int bet) {
    std::vector<Win> wins;
    for (int line = 0; line < answer.RewardSpec.Count(); ++line)
        if (const Record<ArcadeSlotSpec>& symbol = answer.RewardSpec[line])
            wins.push_back(
                {line, *symbol, symbol->BonusType == BonusType::Medal ? bet * symbol->RewardRatio : 0});
    return wins;
}

void SlotMachinePlay::Book(const Win& win) {
    switch (win.Symbol.BonusType) {
    case BonusType::Medal: return AccountProcedure::IncreaseMedal(win.Medals);
    case BonusType::Gold: return AccountProcedure::IncreaseGold(win.Symbol.BonusAmount, true);
    case BonusType::Stamina:
        return Player().AccountData.StaminaSyncronizer.AddShownLate(win.Symbol.BonusAmount);
    default: return;
    }
}

std::vector<SlotMachinePlay::Win> SlotMachinePlay::BookWins() {
    for (const Win& win : unrevealed) {
        Book(win);
        totalGainMedal += win.Medals;
    }
    ShowMedals(Medals());
    return std::exchange(unrevealed, {});
}

Routine SlotMachinePlay::RevealWins() {
    co_await Seconds(playTime);
    for (const Win& win : BookWins()) {
        ShowSlotButton(*LineSprite.at(win.Line), true);
        Announce(win);
    }
}

void SlotMachinePlay::Announce(const Win& win) {
    using enum UiSysMsgSlotReward::TextureType;
    const ArcadeSlotSpec& symbol = win.Symbol;
    const Text& won = ConstString.UI_GameRoom_RewardMessage;
    const auto push = [&](std::string_view message, UiSysMsgSlotReward::TextureType type) {
        UiSysMsgSlotReward::CreateAndPushMessage(message, symbol.IconName, type,
                                                 symbol.BonusType == BonusType::FreeSpin, *this);
    };
    switch (symbol.BonusType) {
    case BonusType::Jackpot: return push(ConstString.UI_GameRoom_RewardNotice_Jackpot, Face);
    case BonusType::Medal:
        return push(Format("{0} {1}{2:#,##0} {3}", ConstString.Medal, ConstString.UI_GameRoom_RewardMessage_x,
                           win.Medals, won),
                    UiIcon);
    case BonusType::Gold: return push(Format("{0} {1} {2}", ConstString.Gold, symbol.BonusAmount, won), None);
    case BonusType::Stamina:
        return push(Format("{0} {1} {2}", ConstString.Stamina, symbol.BonusAmount, won), None);
    case BonusType::FreeSpin: return push(Format("{0} {1}", ConstString.FreeSpin, won), None);
    }
}

void SlotMachinePlay::OnRewardBannerHidden(bool isFreeSpin) {
    if (--RewardMsgCnt == 0)
        SetIdle(true);
    if (isFreeSpin && !hasLeft)
        ++ChanceCnt;
}

} // namespace inn
