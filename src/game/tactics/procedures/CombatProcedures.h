// The procedures of a fight. The rules of battle work out what a skill does; these only say when it is used.
#pragma once

#include "engine/core/Math.h"
#include "engine/records/Enum.h"
#include "tactics/procedures/ActionProcBase.h"

#include <optional>

namespace inn {

NAMED_ENUM(AttackPhase, Staring, AttackReady, Attacking);

// Turns to its target, winds up, and uses the selected skill.
class ActionProcAttack : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext& context) const override;
    Return WindUp(TacticsContext& context);

    AttackPhase AttackState = AttackPhase::Staring;
    float AttackReadyInS = 0;
};

// A few steps around its target.
class ActionProcChangeAttackPos : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext&) const override { return "ChangeAttackPos"; }

    std::optional<Vec3> TargetPosition;
};

// Towards the player.
class ActionProcBattleCry : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    std::string DevState(const TacticsContext& context) const override;
};

// Its active skill goes off at once, and kills it. It fails where it may not use one.
class ActionProcSuicideBomb : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
};

// --- Not used by the game yet

// Runs until a living opponent is in its level, and then fails.
class ActionProcDetectEnemy : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
};

} // namespace inn
