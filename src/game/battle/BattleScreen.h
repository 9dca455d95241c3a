// What a fight tells the screen of its run, and asks of it: the skill row, the warnings and the finger gauge.
//
// The screen that plays in a dungeon or in the arena is one, and its controller hands it out. A fight without
// a run, as in the training room, has none:
//
//     if (BattleScreen* const screen = BattleScreen::Of(actor))
//         screen->OnHeroSkillFire(*actor.HeroData);
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"

namespace inn {

class FingerKickGaugeControl;
class HeroActor;
class HeroData;

class BattleScreen {
public:
    static BattleScreen* Of(const HeroActor& actor); // of the stage that it stands in
    static BattleScreen* Playing();

    // --- Its skill row
    virtual void AddManaPoint(HeroActor& hero, float mana) = 0;
    virtual void OnHeroSkillStartUsing(HeroData& hero) = 0;
    virtual void OnHeroSkillFire(HeroData& hero) = 0; // at each hit of the clip
    virtual void OnHeroSkillFinishUsing(HeroData& hero) = 0;
    virtual bool IsAutoBattle() const = 0;

    virtual void ShowHeroHitEffect() = 0; // a red flash: one of the player's heroes was hit
    virtual void BreakWarning(HeroActor& attacker) = 0;

    Ref<FingerKickGaugeControl> FingerKickGauge; // set by its FingerKickGaugeGenerator

protected:
    ~BattleScreen() = default;
};

} // namespace inn
