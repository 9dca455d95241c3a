// The procedures that pass the time.
#pragma once

#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/PointWalk.h"

namespace inn {

// One idle motion.
class ActionProcIdle : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    std::string DevState(const TacticsContext& context) const override;
};

// For one to two seconds.
class ActionProcStand : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext& context) const override;

    float StandDurationInS = 0;
};

// Until it is called away, or its time is up. A time below 0 never is.
class ActionProcStay : public ActionProcBase {
public:
    explicit ActionProcStay(float seconds) : StayTimeInS(seconds) {}

private:
    Return DoTickNormal(TacticsContext& context) override;
    std::string DevState(const TacticsContext& context) const override;

    float StayTimeInS;
    float StayElapsedTime = 0;
};

// For its whole time, whoever calls.
class ActionProcWait : public ActionProcBase {
public:
    explicit ActionProcWait(float seconds) : WaitInS(seconds) {}

protected:
    std::string DevState(const TacticsContext& context) const override;

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::Absorb; }

    float WaitInS;
};

class ActionProcRandomWait : public ActionProcWait {
public:
    ActionProcRandomWait(float least, float most);

private:
    std::string DevState(const TacticsContext& context) const override;
};

// To a free spot of its level, where it may drop litter. It fails while an opponent is there.
class ActionProcWandering : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext&) const override { return "Wandering"; }

    PointWalk walk;
    Vec3 spot{0, 0, 0};
};

} // namespace inn
