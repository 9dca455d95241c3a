// What a won run has brought, counted up: gold, the account's experience, then the party's. Experience
// reaches the account here. However the window is closed, what is left of it is given and the stage is
// removed.
//
// A template leaves out the displays that its mode has nothing for. An expedition's result has no stage.
//
// While the pub owes the player a reward, the way there stands in place of the one to the map.
#pragma once

#include "engine/records/List.h"
#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <memory>

namespace inn {

class InventoryControllerConsumable;
class StageData;
class UiHeroPartyExpResult;
class UiPlayerExpResult;
class UiPointEarningAnimator;
struct ItemInfo;

class UiWinPopUpResultBase : public UiWindow {
public:
    bool IsRoutineCompleted() const { return routineCompleted; }
    void ReturnToWorldMap() { Hide(); } // the first step of every way out
    void OnClickedPub();

    void Show() override;
    void OnOpenEvent(bool isByRefresh) override;
    void OnClosingEvent() override;
    void OnClosedEvent() override;

protected:
    struct Gains {
        int Gold = 0;
        int AccountExp = 0;
        List<std::int64_t> Heroes;
        List<int> HeroExp; // in their order
    };
    static Gains SharedGains(int gold, int accountExp, std::int64_t partyID, int heroExp);

    void InitBase(std::shared_ptr<StageData> stage, Gains runGains, const List<ItemInfo>& rewardItems);
    // For a window with a ShowResult of its own. The gems are not shown.
    void InitBaseWithAdditionalGemIcon(List<std::int64_t> partyMember, const List<ItemInfo>& rewardItems,
                                       int /*gem*/) {
        InitBase(nullptr, {.Heroes = std::move(partyMember)}, rewardItems);
    }
    virtual Routine ShowResult();
    virtual void OnAllGained() {} // once
    virtual void OnEscapeKeyPressed() { Hide(); }
    void Complete(); // the end of a ShowResult
    void CheckNewMainQuest() const;

    OptionalRef<Label> TopGroupLabel, BottomGroupLabel;
    OptionalRef<Object> FireworkPosition;
    OptionalRef<UiPlayerExpResult> PlayerExp;
    OptionalRef<UiHeroPartyExpResult> PartyExp;
    OptionalRef<UiPointEarningAnimator> Gold;
    OptionalRef<InventoryControllerConsumable> RewardDisplay;
    OptionalRef<Label> NoRewardLabel;
    OptionalRef<Object> WorldMapButton, PubButton;

    std::shared_ptr<StageData> targetStage;

private:
    Routine WaitOpenAndShowResult();
    Routine GainAccountExp();
    Routine GainHeroExp();
    static void ShowDungeonMenu();

    Gains gains;
    RoutineHandle counting;
    bool hasAccountGained = false, haveHeroesGained = false;
    bool routineCompleted = false;
};

} // namespace inn
