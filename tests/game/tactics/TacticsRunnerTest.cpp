#include "tactics/keywords/Keywords.h"
#include "tests/game/support/ActorFixture.h"

namespace inn {
namespace {

using Return = ActionProcBase::Return;
using Escape = ActionProcBase::Escape;

// Writes its letter at each tick, and succeeds with the last.
class Writing : public ActionProcBase {
public:
    Writing(std::string& trace, char letter, int ticks, Escape escape = Escape::Fail)
        : trace(trace), letter(letter), ticks(ticks), escape(escape) {}

private:
    Return DoTickNormal(TacticsContext&) override {
        trace += letter;
        return --ticks > 0 ? Return::Running : Return::Success;
    }
    Escape OnEscape() const override { return escape; }

    std::string& trace;
    char letter;
    int ticks;
    Escape escape;
};

class Calling : public ActionProcBase {
public:
    explicit Calling(std::function<Return(TacticsContext&)> call) : call(std::move(call)) {}

private:
    Return DoTickNormal(TacticsContext& context) override { return call(context); }
    std::function<Return(TacticsContext&)> call;
};

class TacticsRunner : public ActorFixture {
protected:
    Tactics& Script(const std::string& name) {
        Tactics& script = specs.TacticsManager->TacticsNameMap[name] = {};
        script.UniqueName = name;
        return script;
    }
    static void Add(Tactics& script, ActionPtr action, bool holds = true) {
        script.AddStatement({When([holds](TacticsContext&) { return holds; }), std::move(action)});
    }
    static void AddLine(Tactics& script, std::string_view line, const TacticsLabels& labels = {}) {
        TacticsLexer words = TacticsLexer::CreateFrom(line);
        ConditionPtr condition = CreateCondition(words);
        script.AddStatement(
            {std::move(condition), FindActionKeyword(words.NextToken())->Parse(labels, words)});
    }
    ActionPtr Write(char letter, TacticsReturn answer) {
        return AtOnce([=, this](TacticsContext&) { return trace += letter, answer; });
    }
    template <class... Procedure> static ActionPtr Carry(Procedure... procedures) {
        return Doing([=](TacticsContext&) { return TacticsActionProcessor::Of(procedures...); });
    }
    // What was written in each frame, with a dot after it.
    std::string Run(int frames) {
        for (int i = 0; i < frames; ++i) {
            Frame();
            trace += '.';
        }
        return std::exchange(trace, {});
    }

