#include "heroes/screens/detail/UIWinPopUpHeroDetailCollection.h"

#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/world/HeroActorSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/detail/UIWinHeroStoryPopup.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "ui/controls/ValueSelector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(UIWinPopUpHeroDetailCollection, HeroDetailWindow, EvolutionControl, HeroLevelControl,
         SkillLevelControl, ReinforceControl, EvolutionLevelLabel, HeroLevelLabel, SkillLevelLabel,
         ReinforceLevelLabel, OnClickHeroStoryButton);

namespace {

using Preview = UIWinPopUpHeroDetailCollection;

constexpr int maxEvolution = 10;

} // namespace

Ref<Preview> Preview::Create(std::shared_ptr<HeroData> heroData) {
    const auto window = Push<Preview>("UI2/Window/HeroManagement/WinPopUpHeroDetailCollection");
    window->targetHeroData = std::move(heroData);
    window->InitTabs();
    window->ShowFigure();
    window->Refresh();
    window->Show();
    return window;
}

// One that looks right stays, as long as the camera has a picture to draw it into.
void Preview::ShowFigure() {
    MainHeroDetailCameraController& view = HeroView();
    view.ShowOn(*HeroDetailTexture);
    const Ref<HeroActor> figure = view.GetActorOfTopActorStack();
    isHeroTextureLoadDone = figure && view.HeroDetailCamera->Target && !view.IsPushingCharacter() &&
                            figure->HeroActorSpec->ActorUniqueName == targetHeroData->HeroSpec->ActorName;
    if (!isHeroTextureLoadDone)
        Start(LoadFigure());
}

void Preview::Refresh() {
    HeroData& hero = *targetHeroData;
    const HeroSpec& spec = *hero.HeroSpec;
    hero.CurrentLevel = std::max(hero.CurrentLevel, spec.MinLevel);
    ShowHero();

    const int evolution = spec.EvolutionLevel + 1, skillLevel = hero.HeroSkill.SkillLevel;
    EvolutionControl->Init(1, maxEvolution, evolution, Bind(this, &Preview::OnEvolutionChanged));
    HeroLevelControl->Init(spec.MinLevel, spec.MaxLevel, hero.CurrentLevel,
                           Bind(this, &Preview::OnLevelChanged));
    SkillLevelControl->Init(1, CommonCalculator::MaxHeroSkillLevel, skillLevel,
                            Bind(this, &Preview::OnSkillLevelChanged));
    ReinforceControl->Init(0, CommonCalculator::MaxHeroReinforceLevel, hero.ReinforceLevel,
                           Bind(this, &Preview::OnReinforceChanged));
    EvolutionLevelLabel->Text = Format(ConstString.UI_HeroDetailCollection_Evolution, evolution);
    HeroLevelLabel->Text = Format(ConstString.UI_HeroDetailCollection_HeroLevel, hero.CurrentLevel);
    SkillLevelLabel->Text = Format(ConstString.UI_HeroDetailCollection_SkillLevel, skillLevel);
    ReinforceLevelLabel->Text =
        Format(ConstString.UI_HeroDetailCollection_ReinforceLevel, hero.ReinforceLevel);
}

// Beyond the end of its line the selector falls back to the form that is shown.
void Preview::OnEvolutionChanged(int evolution) {
    HeroData& hero = *targetHeroData;
    if (const HeroSpec* const form = Specs().HeroSpec->FindEvolution(*hero.HeroSpec, evolution)) {
        hero.ChangeHeroSpec(*form);
        hero.CurrentLevel = form->MinLevel;
        hero.HeroSkill.InitFromSpec(*form, hero.HeroSkill.SkillLevel);
        ShowFigure();
    }
    Refresh();
}

void Preview::OnLevelChanged(int level) {
    targetHeroData->CurrentLevel = level;
    Refresh();
}

void Preview::OnSkillLevelChanged(int level) {
    targetHeroData->HeroSkill.InitFromSpec(*targetHeroData->HeroSpec, level);
    Refresh();
}

void Preview::OnReinforceChanged(int level) {
    targetHeroData->ReinforceLevel = level;
    Refresh();
}

void Preview::OnClickHeroStoryButton() {
    if (isHeroTextureLoadDone)
        UIWinHeroStoryPopup::Create(targetHeroData)->Closed += Bind(this, &Preview::ShowFigure);
}

void Preview::OnClosedEvent() {
    if (!HasHeroView())
        return;
    HeroView().PopActorRequest();
    ResolutionSetting::ReleaseHeroDetailCameraTexture();
}

} // namespace inn
