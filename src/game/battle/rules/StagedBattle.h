// A battle that tells a part of a tutorial: it hears what it waits for, and has the last word on each hit.
// The tutorials define how (shell/tutorials); in all other battles none of this does anything.
#pragma once

namespace inn {

class HeroActor;
class HeroData;
struct SkillSpec;

struct StagedBattle {
    static int LimitDamage(int damage, const HeroData& defender);
    // Around all that one moment of a skill hits.
    static void BeginHits(const HeroActor& attacker, const SkillSpec& skill);
    static void EndHits();
    static void OnManaFull();
};

} // namespace inn
