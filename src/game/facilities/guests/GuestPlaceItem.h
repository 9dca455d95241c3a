// The row of a bed or a game machine, UI2/Window/Guests/GuestPlaceItem: a work of one hero, who is its
// picture. The list gives it the place's index.
#pragma once

#include "engine/records/Text.h"
#include "facilities/labor/windows/WorkRow.h"

namespace inn {

class GuestPlace;

class GuestPlaceItem : public WorkRow {
public:
    Ref<Label> DescLabel; // what the hero does, or how long it would take

    static List<int> DataFor(int placeCount);
    void OnSetItemData(int index, ListEntry data) override;
    virtual void Init(); // as the place is now

    void OnInstantCompleteButtonClicked() override { ConfirmInstantCompletion(Time(), Completion()); }
    void OnCancelButtonClicked() override;
    void OnCompleteButtonClicked() override { Completion()(0); }

    void OnUpdate() override;

protected:
    struct Words {
        Text Title, Ongoing, Done, TimeIsUp, CancelQuestion;
    };
    virtual Words RowWords() const = 0;
    virtual const GuestPlace& Place() const = 0;
    virtual int RunningSeconds() const = 0;
    // For this place, whichever the row shows by then.
    virtual std::function<void(int gemCost)> Completion() = 0;
    virtual std::function<void()> Cancellation() = 0;

    int placeIndex = 0;

private:
    WorkTime Time() const;

    bool isInUse = false;
};

} // namespace inn
