// Presses the opponent's skill buttons, which nobody else does: one skill at a time, in the order in which
// its heroes gain mana, and like the player's only once it has cooled down. The controller makes one for each
// fight.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <memory>
#include <vector>

namespace inn {

class HeroData;
class ManaGauge;

class ArenaSkillExecutor {
public:
    // The gauges know their heroes.
    ArenaSkillExecutor(Component& dungeonController, std::vector<Ref<ManaGauge>> manaGauges)
        : dungeonController(dungeonController), manaGauges(std::move(manaGauges)) {}

    ManaGauge* GaugeOf(const HeroData& hero) const; // null for one of the player's
    void TryExecuteSkill(HeroData& hero);

private:
    Routine ExecuteSkill(std::shared_ptr<HeroData> hero, Ref<ManaGauge> manaGauge);

    Component& dungeonController;
    std::vector<Ref<ManaGauge>> manaGauges;
    bool isSkillUsing = false;
};

} // namespace inn
