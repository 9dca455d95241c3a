// A script that steers characters: statements of a condition and an action, and a few settings. Its text is
// described in docs/tactics.md.
//
// It is loaded once, never changed, and shared by all who run it: conditions and actions keep their
// arguments and nothing of any actor.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <memory>
#include <string>
#include <vector>

namespace inn {

class TacticsActionProcessor;
class TacticsContext;

// What an action tells the runner.
NAMED_ENUM(TacticsReturn, Success, SuccNext, Failed, SetIndex, Running);
NAMED_ENUM(TacticsFileType, Normal, Header);
NAMED_ENUM(ActorStandType, Peace, Battle);
NAMED_ENUM(MoveType, WALK, RUN);

class TacticsConditionBase {
public:
    virtual ~TacticsConditionBase() = default;
    virtual TacticsReturn Evaluate(TacticsContext& context) const = 0; // Success or Failed
};

class TacticsActionBase {
public:
    virtual ~TacticsActionBase() = default;
    // Success: from the top. SuccNext: the next statement. Both after the script's pause. Failed: the next
    // statement in the next frame. SetIndex: the statement at Index, at once. Running: Execute follows.
    virtual TacticsReturn Start(TacticsContext&) const { return TacticsReturn::Running; }
    // The procedures that carry it out over frames. With none, the script restarts.
    virtual std::shared_ptr<TacticsActionProcessor> Execute(TacticsContext&) const { return nullptr; }
};

struct TacticsStatement {
    std::unique_ptr<TacticsConditionBase> Condition;
    std::unique_ptr<TacticsActionBase> Action; // none for a jump to a label that does not exist
};

class Tactics {
public:
    std::string UniqueName;
    float ReevaluationInS = 0;                          // the pause between statements
    TacticsReturn SuccessType = TacticsReturn::Success; // of an action whose procedures have succeeded
    ActorStandType StandType = ActorStandType::Peace;
    TacticsFileType FileType = TacticsFileType::Normal;
    std::vector<TacticsStatement> Statements;

    int StatementCount() const { return static_cast<int>(Statements.size()); }
    // Null past the end.
    const TacticsStatement* GetAt(int index) const {
        return index >= 0 && index < StatementCount() ? &Statements[static_cast<std::size_t>(index)]
                                                      : nullptr;
    }
    void AddStatement(TacticsStatement statement) { Statements.push_back(std::move(statement)); }
};

} // namespace inn
