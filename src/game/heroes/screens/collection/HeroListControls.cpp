/*
 * Holds two independent helpers for hero lists. The sort manager toggles a bar of keys together
 * with a click shield, stores the chosen key and refreshes its owner window. Icons pass their
 * clicks to a shared controller, which keeps the chosen ones, switches their check sprites and
 * reports the new count.
 */
#include "heroes/screens/collection/HeroListControls.h"

#include "engine/core/Bindable.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "items/sorting/SortingTypeExtentions.h"
#include "items/windows/InventoryButtonBars.h"
#include "ui/controls/ClickOnDragViewHandler.h"
#include "ui/windows/UiWindow.h"

namespace inn {

BINDABLE(UiHeroSortManager, Component, OwnerWindow, ButtonLabel, ClickShieldObject, SortButtons,
         HeroSortingMethod, OnButtonClicked_Sort);
BINDABLE(UiHeroIcon, Component, BackgroundSprite, FaceSprite, FrameSprite, LevelSprite, CheckSprite,
         LevelLabel, AdvanceLabel);

// --- The sort bar

void UiHeroSortManager::OnStart() {
    ClickShieldObject->Clicked += Bind(this, [this] {
        DebugQuorv::Log("Click On the clickshield");
        HideAll();
    });
    for (const Ref<InventorySortButtonsBase>& bar : SortButtons)
        for (const Ref<Button>& button : bar->Buttons)
            if (const auto key = button->Owner().Get<InventoryHeroSortButton>())
                button->Clicked += Bind(this, [this, key] { OnButtonClicked_HeroSortTarget(*key); });
    HideAll();
}

void UiHeroSortManager::OnButtonClicked_Sort() {
    InventorySortButtonsBase& bar = FindSortButtonsForCurrentTab();
    bar.SetShown(!bar.IsShown());
    // The shield follows the bar's state after the toggle, so a second press on the sort button
    // puts both away.
    ClickShieldObject->Owner().SetActive(bar.IsShown());
}

void UiHeroSortManager::OnButtonClicked_HeroSortTarget(const InventoryHeroSortButton& sortButton) {
    // Picking the current key again just closes the bar. A new key is stored before the refresh,
    // so that the window can already read it there.
    if (sortButton.SortingMethod != HeroSortingMethod) {
        HeroSortingMethod = sortButton.SortingMethod;
        OwnerWindow->Refresh();
        UpdateSortButtonLabel();
    }
    HideAll();
}

void UiHeroSortManager::HideAll() {
    ClickShieldObject->Owner().SetActive(false);
    for (const Ref<InventorySortButtonsBase>& bar : SortButtons)
        bar->SetShown(false);
}

void UiHeroSortManager::UpdateSortButtonLabel() {
    ButtonLabel->Text = SortingTypeExtentions::ToString(HeroSortingMethod);
}

// --- Choosing icons

UiHeroIconSelectController::UiHeroIconSelectController(int selectableCountMax,
                                                       bool deselectSelectedIconBySelectOther,
                                                       std::function<void(int)> onSelectedOrDeselected)
    : SelectableCountMax(selectableCountMax),
      DeselectSelectedIconBySelectOther(deselectSelectedIconBySelectOther),
      OnHeroIconSelectedOrDeselected(std::move(onSelectedOrDeselected)) {
    // This only warns and keeps the values: HeroIconClicked ignores the replace flag unless the
    // maximum is 1.
    if (selectableCountMax > 1 && deselectSelectedIconBySelectOther)
        DebugQuorv::LogWarning("");
}

void UiHeroIconSelectController::HeroIconClicked(UiHeroIcon& clickedIcon) {
    // The erase is also the test: a count above 0 means the icon was chosen, and this click lets
    // it go.
    if (std::erase(Selecteds, Ref(clickedIcon)) > 0) {
        clickedIcon.Deselect();
    } else {
        if (std::ssize(Selecteds) >= SelectableCountMax) {
            // With a maximum of 3 and three icons chosen, a fourth click ends here without a
            // callback. With a maximum of 1 and replacing allowed, the old choice makes way and
            // the count stays 1. A maximum of 0 returns too, so back() is not called on an empty
            // list.
            if (SelectableCountMax != 1 || !DeselectSelectedIconBySelectOther)
                return;
            Selecteds.back()->Deselect();
            Selecteds.pop_back();
        }
        Selecteds.emplace_back(clickedIcon);
        clickedIcon.Select();
    }
    // Runs after the list and the sprites have changed; letting the last icon go reports 0.
    if (OnHeroIconSelectedOrDeselected)
        OnHeroIconSelectedOrDeselected(static_cast<int>(Selecteds.size()));
}

bool UiHeroIconSelectController::IsSelectedIcon(const UiHeroIcon& icon) const {
    // Compares icon objects, not heroes, so two icons showing the same hero are chosen separately.
    return std::ranges::find(Selecteds, &icon, &Ref<UiHeroIcon>::Get) != Selecteds.end();
}

HeroDataList UiHeroIconSelectController::GetSelectedHeroesData() const {
    HeroDataList heroes;
    for (const Ref<UiHeroIcon>& icon : Selecteds)
        heroes.push_back(icon->TargetHeroData);
    return heroes;
}

// --- The icon

void UiHeroIcon::OnStart() {
    Owner().Get<ClickOnDragViewHandler>()->OnClickedEvent += Bind(this, [this](Object&, bool) {
        // The controller is looked up at the click, so the one from the latest UpdateFrom counts;
        // without one the click does nothing.
        if (Controller)
            Controller->HeroIconClicked(*this);
    });
}

void UiHeroIcon::UpdateFrom(std::shared_ptr<HeroData> heroData, Ref<UiHeroIconSelectController> controller) {
    TargetHeroData = std::move(heroData);
    Controller = controller;
    const HeroData* const hero = TargetHeroData.get();
    BackgroundSprite->Name = hero ? "IconHeroBg" : "IconEmptyHero";
    for (const Ref<Sprite>& sprite : {FaceSprite, FrameSprite, LevelSprite})
        sprite->Owner().SetActive(hero != nullptr);
    if (hero)
        FaceSprite->Name = hero->HeroSpec->FaceIconName;
    LevelLabel->Text = hero ? std::to_string(hero->CurrentLevel) : "";
    // This label is optional. A reinforce level of 3 shows +3, and 0 shows nothing.
    if (AdvanceLabel)
        AdvanceLabel->Text = hero && hero->ReinforceLevel > 0 ? Format("+{0}", hero->ReinforceLevel) : "";
    // Taking the tick from the controller keeps a chosen icon ticked when it is redrawn.
    CheckSprite->Owner().SetActive(hero && controller && controller->IsSelectedIcon(*this));
}

} // namespace inn
