// One step of work that a character carries out over frames: walk to a door, wait, attack.
//
// Each is made for one action and ticked once a frame until it answers Success or Failure. It reports
// problems by its answer. Nobody tells it when its action is abandoned, so it undoes nothing.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

class TacticsContext;

class ActionProcBase {
public:
    enum class Return { Failure, Success, Running };

    // What it does while the character is called away (InterruptFlagType::EscapeToSafePosition).
    enum class Escape {
        Fail,        // gives up, and lets a move that is under way go on
        StopAndFail, // gives up and stands
        FinishFirst, // works on, and leaves the call to what follows
        Absorb,      // works on; the other script takes over when the whole action has ended
    };

    virtual ~ActionProcBase() = default;

    virtual void OnStateStart(TacticsContext&) {} // before its first tick
    Return DoTick(TacticsContext& context);

protected:
    virtual Return DoTickNormal(TacticsContext&) { return Return::Running; }
    // Asked at each tick, so it may differ from phase to phase.
    virtual Escape OnEscape() const { return Escape::Fail; }
    // Carries out that answer. For the few that need another.
    virtual Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context);
    static Return StopActorAndClearInterrupt(TacticsContext& context);

    // What it is doing, in a line for developers. Asked only while they look.
    virtual std::string DevState(const TacticsContext&) const { return {}; }
    static std::string WithBody(std::string_view name, const TacticsContext& context); // "Idle:Stand"

    static Return DoneIf(bool isDone) { return isDone ? Return::Success : Return::Running; }

private:
    Return Work(TacticsContext& context);
};

} // namespace inn
