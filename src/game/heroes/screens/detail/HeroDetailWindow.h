// What a hero's details and the album's preview have in common: the figure, name and class, the skills, and
// the tabs with stats and story. Their templates build on UI2/Hero/HeroSheet.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/windows/UiWindow.h"

#include <memory>

namespace inn {

class HeroData;
class LayerTab;
class LayerTabController;
class UIWinPopUpHeroDetailClassInfo;
class UIWinPopUpHeroDetailStat1Control;
class UIWinPopUpHeroDetailStat2Control;
class UiWinHeroDetailUpdatorExp;
class UiWinHeroDetailUpdatorName;
class UiWinHeroDetailUpdatorSkills;

class HeroDetailWindow : public UiWindow {
public:
    enum TabPage { Tab_StatInfo, Tab_PersonalityInfo, Tab_StoryInfo, Tab_EvaluationInfo };

    Ref<PictureWidget> HeroDetailTexture;
    Ref<UiWinHeroDetailUpdatorName> NameUpdator;
    Ref<UiWinHeroDetailUpdatorExp> ExpUpdator;
    Ref<UiWinHeroDetailUpdatorSkills> SkillUpdator;
    Ref<UIWinPopUpHeroDetailClassInfo> ClassToolTipControl;
    Ref<UIWinPopUpHeroDetailStat1Control> Stat1;
    Ref<UIWinPopUpHeroDetailStat2Control> Stat2;
    Ref<inn::LayerTabController> LayerTabController;
    Ref<Label> StoryLabel;

    const std::shared_ptr<HeroData>& TargetHeroData() const { return targetHeroData; }
    void OnSelectTab(LayerTab& tab); // refuses the reviews

protected:
    void InitTabs();
    void ShowHero();
    Routine LoadFigure(); // into a new picture, in place of the figure on top
    // False once a window below this one has taken the hero view back, as it does while this one closes.
    bool HasHeroView() const;

    std::shared_ptr<HeroData> targetHeroData;
    bool isHeroTextureLoadDone = false;

private:
    int currentTab = Tab_StatInfo;
};

} // namespace inn
