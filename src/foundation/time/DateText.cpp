#include "foundation/time/DateText.h"

#include "foundation/time/Calendar.h"
#include "foundation/time/LocalZone.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdlib>
#include <span>

namespace inn {

namespace {

constexpr std::array<std::string_view, 12> monthNames{"January",   "February", "March",    "April",
                                                      "May",       "June",     "July",     "August",
                                                      "September", "October",  "November", "December"};
// From that of tick 0.
constexpr std::array<std::string_view, 7> dayNames{"Monday", "Tuesday",  "Wednesday", "Thursday",
                                                   "Friday", "Saturday", "Sunday"};
constexpr std::size_t shortName = 3;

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
    // In any letter case.
    bool Skip(std::string_view word) {
        const auto lower = [](unsigned char letter) { return std::tolower(letter); };
        if (!std::ranges::equal(rest.substr(0, word.size()), word, {}, lower, lower))
            return false;
        rest.remove_prefix(word.size());
        return true;
    }
    // Which of them comes, whole or short, from 1.
    std::optional<int> Name(std::span<const std::string_view> names) {
        for (std::size_t i = 0; i < names.size(); ++i)
            if (Skip(names[i]) || Skip(names[i].substr(0, shortName)))
                return static_cast<int>(i) + 1;
        return std::nullopt;
    }
    void SkipBlanks() { rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r\n"), rest.size())); }
    bool AtEnd() const { return rest.empty(); }

    // A number of so many digits, at most `limit`.
    std::optional<int> Number(std::size_t fewest, std::size_t most, int limit) {
        return DigitsAhead() <= most ? LeadingNumber(fewest, most, limit) : std::nullopt;
    }
    // The same where the digits of another may follow.
    std::optional<int> LeadingNumber(std::size_t fewest, std::size_t most, int limit) {
        const std::size_t digits = std::min(DigitsAhead(), most);
        if (digits < fewest)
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
    std::size_t DigitsAhead() const { return std::min(rest.find_first_not_of("0123456789"), rest.size()); }
    static bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }

    std::string_view rest;
};

std::optional<std::int64_t> DateOf(std::optional<int> year, std::optional<int> month,
                                   std::optional<int> day) {
    return year && month && day ? TicksOfDate(*year, *month, *day) : std::nullopt;
}

// The year comes first, or else last, after month and day.
std::optional<std::int64_t> ReadDateInDigits(Reader& reader) {
    const auto yearFirst = reader.Number(4, 4, 9999);
    const auto skipSeparator = [&] { return reader.Skip('-') || reader.Skip('/') || reader.Skip('.'); };
    if (yearFirst && !skipSeparator())
        return std::nullopt;
    const auto month = reader.Number(1, 2, 12);
    if (!skipSeparator())
        return std::nullopt;
    const auto day = reader.Number(1, 2, 31);
    if (yearFirst)
        return DateOf(yearFirst, month, day);
    return skipSeparator() ? DateOf(reader.Number(4, 4, 9999), month, day) : std::nullopt;
}

std::optional<std::int64_t> ReadDateInWords(Reader& reader) {
    const auto skipGap = [&] {
        reader.Skip(',');
        reader.SkipBlanks();
    };
    reader.Name(dayNames);
    skipGap();
    auto day = reader.Number(1, 2, 31);
    skipGap();
    const auto month = reader.Name(monthNames);
    skipGap();
    if (!day)
        day = reader.Number(1, 2, 31);
    skipGap();
    return DateOf(reader.Number(4, 4, 9999), month, day);
}

std::optional<std::int64_t> ReadDate(Reader& reader) {
    const Reader start = reader;
    if (const auto date = ReadDateInDigits(reader))
        return date;
    reader = start;
    return ReadDateInWords(reader);
}

// Turns the time on a clock of twelve hours into that of the day, where AM or PM follows.
std::optional<std::int64_t> WithHalfOfDay(Reader& reader, std::int64_t time) {
    constexpr std::int64_t half = 12 * TimeSpan::TicksPerHour;
    const bool isAfternoon = reader.Skip("PM");
    if (!isAfternoon && !reader.Skip("AM"))
        return time;
    if (time >= half + TimeSpan::TicksPerHour && !isAfternoon)
        return std::nullopt;
    return time % half + (isAfternoon ? half : 0);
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
    if (reader.Skip('Z') || reader.Skip("GMT"))
        return TimeSpan();
    const bool behind = reader.Skip('-');
    if (!behind && !reader.Skip('+'))
        return std::nullopt;
    const auto hours = reader.LeadingNumber(1, 2, 14);
    const auto minutes = reader.Skip(':') ? reader.Number(2, 2, 59) : reader.Number(2, 2, 59).value_or(0);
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

// A run of one letter in a pattern, or what stands for itself.
struct PatternPart {
    char Letter; // none for a literal
    std::string_view Text;
};

PatternPart TakePart(std::string_view& pattern) {
    const char letter = pattern.front();
    const bool isQuoted = letter == '\'';
    const std::size_t start = isQuoted ? 1 : 0;
    const std::size_t end =
        std::min(isQuoted ? pattern.find(letter, 1) : pattern.find_first_not_of(letter), pattern.size());
    const PatternPart part{isQuoted ? '\0' : letter, pattern.substr(start, end - start)};
    pattern.remove_prefix(std::min(end + start, pattern.size()));
    return part;
}

// What a text has said so far, part by part of its pattern.
struct DateParts {
    int Year = 1, Month = 1, Day = 1;
    std::int64_t Time = 0;
    std::optional<TimeSpan> Offset;

    bool Read(Reader& reader, PatternPart part, std::string_view patternAhead);
};

bool DateParts::Read(Reader& reader, PatternPart part, std::string_view patternAhead) {
    const std::size_t count = part.Text.size();
    const auto number = [&](int limit) {
        return reader.LeadingNumber(count, std::max<std::size_t>(count, 2), limit);
    };
    const auto keep = [](auto& field, auto value) { return value && (field = *value, true); };
    const auto addTime = [&](auto value, std::int64_t unit) {
        return value && (Time += *value * unit, true);
    };
    switch (part.Letter) {
    case 'y':
        if (count > 4 || !keep(Year, number(9999)))
            return false;
        Year += count > 2 ? 0 : Year < 30 ? 2000 : 1900;
        return true;
    case 'M': return keep(Month, count >= shortName ? reader.Name(monthNames) : number(12));
    case 'd': return count >= shortName ? reader.Name(dayNames).has_value() : keep(Day, number(31));
    case 'H': return count <= 2 && addTime(number(23), TimeSpan::TicksPerHour);
    case 'h': return count <= 2 && addTime(number(12), TimeSpan::TicksPerHour);
    case 'm': return count <= 2 && addTime(number(59), TimeSpan::TicksPerMinute);
    case 's': return count <= 2 && addTime(number(59), TimeSpan::TicksPerSecond);
    case 'f':
    case 'F': return addTime(reader.Fraction(), 1) || part.Letter == 'F';
    case 't': return keep(Time, WithHalfOfDay(reader, Time));
    case 'K': return reader.AtEnd() || keep(Offset, ReadOffset(reader));
    case '.': return reader.Skip(part.Text) || patternAhead.starts_with('F');
    default: return reader.Skip(part.Text);
    }
}

void AppendNumberOrName(std::string& text, int number, std::string_view name, std::size_t count) {
    if (count < shortName)
        AppendNumber(text, number, count);
    else
        text += count == shortName ? name.substr(0, shortName) : name;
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
        auto time = ReadTimeOfDay(reader);
        reader.SkipBlanks();
        if (!time || !(time = WithHalfOfDay(reader, *time)))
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

std::optional<DateText> ReadDateText(std::string_view text, std::string_view pattern) {
    Reader reader(text);
    DateParts parts;
    while (!pattern.empty())
        if (const PatternPart part = TakePart(pattern); !parts.Read(reader, part, pattern))
            return std::nullopt;
    const auto date = TicksOfDate(parts.Year, parts.Month, parts.Day);
    if (!date || !reader.AtEnd())
        return std::nullopt;
    return DateText{*date + parts.Time, parts.Offset};
}

std::string WriteDateText(std::int64_t localTicks, std::string_view pattern) {
    const CalendarDate date = DateOfTicks(localTicks);
    const TimeSpan time(localTicks % TimeSpan::TicksPerDay);
    const std::string_view weekday = dayNames[localTicks / TimeSpan::TicksPerDay % dayNames.size()];
    std::string text;
    while (!pattern.empty()) {
        const auto [letter, part] = TakePart(pattern);
        const std::size_t count = part.size();
        switch (letter) {
        case 'y': AppendNumber(text, count > 2 ? date.Year : date.Year % 100, count); break;
        case 'M': AppendNumberOrName(text, date.Month, monthNames[date.Month - 1], count); break;
        case 'd': AppendNumberOrName(text, date.Day, weekday, count); break;
        case 'H': AppendNumber(text, time.Hours(), count); break;
        case 'h': AppendNumber(text, (time.Hours() + 11) % 12 + 1, count); break;
        case 'm': AppendNumber(text, time.Minutes(), count); break;
        case 's': AppendNumber(text, time.Seconds(), count); break;
        case 'f':
        case 'F': AppendFraction(text, time.Ticks() % TimeSpan::TicksPerSecond, count, letter == 'F'); break;
        case 't': text += std::string_view(time.Hours() < 12 ? "AM" : "PM").substr(0, count); break;
        case 'K': AppendOffset(text, ZoneOffsetAtLocal(localTicks)); break;
        default: text += part;
        }
    }
    return text;
}

} // namespace inn
