// Bars that a level's widget may carry.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/world/Renderer.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class HeroData;
class LevelActor;

// --- Not used by the game yet

// Shown as long as its boss lives.
class LevelBaseUIBossLifeGauge : public Component {
public:
    Ref<Object> Contents;
    Ref<ProgressBar> LifeProgressBar;
    Ref<Label> NameLabel, LifeLabel;
    std::shared_ptr<HeroData> OwnerHero;

    void Initialize(std::shared_ptr<HeroData> heroData);
    void Show() { Contents->SetActive(true); }
    void Hide() { Contents->SetActive(false); }

    void OnUpdate() override;
};

// Progress, shown on a level's sign. As a warning the sign's outline blinks.
class LevelGaugeInSignBase : public Component {
public:
    Ref<engine::ProgressBar> ProgressBar;

    void Init(LevelActor& level);
    void UpdateProgress(float cur, float max);
    void WarningBegin() { isWarning = true; }
    void WarningStop() { isWarning = false; }
    void SetEnable(bool isShown) { ProgressBar->Visible = isShown; }
    virtual void Reset();

    void OnUpdate() override;

protected:
    virtual void CheckMaxWarning(); // one step of the blinking

private:
    Ref<Object> posObj;
    Ref<Renderer> signObjRenderer;
    Colour ordinaryGaugeColor, ordinarySignOutlineColor;
    float lobbySignAlpha = 0;
    float alphaDelta = 0.1f;
    bool isWarning = false;
    float maxWarningTimeElapsed = 0;
};

} // namespace inn
