/*
 * Keeps the enemy side of a battle's screen: a count of monsters that have come, an icon for each
 * registered wave on a gauge, and the meters of the bosses. SetWaveMonsterCount begins a new count
 * by closing the gauge, which destroys the icons, so those of the new count have to be registered
 * after it. The icons live in one map by wave index, which the register, position and clear calls
 * share. The wish to show the gauge is stored apart from the hiding of the common UI, and its
 * alpha follows from both.
 */
#include "dungeons/screen/ScreenWaves.h"

#include "battle/IDungeonController.h"
#include "dungeons/run/StageData.h"
#include "dungeons/screen/BossLifeMeter.h"
#include "dungeons/screen/ScreenParts.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "ui/animation/UiPointEarningAnimator.h"

namespace inn {

BINDABLE(ScreenWaves, ScreenBanners, MonsterMaxCountLabel, MonsterCurrentCountLabel, WaveUI, WaveIcon,
         WaveBossIcon, BossLifeMeterHolder);

void ScreenWaves::Init(StageData& stage) {
    ScreenBanners::Init(stage);
    BossLifeMeterHolder->Clear();
    HideWaveGauge();
}

void ScreenWaves::HideCommonUI() {
    ScreenBanners::HideCommonUI();
    // Handing the flag its own value keeps the wish as it was and only works the alpha out again,
    // so a gauge that was closed before the hiding stays closed after the restoring.
    SetWaveGaugeShown(isWaveGaugeShown);
    BossLifeMeterHolder->HideUI();
}

void ScreenWaves::RestoreCommonUI() {
    ScreenBanners::RestoreCommonUI();
    SetWaveGaugeShown(isWaveGaugeShown);
    BossLifeMeterHolder->RestoreUI();
}

void ScreenWaves::Reset() {
    ScreenBanners::Reset();
    BossLifeMeterHolder->Clear();
    CloseWaveGauge();
}

// --- The counter

void ScreenWaves::SetWaveMonsterCount(int newMonstersCount, int totalMonsterCount) {
    CloseWaveGauge();
    appearedMonsterCount = newMonstersCount;
    MonsterCurrentCountLabel->SetPrintFormat("{0}");
    MonsterCurrentCountLabel->StartAnimation(newMonstersCount);
    MonsterMaxCountLabel->Text = std::to_string(totalMonsterCount);
    ShowWaveGauge();
}

void ScreenWaves::AddWaveMonsterCount(int newMonstersCount) {
    // The field is raised last because both branches need the total from before: with 5 there and
    // 3 more, an inactive label is set straight to 8, and then the field becomes 8.
    if (MonsterCurrentCountLabel->Owner().IsActive())
        MonsterCurrentCountLabel->StartAnimation(appearedMonsterCount, newMonstersCount);
    else
        MonsterCurrentCountLabel->SetValue(appearedMonsterCount + newMonstersCount);
    appearedMonsterCount += newMonstersCount;
}

void ScreenWaves::AppearedMonsterCountSetting() { appearedMonsterCount = tempAppearedMonsterCount; }

// --- The gauge

Ref<UiWaveIcon> ScreenWaves::CreateNewWaveIcon(int monsterCount, bool hasBoss) const {
    Object& pattern = (hasBoss ? WaveBossIcon : WaveIcon)->Owner();
    const Ref<UiWaveIcon> icon = Instantiate(pattern, pattern.Parent())->Get<UiWaveIcon>();
    icon->Owner().SetActive(true);
    icon->Init(monsterCount);
    return icon;
}

void ScreenWaves::RegisterWaveIcon(int waveIndex, int monsterCount, bool hasBoss) {
    // An index registered twice would otherwise leave its first icon on the screen with no entry
    // to reach it by.
    ClearWaveIcon(waveIndex);
    waveIcons[waveIndex] = CreateNewWaveIcon(monsterCount, hasBoss);
}

void ScreenWaves::SetWaveIconPosition(int waveIndex, float secondsLeft, float gaugeSeconds) {
    if (const auto found = waveIcons.find(waveIndex); found != waveIcons.end())
        found->second->SetPosition(secondsLeft, gaugeSeconds);
}

void ScreenWaves::ClearWaveIcon(int waveIndex) {
    if (const auto entry = waveIcons.extract(waveIndex))
        entry.mapped()->Owner().Destroy();
}

void ScreenWaves::CloseWaveGauge() {
    // Without the test, a second close would overwrite the saved count: closing at 12 saves 12,
    // and closing again at 0 leaves it at 12.
    if (appearedMonsterCount > 0) // or else it is closed already
        tempAppearedMonsterCount = std::exchange(appearedMonsterCount, 0);
    // Looks up the first entry anew each time, as ClearWaveIcon takes it out of the map and an
    // iterator to it would not survive.
    while (!waveIcons.empty())
        ClearWaveIcon(waveIcons.begin()->first);
    HideWaveGauge();
}

void ScreenWaves::SetWaveGaugeShown(bool isShown) {
    isWaveGaugeShown = isShown;
    WaveUI->Alpha = isShown && !isHiddenCommonUI ? 1 : 0;
}

// --- Bosses

void ScreenWaves::ShowBossLifeMeter(HeroData& boss) {
    IDungeonController& run =
        ModuleDungeonControllerProcedure::DungeonControllerByStageType(CurrentStage->StageSpec->Type);
    BossLifeMeterHolder->AddBossLifeMeter(boss, run.GetRoutineHost());
}

void ScreenWaves::SetBossLifeMeterForGuildRaid() {
    constexpr Vec3 bossLifeMeterGuildRaidPosition{0, 420, 0};
    Object& meters = BossLifeMeterHolder->Owner();
    // Saved once only, since on a second call the meters may already stand at the raid's place.
    if (!usualBossMeterPlace)
        usualBossMeterPlace = meters.LocalPosition();
    meters.SetLocalPosition(bossLifeMeterGuildRaidPosition);
}

void ScreenWaves::SetBossLifeMeterForNormalDungeon() {
    if (usualBossMeterPlace)
        BossLifeMeterHolder->Owner().SetLocalPosition(*usualBossMeterPlace);
}

} // namespace inn
