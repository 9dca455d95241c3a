// The row of a bed or a game machine, UI2/Window/Guests/GuestPlaceItem. It is free, counts down while a hero
// is there, or waits to be collected; each state has its buttons. The list gives it the place's index.
#pragma once

#include "engine/records/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "ui/lists/BaseListItem.h"

#include <functional>

namespace inn {

class GuestPlace;
class StandardIconDefaultHolder;

class GuestPlaceItem : public BaseListItem {
public:
    Ref<StandardIconDefaultHolder> UsingHeroIconHolder;
    Ref<Label> NameLabel, DescLabel, RemainingTimeLabel;
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Object> StartGroup, UsingInfoGroup, InProgressButtonGroup, OnDoneButtonGroup, DoneNotiIcon;

    static List<int> DataFor(int placeCount);
    void OnSetItemData(int index, ListEntry data) override;
    virtual void Init(); // as the place is now

    virtual void OnUseBedButtonClicked() = 0;
    void OnImmediatelyCompleteButtonClicked();
    virtual void OnCancelButtonClicked() = 0;
    void OnCompleteButtonClicked() { Completion()(0); }

    void OnUpdate() override;

protected:
    struct Words {
        Text Title, Ongoing, Done, TimeIsUp;
    };
    virtual Words RowWords() const = 0;
    virtual const GuestPlace& Place() const = 0;
    virtual int RunningSeconds() const = 0;
    // Collects this place for so many gems, whichever the row shows by then.
    virtual std::function<void(int gemCost)> Completion() = 0;
    virtual std::function<void()> WhenDeclined() const { return {}; } // the question about gems

    int placeIndex = 0;

private:
    enum class State { Free, InUse, Done };
    void Show(State newState);
    void UpdateTimer();

    State state = State::Free;
    float untilNextUpdate = 0;
};

} // namespace inn
