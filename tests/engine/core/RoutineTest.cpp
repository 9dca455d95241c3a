/*
 * Tests coroutines that a component runs: when they go on, what ends them and where their errors
 * arrive. A test starts routines on one or more hosts, runs frames, and compares the texts noted
 * meanwhile, which Said hands out and empties. Start runs a routine up to its first wait; from
 * there the frames take it on, until it returns, throws, is stopped, or its host is deactivated or
 * destroyed. A routine may await others, on its own host or another, and gets their errors.
 */
#include "engine/core/Bindable.h"
#include "engine/core/Log.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <stdexcept>
#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class Host : public Component {};
BINDABLE(Host, Component);

} // namespace

class RoutineTest : public EngineFixture {
protected:
    // Says so when the frame that holds it is destroyed, and whether its host was still there.
    struct Local {
        RoutineTest& Test;
        std::string Name;
        Host& Owner;
        ~Local() { Test.said.push_back("~" + Name + " of " + Owner.Owner().Name()); }
    };

    Host& MakeHost(std::string_view name, Ref<Object> parent = {}) {
        return Object::Make(name, parent).Add<Host>();
    }
    void Say(std::string text) { said.push_back(std::move(text)); }
    std::vector<std::string> Said() { return std::exchange(said, {}); }

    std::vector<std::string> said;
    Host& host = MakeHost("host");
    Host& other = MakeHost("other");
};

TEST_F(RoutineTest, RunsAtOnceAndGoesOnWhenItsWaitEnds) {
    bool isOpen = false;
    host.Start([&]() -> Routine {
        Say("start");
        co_await NextFrame();
        Say("next frame");
        co_await Seconds(0);
        Say("no seconds");
        co_await Seconds(0.05f); // three frames
        Say("seconds");
        co_await Until([] { return true; });
        co_await Until([&] { return isOpen; });
        Say("until");
    });
    Say("after start");
    for (int frame = 1; frame <= 7; ++frame) {
        Say(std::to_string(frame));
        isOpen = frame == 7;
        Frame();
    }
    EXPECT_THAT(Said(), ElementsAre("start", "after start", "1", "next frame", "2", "no seconds", "3", "4",
                                    "5", "seconds", "6", "7", "until"));
}

