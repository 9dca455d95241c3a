// One hero in full, with what it wears. The player's own can be dressed, locked and, for a while,
// transformed here. Its figure stays on the hero view's stack when it closes, for the next window to pop.
#pragma once

#include "engine/ui/Sprite.h"
#include "heroes/screens/HeroLockSwitch.h"
#include "heroes/screens/detail/HeroDetailWindow.h"

namespace inn {

class UIWinPopUpHeroDetailBedroomBuffInfo;
class UiHeroEquipmentIcon;
class UiHeroEquipmentIconUpdater;

class UIWinPopUpHeroDetail : public HeroDetailWindow {
public:
    static void CreateWithList(std::shared_ptr<HeroData> heroData, bool withCreateAnimation);
    static void CreateWithIcons(std::shared_ptr<HeroData> heroData) {
        CreateWithList(std::move(heroData), true);
    }
    static Ref<UIWinPopUpHeroDetail> CreateForArena(std::shared_ptr<HeroData> heroData); // another player's

    Ref<UiHeroEquipmentIconUpdater> EquipmentIconUpdater, RuneIconUpdater;
    Ref<Object> LockButton, HeroTransformButton;
    Ref<Sprite> LockButtonSprite, MaxLevelAchievedSprite;
    Ref<UIWinPopUpHeroDetailBedroomBuffInfo> BedroomBuffToolTipControl;

    void Init();
    void RefreshHeroLockInfo();
    void RefreshMaxLevelAchievedInfo();

    void OnLockButtonClicked();
    void OnClickedEquipmentIcon(UiHeroEquipmentIcon& icon, bool isLongPress);
    void OnHeroTransformClicked();

    void OnCreate() override;
    void OnOpenEvent(bool isByRefresh) override;
    void OnClosedEvent() override;

private:
    static Ref<UIWinPopUpHeroDetail> Open(std::shared_ptr<HeroData> heroData, bool isHired);

    bool isHired = true;
    HeroLockSwitch lock;
};

} // namespace inn
