// The small parts of a hero's details: its name and rank, its experience, its class, and its pins.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <memory>
#include <vector>

namespace inn {

class HeroData;
class UIGradeStarDrawer;

class UiWinHeroDetailUpdatorName : public Component {
public:
    Ref<Label> NameLabel, CurrentLevelLabel, EvolutionLevelLabel;
    Ref<UIGradeStarDrawer> GradeStarDrawer;

    void UpdateFrom(const HeroData* heroData); // throws for none
};

class UiWinHeroDetailUpdatorExp : public Component {
public:
    Ref<ProgressBar> ExpSlider;
    Ref<Label> CurExpLabel;
    bool ShowExpAsRatio = false;

    void UpdateFrom(const HeroData& heroData); // empty where there is no next level
    void Clear();
};

// The sign of the class. A tap on it explains the class.
class UIWinPopUpHeroDetailClassInfo : public Component {
public:
    Ref<Sprite> ClassIcon, ClassIconInToolTip;
    Ref<Object> ClassTooltip;
    Ref<Label> ClassNameLabel, ClassDescLabel;

    void Init(const HeroData& hero);
    void ToggleClassToolTip();
    void TurnOnClassToolTip();
    void TurnOffClassToolTip() { ClassTooltip->SetActive(false); }
};

// --- Not used by the game yet

// Coloured marks, of which a hero wears one at most. Only this device knows of them.
class HeroDetailPinGroup : public Component {
public:
    std::vector<Ref<Sprite>> PinButtons; // five at most, each with a Button
    std::shared_ptr<HeroData> TargetHeroData;

    void UpdateFrom(const std::shared_ptr<HeroData>& heroData); // none hides them
    void SetActivations(bool isActivated);
    void SetChecked(int pinIndex);        // by its place, from 0
    void OnPinClicked(Object& pinObject); // the one that it wears comes off

    void OnCreate() override;
};

} // namespace inn
