/*
 * Lists the collectable heroes of one grade and evolution level, and records the player's pick in
 * a Result shared with the caller. A tap goes from the row to the window, which updates the result
 * and the OK button and then has the rows set their ticks. OK closes with the pick kept; another
 * way out clears it.
 */
#include "heroes/screens/collection/UiWinHeroSelection.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(UiWinHeroSelection, UiWindow, WindowTitle, DialogLabel, DescLabel, PortraitSprite, OKButton,
         HeroCollectionList, OnOKButtonClicked, OnCancelButtonClicked);
BINDABLE(UiHeroSelectionRow, HeroKindRow);

Ref<UiWinHeroSelection> UiWinHeroSelection::Create(PortraitTypes portraitType, std::string_view titleString,
                                                   std::string_view dialogString, std::string_view descString,
                                                   HeroGrade heroGrade, int heroEvolution,
                                                   const List<Text>& excludingUniqueNames,
                                                   std::shared_ptr<Result> result) {
    const auto window = Push<UiWinHeroSelection>("UI2/Window/HeroSelection/WinHeroSelection");
    // Without a caller's result the window keeps its own, so later code can read it unchecked. The
    // exchange comes before ListKinds, because a row reads the selection when it draws.
    if (result)
        window->result = std::move(result);
    window->WindowTitle->Text = titleString;
    window->DialogLabel->Text = dialogString;
    window->DescLabel->Text = descString;
    window->PortraitSprite->Name = portraitType == PortraitTypes::Cat1 ? "ui_cat_01" : "ui_dario_01";
    window->SetOkButtonEnabled(false);
    window->ListKinds(heroGrade, heroEvolution, excludingUniqueNames);
    window->Show();
    return window;
}

void UiWinHeroSelection::ListKinds(HeroGrade grade, int evolution, const List<Text>& excluded) {
    // Entries keep IsCollected at its default of true, so no kind is greyed here.
    std::vector<CollectionData> kinds;
    for (const HeroSpec* const spec : Specs().HeroSpec->CollectableHeroSpecs())
        if (spec->Grade == grade && spec->EvolutionLevel == evolution && !excluded.Contains(spec->UniqueName))
            kinds.push_back({spec});
    HeroCollectionList->SetData(HeroKindRow::CutIntoRows(kinds), true);
}

void UiWinHeroSelection::OnIconSelected(StandardIconHandler& icon) {
    if (!icon.TargetHeroData())
        return;
    const HeroSpec* const tapped = icon.TargetHeroData()->HeroSpec;
    // Tapping A chooses it, tapping A again clears the choice and disables OK, and tapping B
    // instead moves straight to B.
    result->SelectedHeroSpec = tapped == SelectedHeroSpec() ? nullptr : tapped;
    SetOkButtonEnabled(SelectedHeroSpec() != nullptr);
    // The cast relies on the list holding only UiHeroSelectionRow items.
    for (const Ref<BaseListItem>& row : HeroCollectionList->getItemList())
        static_cast<UiHeroSelectionRow&>(*row).SelectIcon(SelectedHeroSpec());
}

void UiWinHeroSelection::OnOKButtonClicked() {
    // Must be set before Hide: otherwise the closing event would reach Withdraw with the flag
    // still false and wipe the pick.
    result->isClosing = true;
    Hide();
}

void UiWinHeroSelection::Withdraw() {
    // Called on closing and again on destruction; the flag makes the later call do nothing.
    if (!result->isClosing)
        *result = {.isClosing = true};
}

// --- A row

void UiHeroSelectionRow::UpdateHeroIcons() {
    // The base fills the icons first, since the ticks are decided by the heroes they hold.
    HeroKindRow::UpdateHeroIcons();
    SelectIcon(OwnerWindow().SelectedHeroSpec());
}

void UiHeroSelectionRow::SelectIcon(const HeroSpec* heroSpec) {
    for (const Ref<StandardIconHandler>& icon : Icons())
        icon->CheckControl->SetChecked(icon->TargetHeroData() &&
                                       icon->TargetHeroData()->HeroSpec == heroSpec);
}

void UiHeroSelectionRow::OnIconClicked(StandardIconHandler& icon, bool isLongPress) {
    if (isLongPress)
        HeroKindRow::OnIconClicked(icon, isLongPress);
    else
        OwnerWindow().OnIconSelected(icon);
}

} // namespace inn
