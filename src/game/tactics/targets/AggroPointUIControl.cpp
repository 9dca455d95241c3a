/*
 * Keeps the enemies that go for one hero and lights a single eye icon for their number. Init hooks
 * into the hero's aggro control, whose two callbacks then add or remove an enemy and pick the icon
 * anew. A boss among those in battle selects the other icon set.
 */
#include "tactics/targets/AggroPointUIControl.h"

#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "tactics/targets/AggroPointControl.h"
#include "world/actors/HeroActor.h"

#include <algorithm>

namespace inn {

BINDABLE(AggroPointUIControl, Component, MonsterEyes, BossMonsterEyes);

void AggroPointUIControl::Init(HeroActor& hero) {
    enemies.clear();
    for (const Icons* const icons : {&MonsterEyes, &BossMonsterEyes})
        for (const Ref<Object>& icon : *icons)
            icon->SetActive(false);
    // Each callback holds one listener, so this replaces whatever was set before.
    hero.AggroPointControl->onMaxAggroTargetSet = Bind(this, &AggroPointUIControl::OnEnemyStartTargeting);
    hero.AggroPointControl->onMaxAggroTargetCleared = Bind(this, &AggroPointUIControl::OnEnemyLeave);
}

void AggroPointUIControl::OnEnemyStartTargeting(HeroActor& enemy) {
    if (std::ranges::count(enemies, Ref(enemy)) > 0)
        return;
    enemies.emplace_back(enemy);
    Show();
}

void AggroPointUIControl::OnEnemyLeave(HeroActor& enemy) {
    if (std::erase(enemies, &enemy) == 0)
        return;
    std::erase(enemies, nullptr);
    enemies.empty() ? Hide() : Show();
}

void AggroPointUIControl::Show() {
    std::size_t count = 0;
    bool hasBoss = false;
    for (const Ref<HeroActor>& enemy : enemies)
        if (enemy && enemy->Status.IsInBattle()) {
            ++count;
            hasBoss = hasBoss || enemy->HeroData->HeroSpec->IsBoss;
        }
    if (count == 0)
        return;
    Hide();
    const Icons& icons = hasBoss ? BossMonsterEyes : MonsterEyes;
    // More enemies than icons share the last one: 5 enemies with 3 icons give min(5, 3) - 1 = 2.
    // The list must not be empty, or at() throws.
    ActiveIcon = icons.at(std::min(count, icons.size()) - 1);
    ActiveIcon->SetActive(true);
}

void AggroPointUIControl::Hide() {
    if (const Ref<Object> icon = std::exchange(ActiveIcon, nullptr))
        icon->SetActive(false);
}

} // namespace inn
