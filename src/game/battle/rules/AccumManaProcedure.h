// How much mana a hit, a heal or a buff yields. It always goes to the player's hero, who strikes or is
// struck, and the skill row of its run keeps it. Nothing comes of an actor that is gone, or of practice.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Ref.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;
class HeroData;
struct SkillSpec;

struct AccumManaProcedure {
    // Attacker and defender, and what each of them has earned. The arena feeds the other side from it.
    static inline Event<HeroData&, HeroData&, float, float> ManaAccumulating;

    static void AccumManaOnHitEachEnemy(Ref<HeroActor> attacker, Ref<HeroActor> defender,
                                        const SkillSpec& skill, bool isCritical, bool byCarpet);
    // The fewer are served, the more it yields in all.
    static void AccumManaOnHealOrBuffOnEachParyMember(Ref<HeroActor> attacker, Ref<HeroActor> defender,
                                                      const SkillSpec& skill, int totalAppliedPartyCount);
    static void AccumMana(Ref<HeroActor> attacker, Ref<HeroActor> defender, float attackManaValue,
                          float defenderManaValue, bool isCritical);
};

} // namespace inn
