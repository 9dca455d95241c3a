// What a standard icon shows of a hero or a monster. It sits on the icon's own object and shares face, frame
// and marks with the controls of the other kinds. Lists use it again and again: nothing of one hero stays for
// the next.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "heroes/icons/HeroIconLabels.h"
#include "wire/types/Items.h"

#include <memory>

namespace inn {

class HeroStandardIconControlBedroomBuff;
class UiExpEarningTweener;
class UiLevelUpSpriteAnimator;

// Follows the hero's HP while it is shown.
class HeroStandardIconHPGaugeControl : public Component {
public:
    Ref<ProgressBar> HPGauge;
    std::shared_ptr<inn::HeroData> HeroData;

    void OnFixedUpdate() override;
};

class HeroStandardIconControl : public StandardIconPart {
public:
    Ref<PictureWidget> MainFaceIconTexture;
    Ref<Sprite> FrameSprite, GlowSprite, ClassSprite, RaritySprite;
    Ref<Sprite> PartyPinSprite, LockSprite, MaxLevelAchievedSprite;
    Ref<Label> LevelLabel, ReinforceLevelLabel, EvolutionLevelLabel, PartyNumLabel;
    Ref<Label> BossLabel, LevelBottomLabel; // for monsters
    Ref<Object> EvolutionLevelGroup, NewSprite;
    Ref<UiLevelUpSpriteAnimator> LevelUpMarker;
    Ref<UiExpEarningTweener> ExpTweener;
    Ref<HeroStateLabelControl> StateLabelControl;
    Ref<HeroSortTargetPointLabelControl> SortTarget;
    Ref<HeroStandardIconHPGaugeControl> HPGaugeControl;
    Ref<HeroStandardIconControlBedroomBuff> BedroomBuffControl;

    // For display, it shows what kind of hero it is, and no levels. Null leaves the icon cleared.
    void UpdateFrom(std::shared_ptr<HeroData> heroData, bool forDisplay, bool activeColorState);
    void Clear();
    void Clear(HandlerType handlerType);
    const std::shared_ptr<HeroData>& TargetHeroData() const { return targetHeroData; }
    void DefaultClickHandler(); // opens the hero's details

    void RefreshHeroLockInfo();
    void RefreshMaxLevelAchievedInfo();
    void RefreshGrowthInfo(bool forDisplay); // its levels, and the value that the list is sorted by
    void SetHeroLevelLabel(int lv, int maxLv);

    // --- Until the next hero
    void ShowNewMark(); // once: from here on the hero is not new anywhere else
    void HideNewMark() { NewSprite->SetActive(false); }
    void ShowHPGauge() { HPGaugeControl->Owner().SetActive(true); }
    void SetLevelUpMarker(bool isLevelUp);
    void AddExp(int exp);

    // --- Options, for the icon's life
    bool ShowForMascotFlag = false;
    void ShowForMascot();                                               // the face alone, in a plain frame
    void SetSortType(ParamType type) { SortTarget->SetSortType(type); } // from the next hero on
    void SetBedroomBuffPresentationEnabled(bool isEnabled);
    void ShowNames(); // below the icon, from the next hero on

    // --- Not used by the game yet
    void SetClassBasicIcon(ClassType heroType); // an empty slot that asks for this class
    void HideHPGauge() { HPGaugeControl->Owner().SetActive(false); }

private:
    void SetTargetHeroData(std::shared_ptr<HeroData> hero, bool activeColorState);
    void ShowKind();
    void ShowPartyPin();

    std::shared_ptr<HeroData> targetHeroData;
    Ref<Label> nameLabel;
};

} // namespace inn
