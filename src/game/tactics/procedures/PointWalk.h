// Brings a character to a point, frame after frame: it keeps the ticket of a path that is still being
// searched, and sets out again where the point has moved or the character was stopped.
//
//     if (!walk.Reach(actor, chair.Position()))
//         return Return::Running;
#pragma once

#include "engine/core/Math.h"
#include "tactics/script/Tactics.h"
#include "world/movement/PathFinderTicket.h"

namespace inn {

class HeroActor;

enum class Gait { Walk, Run, Carry };
inline Gait GaitOf(MoveType type) { return type == MoveType::RUN ? Gait::Run : Gait::Walk; }

class PointWalk {
public:
    explicit PointWalk(Gait gait = Gait::Walk) : gait(gait) {}

    // --- Around what is in the way
    void Start(HeroActor& actor, Vec3 point);
    bool Reach(HeroActor& actor, Vec3 point); // true once it is there
    bool IsWaitingForPath() const { return ticket.has_value(); }

    // --- Straight, as through a doorway
    void StartStraight(HeroActor& actor, Vec3 point, bool isHeightDifferent = true) const;
    bool ReachStraight(HeroActor& actor, Vec3 point) const;

private:
    Gait gait;
    PathTicket ticket;
};

bool IsAt(const HeroActor& actor, Vec3 point);
// Straight after a point that moves, as fast as its model can go. False for one that cannot move at all.
bool Chase(HeroActor& actor, Vec3 point);

} // namespace inn
