// A line of a room's list: a place to start a work, a work that runs, or one that waits to be collected.
// It moves from the second to the third by itself. UI2/Work/WorkRow is its template, 190 high:
//
//     {"From": "UI2/Work/WorkRow", "Name": "item", "Active": false, "BedRow": {}}
//
// A class derived from it fills icon and name, calls ShowIdle or ShowWork, and answers the four buttons.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "facilities/labor/TimedWork.h"
#include "ui/lists/BaseListItem.h"

#include <functional>
#include <optional>

namespace inn {

class QuestNotiIconControl;
class StandardIconDefaultHolder;
class StandardIconDefaultHolders;

// The two questions about a work that runs: whether it shall be done at once, for gems, or thrown away. Both
// go by the time of the answer: the gems that are handed on are those of then, and whatever is finished by
// then is collected for 0. One that is finished already is not asked about.
void ConfirmInstantCompletion(const WorkTime& time, std::function<void(int gems)> complete);
void ConfirmCancellation(const WorkTime& time, std::string_view question, std::function<void()> cancel,
                         std::function<void(int gems)> complete);

// The time left on a bar and its label, or those words once there is none.
void ShowWorkProgress(const WorkTime& time, ProgressBar& bar, Label& label, std::string_view doneText);

// From the first slot on; the others are empty.
void ShowWorkersIn(StandardIconDefaultHolders& slots, const WorkerList& workers);

class WorkRow : public BaseListItem {
public:
    Ref<StandardIconDefaultHolder> TargetItemHolder;
    Ref<Label> TargetItemName;
    Ref<StandardIconDefaultHolders> Workers;
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Label> RemainingTimeLabel;
    Ref<Object> StartGroup, UsingInfoGroup, InProgressButtonGroup, OnDoneButtonGroup;
    Ref<QuestNotiIconControl> DoneNotiIcon;

    virtual void OnStartButtonClicked() {}
    virtual void OnInstantCompleteButtonClicked() {}
    virtual void OnCancelButtonClicked() {}
    virtual void OnCompleteButtonClicked() {}

    void OnUpdate() override;

protected:
    void ShowIdle();
    void ShowWork(const WorkTime& time, const WorkerList& workers, std::string_view doneText);

private:
    std::optional<WorkTime> running; // until it is shown as done
    std::string doneText;
};

} // namespace inn
