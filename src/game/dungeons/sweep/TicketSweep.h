// A cleared stage of the campaign, settled with tickets instead of a fight. The list of stages offers it.
//
//     TicketSweep::Offer(stage);
#pragma once

#include "engine/ui/Sprite.h"
#include "items/payment/ConditionBase.h"
#include "ui/dialogs/UiDialog.h"
#include "ui/lists/BaseListItem.h"
#include "wire/Dungeons.h"

namespace inn {

class AdvenceListContent;
class UiItemRewardResult;
class UiPlayerExpResult;
class UiPointEarningAnimator;
class UiWinPopUpScenarioDungeonResultGuerrillaResultContorl;
struct ScenarioDungeonStageSpec;

namespace TicketSweep {

// Asks the player, also how many where there are several, then the server; takes the tickets, pays gold and
// items and shows the result.
void Offer(const ScenarioDungeonStageSpec& stage);

} // namespace TicketSweep

// Tickets are items, not a currency. The label is red where there are too few.
class CheckDungeonTickets : public ConditionBase {
public:
    Ref<Label> CostValue;

    void SetAmount(int tickets);
    bool CanPass() override;
    void AfterFailure() override;

private:
    int amount = 0;
};

class UiWinSimpleConfirmUseDungeonTicket : public UiDialog {
public:
    static Ref<UiWinSimpleConfirmUseDungeonTicket> Create(int cost, std::string_view message,
                                                          CallbackDelegate okHandler,
                                                          CallbackDelegate cancelHandler = {});

    Ref<CheckDungeonTickets> TicketCost;
    Ref<Sprite> ConfirmButtonSprite;

    void ConditionCheckSuccessHandler() { Answer(okHandler); }
    void OnClicked_Cancel() { Answer(cancelHandler); }
    void RefreshConfirmButtonSprite();
    void OnOpenEvent(bool /*isByRefresh*/) override { RefreshConfirmButtonSprite(); }

private:
    CallbackDelegate okHandler, cancelHandler;
};

// Lists the runs one by one, and does not close meanwhile. The account has its experience at once, since
// the window may be taken away.
class UiWinPopupDungeonTicketResult : public UiWindow {
public:
    static Ref<UiWinPopupDungeonTicketResult> Create(const ScenarioDungeonUseTicketPermitInfo& rewardInfo);

    Ref<UiPlayerExpResult> PlayerExp;
    Ref<UiPointEarningAnimator> ExpEarningAnimator, GoldEarningAnimator;
    Ref<Widget> Runs; // around the list, as high as one row needs
    Ref<AdvenceListContent> RewardContent;
    OptionalRef<UiWinPopUpScenarioDungeonResultGuerrillaResultContorl> GuerrillaResultControl;

    void Hide() override;
    void OnOpenEvent(bool isByRefresh) override;

private:
    Routine ShowResult();

    ScenarioDungeonUseTicketPermitInfo rewardInfo;
    Routine fillingExpBar;
    bool isShowingResult = false;
};

class DungeonTicketResultListItem : public BaseListItem {
public:
    Ref<Label> IndexLabel, NoRewardLabel;
    Ref<UiItemRewardResult> ItemReward;

    void OnSetItemData(int index, ListEntry data) override;
};

} // namespace inn
