/*
 * Drives a script as a state machine made of ActiveTactics, Index, ActiveAction and the remaining
 * pause. In a frame, Step either counts the pause down, ticks the running action, or walks the
 * statements from Index until one starts. When an action ends, TickAction chooses the next Index
 * and reserves a pause. A script set as preemptive waits until CheckPreemptiveTactics picks it up,
 * and StartTactics then resets the whole state.
 */
#include "tactics/TacticsContext.h"

#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"
#include "tactics/TacticsActionProcessor.h"
#include "tactics/script/TacticsSpecManager.h"
#include "world/actors/HeroActor.h"

#include <algorithm>

namespace inn {

BINDABLE(TacticsContext, Component);

namespace {

// Ends the walk through a script whose jumps form a circle, which would otherwise never leave the
// frame.
constexpr int maxStatementsInAFrame = 1000;
constexpr float pauseAfterProblemInS = 1;

const Tactics& Script(std::string_view name) { return Specs().TacticsManager->FindByName(name); }

} // namespace

// --- From outside

std::string_view TacticsContext::TacticsName() const {
    return ActiveTactics ? std::string_view(ActiveTactics->UniqueName) : "";
}

bool TacticsContext::isTheSameTactics(std::string_view tacticsName) const {
    return &Script(tacticsName) == ActiveTactics;
}

void TacticsContext::StartTactics(const Tactics& newTactics, bool clearAttachments) {
    ClearInterrupt();
    // Drops any waiting script, so the latest start wins. When called for the waiting script
    // itself, newTactics still refers to the script after this pointer is cleared.
    preemptiveTactics = nullptr;
    if (clearAttachments) {
        OwnerActor->ClearEventStates();
        OwnerActor->DestroyAllAttachments();
    }
    OwnerActor->ClearOldStatus();
    OwnerActor->Status.IsDirty = true;
    ReevaluationRemainInS = 0;
    ActiveTactics = &newTactics;
    Index = 0;
    ActiveAction.reset();
    isSuspended = false;
}

void TacticsContext::StartTactics(std::string_view tacticsName, bool clearAttachments) {
    StartTactics(Script(tacticsName), clearAttachments);
}

void TacticsContext::StopTactics() {
    ActiveTactics = nullptr;
    Index = 0;
    isSuspended = true;
    OwnerActor->ClearOldStatus();
}

void TacticsContext::RestartTactics() {
    // Comes first, so that the pause reserved below is that of the script taken over.
    CheckPreemptiveTactics();
    ActiveAction.reset();
    ReserveReevaluation();
    isSuspended = false;
    Index = 0;
}

void TacticsContext::SetPreemptiveTactics(std::string_view tacticsName) {
    if (tacticsName != "null")
        preemptiveTactics = &Script(tacticsName);
}

void TacticsContext::SetInterrupt(InterruptFlagType flag, const Tactics& newTactics) {
    preemptiveTactics = &newTactics;
    interruptFlag = flag;
}

void TacticsContext::SetInterrupt(InterruptFlagType flag, std::string_view tacticsName) {
    SetInterrupt(flag, Script(tacticsName));
}

// --- Frames

void TacticsContext::OnCreate() { OwnerActor = Owner().Get<HeroActor>(); }

void TacticsContext::OnUpdate() {
    try {
        Step();
    } catch (const std::exception& error) {
        GiveUpStatement(error.what());
    }
}

void TacticsContext::Step() {
    // Done before the test for suspension: StartTactics lifts it, so a waiting script also wakes a
    // suspended character that has no action.
    if (!ActiveAction) {
        if (GameInstance::IsActorStatusLogging())
            DevActionProcState = "None";
        CheckPreemptiveTactics();
    }
    if (std::exchange(DebugResetRequest, false))
        RestartTactics();
    if (isSuspended || !ActiveTactics)
        return;
    if (ReevaluationRemainInS > 0)
        ReevaluationRemainInS -= Time().Delta();
    else if (ActiveAction)
        TickAction();
    else
        Reevaluate();
}

void TacticsContext::TickAction() {
    // This copy keeps the processor alive while it ticks, even if one of its procedures starts
    // another script and so resets ActiveAction.
    const std::shared_ptr<TacticsActionProcessor> action = ActiveAction;
    const TacticsReturn answer = action->Tick(*this);
    // A procedure may take its character away, or start another script, to which its answer means nothing.
    if (answer == TacticsReturn::Running || !OwnerActor || ActiveAction != action)
        return;
    ActiveAction.reset();
    if (answer == TacticsReturn::SetIndex)
        return Reevaluate();
    const bool hasNext = ActiveTactics && Index + 1 < ActiveTactics->StatementCount();
    // Success returns to the top, anything else moves on. Of three statements, a failure at Index
    // 1 leads to 2, and a failure at 2 leads back to 0.
    Index = answer != TacticsReturn::Success && hasNext ? Index + 1 : 0;
    ReserveReevaluation();
    // Comes after the pause is reserved, because StartTactics sets it to 0: a script taken over
    // here begins without waiting.
    CheckPreemptiveTactics();
}

void TacticsContext::Reevaluate() {
    // ActiveTactics is tested on each round, since a condition or an action may stop the script.
    // An action that answers SetIndex has chosen the next statement itself, and the walk goes on
    // from there in the same frame.
    for (int examined = 0; ActiveTactics; ++examined) {
        if (examined == maxStatementsInAFrame)
            return GiveUpStatement("It jumps in a circle in which nothing takes time");
        const TacticsStatement* const statement = ActiveTactics->GetAt(Index);
        // Index may have run past the last statement.
        if (!statement)
            return RestartTactics();
        if (statement->Condition->Evaluate(*this) == TacticsReturn::Failed || !statement->Action) {
            ++Index;
            continue;
        }
        if (const TacticsReturn started = statement->Action->Start(*this); started != TacticsReturn::SetIndex)
            return StartAction(*statement->Action, started);
    }
}

void TacticsContext::StartAction(const TacticsActionBase& action, TacticsReturn started) {
    switch (started) {
    case TacticsReturn::Success: return RestartTactics();
    // Moves on like a failure, but with the script's pause before the next statement.
    case TacticsReturn::SuccNext: ReserveReevaluation(); [[fallthrough]];
    case TacticsReturn::Failed: ++Index; return CheckPreemptiveTactics();
    default:
        // The action's first tick comes in a later frame.
        ActiveAction = action.Execute(*this);
        if (!ActiveAction)
            RestartTactics();
    }
}

void TacticsContext::CheckPreemptiveTactics() {
    if (preemptiveTactics)
        StartTactics(*preemptiveTactics, true);
}

void TacticsContext::ReserveReevaluation() {
    ReevaluationRemainInS = ActiveTactics ? ActiveTactics->ReevaluationInS : 0;
}

void TacticsContext::Report(std::string_view problem) {
    // The statement's number is not compared, so a problem that returns every frame is logged once
    // until a different one comes between.
    if (problem == lastProblem)
        return;
    lastProblem = problem;
    DebugQuorv::LogError(Format("[Tactics] {0}, statement {1} of {2} : {3}", Owner().Name(), Index + 1,
                                TacticsName(), problem));
}

// The character goes on with the next statement, after a pause.
void TacticsContext::GiveUpStatement(std::string_view problem) {
    Report(problem);
    ActiveAction.reset();
    ++Index;
    ReserveReevaluation();
    // A script with a pause of 0.2 waits 1 second here, and one with 3 still waits 3.
    ReevaluationRemainInS = std::max(ReevaluationRemainInS, pauseAfterProblemInS);
}

} // namespace inn
