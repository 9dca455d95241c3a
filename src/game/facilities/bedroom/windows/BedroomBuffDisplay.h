// Where a rested hero is marked: on its icon, and in its details.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "foundation/time/TimeSpan.h"

#include <memory>

namespace inn {

class HeroData;
class UIWinPopUpHeroDetailClassInfo;
class UIWinPopUpHeroDetailStat1Control;
class UIWinPopUpHeroDetailStat2Control;

// On a standard icon. While the buff lasts, its mark and the reinforcement take turns, a second each.
class HeroStandardIconControlBedroomBuff : public Component {
public:
    OptionalRef<Sprite> HasBedroomBuffIcon;
    Ref<Label> ReinforceLevelLabel;

    void Init(std::shared_ptr<HeroData> hero); // follows it, or nobody
    void Clear();
    // A change stops it until the next Init, which does not ask.
    void SetBedroomBuffPresentationEnabled(bool isEnabled);

    void OnDestroy() override { Clear(); }

private:
    void StartAnimation();
    void StopAnimation();
    void Blink(bool showsMark);
    void ShowMark(bool isShown);

    std::shared_ptr<HeroData> targetHeroData;
    Event<>::Token buffAdded = 0, buffRemoved = 0;
    int animationEventIndex = 0; // of the next turn; 0 for none
    bool IsPresentationEnabled = true;
};

// In a hero's details: a sign that tells how long the buff lasts, and takes it out of the stats as it ends.
class UIWinPopUpHeroDetailBedroomBuffInfo : public Component {
public:
    Ref<Object> BedroomBuffIcon, BedroomBuffTooltip;
    Ref<Label> BedroomBuffDescLabel;
    Ref<UIWinPopUpHeroDetailStat1Control> Stat1;
    Ref<UIWinPopUpHeroDetailStat2Control> Stat2;
    Ref<UIWinPopUpHeroDetailClassInfo> classInfo; // only one of the two tooltips is open

    void Init(std::shared_ptr<HeroData> hero);
    void ToggleBedroomBuffToolTip();
    void TurnOnBedroomBuffToolTip();
    void TurnOffBedroomBuffToolTip() { BedroomBuffTooltip->SetActive(false); }

    void OnDestroy() override { StopChecking(); }

private:
    bool CheckBedroomBuffRemainTime(); // and again in a second, while there is any
    void StopChecking();
    void RemoveBuff();

    std::shared_ptr<HeroData> targetHero;
    TimeSpan timeLeft;
    std::int64_t checkEventIndex = 0;
};

} // namespace inn
