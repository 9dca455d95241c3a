// What a battle's screen says of the enemy: who approaches, how many have come, and how the bosses fare.
#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"

#include "battle/IDungeonController.h"
#include "dungeons/screen/BossLifeMeter.h"
#include "dungeons/screen/ScreenParts.h"
#include "engine/core/Engine.h"
#include "ui/animation/UiPointEarningAnimator.h"

namespace inn {

using PlayingUI = ModuleDungeonPlayingUIBase;

// --- The counter

void PlayingUI::SetWaveMonsterCount(int newMonstersCount, int totalMonsterCount) {
    CloseWaveGauge();
    appearedMonsterCount = newMonstersCount;
    MonsterCurrentCountLabel->SetPrintFormat("{0}");
    MonsterCurrentCountLabel->StartAnimation(newMonstersCount);
    MonsterMaxCountLabel->Text = std::to_string(totalMonsterCount);
    ShowWaveGauge();
}

void PlayingUI::AddWaveMonsterCount(int newMonstersCount) {
    if (MonsterCurrentCountLabel->Owner().IsActive())
        MonsterCurrentCountLabel->StartAnimation(appearedMonsterCount, newMonstersCount);
    else
        MonsterCurrentCountLabel->SetValue(appearedMonsterCount + newMonstersCount);
    appearedMonsterCount += newMonstersCount;
}

void PlayingUI::AppearedMonsterCountSetting() { appearedMonsterCount = tempAppearedMonsterCount; }

// --- The gauge

Ref<UiWaveIcon> PlayingUI::CreateNewWaveIcon(int monsterCount, bool hasBoss) const {
    Object& pattern = (hasBoss ? WaveBossIcon : WaveIcon)->Owner();
    const Ref<UiWaveIcon> icon = Instantiate(pattern, pattern.Parent())->Get<UiWaveIcon>();
    icon->Owner().SetActive(true);
    icon->Init(monsterCount);
    return icon;
}

void PlayingUI::RegisterWaveIcon(int waveIndex, int monsterCount, bool hasBoss) {
    ClearWaveIcon(waveIndex);
    waveIcons[waveIndex] = CreateNewWaveIcon(monsterCount, hasBoss);
}

void PlayingUI::SetWaveIconPosition(int waveIndex, float secondsLeft, float gaugeSeconds) {
    if (const auto found = waveIcons.find(waveIndex); found != waveIcons.end())
        found->second->SetPosition(secondsLeft, gaugeSeconds);
}

void PlayingUI::ClearWaveIcon(int waveIndex) {
    if (const auto entry = waveIcons.extract(waveIndex))
        entry.mapped()->Owner().Destroy();
}

void PlayingUI::CloseWaveGauge() {
    if (appearedMonsterCount > 0) // or else it is closed already
        tempAppearedMonsterCount = std::exchange(appearedMonsterCount, 0);
    while (!waveIcons.empty())
        ClearWaveIcon(waveIcons.begin()->first);
    HideWaveGauge();
}

void PlayingUI::SetWaveGaugeShown(bool isShown) {
    isWaveGaugeShown = isShown;
    WaveUI->Alpha = isShown && !isHiddenCommonUI ? 1 : 0;
}

// --- Bosses

void PlayingUI::ShowBossLifeMeter(HeroData& boss) {
    BossLifeMeterHolder->AddBossLifeMeter(boss, Controller().GetRoutineHost());
}

void PlayingUI::SetBossLifeMeterForGuildRaid() {
    constexpr Vec3 bossLifeMeterGuildRaidPosition{0, 420, 0};
    BossLifeMeterHolder->Owner().SetLocalPosition(bossLifeMeterGuildRaidPosition);
}

void PlayingUI::SetBossLifeMeterForNormalDungeon() {
    if (BattleUIController) // before its first run it has not moved
        BossLifeMeterHolder->Owner().SetLocalPosition(bossLifeMeterOriginalPosition);
}

} // namespace inn
