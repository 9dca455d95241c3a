#include "guild/GuildHeroSelectionWindow.h"

#include "engine/core/Bindable.h"
#include "foundation/ListOf.h"
#include "heroes/HeroData.h"
#include "items/lists/HeroPicker.h"
#include "ui/controls/ButtonSpriteProcedure.h"

namespace inn {

BINDABLE(GuildHeroSelectionWindow, UiWindow, Picker, CurrentProgressBar, ProgressBarLabel, ConfirmButton,
         OnClicked_ConfirmButton, OnClicked_CancelButton);

void GuildHeroSelectionWindow::Begin(GuildWork chosenWork, const List<HeroInfo>& atWork,
                                     ParamType shownMastery) {
    work = chosenWork;
    ClearHeroActionType(atWork);
    Picker->Changed += Bind(this, &GuildHeroSelectionWindow::ShowEstimate);
    Picker->Changed += Bind(this, &GuildHeroSelectionWindow::ShowConfirmButton);
    Picker->Begin(shownMastery, released.Copy());
    ShowConfirmButton();
}

void GuildHeroSelectionWindow::ShowConfirmButton() {
    ButtonSpriteProcedure::SetReady(*ConfirmButton, !Selected().IsEmpty() || !released.IsEmpty());
}

const GuildWork::Heroes& GuildHeroSelectionWindow::Selected() const { return Picker->Chosen(); }

void GuildHeroSelectionWindow::ClearHeroActionType(const List<HeroInfo>& atWork) {
    released = GuildWork::Find(atWork);
    work.Release(released);
}

void GuildHeroSelectionWindow::SetHeroActionType() { work.Mark(std::exchange(released, {})); }

void GuildHeroSelectionWindow::OnClicked_ConfirmButton() {
    const auto ids = ListOf(Selected(), &HeroData::InstanceID);
    // The window marks those from before as it closes, now or while the request was under way.
    Send(ids,
         [close = Bind(this, &UiWindow::Hide), work = work, before = released, chosen = Selected().Copy()] {
             close();
             work.Release(before);
             work.Mark(chosen);
         });
}

} // namespace inn
