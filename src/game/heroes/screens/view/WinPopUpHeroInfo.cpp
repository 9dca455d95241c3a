/*
 * Fills a panel with one hero's figure and details. SetHero first calls Clear, which pops the old
 * figure and blanks the parts, and then ShowFigure, which connects the picture and requests the
 * new figure. The load goes on after SetHero has returned, so the details are there before the
 * figure.
 */
#include "heroes/screens/view/WinPopUpHeroInfo.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "heroes/icons/UIGradeStarDrawer.h"
#include "heroes/screens/skills/SkillIcons.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/looks/HeroActorBackgroundImage.h"

namespace inn {

BINDABLE(WinPopUpHeroInfo, Component, HeroDetailCameraTexture, HeroControlCollider, GradeStar, ClassSprite,
         SkillInfoUpdator, EvolutionLabel);

void WinPopUpHeroInfo::Clear() {
    targetHero = nullptr;
    // If a figure is still loading, this marks it to be popped as soon as it has loaded.
    HeroView().PopActorRequest();
    if (GradeStar)
        GradeStar->Clear();
    if (ClassSprite)
        ClassSprite->Owner().SetActive(false);
    if (SkillInfoUpdator)
        SkillInfoUpdator->Owner().SetActive(false);
    if (EvolutionLabel)
        EvolutionLabel->Text.clear();
    HeroDetailCameraTexture->Owner().SetActive(false);
    DisableHeroDetailTouchControl();
}

void WinPopUpHeroInfo::SetHero(const std::shared_ptr<HeroData>& hero) {
    // Has to come before ShowFigure: the other way round, its pop could hit the new figure, and
    // the picture would end up hidden.
    Clear();
    ShowFigure(hero, true);
    if (ClassSprite) {
        ClassSprite->Owner().SetActive(true);
        ClassSprite->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(*hero->HeroSpec);
    }
    if (SkillInfoUpdator) {
        SkillInfoUpdator->Owner().SetActive(true);
        SkillInfoUpdator->UpdateFrom(*hero);
    }
    // Levels count from 0 in the spec and from 1 on the label.
    if (EvolutionLabel)
        EvolutionLabel->Text = std::to_string(hero->HeroSpec->EvolutionLevel + 1);
    EnableHeroDetailTouchControl();
}

void WinPopUpHeroInfo::SetBackgroundHeroImage(const std::shared_ptr<HeroData>& hero, bool withGrade) {
    ShowFigure(hero, withGrade);
    Start(HeroActorBackgroundImage::SetHeroActorAsBackgroundImgage(
        [] { return HeroView().IsPushingCharacter(); }, [] { return HeroView().GetActorOfTopActorStack(); }));
}

void WinPopUpHeroInfo::ShowFigure(const std::shared_ptr<HeroData>& hero, bool withGrade) {
    targetHero = hero;
    if (withGrade && GradeStar)
        GradeStar->UpdateFrom(static_cast<int>(hero->HeroSpec->Grade) + 1, *hero->HeroSpec);
    MainHeroDetailCameraController& view = HeroView();
    view.ShowOn(*HeroDetailCameraTexture);
    // Started on the ActorController and not on this component, so the wait is not tied to the
    // panel.
    SceneObjects().ActorController->Start(view.PushHeroRequest(hero->HeroSpec, view.Transparent, false));
    HeroDetailCameraTexture->Owner().SetActive(true);
}

} // namespace inn
