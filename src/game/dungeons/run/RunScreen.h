// What a run tells the screen that shows it. The run does not depend on being shown: each of these does
// nothing unless the screen overrides it. What the fighters tell the same screen is battle/BattleScreen.h.
#pragma once

#include "engine/core/Routine.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class HeroActor;
class HeroData;
class StageData;
struct LevelData;

class RunScreen {
public:
    static RunScreen* Playing(); // null where none does
    virtual ~RunScreen() = default;

    std::shared_ptr<StageData> CurrentStage; // set before Init, and none after Reset

    // --- From its holder, ModuleDungeonUIController
    virtual void Init(StageData& /*stage*/) {}
    virtual void UpdateContents(float /*seconds*/) {}
    virtual void HideCommonUI() {}
    virtual void RestoreCommonUI() {}
    virtual void Reset() {}

    // --- Banners
    virtual void ShowReady(bool /*isShown*/) {}
    virtual void ShowGo(bool /*isShown*/) {}
    virtual Routine ShowAndHideEngage() { return {}; }
    virtual Routine ShowingWarning() { return {}; }
    virtual Routine HidingWarning() { return {}; }
    virtual void ShowWarning(HeroActor& /*actor*/) {}
    virtual void HideWarning(HeroActor& /*actor*/) {}

    // --- The skill row
    virtual void EnableSkillButtons() {}
    virtual void DisableSkillButtons() {}
    virtual void SetAutoBattle(bool /*isOn*/) {}
    virtual void HideAutoSkillMark() {}

    // --- Waves and bosses
    virtual void SetWaveMonsterCount(int /*appeared*/, int /*all*/) {}
    virtual void AddWaveMonsterCount(int /*count*/) {}
    virtual void RegisterWaveIcon(int /*waveIndex*/, int /*monsterCount*/, bool /*hasBoss*/) {}
    virtual void SetWaveIconPosition(int /*waveIndex*/, float /*secondsLeft*/, float /*gaugeSeconds*/) {}
    virtual void ClearWaveIcon(int /*waveIndex*/) {}
    virtual void CloseWaveGauge() {}
    virtual void SetCurrentWaveLabel(int /*waveIndex*/, bool /*isBonus*/) {}
    virtual void ShowBossLifeMeter(HeroData& /*boss*/) {}

    // --- The end
    virtual void HideExitButton() {}
    virtual void ShowVictoryUI() {}
    virtual void ShowFailUI(LevelData& /*lvData*/) {}
};

} // namespace inn
