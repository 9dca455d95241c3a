// The training room's tabs on which a hero is chosen: to be reinforced, to evolve, or to improve its skills.
// A hero for whose next step the tables have no price is listed, but refused with a notice.
#pragma once

#include "engine/ui/Label.h"
#include "items/lists/ChoiceTab.h"

#include <functional>
#include <vector>

namespace inn {

class BaseStatUpdater;
class CurrentBaseStatUpdater;
class UiRequiredMaterialsHolder;
class UiWinHeroDetailUpdatorSkills;
class ValueSelector;

class GrowthTab : public HeroChoiceTab {
public:
    static bool CanSelectHero(const HeroData& hero); // it is idle
    // The callback is kept for every growth on this tab, whoever is chosen by then.
    void SelectHero(const Entry& hero, std::function<void()> callback);
    // Heroes may have grown, or left, in the window that a long press has opened.
    void RefreshAfterDetails();

protected:
    bool CanChoose(const HeroData& hero) const override;
    void ShowDetails(const Entry& hero) override;
    virtual const Text* Obstacle(const HeroData& hero) const = 0; // null where it has a price

    std::function<void()> doneCallback;

private:
    bool hasShownDetails = false;
};

class UiWinTrainingRoomReinforceTab : public GrowthTab {
public:
    static bool FilterHeroes(const HeroData& hero);

    Ref<Label> ReinforceLevelLabel, NextReinforceLevelLabel;
    Ref<ValueSelector> TargetLevel;
    Ref<CurrentBaseStatUpdater> CurrentStatUpdater;
    Ref<BaseStatUpdater> NextStatUpdater;
    Ref<UiRequiredMaterialsHolder> Materials;

private:
    bool IsListed(const HeroData& hero) const override { return FilterHeroes(hero); }
    const Text* Obstacle(const HeroData& hero) const override;
    void ShowChosen(const Entry& hero) override;
    void OnConfirmed() override;
    void SetNextLevelHeroInfoAndMaterials(int newLevel);

    Map<int, int> usedMaterials;
};

class UiWinTrainingRoomEvolutionTab : public GrowthTab {
public:
    static bool FilterHeroWithEvolutionExist(const HeroData& hero);
    static bool FilterHeroes(const HeroData& hero); // it is at its highest level

    Ref<Label> EvolutionLevelLabel, NextEvolutionLevelLabel, MaxLevelLabel, NextMaxLevelLabel;
    Ref<Label> NewSkillOrSkinMsgLabel;
    Ref<UiRequiredMaterialsHolder> Materials;

private:
    bool IsListed(const HeroData& hero) const override {
        return FilterHeroWithEvolutionExist(hero) && FilterHeroes(hero);
    }
    const Text* Obstacle(const HeroData& hero) const override;
    void ShowChosen(const Entry& hero) override;
    void OnConfirmed() override;
};

// Its confirmation opens the choice of the hero that is used up.
class UiWinTrainingRoomSkillEnhanceTab : public GrowthTab {
public:
    static bool FilterHeroWithMaxSkills(const HeroData& hero); // its skills are not at their highest level
    static bool FilterHeroWithSameHeroExists(const HeroData& hero);

    std::vector<Ref<Label>> SkillLevelLabels, NextSkillLevelLabels;
    Ref<UiWinHeroDetailUpdatorSkills> SkillIconControl;

private:
    bool IsListed(const HeroData& hero) const override {
        return FilterHeroWithMaxSkills(hero) && FilterHeroWithSameHeroExists(hero);
    }
    const Text* Obstacle(const HeroData& hero) const override;
    void ShowChosen(const Entry& hero) override;
    void OnConfirmed() override;
};

// --- Not used by the game yet

// Templates may mark parts of a reinforcement's window with these. They do nothing of their own.
class WinPopUpHeroReinforceInfo : public Component {};

class WinPopUpHeroReinforceSelectionMaterialControl : public Component {};

class WinPopUpHeroReinforceSelection : public UiWindow {};

} // namespace inn
