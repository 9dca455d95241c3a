// The bedroom's window: a row for each bed.
#pragma once

#include "facilities/guests/GuestPlaceItem.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;

class UiWinBedroom : public UiWindow {
public:
    static Ref<UiWinBedroom> Create();

    Ref<Label> TitleLabel;
    Ref<AdvenceListContent> BedList;

    void Refresh() override;
    void OnMoreInfoButtonClicked();
};

class UiBedItem : public GuestPlaceItem {
public:
    void OnStartButtonClicked() override;

private:
    Words RowWords() const override;
    const GuestPlace& Place() const override;
    int RunningSeconds() const override;
    std::function<void(int)> Completion() override;
    std::function<void()> Cancellation() override;
};

} // namespace inn
