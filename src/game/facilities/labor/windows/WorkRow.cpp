#include "facilities/labor/windows/WorkRow.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/DurationUIProcedure.h"

#include <utility>

namespace inn {

BINDABLE(WorkRow, BaseListItem, TargetItemHolder, TargetItemName, Workers, ProgressBar, RemainingTimeLabel,
         StartGroup, UsingInfoGroup, InProgressButtonGroup, OnDoneButtonGroup, DoneNotiIcon,
         OnStartButtonClicked, OnInstantCompleteButtonClicked, OnCancelButtonClicked,
         OnCompleteButtonClicked);

// The price falls while the player reads, and may come within reach.
static Routine FollowPrice(Ref<UiWinSimpleConfirmUse> question, std::function<int()> price) {
    for (;;) {
        co_await NextFrame();
        if (const int gems = price(); std::exchange(question->Cost->Amount, gems) != gems)
            question->ShowPrice();
    }
}

void ConfirmInstantCompletion(const WorkTime& time, std::function<void(int gems)> complete) {
    if (time.IsFinished())
        return complete(0);
    const auto price = [time] { return time.IsFinished() ? 0 : time.ImmediateEndRequireGemCost(); };
    const auto question =
        UiWinSimpleConfirmUseGem::Create(price(), ConstString.UI_UseGemForImmediateCompletionConfirmMsgFormat,
                                         [price, complete] { complete(price()); });
    question->Start(FollowPrice(question, price));
}

void ConfirmCancellation(const WorkTime& time, std::string_view question, std::function<void()> cancel,
                         std::function<void(int gems)> complete) {
    if (time.IsFinished())
        return complete(0);
    UiWinSimpleConfirm::CreateB1(question, IfStill([time] { return time.IsFinished(); }, std::move(cancel),
                                                   [complete] { complete(0); }));
}

void ShowWorkProgress(const WorkTime& time, ProgressBar& bar, Label& label, std::string_view doneText) {
    bar.Value = time.Progress();
    label.Text = time.IsFinished() ? std::string(doneText)
                                   : DurationUIProcedure::GetCountdownLabel(time.GetRemainTime());
}

void ShowWorkersIn(StandardIconDefaultHolders& slots, const WorkerList& workers) {
    slots.ShowFirst(workers.Count());
    int place = 0;
    for (const Ref<StandardIconHandler>& slot : slots.Icons()) {
        slot->ShowContents();
        slot->UpdateFrom(place < workers.Count() ? workers[place] : nullptr);
        ++place;
    }
}

void WorkRow::ShowIdle() {
    running.reset();
    StartGroup->SetActive(true);
    for (const Ref<Object>& group : {UsingInfoGroup, InProgressButtonGroup, OnDoneButtonGroup})
        group->SetActive(false);
    DoneNotiIcon->Hide();
    Workers->Owner().SetActive(false);
}

void WorkRow::ShowWork(const WorkTime& time, const WorkerList& workers, std::string_view doneText) {
    running = time;
    this->doneText = doneText;
    StartGroup->SetActive(false);
    UsingInfoGroup->SetActive(true);
    Workers->Owner().SetActive(true);
    ShowWorkersIn(*Workers, workers);
    WorkRow::OnUpdate();
}

void WorkRow::OnUpdate() {
    if (!running)
        return;
    const bool isDone = running->IsFinished();
    ShowWorkProgress(*running, *ProgressBar, *RemainingTimeLabel, doneText);
    InProgressButtonGroup->SetActive(!isDone);
    OnDoneButtonGroup->SetActive(isDone);
    isDone ? DoneNotiIcon->Show() : DoneNotiIcon->Hide();
    if (isDone)
        running.reset();
}

} // namespace inn
