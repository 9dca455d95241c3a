// For windows that list heroes by themselves: a sort bar that drops down, and a plain icon of sprites with
// the controller that ticks a few of them.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "heroes/HeroLists.h"
#include "wire/types/Heroes.h"

#include <functional>
#include <vector>

namespace inn {

class InventorySortButtonsBase;
class UiHeroIcon;
class UiWindow;
struct InventoryHeroSortButton;

class UiHeroIconSelectController : public Tracked {
public:
    // Only a single choice can be replaced by another.
    UiHeroIconSelectController(int selectableCountMax, bool deselectSelectedIconBySelectOther,
                               std::function<void(int count)> onSelectedOrDeselected);

    int SelectableCountMax = 1;
    bool DeselectSelectedIconBySelectOther = true;
    std::vector<Ref<UiHeroIcon>> Selecteds; // in the order of their choice
    std::function<void(int)> OnHeroIconSelectedOrDeselected;

    void HeroIconClicked(UiHeroIcon& clickedIcon);
    bool IsSelectedIcon(const UiHeroIcon& icon) const;

    // --- Not used by the game yet
    HeroDataList GetSelectedHeroesData() const;
};

// It sits on an object with a ClickOnDragViewHandler.
class UiHeroIcon : public Component {
public:
    Ref<Sprite> BackgroundSprite, FaceSprite, FrameSprite, LevelSprite, CheckSprite;
    Ref<Label> LevelLabel;
    OptionalRef<Label> AdvanceLabel;
    std::shared_ptr<HeroData> TargetHeroData;
    Ref<UiHeroIconSelectController> Controller;

    void UpdateFrom(std::shared_ptr<HeroData> heroData, Ref<UiHeroIconSelectController> controller);
    void SetEmpty() { UpdateFrom(nullptr, Controller); }
    void Select() { CheckSprite->Owner().SetActive(true); }
    void Deselect() { CheckSprite->Owner().SetActive(false); }

    void OnStart() override;
};

// --- Not used by the game yet

class UiHeroSortManager : public Component {
public:
    Ref<UiWindow> OwnerWindow; // is refreshed for another key
    Ref<Label> ButtonLabel;
    Ref<Button> ClickShieldObject; // covers the screen while the bar is out
    std::vector<Ref<InventorySortButtonsBase>> SortButtons;
    HeroSortingType HeroSortingMethod = HeroSortingType::Class;

    void OnButtonClicked_Sort();
    void OnButtonClicked_HeroSortTarget(const InventoryHeroSortButton& sortButton);
    void HideAll();
    void UpdateSortButtonLabel();
    InventorySortButtonsBase& FindSortButtonsForCurrentTab() const { return *SortButtons.at(0); }

    void OnStart() override;
};

} // namespace inn
