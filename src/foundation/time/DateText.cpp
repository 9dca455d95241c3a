#include "foundation/time/DateText.h"

#include "foundation/time/Calendar.h"
#include "foundation/time/LocalZone.h"

#include <algorithm>
#include <cstdlib>

namespace inn {

namespace {

// Takes a date text apart from left to right. A step that does not fit changes nothing.
class Reader {
public:
    explicit Reader(std::string_view text) : rest(text) {}

    bool Skip(char letter) {
        if (!rest.starts_with(letter))
            return false;
        rest.remove_prefix(1);
        return true;
    }
    void SkipBlanks() { rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r\n"), rest.size())); }
    bool AtEnd() const { return rest.empty(); }

    // A number of so many digits, at most `limit`.
    std::optional<int> Number(std::size_t fewest, std::size_t most, int limit) {
        const std::size_t digits = std::min(rest.find_first_not_of("0123456789"), rest.size());
        if (digits < fewest || digits > most)
            return std::nullopt;
        int value = 0;
        for (const char digit : rest.substr(0, digits))
            value = value * 10 + (digit - '0');
        if (value > limit)
            return std::nullopt;
        rest.remove_prefix(digits);
        return value;
    }

    // Digits after the point, as ticks; those beyond the ticks are dropped.
    std::optional<std::int64_t> Fraction() {
        std::int64_t ticks = 0;
        std::int64_t unit = TimeSpan::TicksPerSecond;
        if (rest.empty() || !IsDigit(rest.front()))
            return std::nullopt;
        for (; !rest.empty() && IsDigit(rest.front()); rest.remove_prefix(1)) {
            unit /= 10;
            ticks += (rest.front() - '0') * unit;
        }
        return ticks;
    }

private:
    static bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }

    std::string_view rest;
};

std::optional<std::int64_t> ReadDate(Reader& reader) {
    const auto year = reader.Number(4, 4, 9999);
    if (!year || !reader.Skip('-'))
        return std::nullopt;
    const auto month = reader.Number(1, 2, 12);
    if (!month || !reader.Skip('-'))
        return std::nullopt;
    const auto day = reader.Number(1, 2, 31);
    return day ? TicksOfDate(*year, *month, *day) : std::nullopt;
}

std::optional<std::int64_t> ReadTimeOfDay(Reader& reader) {
    const auto hour = reader.Number(1, 2, 23);
    if (!hour || !reader.Skip(':'))
        return std::nullopt;
    const auto minute = reader.Number(2, 2, 59);
    if (!minute)
        return std::nullopt;
    const std::int64_t ticks = *hour * TimeSpan::TicksPerHour + *minute * TimeSpan::TicksPerMinute;
    if (!reader.Skip(':'))
        return ticks;
    const auto second = reader.Number(2, 2, 59);
    if (!second)
        return std::nullopt;
    const auto fraction = reader.Skip('.') ? reader.Fraction() : 0;
    if (!fraction)
        return std::nullopt;
    return ticks + *second * TimeSpan::TicksPerSecond + *fraction;
}

std::optional<TimeSpan> ReadOffset(Reader& reader) {
    if (reader.Skip('Z'))
        return TimeSpan();
    const bool behind = reader.Skip('-');
    if (!behind && !reader.Skip('+'))
        return std::nullopt;
    const auto hours = reader.Number(2, 2, 14);
    const auto minutes = reader.Skip(':') ? reader.Number(2, 2, 59) : 0;
    if (!hours || !minutes)
        return std::nullopt;
    const TimeSpan offset(0, *hours, *minutes, 0);
    return behind ? -offset : offset;
}

void AppendNumber(std::string& text, std::int64_t value, std::size_t fewestDigits) {
    const std::string digits = std::to_string(value);
    text.append(fewestDigits - std::min(fewestDigits, digits.size()), '0');
    text += digits;
}

void AppendFraction(std::string& text, std::int64_t ticks, std::size_t digits, bool dropZeros) {
    std::string fraction;
    AppendNumber(fraction, ticks, 7);
    fraction.resize(std::min<std::size_t>(digits, 7));
    if (dropZeros) {
        fraction.erase(fraction.find_last_not_of('0') + 1);
        if (fraction.empty() && text.ends_with('.'))
            text.pop_back();
    }
    text += fraction;
}

void AppendOffset(std::string& text, TimeSpan offset) {
    text += offset < TimeSpan() ? '-' : '+';
    AppendNumber(text, std::abs(offset.Hours()), 2);
    text += ':';
    AppendNumber(text, std::abs(offset.Minutes()), 2);
}

} // namespace

std::optional<DateText> ReadDateText(std::string_view text) {
    Reader reader(text);
    reader.SkipBlanks();
    const auto date = ReadDate(reader);
    if (!date)
        return std::nullopt;
    DateText result{*date, std::nullopt};
    const bool timeFollows = reader.Skip('T');
    reader.SkipBlanks();
    if (timeFollows || !reader.AtEnd()) {
        const auto time = ReadTimeOfDay(reader);
        if (!time)
            return std::nullopt;
        result.Ticks += *time;
        reader.SkipBlanks();
        if (!reader.AtEnd()) {
            result.Offset = ReadOffset(reader);
            reader.SkipBlanks();
            if (!result.Offset || !reader.AtEnd())
                return std::nullopt;
        }
    }
    return result;
}

std::string WriteDateText(std::int64_t localTicks, std::string_view pattern) {
    const CalendarDate date = DateOfTicks(localTicks);
    const TimeSpan time(localTicks % TimeSpan::TicksPerDay);
    std::string text;
    for (std::size_t at = 0; at < pattern.size();) {
        const char letter = pattern[at];
        const std::size_t run = std::min(pattern.find_first_not_of(letter, at), pattern.size()) - at;
        const std::size_t count = letter == '\'' ? 1 : run;
        at += count;
        switch (letter) {
        case 'y': AppendNumber(text, count > 2 ? date.Year : date.Year % 100, count); break;
        case 'M': AppendNumber(text, date.Month, count); break;
        case 'd': AppendNumber(text, date.Day, count); break;
        case 'H': AppendNumber(text, time.Hours(), count); break;
        case 'h': AppendNumber(text, (time.Hours() + 11) % 12 + 1, count); break;
        case 'm': AppendNumber(text, time.Minutes(), count); break;
        case 's': AppendNumber(text, time.Seconds(), count); break;
        case 'f':
        case 'F': AppendFraction(text, time.Ticks() % TimeSpan::TicksPerSecond, count, letter == 'F'); break;
        case 't': text += std::string_view(time.Hours() < 12 ? "AM" : "PM").substr(0, count); break;
        case 'K': AppendOffset(text, ZoneOffsetAtLocal(localTicks)); break;
        case '\'': {
            const std::size_t end = std::min(pattern.find('\'', at), pattern.size());
            text += pattern.substr(at, end - at);
            at = std::min(end + 1, pattern.size());
            break;
        }
        default: text.append(count, letter);
        }
    }
    return text;
}

} // namespace inn
