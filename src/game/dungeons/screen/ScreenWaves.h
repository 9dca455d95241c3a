// What a battle's screen says of the enemy: who approaches, how many have come, and how the bosses fare. A
// layer of ModuleDungeonPlayingUIBase.
#pragma once

#include "dungeons/screen/ScreenBanners.h"
#include "engine/ui/Label.h"

#include <map>
#include <optional>

namespace inn {

class BossLifeMeterManager;
class UiPointEarningAnimator;
class UiWaveIcon;

class ScreenWaves : public ScreenBanners {
public:
    void Init(StageData& stage) override;
    void HideCommonUI() override;
    void RestoreCommonUI() override;
    void Reset() override;

    // --- The counter and the gauge
    void SetWaveMonsterCount(int newMonstersCount, int totalMonsterCount) override;
    void AddWaveMonsterCount(int newMonstersCount) override;
    void AppearedMonsterCountSetting(); // as it was when the gauge was closed
    void RegisterWaveIcon(int waveIndex, int monsterCount, bool hasBoss) override;
    void SetWaveIconPosition(int waveIndex, float secondsLeft, float gaugeSeconds) override;
    void ClearWaveIcon(int waveIndex) override;
    void CloseWaveGauge() override;
    void ShowWaveGauge() { SetWaveGaugeShown(true); }
    void HideWaveGauge() { SetWaveGaugeShown(false); }

    // --- Bosses
    void ShowBossLifeMeter(HeroData& boss) override;
    void SetBossLifeMeterForGuildRaid();
    void SetBossLifeMeterForNormalDungeon();

private:
    Ref<UiWaveIcon> CreateNewWaveIcon(int monsterCount, bool hasBoss) const;
    void SetWaveGaugeShown(bool isShown);

    Ref<Label> MonsterMaxCountLabel;
    Ref<UiPointEarningAnimator> MonsterCurrentCountLabel;
    Ref<Widget> WaveUI;
    Ref<UiWaveIcon> WaveIcon, WaveBossIcon; // to be copied
    Ref<BossLifeMeterManager> BossLifeMeterHolder;

    std::map<int, Ref<UiWaveIcon>> waveIcons;
    int appearedMonsterCount = 0, tempAppearedMonsterCount = 0;
    std::optional<Vec3> usualBossMeterPlace; // from the first raid on
    bool isWaveGaugeShown = false;
};

} // namespace inn
