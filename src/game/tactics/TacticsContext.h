// Runs a script for one character, frame after frame. A component of every character, and the only way by
// which other code changes what it does.
//
// It walks the statements, starts the action of the first whose condition holds, and ticks that action's
// procedures until they end. A preemptive script takes over once no action runs; with the escape interrupt
// the running procedure is asked to give way.
//
// All that take a name throw where there is no such script, before anything changes. An error in a condition,
// an action or a procedure is reported and costs only that statement.
#pragma once

#include "engine/core/Component.h"
#include "tactics/script/Tactics.h"

#include <string>
#include <string_view>

namespace inn {

class HeroActor;
struct SkillSpec;

// Outside its runner, so that headers can name it without this one.
enum class InterruptFlagType : int { None, EscapeToSafePosition };

class TacticsContext : public Component {
public:
    using InterruptFlagType = inn::InterruptFlagType;

    Ref<HeroActor> OwnerActor;
    const Tactics* ActiveTactics = nullptr;
    const Tactics* preemptiveTactics = nullptr;
    InterruptFlagType interruptFlag = InterruptFlagType::None;
    int Index = 0; // of the statement that comes next, or whose action runs
    std::shared_ptr<TacticsActionProcessor> ActiveAction;

    // --- What actions leave for their procedures
    const SkillSpec* SelectedSkill = nullptr;
    int moveUnit = 0;
    MoveType moveType = MoveType::WALK;

    std::string_view TacticsName() const; // empty while none runs
    bool isTheSameTactics(std::string_view tacticsName) const;
    bool IsSuspended() const { return isSuspended; }

    // --- At once. Attachments are its seat, its bed, and all that it carries.
    void StartTactics(const Tactics& newTactics, bool clearAttachments);
    void StartTactics(std::string_view tacticsName, bool clearAttachments);
    void StopTactics();
    void SuspendTactics() { isSuspended = true; }
    void ResumeTactics() { isSuspended = false; }
    void RestartTactics(); // from the top after its pause, or the preemptive script

    // --- At the next opportunity
    void SetPreemptiveTactics(const Tactics* newTactics) { preemptiveTactics = newTactics; }
    void SetPreemptiveTactics(std::string_view tacticsName); // "null" changes nothing
    void SetPreemptiveTactics(const char* tacticsName) {
        SetPreemptiveTactics(std::string_view(tacticsName));
    }
    void SetInterrupt(InterruptFlagType flag, const Tactics& newTactics);
    void SetInterrupt(InterruptFlagType flag, std::string_view tacticsName);
    void ClearInterrupt() { interruptFlag = InterruptFlagType::None; }

    // --- For developers
    void Report(std::string_view problem); // with script and statement, and not twice in a row
    bool DebugResetRequest = false;
    std::string DevActionProcState; // filled while GameInstance::IsActorStatusLogging

    void OnCreate() override;
    void OnUpdate() override;

private:
    void Step();
    void TickAction();
    void Reevaluate();
    void StartAction(const TacticsActionBase& action, TacticsReturn started);
    void CheckPreemptiveTactics();
    void ReserveReevaluation();
    void GiveUpStatement(std::string_view problem);

    bool isSuspended = false;
    float ReevaluationRemainInS = -1;
    std::string lastProblem; // is not reported again
};

} // namespace inn
