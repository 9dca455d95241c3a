#include "foundation/time/TimeManager.h"
#include "foundation/timers/DelayedTaskManager.h"
#include "foundation/timers/DoOnMainThread.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"

#include "tests/support/EngineFixture.h"

#include <gtest/gtest.h>

#include <thread>

namespace inn {

class TimersTest : public EngineFixture {
protected:
    TimersTest() : EngineFixture(Play::OwnContent) {
        gameTime.Init();
        realTime.Init();
    }

    // Writes the letter each time it is called.
    std::function<void()> Note(char letter) {
        return [this, letter] { notes += letter; };
    }
    std::string NotesAfter(double seconds) {
        Advance(seconds);
        return std::exchange(notes, {});
    }
    static UTCDateTime In(double seconds) { return TimeManager::Now() + TimeSpan::FromSeconds(seconds); }

    std::string notes;
    InGameTimeEventManager& gameTime = Object::Make("Timers").Add<InGameTimeEventManager>();
    RealTimeEventManager& realTime = Object::Make("Clocks").Add<RealTimeEventManager>();
};

// --- Real time

TEST_F(TimersTest, RealEventsSayHowLongTheirFirstRoundLasts) {
    const auto index = realTime.RegisterPermanentEvent(In(5), TimeSpan::FromSeconds(2), {});
    EXPECT_EQ(realTime.GetRemainTime(index), TimeSpan::FromSeconds(7));
    EXPECT_EQ(realTime.GetRemainTime(index + 1), TimeSpan());
}

TEST_F(TimersTest, RealEventsWaitForTheStartOfTheGame) {
    realTime.RegisterInstantEvent(In(-5), Note('a'));
    realTime.RegisterPermanentEvent(In(1), TimeSpan::FromSeconds(2), Note('b'));
    EXPECT_EQ(NotesAfter(0.5), "");
    realTime.ProcessEvents();
    EXPECT_EQ(NotesAfter(0.2), "a");
    Time().SetScale(0); // a paused game
    EXPECT_EQ(NotesAfter(0.5), "b");
    EXPECT_EQ(NotesAfter(4), "bb");
}

TEST_F(TimersTest, ALateRealEventRepeatsAWholePeriodAfterItFires) {
    realTime.RegisterPermanentEvent(In(-3), TimeSpan::FromSeconds(4), Note('a'));
    realTime.ProcessEvents();
    EXPECT_EQ(NotesAfter(2), "a");
    EXPECT_EQ(NotesAfter(3), "a");
}

TEST_F(TimersTest, ARepeatedRealEventKeepsItsPaceThroughAPause) {
    realTime.RegisterPermanentEvent(In(1), TimeSpan::FromSeconds(10), Note('a'));
    realTime.ProcessEvents();
    Clock().Advance(36);
    EXPECT_EQ(NotesAfter(1), "a");
    EXPECT_EQ(NotesAfter(5), "a");
}

TEST_F(TimersTest, RealEventsEndWhenTheyAreTakenBack) {
    realTime.ProcessEvents();
    const auto repeated = realTime.RegisterPermanentEvent(In(1), TimeSpan::FromSeconds(1), Note('a'));
    EXPECT_EQ(NotesAfter(1.2), "a");

    // Both are due, but nobody has called them yet.
    const auto called = realTime.RegisterInstantEvent(In(0), Note('b'));
    const auto dropped = realTime.RegisterInstantEvent(In(0), Note('c'));
    realTime.DeregisterEvent(called, false);
    realTime.DeregisterEvent(dropped, true);
    realTime.DeregisterEvent(repeated, false);
    EXPECT_EQ(NotesAfter(5), "b");
}

// A timer of the time before must not hit the new event that has its index.
TEST_F(TimersTest, RealEventsStartAfreshWithInit) {
    realTime.ProcessEvents();
    realTime.RegisterPermanentEvent(In(1), TimeSpan::FromSeconds(1), Note('a'));
    realTime.Init();
    EXPECT_EQ(realTime.RegisterInstantEvent(In(3), Note('b')), 1);
    EXPECT_EQ(NotesAfter(2.5), "");
    EXPECT_EQ(NotesAfter(5), "b");
}

TEST_F(TimersTest, RealEventsMoreThanFifteenDaysAwayAreForAnotherDay) {
    constexpr double longest = 15 * 24 * 3600;
    realTime.ProcessEvents();
    realTime.RegisterInstantEvent(In(longest + 1), Note('a'));
    realTime.RegisterInstantEvent(In(longest), Note('b'));
    Clock().Advance(longest + 2);
    EXPECT_EQ(NotesAfter(1), "b");
}

TEST_F(TimersTest, AFaultInOneRealEventLeavesTheOthersAlone) {
    realTime.ProcessEvents();
    realTime.RegisterPermanentEvent(In(0), TimeSpan::FromSeconds(1),
                                    [] { throw std::runtime_error("broken"); });
    realTime.RegisterInstantEvent(In(0), Note('a'));
    EXPECT_EQ(NotesAfter(0.5), "a");
    EXPECT_EQ(TakeReports().size(), 1);
}

// --- Game time

TEST_F(TimersTest, GameEventsFollowTheTimeScale) {
    gameTime.RegisterInstantEvent(-1, Note('a'));
    gameTime.RegisterInstantEvent(0, Note('b'));
    gameTime.RegisterPermanentEvent(2, 1, Note('c'));
    EXPECT_EQ(NotesAfter(1), "");
    gameTime.ProcessEvents();
    EXPECT_EQ(std::exchange(notes, {}), "a");
    Frame();
    EXPECT_EQ(std::exchange(notes, {}), "b");
    Time().SetScale(0.5f);
    EXPECT_EQ(NotesAfter(3.9), "");
    EXPECT_EQ(NotesAfter(4), "cc");
}

TEST_F(TimersTest, GameEventsEndWithTheirObject) {
    int early = 0;
    const int first = gameTime.RegisterInstantEvent(-1, [&] { gameTime.DeregisterEvent(early); });
    early = gameTime.RegisterInstantEvent(1, Note('a'));
    gameTime.ProcessEvents();
    const int late = gameTime.RegisterPermanentEvent(1, 1, Note('b'));
    EXPECT_TRUE(Has("InGameTimeEvent_3"));
    EXPECT_EQ(NotesAfter(1.5), "b");
    gameTime.DeregisterEvent(late);
    EXPECT_EQ(NotesAfter(3), "");
    for (const int index : {early, first, late}) {
        EXPECT_FALSE(gameTime.IsRegistered(index));
        EXPECT_FALSE(Has("InGameTimeEvent_" + std::to_string(index)));
    }
}

// --- Frames

TEST_F(TimersTest, DelayedTasksRunOnceAtTheEndOfTheFrame) {
    DelayedTaskManager::AddTask(Note('a'));
    DelayedTaskManager::AddTask(Note('b'));
    EXPECT_EQ(notes, "");
    EXPECT_EQ(NotesAfter(1), "ab");
}

TEST_F(TimersTest, OtherThreadsHandOverOneActionAFrame) {
    std::thread([&] {
        DoOnMainThread::ExecuteOnMainThread(Note('a'));
        DoOnMainThread::ExecuteOnMainThread(Note('b'));
    }).join();
    for (const char* const expected : {"a", "b", ""}) {
        DoOnMainThread::UpdateMainThread();
        EXPECT_EQ(std::exchange(notes, {}), expected);
    }
}

} // namespace inn
