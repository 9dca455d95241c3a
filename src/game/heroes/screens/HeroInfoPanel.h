// The selected hero of the management window, in short, over the end of its list: what it wears, its stats
// and skills, its lock, and the ways to the training room. Hidden while none is selected.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "heroes/screens/HeroLockSwitch.h"
#include "items/lists/InventoryIconContext.h"

namespace inn {

class CurrentBaseStatUpdater;
class InventoryControllerHero;
class LayerTabController;
class StandardIconDefaultHolder;
class UIWinPopUpHeroDetailPersonality;
class UiHeroEquipmentIcon;
class UiHeroEquipmentIconUpdater;
class UiWinHeroDetailUpdatorExp;
class UiWinHeroDetailUpdatorSkills;

class HeroInfoPanel : public Component {
public:
    Ref<StandardIconDefaultHolder> IconHolder;
    Ref<Label> NameLabel;
    Ref<UiWinHeroDetailUpdatorExp> ExpUpdator;
    Ref<Sprite> LockButtonSprite;
    Ref<inn::LayerTabController> LayerTabController;
    Ref<UiHeroEquipmentIconUpdater> EquipmentIconUpdater, RuneIconUpdater;
    Ref<inn::CurrentBaseStatUpdater> CurrentBaseStatUpdater;
    Ref<UIWinPopUpHeroDetailPersonality> PersonalityControl;
    Ref<UiWinHeroDetailUpdatorSkills> SkillUpdator;
    float ListMargin = 390; // so much of the list it covers

    Ref<InventoryControllerHero> HeroListController; // its window's to set
    Event<> StatusChanged;                           // another hero is selected, or none

    // --- The selection
    std::shared_ptr<HeroData> SelectedHero() const;
    void OnIconClicked(const HeroContext& context, bool isLongPress); // ignored during a lock request
    void SelectItem(const HeroContext& context);
    void SelectItemIconOfItemData(const std::shared_ptr<HeroData>& hero);
    void DeselectItem();
    void Close();
    void Clear(); // the same for a list that was emptied

    void UpdateFrom(const std::shared_ptr<HeroData>& hero);
    void Refresh();                                   // closes where the hero has left the inn
    void OnHeroGrown(std::shared_ptr<HeroData> hero); // by reinforcement or evolution

    // --- Buttons
    void OnCloseButtonClicked() { Close(); }
    void OnLockButtonClicked();
    void OnHeroDetailButtonClicked();
    void OnReinforceButtonClicked();
    void OnEvolutionButtonClicked();
    void OnSkillEnhanceButtonClicked();
    void OnTrainingButtonClicked();
    void OnClickedEquipmentIcon(UiHeroEquipmentIcon& icon, bool isLongPress);

    void OnCreate() override;

private:
    void FollowList();
    std::function<void()> FollowGrowthOf(const HeroData& hero);

    HeroContext selectedItemContext;
    HeroLockSwitch lock;
};

} // namespace inn
