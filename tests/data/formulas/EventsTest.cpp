/*
 * Asks the event lookups about one event that is set, one left out of the same record, and an
 * empty record. The set event shows its own times, value and name; the other two must give answers
 * on which it does not run, without throwing.
 */
#include "data/formulas/Events.h"

#include <gtest/gtest.h>

namespace inn {

using namespace CommonCalculator;

TEST(Events, ThatAreMissingNeverRun) {
    const UTCDateTime begin(2024, 3, 1), end(2024, 3, 8);
    const Record<EventInfo> events =
        EventInfo{.GoldBoostEventInfo = EventTimeInfo{.EventBeginTime = begin,
                                                      .EventEndTime = end,
                                                      .EventValue = 20,
                                                      .EventName = {{LanguageType::English, "Gold week"}}}};
    const auto running = LimitedEventType::GoldBoost, missing = LimitedEventType::ExpBoost;

    EXPECT_EQ(EventBeginTime(events, running), begin);
    // A missing event begins at the greatest time and ends at the least, so no moment lies
    // between. An empty record begins at the least time instead.
    EXPECT_EQ(EventBeginTime(events, missing), UTCDateTime::MaxValue());
    EXPECT_EQ(EventBeginTime({}, running), UTCDateTime::MinValue());
    EXPECT_EQ(EventEndTime(events, running), end);
    EXPECT_EQ(EventEndTime(events, missing), UTCDateTime::MinValue());
    EXPECT_TRUE(IsEventActivated(events, running, begin));
    EXPECT_FALSE(IsEventActivated(events, missing, begin));
    EXPECT_FALSE(IsEventActivated({}, running, begin));
    EXPECT_EQ(GetEventValue(events, running), 20);
    EXPECT_EQ(GetEventValue({}, running), 0);
    EXPECT_EQ(GetEventName(events, running, LanguageType::English), "Gold week");
    EXPECT_EQ(GetEventName(events, running, LanguageType::Korean), "");
}

} // namespace inn
