// The procedures of chairs and beds. A character holds its seat from the search until it stands again, or
// until another script begins.
#pragma once

#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/PointWalk.h"
#include "world/scene/LevelFeatures.h"

namespace inn {

// That of the level in which it is. None outside any.
Ref<LevelFeatureBasicTwoState> FeatureOf(const HeroActor& actor, LevelFeatureType type);
bool HasFreeSlot(const HeroActor& actor, LevelFeatureType type);
bool IsSeatFree(const HeroActor& actor, int chairIndex);
bool TakeSeat(HeroActor& actor, int chairIndex); // false where it is held, or is no seat

// --- Chairs

// Takes any free seat.
class ActionProcInnSearchingForChair : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
    std::string DevState(const TacticsContext&) const override { return "InnSearchingForChair"; }
};

// Takes a certain one.
class ActionProcInnSearchingForChairEx : public ActionProcInnSearchingForChair {
public:
    explicit ActionProcInnSearchingForChairEx(int chairIndex) : chairIndex(chairIndex) {}

private:
    Return DoTickNormal(TacticsContext& context) override;

    int chairIndex;
};

// Up to a piece of furniture, where it faces as the mark does.
class ActionProcMoveToFurniture : public ActionProcBase {
protected:
    Ref<Object> approach; // it fails without one

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }

    PointWalk walk;
};

class ActionProcInnMoveToChair : public ActionProcMoveToFurniture {
    void OnStateStart(TacticsContext& context) override;
    std::string DevState(const TacticsContext&) const override { return "InnMoveToChair"; }
};

class ActionProcInnSittingOnChair : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::FinishFirst; }
    std::string DevState(const TacticsContext& context) const override {
        return WithBody("SittingOnChair", context);
    }
};

// A gesture while it sits.
class ActionProcSitIdle : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    std::string DevState(const TacticsContext& context) const override {
        return WithBody("SitIdle", context);
    }
};

// Fails for one who does not sit.
class ActionProcInnStandUpFromChair : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    std::string DevState(const TacticsContext&) const override {
        return isRising ? "StandUpFromChair:WaitingForStandingUp" : "StandUpFromChair:WaitingSitingEnd";
    }

    bool isRising = false;
};

// --- Beds

// To the one that its hero has been given.
class ActionProcInnMoveToBed : public ActionProcMoveToFurniture {
    void OnStateStart(TacticsContext& context) override;
    std::string DevState(const TacticsContext&) const override { return "InnMoveTtoBed"; }
};

// Ends after three seconds. The character sleeps on.
class ActionProcInnLyingOnBed : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::FinishFirst; }
    std::string DevState(const TacticsContext& context) const override {
        return WithBody("LyingOnBed", context);
    }

    float sleepTime = 0;
};

// Fails for one who does not sleep.
class ActionProcInnStandUpFromBed : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }
    std::string DevState(const TacticsContext&) const override {
        return isRising ? "StandUpFromBed:WaitingForStandingUp" : "StandUpFromBed:WaitingSleepEnd";
    }

    bool isRising = false;
};

// --- Not used by the game yet

// Until it is called away.
class ActionProcInnSleep : public ActionProcBase {
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext&) const override { return "InnSleep"; }
};

} // namespace inn
