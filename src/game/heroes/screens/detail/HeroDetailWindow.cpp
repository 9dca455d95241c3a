#include "heroes/screens/detail/HeroDetailWindow.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/detail/HeroDetailControls.h"
#include "heroes/screens/skills/SkillIcons.h"
#include "heroes/screens/stats/StatPages.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(HeroDetailWindow, UiWindow, HeroDetailTexture, NameUpdator, ExpUpdator, SkillUpdator,
         ClassToolTipControl, Stat1, Stat2, LayerTabController, StoryLabel);

void HeroDetailWindow::InitTabs() {
    LayerTabController->Initialize(Tab_EvaluationInfo, currentTab);
    LayerTabController->SetTabNameLabel(Tab_StatInfo, Format("{0} 1", ConstString.DetailInfo));
    LayerTabController->SetTabNameLabel(Tab_PersonalityInfo, Format("{0} 2", ConstString.DetailInfo));
    LayerTabController->SetTabButtonClickHandler(Bind(this, &HeroDetailWindow::OnSelectTab));
}

void HeroDetailWindow::OnSelectTab(LayerTab& tab) {
    if (tab.TabIndex != Tab_EvaluationInfo) {
        currentTab = tab.TabIndex;
        return;
    }
    LayerTabController->SetSelected(currentTab);
    UiWinSimpleNotification::CreateA1(ConstString.UI_CannotRequestPopUp_NotImplementedHeroEvaluation);
}

void HeroDetailWindow::ShowHero() {
    const HeroData& hero = *targetHeroData;
    NameUpdator->UpdateFrom(&hero);
    ExpUpdator->UpdateFrom(hero);
    SkillUpdator->UpdateFrom(hero);
    ClassToolTipControl->Init(hero);
    Stat1->Init(hero);
    Stat2->Init(hero);
    StoryLabel->Text = HeroTexts::Story(*hero.HeroSpec);
}

Routine HeroDetailWindow::LoadFigure() {
    isHeroTextureLoadDone = false;
    MainHeroDetailCameraController& view = HeroView();
    view.SetWinHeroDetailTexture(HeroDetailTexture);
    ResolutionSetting::CreateHeroDetailCameraTexture();
    view.PopActorRequest();
    co_await view.PushHeroRequest(targetHeroData->HeroSpec, view.Transparent, false);
    isHeroTextureLoadDone = true;
}

bool HeroDetailWindow::HasHeroView() const { return HeroView().WinHeroDetailTexture == HeroDetailTexture; }

} // namespace inn
