#include "items/lists/HeroPicker.h"

#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "items/windows/SortFilterWindows.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(HeroPicker, Component, Candidates, Slots);

void HeroPicker::Begin(ParamType shownValue, ChosenHeroes alreadyChosen) {
    chosen = std::move(alreadyChosen);
    std::erase(chosen.Edit(), nullptr);
    Slots->SetClickHandler(Bind(this, &HeroPicker::OnHeroTapped));
    if (!listening)
        listening = Candidates->Clicked += Bind(this, [this](const HeroContext& context, bool isLongPress) {
            OnHeroTapped(*Candidates->FindIcon(context->TargetData)->IconHandler, isLongPress);
        });
    if (const auto sortButton = Candidates->Owner().GetInChildren<SortAndFilterButton>(Search::All))
        sortButton->MaxCount = MaxCount();

    Candidates->ShowSortTargetPoint(shownValue);
    Candidates->SetAutoStatusLabel();
    Candidates->SetAutoBlindIcon();
    Candidates->CreateListContents(chosen, false);
    ShowChoice();
}

int HeroPicker::MaxCount() const {
    Slots->Init();
    return static_cast<int>(std::ranges::count_if(
        Slots->IconHolders, [](const Ref<Object>& slot) { return slot->IsSelfActive(); }));
}

bool HeroPicker::Select(const std::shared_ptr<HeroData>& hero) {
    const HeroContext context = Candidates->FindContext(hero);
    if (!context || !context->IsButtonColorActive || IsFullySelected() || chosen.Contains(hero) ||
        !hero->ActionType.IsActionType(HeroActionType::DoNothing))
        return false;
    chosen.Add(hero);
    ShowChoice();
    Changed();
    return true;
}

bool HeroPicker::Deselect(const std::shared_ptr<HeroData>& hero) {
    if (!chosen.Remove(hero))
        return false;
    ShowChoice();
    Changed();
    return true;
}

void HeroPicker::DeselectBusyHeroes() {
    for (const auto& hero : chosen.Copy())
        if (!hero->ActionType.IsActionType(HeroActionType::DoNothing))
            Deselect(hero);
}

void HeroPicker::OnHeroTapped(StandardIconHandler& icon, bool isLongPress) {
    const auto hero = icon.TargetHeroData();
    if (isLongPress)
        icon.OpenDetails();
    else if (!Deselect(hero))
        Select(hero);
}

void HeroPicker::ShowChoice() {
    int place = 0;
    for (const Ref<StandardIconHandler>& slot : Slots->Icons()) {
        slot->UpdateFrom(place < chosen.Count() ? chosen[place] : nullptr);
        slot->UpdateFormationNumber(++place); // seen in an empty one
    }
    for (const HeroContext& context : Candidates->IconDataList)
        context->IsChecked = chosen.Contains(context->TargetData);
    HeroInventoryControllerCommonProcedure::UpdateSameHeroStatus(chosen, *Candidates, MaxCount());
}

} // namespace inn
