// The windows before and after a night in bed.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "facilities/guests/GuestChoiceWindow.h"

namespace inn {

class UIGradeStarDrawer;
struct BedroomBuffInfo;
struct HeroSpec;

// Lists the heroes who are neither in bed nor rested, and says what a night costs and brings.
class UiWinPopUpSelectBedroomUser : public GuestChoiceWindow {
public:
    static Ref<UiWinPopUpSelectBedroomUser> Create(int bedIndex);

    Ref<Label> BedroomEffectDescLabel, BedroomEffectDurationLabel;

private:
    bool IsListed(const HeroData& hero) const override;
    void ShowChosen(const Entry&) override { ShowNothingChosen(); }
    void ShowNothingChosen() override;
    void OnConfirmed() override;

    int bedIndex = 0;
};

// The rested hero, and its buff.
class UiWinPopUpUsingBedResult : public UiWindow {
public:
    static Ref<UiWinPopUpUsingBedResult> Create(const BedroomBuffInfo& info);

    Ref<Label> HeroNameLabel, EvolutionLevelLabel, BuffEffectDesc, BuffDurationDesc;
    Ref<Sprite> ClassIcon;
    Ref<UIGradeStarDrawer> GradeStar;
    Ref<PictureWidget> HeroDetailTexture;

    void OnClosedEvent() override;

private:
    void ShowHero(const HeroData& hero);
};

} // namespace inn
