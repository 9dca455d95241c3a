#include "facilities/guests/GuestChoiceWindow.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(GuestChoiceWindow, HeroChoiceWindow, TitleLabel, DurationLabel);

void GuestChoiceWindow::Begin(const Text& title, int placeIndex, int runningSeconds) {
    TitleLabel->Text = Format("{0} {1}", title, placeIndex + 1);
    DurationLabel->Text = DurationUIProcedure::GetDurationLabel(TimeSpan::FromSeconds(runningSeconds));
    Candidates->SetCurrentSortingType(HeroSortingType::ActionType);
    Initialize();
}

// A hero's details lead to the blacksmith, where the chosen one may have been put to work.
void GuestChoiceWindow::Refresh() {
    if (Chosen() && !CanChoose(*Chosen()))
        ClearSelection();
}

void GuestChoiceWindow::ShowDetails(const Entry& hero) { UIWinPopUpHeroDetail::CreateWithIcons(hero); }

const Text& GuestChoiceWindow::NothingChosenNotice() const { return ConstString.UI_NoSelectedHeroPopUpMsg; }

} // namespace inn
