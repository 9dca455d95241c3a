/*
 * Shows the health of bosses in a column of meters and keeps it current. AddBossLifeMeter creates
 * a meter, lists it and starts Follow, a routine that updates it frame by frame until the boss has
 * no life or no actor left. Follow then takes the meter off the list, destroys it and lets
 * Relocate close the gap. Clear may destroy the meters earlier, which the routines notice by
 * themselves.
 */
#include "dungeons/screen/BossLifeMeter.h"

#include "battle/widgets/BuffIcons.h"
#include "constants/TemplatePaths.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "world/actors/HeroActor.h"

namespace inn {

BINDABLE(BossLifeMeter, Component, BossLifeMeterWidget, BossMonsterName, BossHPLabel, BossHpGaugeBar,
         BossLifeGaugeBar, BossBuffControl);
BINDABLE(BossLifeMeterManager, Component);

// 2500 of 10000 gives 0.25. A maximum of 0 gives 0 instead of a division by zero.
float HealthShare(const HeroData& fighter) {
    const auto full = static_cast<double>(fighter.Parameters.MaxHP(false));
    return full > 0 ? static_cast<float>(static_cast<double>(fighter.Parameters.CurHP) / full) : 0;
}

// --- One meter

void BossLifeMeter::ShowBossLifeMeter(const HeroData& boss) {
    BossMonsterName->Text = HeroTexts::Name(*boss.HeroSpec);
    BossBuffControl->Init(&boss);
    BossHPLabel->Text.clear();
    // Set without the animation; the first update then finds the same share and stays still,
    // unless life has changed by then.
    BossHpGaugeBar->Value = HealthShare(boss);
    SetShown(true, isHiddenCommonUI);
}

// The two flags are kept apart so that one cannot undo the other: a meter hidden by
// HideBossLifeMeter stays at alpha 0 through HideCommonUI and RestoreCommonUI.
void BossLifeMeter::SetShown(bool show, bool hideCommonUI) {
    isShown = show;
    isHiddenCommonUI = hideCommonUI;
    BossLifeMeterWidget->Alpha = isShown && !isHiddenCommonUI ? 1 : 0;
}

bool BossLifeMeter::UpdateBossLifeGuage(const HeroData& boss) {
    ShowBossHPAmount(boss, boss.Parameters.CurHP, boss.Parameters.MaxHP(false));
    // The exchange stores the new share and hands back the old, so a change in either direction
    // plays the animation, and an unchanged frame does not. This precedes the test for the fall,
    // so the last blow still reaches the gauge.
    if (const float share = HealthShare(boss); std::exchange(BossHpGaugeBar->Value, share) != share)
        AnimateBossLifeMeter();
    if (boss.Parameters.CurHP <= 0 || !boss.Actor)
        return false;
    BossBuffControl->Follow(*boss.Actor, Time().Delta());
    return true;
}

void BossLifeMeter::ShowBossHPAmount(const HeroData& boss, std::int64_t curHP, std::int64_t maxHP) {
    if (const std::string_view name = boss.HeroSpec->UniqueName; name.find("Dragon") != name.npos)
        BossHPLabel->Text = Format("{0:n0}/{1:n0}", curHP, maxHP);
}

void BossLifeMeter::AnimateBossLifeMeter() {
    // A blow may land during the previous swell; without the stop and the reset, the new one would
    // start from a stretched bar.
    bossLifeMeterTweener.Kill();
    BossLifeGaugeBar->SetLocalScale(Vec3(1));
    bossLifeMeterTweener = Sequence()
                               .Add(ScaleTo(BossLifeGaugeBar, {1.04f, 1.1f, 1}, 0.05f))
                               .Add(ScaleTo(BossLifeGaugeBar, Vec3(1), 0.15f).Ease(Easing::BounceIn));
}

// --- All of them

void BossLifeMeterManager::AddBossLifeMeter(HeroData& boss, Component& routineHost) {
    const auto meter = Instantiate<BossLifeMeter>(ClientConstants::PrefabLocationBossLifeMeter, Owner());
    _bossLifeMeterList.push_back(meter);
    meter->ShowBossLifeMeter(boss);
    // The routine shares ownership of the boss, whose data thus outlasts the fight if need be. The
    // boss must already be held by a shared_ptr, or shared_from_this throws.
    routineHost.Start(Follow(meter, boss.shared_from_this()));
    Relocate();
}

Routine BossLifeMeterManager::Follow(Ref<BossLifeMeter> meter, std::shared_ptr<HeroData> boss) {
    while (meter && meter->UpdateBossLifeGuage(*boss))
        co_await NextFrame();
    // Clear has destroyed the meter and emptied the list, so nothing is left to tidy.
    if (!meter)
        co_return;
    std::erase(_bossLifeMeterList, meter);
    meter->Owner().Destroy();
    Relocate();
}

void BossLifeMeterManager::Relocate() const {
    constexpr float meterHeight = 64;
    // The meters stand at 0, -64, -128 and so on, in the order in which they were added.
    for (float y = 0; const Ref<BossLifeMeter>& meter : _bossLifeMeterList) {
        meter->Owner().SetLocalPosition({0, y, 0});
        y -= meterHeight;
    }
}

void BossLifeMeterManager::Clear() {
    for (const Ref<BossLifeMeter>& meter : std::exchange(_bossLifeMeterList, {}))
        meter->Owner().Destroy();
}

void BossLifeMeterManager::ForEach(void (BossLifeMeter::*operation)()) const {
    for (const Ref<BossLifeMeter>& meter : _bossLifeMeterList)
        ((*meter).*operation)();
}

} // namespace inn
