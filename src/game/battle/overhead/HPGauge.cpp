/*
 * Builds, fills and removes the health bar over an actor. CreateHPGauge picks the prefab by side,
 * stores the new bar as the manager's RepresentativeEvent and then initializes it, while
 * UpdateChild sets the fill from the hero's health. A bar that has a target is taken away through
 * its manager's Clear, so that the manager's reference goes with it.
 */
#include "battle/overhead/HPGauge.h"

#include "constants/TemplatePaths.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/markers/HeadEvent.h"

#include <algorithm>

namespace inn {

BINDABLE(HPGauge, HeadEventUIBase, Gauge, Background, DecoIcon, DecoIconBG);

void HPGauge::SetClassIcon(const HeroSpec& heroSpec) {
    DecoIcon->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(heroSpec);
}

void HPGauge::RemoveSelf() { TargetActor ? TargetActor->CombatHeadEvent->HPGaugeManager.Clear() : Remove(); }

void HPGauge::SetDepth() {
    int depth = BaseMinDepth + TargetActor->CombatHeadEvent->UIDepth * 3;
    for (const Ref<Widget>& part : Parts())
        part->Depth = depth++;
}

void HPGauge::Show() {
    if (ViewType != MainUiConnector::Instance->CurrentView)
        return Hide();
    SetAlpha(1);
    SetDepth();
}

void HPGauge::SetAlpha(float alpha) {
    for (const Ref<Widget>& part : Parts())
        part->Alpha = alpha;
}

float HPGauge::UiHeight() const { return Background->Size.y * Background->Owner().LocalScale().y; }

void HPGauge::UpdateChild() {
    const HeroActor* const hero = As<HeroActor>(*TargetActor);
    // The bar of a dead hero keeps the last value it was given.
    if (!hero || !hero->AmIAlive)
        return;
    const ActorParameter& stats = hero->HeroData->Parameters;
    const auto most = static_cast<double>(stats.MaxHP());
    // Health of 50 out of 200 gives 0.25. A maximum of zero gives an empty bar instead of a
    // division by zero.
    Gauge->Value = most > 0 ? static_cast<float>(static_cast<double>(stats.CurHP) / most) : 0;
}

Ref<HPGauge> HPGaugeManager::HPGauge() const {
    return RepresentativeEvent ? As<inn::HPGauge>(*RepresentativeEvent) : nullptr;
}

void HPGaugeManager::CreateHPGauge() {
    using namespace ClientConstants;
    const HeroActor* const hero = As<HeroActor>(TargetActor);
    const bool isFriend = hero && hero->HeroData->FoeType == ActorFoeType::Friend;
    const auto path = isFriend ? PrefabLocationHeadEventHPGaugeFriend : PrefabLocationHeadEventHPGaugeEnemy;
    const Ref<inn::HPGauge> gauge = InstantiateOver(TargetActor, path).Get<inn::HPGauge>();
    if (isFriend)
        gauge->SetClassIcon(*hero->HeroData->HeroSpec);
    Clear();
    RepresentativeEvent = gauge;
    gauge->Initialize(TargetActor, ViewOf(TargetActor), HeadEventType::HPGauge);
}

// The reference is emptied before Remove runs, so a nested Clear would find nothing to remove
// again.
void HPGaugeManager::Clear() {
    if (const Ref<HeadEventBase> gauge = std::exchange(RepresentativeEvent, {}))
        gauge->Remove();
}

bool HPGaugeManager::CanBeShown() const {
    return TargetActor.CombatHeadEvent->CurrentShowingType != HeadEventType::Disabled;
}

void HPGaugeAnimationProcedure::AnimateGauge(float curHP, float maxHP, ProgressBar& gauge) {
    // A bar at 0.8 whose goal is 0.5 goes to 0.78 in a frame of 0.02 seconds. Once the goal is
    // within one step, the clamp lands on it exactly.
    gauge.Value = std::clamp(curHP / maxHP, gauge.Value - Time().Delta(), gauge.Value + Time().Delta());
}

} // namespace inn
