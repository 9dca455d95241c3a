// The selected hero of the management window, in short, over the end of its list: what it wears, its stats
// and skills, its lock, and the ways to the training room. Hidden while none is selected.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "heroes/screens/HeroLockSwitch.h"
#include "items/panels/EntryPanel.h"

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

class HeroInfoPanel : public EntryPanel<std::shared_ptr<HeroData>> {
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
    Ref<InventoryControllerHero> HeroListController; // its window's to set

    std::shared_ptr<HeroData> SelectedHero() const { return SelectedItem(); }
    // Ignored during a lock request. A long press opens the hero's details.
    void OnIconClicked(const HeroContext& context, bool isLongPress);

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
    void Fill(const std::shared_ptr<HeroData>& hero) override { UpdateFrom(hero); }
    HeroContext FindContext(const std::shared_ptr<HeroData>& hero) const override;
    AdvenceListContent& HostList() const override;
    std::function<void()> FollowGrowthOf(const HeroData& hero);

    HeroLockSwitch lock;
};

} // namespace inn
