#include "heroes/screens/detail/UIWinHeroStoryPopup.h"

#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/stats/StatUpdaters.h"
#include "heroes/screens/view/WinPopUpHeroInfo.h"
#include "ui/controls/ButtonSpriteProcedure.h"

namespace inn {

BINDABLE(UIWinHeroStoryPopup, UiWindow, TargetHeroInfo, HeroNameLabel, StoryLabel, StoryGroup, StatGroup,
         StoryButtonSprite, StatButtonSprite, StatUpdator, OnClickedStoryButton, OnClickedStatButton);

Ref<UIWinHeroStoryPopup> UIWinHeroStoryPopup::Create(std::shared_ptr<HeroData> heroData) {
    const auto window = Push<UIWinHeroStoryPopup>("UI2/Window/HeroManagement/WinHeroStoryPopup");
    window->Init(std::move(heroData));
    window->Show();
    return window;
}

void UIWinHeroStoryPopup::Init(std::shared_ptr<HeroData> hero) {
    targetHeroData = std::move(hero);
    HeroNameLabel->Text = HeroTexts::LevelAndName(*targetHeroData);
    TargetHeroInfo->Init();
    TargetHeroInfo->SetHero(targetHeroData);
    OnClickedStoryButton();
}

void UIWinHeroStoryPopup::OnClickedStoryButton() {
    SetStoryMode(true);
    StoryLabel->Text = HeroTexts::Story(*targetHeroData->HeroSpec);
}

void UIWinHeroStoryPopup::OnClickedStatButton() {
    SetStoryMode(false);
    StatUpdator->UpdateForm(*targetHeroData, CurrentBaseStatType::Summary);
}

void UIWinHeroStoryPopup::SetStoryMode(bool isStoryMode) {
    StoryGroup->SetActive(isStoryMode);
    StatGroup->SetActive(!isStoryMode);
    ButtonSpriteProcedure::SetChosen(*StoryButtonSprite, isStoryMode);
    ButtonSpriteProcedure::SetChosen(*StatButtonSprite, !isStoryMode);
}

void UIWinHeroStoryPopup::OnClosingEvent() { TargetHeroInfo->Clear(); }

} // namespace inn
