// The health of the bosses on the field, one meter below the other: UI2/Dungeon/BossLifeMeter. A meter goes
// when its boss falls.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "foundation/Names.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace inn {

class BuffIconGroupControl;
class HeroData;

float HealthShare(const HeroData& fighter); // 0 to 1

class BossLifeMeter : public Component {
public:
    void ShowBossLifeMeter(const HeroData& boss);
    void HideBossLifeMeter() { SetShown(false, isHiddenCommonUI); }
    // One frame's step; false once the boss has fallen.
    bool UpdateBossLifeGuage(const HeroData& boss);
    void ShowBossHPAmount(const HeroData& boss, std::int64_t curHP, std::int64_t maxHP); // only a dragon's
    void AnimateBossLifeMeter();

    void HideCommonUI() { SetShown(isShown, true); }
    void RestoreCommonUI() { SetShown(isShown, false); }

private:
    void SetShown(bool show, bool hideCommonUI);

    Ref<Widget> BossLifeMeterWidget;
    Ref<Label> BossMonsterName, BossHPLabel;
    Ref<ProgressBar> BossHpGaugeBar;
    Ref<Object> BossLifeGaugeBar;
    Ref<BuffIconGroupControl> BossBuffControl;
    Tween bossLifeMeterTweener;
    bool isShown = false, isHiddenCommonUI = false;
};

// On the object that the meters stand below.
class BossLifeMeterManager : public Component {
public:
    // It follows the boss on that host, since its screen may be switched off.
    void AddBossLifeMeter(HeroData& boss, Component& routineHost);
    void Clear();
    void Relocate() const;

    void HideUI() const { ForEach(&BossLifeMeter::HideCommonUI); }
    void RestoreUI() const { ForEach(&BossLifeMeter::RestoreCommonUI); }

    // --- Not used by the game yet
    void HideBossLifeMeter() const { ForEach(&BossLifeMeter::HideBossLifeMeter); }

private:
    Routine Follow(Ref<BossLifeMeter> meter, std::shared_ptr<HeroData> boss);
    void ForEach(void (BossLifeMeter::*operation)()) const;

    std::vector<Ref<BossLifeMeter>> _bossLifeMeterList;
};

} // namespace inn