TEST_F(RoutineTest, PartsCostNoFrameOfTheirOwn) {
    host.Start([this]() -> Routine {
        // A part that does not wait returns within the same call, so neither frames nor the depth
        // of the stack may grow with the number of parts.
        for (int i = 0; i < 100'000; ++i)
            co_await []() -> Routine { co_return; }();
        Say("parts that never wait");
        co_await [this]() -> Routine {
            co_await NextFrame();
            Say("part");
        };
        Say("whole");
        co_await other.Start([this]() -> Routine {
            co_await NextFrame();
            Say("on another host");
        });
        Say("whole again");
    });
    EXPECT_THAT(Said(), ElementsAre("parts that never wait"));
    Frame();
    // The frame that ends a part also goes on with whoever awaits it.
    EXPECT_THAT(Said(), ElementsAre("part", "whole"));
    Frame();
    EXPECT_THAT(Said(), ElementsAre("on another host", "whole again"));
}

TEST_F(RoutineTest, EndOfFrameComesAfterAllElseAndOnceAFrame) {
    host.Start([this]() -> Routine {
        for (int i = 0; i < 2; ++i) {
            // The second wait begins while the end of a frame is being dealt with, and must not be
            // met by that same one.
            co_await EndOfFrame();
            Say("end");
        }
    });
    other.Start([this]() -> Routine {
        co_await NextFrame();
        engine.Queue([this] { Say("task"); });
    });
    Frame();
    EXPECT_THAT(Said(), ElementsAre("task", "end"));
    Frame();
    EXPECT_THAT(Said(), ElementsAre("end"));
}

TEST_F(RoutineTest, AtTimeScaleZeroOnlyScaledWaitsHold) {
    Time().SetScale(0);
    host.Start([this]() -> Routine {
        co_await NextFrame();
        Say("next frame");
        co_await RealSeconds(0.1);
        Say("real");
        co_await Seconds(0.1);
        Say("scaled");
    });
    Advance(1);
    EXPECT_THAT(Said(), ElementsAre("next frame", "real"));
    Time().SetScale(2);
    // At scale 2, 0.05 s are the 0.1 s of the game that the wait needs.
    Advance(0.05);
    EXPECT_THAT(Said(), ElementsAre("scaled"));
}

// Whatever ends the host, from outside or from within: the innermost frame goes first, and the host
// is still there.
TEST_F(RoutineTest, EndsForGoodWithItsHost) {
    const std::pair<const char*, void (*)(Object&)> ways[] = {
        {"deactivating", [](Object& object) { object.SetActive(false); }},
        {"deactivating a parent", [](Object& object) { object.Parent()->SetActive(false); }},
        {"destroying", [](Object& object) { object.Destroy(); }},
        {"destroying at once", [](Object& object) { object.DestroyNow(); }},
        {"destroying a parent", [](Object& object) { object.Parent()->Destroy(); }},
    };
    for (const auto& [name, end] : ways) {
        for (const bool isFromWithin : {false, true}) {
            SCOPED_TRACE(std::string(name) + (isFromWithin ? " from within" : ""));
            const Ref<Object> parent = Object::Make("parent");
            Host& ending = MakeHost("ending", parent);
            const auto handle = ending.Start([&]() -> Routine {
                const Local outer{*this, "outer", ending};
                co_await [&]() -> Routine {
                    const Local inner{*this, "inner", ending};
                    co_await NextFrame();
                    // Ending its own host does not cut the routine off in mid-run: it goes on to
                    // its next wait and is destroyed there.
                    if (isFromWithin)
                        end(ending.Owner());
                    Say("last stretch");
                    co_await NextFrame();
                };
                Say("never");
            });
            Frame();
            if (!isFromWithin)
                end(ending.Owner());
            // Checked before another frame runs: even Destroy called from outside, which keeps the
            // object until the end of the frame, ends the routines at once.
            EXPECT_FALSE(handle.IsRunning());
            EXPECT_THAT(Said(), ElementsAre("last stretch", "~inner of ending", "~outer of ending"));
            // Where the parent was switched off, this makes the host active again; its old routine
            // must not come back.
            if (parent)
                parent->SetActive(true);
            Frame();
            EXPECT_THAT(Said(), IsEmpty());
        }
    }
}

TEST_F(RoutineTest, WhoWaitsForAnotherHostsRoutineSeesItEndWithThatHost) {
    host.Start([this]() -> Routine {
        co_await other.Start([]() -> Routine { co_await Seconds(100); });
        Say("goes on");
        co_await other.Start([]() -> Routine { co_await Seconds(100); }); // none starts there any more
        Say("and on");
    });
    Frame();
    other.Owner().Destroy();
    // The awaited routine had 100 s to go; the end of its host counts as its end, and the one who
    // waits goes on without an error.
    Frame();
    EXPECT_THAT(Said(), ElementsAre("goes on", "and on"));
}

TEST_F(RoutineTest, StopsFromWithin) {
    // Filled only when Start returns, so the routine may use it just after its first wait.
    RoutineHandle self;
    self = host.Start([&]() -> Routine {
        co_await [&]() -> Routine {
            co_await NextFrame();
            // Called in the inner part, it ends the outer one as well, once the part has run out.
            self.Stop();
            Say("last stretch");
        };
        Say("never");
    });
    other.Start([this]() -> Routine {
        co_await NextFrame();
        other.StopRoutines();
        other.Start([this]() -> Routine { // a new one is not meant
            co_await NextFrame();
            Say("another");
        });
        co_await Until([] { return true; });
        Say("never");
    });
    Advance(0.1);
    EXPECT_THAT(Said(), ElementsAre("last stretch", "another"));
}

TEST_F(RoutineTest, ErrorsReachWhoWaitsOrElseTheLog) {
    SetReportListener([this](Severity, std::string_view text) { Say("log " + std::string(text)); });
    const auto fail = [](const char* text, int frames) -> Routine {
        for (int i = 0; i < frames; ++i)
            co_await NextFrame();
        throw std::runtime_error(text);
    };
    host.Start([&]() -> Routine {
        // The same catch must serve errors thrown at once, a frame later, on another host, and by
        // the condition of a wait.
        Routine sources[] = {
            fail("part", 0),
            fail("part later", 1),
            [&]() -> Routine { co_await other.Start(fail("other host", 0)); },
            [&]() -> Routine { co_await other.Start(fail("other host later", 1)); },
            [&]() -> Routine { co_await Until([]() -> bool { throw std::runtime_error("condition"); }); },
        };
        for (Routine& source : sources) {
            try {
                co_await std::move(source);
            } catch (const std::exception& error) {
                Say(error.what());
            }
        }
    });
    Advance(0.1);
    EXPECT_THAT(Said(), ElementsAre("part", "part later", "other host", "other host later", "condition"));

    // With nobody waiting the error goes to the log, here even before Start returns.
    host.Start(fail("unheard", 0));
    EXPECT_THAT(Said(), ElementsAre(HasSubstr("unheard")));
    host.Start([&]() -> Routine {
        // Its starter does not await it, so the later error is logged and the starter runs on.
        other.Start(fail("unheard as well", 1));
        co_await Seconds(1);
        Say("still runs");
    });
    Advance(1.1);
    EXPECT_THAT(Said(), ElementsAre(HasSubstr("unheard as well"), "still runs"));
    // The listener holds this fixture, so it has to go before the fixture does.
    SetReportListener({});
}

// Called where it stands, a lambda would be gone by the first wait.
TEST_F(RoutineTest, RefusesWhatWouldDangle) {
    const int value = 1;
    const auto work = [value]() -> Routine { co_return (void) value; };
    // Refused because the lambda has a capture; fail in the test above, which has none, may be
    // started by its result.
    EXPECT_THROW(host.Start(work()), std::logic_error);
    EXPECT_NO_THROW(host.Start(work));

    // Reads the text of a signature and counts references among the parameters of the routine
    // itself, here its Widget.
    static_assert(RoutineSignature::HasReference("Routine Show(Widget &)"));
    static_assert(
        RoutineSignature::HasReference("auto f(int)::Own::Show(const std::string &, int) const [T = int]"));
    // References inside a template argument or in the type of a function passed by value do not
    // count.
    static_assert(
        !RoutineSignature::HasReference("Routine List<int &>::Show(std::function<void (Widget &)>)"));
    // Neither do those of an enclosing function or in the list after the signature; the call
    // operator takes a plain int.
    static_assert(!RoutineSignature::HasReference(
        "auto f(int &)::(anonymous class)::operator()(int) const [T = int &]"));
}

} // namespace engine
