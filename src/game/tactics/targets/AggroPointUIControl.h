// The mark on a hero's skill button, which shows how many enemies go for that hero.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class HeroActor;

class AggroPointUIControl : public Component {
public:
    using Icons = std::vector<Ref<Object>>;
    Icons MonsterEyes, BossMonsterEyes; // for one, two, and more

    void Init(HeroActor& hero);
    void OnEnemyStartTargeting(HeroActor& enemy);
    void OnEnemyLeave(HeroActor& enemy);

private:
    void Show();
    void Hide();

    Ref<Object> ActiveIcon;
    std::vector<Ref<HeroActor>> enemies;
};

} // namespace inn
