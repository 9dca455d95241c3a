/*
 * Keeps points for each opponent and, from them, the one target with the most. AddPoint raises the
 * points and may switch the target; a target that is dead or gone leads to a new choice among the
 * living. Switches go through ChangeTarget, which tells the old and the new target.
 */
#include "tactics/targets/AggroPointControl.h"

#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

#include <algorithm>

namespace inn {

// Asking for an unknown opponent adds an entry for it.
float& AggroPointControl::PointsOf(HeroActor& opponent) {
    const auto found = std::ranges::find(aggroPointMap, Ref(opponent), &Entry::Opponent);
    return found == aggroPointMap.end() ? aggroPointMap.emplace_back(opponent).Points : found->Points;
}

void AggroPointControl::AddPoint(float point, HeroActor& target) {
    if (point <= 0)
        return;
    const float total = PointsOf(target) += point;
    if (maxAggroPointTarget.IsLost()) // another may have more points than this one
        RefreshMaxAggroPointTarget();
    else if (!maxAggroPointTarget || total > PointsOf(*maxAggroPointTarget))
        ChangeTarget(target);
}

void AggroPointControl::AddFirstTarget(HeroActor& target) {
    if (!aggroPointMap.empty())
        return;
    if (const LevelData* const level = target.ContainingLevel.get(); level && level->AggroPointOfStage)
        AddPoint(*level->AggroPointOfStage, target);
    else
        actor.Tactics->Report("Its target is on no stage");
}

Ref<HeroActor> AggroPointControl::MaxAggroPointTarget() {
    if (!maxAggroPointTarget || !maxAggroPointTarget->AmIAlive)
        RefreshMaxAggroPointTarget();
    return maxAggroPointTarget;
}

void AggroPointControl::Clear() { ChangeTarget(nullptr); }

void AggroPointControl::RefreshMaxAggroPointTarget() {
    std::erase_if(aggroPointMap,
                  [](const Entry& entry) { return !entry.Opponent || !entry.Opponent->AmIAlive; });
    // With nobody left alive the list is empty and the target becomes none.
    const auto most = std::ranges::max_element(aggroPointMap, {}, &Entry::Points);
    ChangeTarget(most == aggroPointMap.end() ? nullptr : most->Opponent);
}

void AggroPointControl::ChangeTarget(Ref<HeroActor> target) {
    // The new target is stored before the callbacks run, so they already find it in place.
    const Ref<HeroActor> last = std::exchange(maxAggroPointTarget, target);
    if (last == target)
        return;
    if (last && last->AggroPointControl->onMaxAggroTargetCleared)
        last->AggroPointControl->onMaxAggroTargetCleared(actor);
    if (target && target->AggroPointControl->onMaxAggroTargetSet)
        target->AggroPointControl->onMaxAggroTargetSet(actor);
}

} // namespace inn