    HeroActor& actor = MakeActor();
    TacticsContext& runner = *actor.Tactics;
    std::string trace;
};

TEST_F(TacticsRunner, MovesOnAsEachActionAnswers) {
    Tactics& script = Script("Main");
    script.ReevaluationInS = 0.02f; // two frames
    Add(script, Write('x', TacticsReturn::Success), false);
    Add(script, Write('a', TacticsReturn::Failed));
    Add(script, Write('b', TacticsReturn::SuccNext));
    AddLine(script, "Always GoTo Nowhere");
    AddLine(script, "If Always Dice 99 Then GoTo Last", {{"Last", 6}});
    Add(script, Write('y', TacticsReturn::Success));
    Add(script, Write('c', TacticsReturn::Success));
    runner.StartTactics("Main", true);

    EXPECT_EQ(Run(8), "a.b...c...a.");
    runner.SuspendTactics();
    EXPECT_EQ(Run(2), "..");
    runner.ResumeTactics();
    EXPECT_EQ(Run(1), "b.");
}

TEST_F(TacticsRunner, TheScriptSaysWhatFollowsFinishedProcedures) {
    const std::pair<TacticsReturn, std::string> cases[] = {
        {TacticsReturn::Success, ".a.a.b..a."},
        {TacticsReturn::SuccNext, ".a.a.b.n.."},
        {TacticsReturn::SetIndex, ".a.a.b.a.a."},
    };
    for (const auto& [type, expected] : cases) {
        Tactics& script = Script("Main");
        script.SuccessType = type;
        Add(script, Carry(Writing(trace, 'a', 2), Writing(trace, 'b', 1)));
        Add(script, Write('n', TacticsReturn::Success));
        runner.StartTactics(script, true);
        EXPECT_EQ(Run(6), expected) << ToText(type);
    }
}

TEST_F(TacticsRunner, ProceduresAnswerAnEscapeEachInItsWay) {
    const struct {
        Escape Answer;
        std::string Trace;
        bool WalksOn;
    } cases[] = {
        {Escape::Fail, ".!.!.!.", true},
        {Escape::StopAndFail, ".!.!.!.", false},
        {Escape::FinishFirst, "a.a..!.", true}, // the second one meets the call
        {Escape::Absorb, "a.a.b.!.", true},
    };
    Add(Script("Away"), Write('!', TacticsReturn::Success));
    for (const auto& each : cases) {
        Add(Script("Main"), Carry(Writing(trace, 'a', 3, each.Answer), Writing(trace, 'b', 1)));
        runner.StartTactics("Main", true);
        actor.moveControl->SetWalkDirectTargetPosition({0, 0, 100});
        Run(2);
        runner.SetInterrupt(InterruptFlagType::EscapeToSafePosition, "Away");
        EXPECT_EQ(Run(4), each.Trace);
        EXPECT_EQ(actor.moveControl->isMoving(), each.WalksOn);
        EXPECT_EQ(runner.interruptFlag, InterruptFlagType::None);
    }
}

TEST_F(TacticsRunner, APreemptiveScriptWaitsForTheActionAndUnknownNamesChangeNothing) {
    Add(Script("Main"), Carry(Writing(trace, 'a', 3)));
    AddLine(Script("Next"), "Always ChangeTactics Last");
    Add(Script("Last"), Write('!', TacticsReturn::Success));
    runner.StartTactics("Main", true);
    Run(2);

    runner.SetPreemptiveTactics("Next");
    runner.SetPreemptiveTactics("null");
    EXPECT_THROW(runner.SetInterrupt(InterruptFlagType::EscapeToSafePosition, "Unknown"), std::out_of_range);
    EXPECT_THROW(runner.StartTactics("Unknown", true), std::out_of_range);
    EXPECT_EQ(Run(4), "a.a..!.");
    EXPECT_TRUE(runner.isTheSameTactics("Last"));
}

TEST_F(TacticsRunner, AProcedureMayReplaceItsScriptOrTakeItsActorAway) {
    Tactics& next = Script("Next");
    Add(next, Write('0', TacticsReturn::SuccNext));
    Add(next, Carry(Calling([](TacticsContext& context) {
            context.Owner().DestroyNow();
            return Return::Failure;
        })));
    Add(Script("Main"), Carry(Calling([](TacticsContext& context) {
            context.StartTactics("Next", true);
            return Return::Failure;
        })));
    runner.StartTactics("Main", true);
    const Ref<HeroActor> alive = actor;

    EXPECT_EQ(Run(6), "..0....");
    EXPECT_FALSE(alive);
}

TEST_F(TacticsRunner, ErrorsAndEndlessJumpsAreReportedOnceAndStopNobody) {
    Tactics& failing = Script("Failing");
    Add(failing, Carry(Calling([](TacticsContext&) -> Return { throw std::runtime_error("No such door"); })));
    Add(failing, Write('a', TacticsReturn::Success));
    runner.StartTactics(failing, true);
    AddLine(Script("Circling"), "Always GoTo Top", {{"Top", 0}});
    TacticsContext& other = *MakeActor().Tactics;
    other.StartTactics("Circling", true);

    Advance(2.5);
    EXPECT_EQ(trace, "aa");
    const std::vector<std::string> reports = TakeReports();
    ASSERT_EQ(reports.size(), 2u);
    EXPECT_NE(reports[0].find("of Circling"), std::string::npos);
    EXPECT_NE(reports[1].find("statement 1 of Failing : No such door"), std::string::npos);

    other.SetPreemptiveTactics("JustStay");
    Frame();
    EXPECT_EQ(other.TacticsName(), "JustStay");
}

} // namespace
} // namespace inn
