// The procedures of what else heroes do in the inn, and of their leaving the world.
#pragma once

#include "facilities/gameroom/GameRoomManager.h"
#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/PointWalk.h"

#include <memory>

namespace inn {

// One draught, after which it sits.
class ActionProcDrinking : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    std::string DevState(const TacticsContext& context) const override {
        return WithBody("Drinking", context);
    }
};

// From the store of its floor, if that has anything. It lingers a second after the server's answer.
class ActionProcBuyItem : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;

    std::weak_ptr<void> purchase; // while it is under way
    float WaitSecond = 1;
};

// Takes a seat of the game room, and sits there until its round is over.
class ActionProcPlayGame : public ActionProcBase {
    enum class State { Walking, WaitSitting, PlayGame };

    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) override;
    std::string DevState(const TacticsContext& context) const override {
        return WithBody("SittingOnChair", context);
    }
    bool HoldsSeat(const HeroActor& actor) const;

    GameRoomManager::SitPtr targetSit;
    PointWalk walk;
    State state = State::Walking;
};

// One blow for practice, as soon as its sparring partner is there.
class ActionProcTraining : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) override;

    float AttackReadyInS = 0.3f;
    bool isAttacking = false;
};

// Words over its head, which stay for so long. The procedure ends at once.
class ActionProcShowTemporalMessage : public ActionProcBase {
public:
    ActionProcShowTemporalMessage(std::string message, float seconds)
        : Message(std::move(message)), WaitInS(seconds) {}

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    std::string DevState(const TacticsContext&) const override { return "Tmsg:" + Message + "s"; }

    std::string Message;
    float WaitInS;
};

// Shows nothing.
class ActionProcGoldIndicator : public ActionProcBase {
    Return DoTickNormal(TacticsContext&) override { return Return::Success; }
    Escape OnEscape() const override { return Escape::Absorb; }
};

// Its actor is gone at the end of the frame; its hero stays.
class ActionProcDestroySelf : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
};

// --- Not used by the game yet

// The chest of its level.
class ActionProcOpenReward : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
};

} // namespace inn
