// A play at the slot machine, from the button to the last banner. The server draws; its answer is paid for at
// once, and its wins are booked as they are revealed, 6.5 seconds later.
//
// It lives in its window and begins idle. What is won but not revealed when the player leaves is booked then,
// or with the answer where that comes later still.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "wire/Guests.h"

#include <vector>

namespace inn {

class SlotMachineBettingLine;
class SlotMachineBettingMedal;
class SlotMachineShow;

class SlotMachinePlay : public Component {
public:
    Ref<Label> PlayCostLabel, PossessionMedalLabel;
    Ref<SlotMachineBettingMedal> SlotBettingMedal;
    Ref<SlotMachineBettingLine> SlotBettingLine;
    Ref<inn::SlotMachineShow> SlotMachineShow;
    std::vector<Ref<Sprite>> LineSprite;       // a lamp for each line, which is lit by a win
    std::vector<Ref<Sprite>> ButtonBackGround; // of play and reset

    void Init();
    void Leave();
    bool IsIdle() const { return RewardEnd; }
    // Since the window has opened.
    int TotalUseMedal() const { return totalUseMedal; }
    int TotalGainMedal() const { return totalGainMedal; }

    void OnPlayButtonClicked() { Play(false); }
    void OnResetButtonClicked();
    void OnRewardBannerHidden(bool isFreeSpin);

    void OnUpdate() override;

private:
    struct Win {
        int Line = 0;
        ArcadeSlotSpec Symbol;
        int Medals = 0;
    };
    static std::vector<Win> WinsOf(const GameRoomBetResponseInfo& answer, int bet);
    static void Book(const Win& win);

    void Play(bool noCharge);
    void Send(const GameRoomBetRequestInfo& request);
    void OnAnswer(const GameRoomBetResponseInfo& answer, int bet);
    Routine EndPlayWithoutWins();
    Routine RevealWins();
    std::vector<Win> BookWins();
    void Announce(const Win& win);
    void SetIdle(bool isIdle);
    void ShowMedals(std::int64_t count);
    int Cost() const;

    bool RewardEnd = true;
    int RewardMsgCnt = 0; // banners of this play that have not gone yet
    int ChanceCnt = 0;    // free spins that are still to be played
    bool isAsking = false;
    bool hasLeft = false;
    std::vector<Win> unrevealed;
    int totalUseMedal = 0, totalGainMedal = 0;
};

} // namespace inn
