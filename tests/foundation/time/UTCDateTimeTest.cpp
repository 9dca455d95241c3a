#include "foundation/time/UTCDateTime.h"
#include "foundation/time/TimeStringBuilder.h"

#include "engine/records/Json.h"
#include "tests/foundation/TestClock.h"

#include <gtest/gtest.h>

namespace inn {

TEST(UTCDateTime, ReadsTextFromItsOwnZoneAndFromUniversalTimeWithoutOne) {
    const TestClock clock(9);
    const UTCDateTime nine(2024, 1, 1, 9);
    for (const char* text : {"2024-01-01", "2024-01-01 00:00", "2024-01-01T00:00:00", "2024-01-01T00:00:00Z",
                             "2024-01-01T09:00:00+09:00", " 2023-12-31 19:30:00.000 -04:30 ",
                             "2024/01/01 09:00:00 +0900", "01/01/2024 00:00:00", "12/31/2023 11:00 PM -01",
                             "1.1.2024 12:00 AM", "Mon, 01 Jan 2024 00:00:00 GMT", "January 1, 2024"})
        EXPECT_EQ(UTCDateTime::Parse(text), nine) << text;
    EXPECT_EQ(UTCDateTime::Parse("2024-1-2 3:04:05.25"), UTCDateTime(2024, 1, 2, 12, 4, 5, 250));

    for (const char* text :
         {"", "word", "20240101", "2024-13-01", "2023-02-29", "2024-01-01T", "2024-01-01 24:00",
          "2024-01-01T00:00:00+", "2024-01-01T00:00:00Zulu", "2024-01-01 00:00:00.", "13/01/2024",
          "2024-01-01 13:00 AM", "2024-01-01 00:00 +090", "1 January"})
        EXPECT_FALSE(UTCDateTime::TryParse(text)) << text;
    EXPECT_THROW(UTCDateTime::Parse("word"), std::invalid_argument);
}

TEST(UTCDateTime, ReadsAndWritesByPattern) {
    const TestClock clock(0);
    const UTCDateTime time(2024, 3, 5, 14, 7, 9);
    EXPECT_EQ(UTCDateTime::Parse(time.ToString()), time);
    EXPECT_EQ(time.ToLongDateString(), "Tuesday, 05 March 2024");
    for (const char* pattern :
         {"yyyyMMddHHmmss", "ddd d MMM yy h:mm:ss tt", "yyyy'-'MM'-'dd'T'HH':'mm':'ss.FFFFFFFK"})
        EXPECT_EQ(UTCDateTime::ParseExact(time.ToString(pattern), pattern), time) << pattern;
    EXPECT_EQ(UTCDateTime::ParseExact("05.03.2024", {"yyyy-MM-dd", "dd.MM.yyyy", "d"}), time.MakeYMD());
    for (const char* text : {"2024-3-05", "2024-02-30", "2024-03-05 ", "2024/03/05", ""})
        EXPECT_FALSE(UTCDateTime::TryParseExact(text, "yyyy-MM-dd")) << text;
}

TEST(UTCDateTime, IsStoredAsOtherProgramsDo) {
    const TestClock clock(9);
    const UTCDateTime unixStart(1970, 1, 1, 9);
    EXPECT_EQ(unixStart.ToFileTime(), 116'444'736'000'000'000);
    EXPECT_EQ(UTCDateTime::FromFileTime(116'444'736'000'000'000), unixStart);
    EXPECT_EQ(UTCDateTime::FromBinary(unixStart.ToBinary()), unixStart);
    EXPECT_EQ(UTCDateTime::FromOADate(25569), unixStart);
    EXPECT_EQ(unixStart.ToOADate(), 25569.375);
    EXPECT_EQ(UTCDateTime::FromOADate(-1.25), UTCDateTime(1899, 12, 29, 15));
    EXPECT_THROW(UTCDateTime::FromFileTime(-1), std::out_of_range);
    EXPECT_THROW(UTCDateTime::FromOADate(1e300), std::out_of_range);
}

// Local ticks go out with the device's offset and come back the same, whatever the zone.
TEST(UTCDateTime, TextFormReadsBackToTheSameTick) {
    const std::int64_t summerStarts = UTCDateTime(2024, 3, 31, 1).Ticks();
    const std::int64_t summerEnds = UTCDateTime(2024, 10, 27, 1).Ticks();
    const std::int64_t solarTimeEnds = UTCDateTime(1893, 4, 1).Ticks();
    const auto berlin = [=](std::int64_t universal) {
        return universal < solarTimeEnds                             ? 3208
               : universal >= summerStarts && universal < summerEnds ? 7200
                                                                     : 3600;
    };
    const TestClock clock(berlin);
    const UTCDateTime latest = UTCDateTime::MaxValue();
    for (const UTCDateTime time :
         {UTCDateTime(), UTCDateTime::Now(), latest, UTCDateTime(2024, 7, 1, 12),
          UTCDateTime(2024, 3, 31, 1, 59, 59), UTCDateTime(2024, 3, 31, 3), UTCDateTime(2024, 10, 27, 1, 59),
          UTCDateTime(2024, 10, 27, 2, 30), UTCDateTime(2024, 10, 27, 3),
          UTCDateTime(UTCDateTime(2024, 1, 1).Ticks() + 1)})
        EXPECT_EQ(UTCDateTime::Parse(time.ToText()).Ticks(), time.Ticks()) << time;
    EXPECT_EQ(UTCDateTime().ToText(), "0001-01-01T00:00:00+00:53");
    EXPECT_EQ(UTCDateTime(2024, 7, 1, 12, 0, 0, 500).ToText(), "2024-07-01T12:00:00.5+02:00");
    EXPECT_EQ(UTCDateTime(2024, 7, 1, 12).ToUniversalTime().Ticks, UTCDateTime(2024, 7, 1, 10).Ticks());

    EXPECT_TRUE(UTCDateTime(2024, 7, 1).IsDaylightSavingTime());
    EXPECT_FALSE(UTCDateTime(2024, 12, 1).IsDaylightSavingTime());

    const TestClock newYork(-5);
    EXPECT_EQ(UTCDateTime::Parse(UTCDateTime::MaxValue().ToText()), UTCDateTime::MaxValue());
}

TEST(UTCDateTime, IsTextInJsonAndReadsNumbersAsLocalTicks) {
    const TestClock clock(9);
    const UTCDateTime time(2024, 3, 5, 14, 7, 9, 500);
    EXPECT_EQ(WriteJson(time), R"("2024-03-05T14:07:09.5+09:00")");
    const std::string ticks = std::to_string(time.Ticks());
    for (const std::string& json :
         {WriteJson(time), ticks, '"' + ticks + '"', std::string(R"("2024-03-05T05:07:09.5")")})
        EXPECT_EQ(ReadJson<UTCDateTime>(json), time) << json;
    EXPECT_EQ(ReadJson<UTCDateTime>("2.5").Ticks(), 2);
    EXPECT_EQ(ReadJson<UTCDateTime>("true").Ticks(), 1);
    for (const char* json : {R"("word")", "null", "-1", "9e18", "[]"})
        EXPECT_THROW(ReadJson<UTCDateTime>(json), JsonError) << json;
}

TEST(UTCDateTime, WritesThePatternsOfTheGame) {
    const TestClock clock(5.5);
    const UTCDateTime time(2024, 3, 5, 14, 7, 9, 50);
    const std::pair<const char*, const char*> cases[] = {
        {"HH:mm:ss", "14:07:09"},
        {"mm:ss", "07:09"},
        {"MM-dd HH:mm:ss", "03-05 14:07:09"},
        {"yy/M/d h:mm tt", "24/3/5 2:07 PM"},
        {"s.ff", "9.05"},
        {"s.FFF K", "9.05 +05:30"},
        {"''H'h'", "14h"},
        {"d 'open", "5 open"},
    };
    for (const auto& [pattern, expected] : cases)
        EXPECT_EQ(time.ToString(pattern), expected) << pattern;
}

TEST(UTCDateTime, CountsByTheCalendar) {
    const UTCDateTime leapDay(2024, 2, 29, 13, 45);
    EXPECT_EQ(leapDay.DayOfWeek(), DayOfWeek::Thursday);
    EXPECT_EQ(UTCDateTime(2024, 12, 31).DayOfYear(), 366);
    EXPECT_EQ(leapDay.MakeYMD(), UTCDateTime(2024, 2, 29));
    EXPECT_EQ(leapDay.AddYears(1), UTCDateTime(2025, 2, 28, 13, 45));
    EXPECT_EQ(leapDay.AddMonths(-3), UTCDateTime(2023, 11, 29, 13, 45));
    EXPECT_EQ(leapDay.AddDays(1.5), UTCDateTime(2024, 3, 2, 1, 45));
    EXPECT_THROW(UTCDateTime(2023, 2, 29), std::out_of_range);
    EXPECT_THROW(UTCDateTime().AddSeconds(-1), std::out_of_range);
    EXPECT_THROW(leapDay.AddYears(9000), std::out_of_range);
}

TEST(UTCDateTime, ComparesBySecondsFromLatestToEarliest) {
    const UTCDateTime time(2024, 1, 1);
    const std::pair<double, int> cases[] = {{0.4, 0}, {0.5, 0}, {1.5, 1}, {-2, -1}};
    for (const auto& [later, order] : cases)
        EXPECT_EQ(UTCDateTime::CompareBySeconds(time, time.AddSeconds(later)), order) << later;
}

TEST(TimeStringBuilder, ShowsThePartsAboveZero) {
    EXPECT_EQ(TimeStringBuilder::MakeFrom(TimeSpan(1, 0, 5, 0)), "1d 5m");
    EXPECT_EQ(TimeStringBuilder::MakeFrom(TimeSpan(0, 27, 0, 7)), "1d 3h 7s");
    EXPECT_EQ(TimeStringBuilder::MakeFrom(TimeSpan::FromSeconds(0.9)), "0");
    EXPECT_EQ(TimeStringBuilder::MakeFrom(-TimeSpan(1, 0, 5, 0)), "0");
}

} // namespace inn
