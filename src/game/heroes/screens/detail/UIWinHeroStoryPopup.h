// A hero's figure above its story, or above the summary of its stats. It pops the figure of the window below,
// which shows that again when it hears Closed.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/UiWindow.h"

#include <memory>

namespace inn {

class CurrentBaseStatUpdater;
class HeroData;
class WinPopUpHeroInfo;

class UIWinHeroStoryPopup : public UiWindow {
public:
    static Ref<UIWinHeroStoryPopup> Create(std::shared_ptr<HeroData> heroData);

    Ref<WinPopUpHeroInfo> TargetHeroInfo;
    Ref<Label> HeroNameLabel, StoryLabel;
    Ref<Object> StoryGroup, StatGroup;
    Ref<Sprite> StoryButtonSprite, StatButtonSprite; // the one that leads elsewhere is yellow
    Ref<CurrentBaseStatUpdater> StatUpdator;
    Event<> Closed;

    void OnClickedStoryButton();
    void OnClickedStatButton();

    void OnClosingEvent() override;
    void OnClosedEvent() override { Closed(); }

private:
    void Init(std::shared_ptr<HeroData> hero);
    void SetStoryMode(bool isStoryMode);

    std::shared_ptr<HeroData> targetHeroData;
};

} // namespace inn
