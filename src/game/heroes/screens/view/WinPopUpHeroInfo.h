// A hero's figure with a few details, as a part of some window. It borrows the hero view's picture, which the
// window below it has made.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TouchBox.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class HeroData;
class UIGradeStarDrawer;
class UiWinHeroDetailUpdatorSkills;

class WinPopUpHeroInfo : public Component {
public:
    Ref<PictureWidget> HeroDetailCameraTexture;
    Ref<TouchBox> HeroControlCollider;
    OptionalRef<UIGradeStarDrawer> GradeStar;
    OptionalRef<Sprite> ClassSprite;
    OptionalRef<UiWinHeroDetailUpdatorSkills> SkillInfoUpdator;
    OptionalRef<Label> EvolutionLabel;

    void Init() { Clear(); }
    void Clear(); // pops the top figure, whoever pushed it
    void SetHero(const std::shared_ptr<HeroData>& hero);
    void EnableHeroDetailTouchControl() { HeroControlCollider->SetEnabled(true); }
    void DisableHeroDetailTouchControl() { HeroControlCollider->SetEnabled(false); }

    // --- Not used by the game yet
    void SetBackgroundHeroImage(const std::shared_ptr<HeroData>& hero, bool withGrade); // a still silhouette

private:
    void ShowFigure(const std::shared_ptr<HeroData>& hero, bool withGrade);

    std::shared_ptr<HeroData> targetHero;
};

} // namespace inn
