// Has one idle hero chosen for a bed or a game machine. Its template builds on UI2/Window/Guests/GuestChoice.
#pragma once

#include "items/lists/ChoiceTab.h"

namespace inn {

class GuestChoiceWindow : public HeroChoiceWindow {
public:
    Ref<Label> TitleLabel, DurationLabel;

    void Refresh() override;

protected:
    // With nobody chosen.
    void Begin(const Text& title, int placeIndex, int runningSeconds);

    void ShowDetails(const Entry& hero) override;
    const Text& NothingChosenNotice() const override;
};

} // namespace inn
