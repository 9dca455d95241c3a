/*
 * Reads an enumeration's members from their source text and translates between names, numbers and
 * combined flags. The constructor goes through the list once, numbering as C++ does, and fills the
 * two maps that the lookups use. Names are views into the text it was given, which must outlive
 * the EnumInfo.
 */
#include "engine/records/Enum.h"

#include <charconv>
#include <stdexcept>

namespace engine {
namespace {

std::string_view Trim(std::string_view text) {
    const auto start = text.find_first_not_of(" \t\r\n");
    if (start == std::string_view::npos)
        return {};
    return text.substr(start, text.find_last_not_of(" \t\r\n") + 1 - start);
}

// Cuts off what stands before the first comma.
std::string_view TakeItem(std::string_view& list) {
    // Without a comma the item is the whole rest and the list becomes empty, which ends the
    // callers' loops.
    const auto comma = list.find(',');
    const auto item = Trim(list.substr(0, comma));
    list = comma == std::string_view::npos ? std::string_view() : list.substr(comma + 1);
    return item;
}

std::optional<int> ReadNumber(std::string_view text, int base = 10) {
    int value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, base);
    // The number must fill the whole text: "12a", an empty text and a value too large for an int
    // all give none.
    if (error != std::errc() || end != text.data() + text.size())
        return std::nullopt;
    return value;
}

// A member's number as the source states it: 7, -1, 0x10 or 1 << 3.
std::optional<int> ReadSourceNumber(std::string_view text) {
    // "1 << 3" is split into 1 and 3 and gives 8.
    if (const auto shift = text.find("<<"); shift != std::string_view::npos) {
        const auto value = ReadSourceNumber(Trim(text.substr(0, shift)));
        const auto bits = ReadSourceNumber(Trim(text.substr(shift + 2)));
        return value && bits ? std::optional(*value << *bits) : std::nullopt;
    }
    return text.starts_with("0x") ? ReadNumber(text.substr(2), 16) : ReadNumber(text);
}

} // namespace

EnumInfo::EnumInfo(std::string_view name, std::string_view source) : name(name) {
    // "None, Gold, Medal = 7, Last" gives 0, 1, 7 and 8, as a stated number also moves the count.
    // A comma after the last member adds nothing.
    for (int next = 0; !Trim(source).empty(); ++next) {
        const auto item = TakeItem(source);
        const auto equals = item.find('=');
        const auto member = Trim(item.substr(0, equals));
        if (equals != std::string_view::npos) {
            const auto number = ReadSourceNumber(Trim(item.substr(equals + 1)));
            if (!number)
                throw std::logic_error(std::string(name) + ": state the number of " + std::string(member) +
                                       " plainly");
            next = *number;
        }
        members.push_back({member, next});
        byName.emplace(member, next);
        // emplace keeps what is there, so of several members with one value the first gives the
        // name.
        byValue.emplace(next, member);
    }
}

EnumInfo::~EnumInfo() = default;

std::optional<std::string_view> EnumInfo::NameOf(int value) const {
    const auto found = byValue.find(value);
    return found == byValue.end() ? std::nullopt : std::optional(found->second);
}

std::optional<int> EnumInfo::ValueOf(std::string_view member) const {
    const auto found = byName.find(member);
    return found == byName.end() ? std::nullopt : std::optional(found->second);
}

// Combined flags without a member of their own come out as digits, not as a list of names;
// FromText() reads them back.
std::string EnumInfo::ToText(int value) const {
    const auto member = NameOf(value);
    return member ? std::string(*member) : std::to_string(value);
}

std::optional<int> EnumInfo::FromText(std::string_view text) const {
    if (const auto value = ValueOf(text))
        return value;
    int combined = 0;
    // With Gold as 1, "Gold, 4" gives 5. One unreadable item fails the whole text, and so does an
    // empty text, because the loop runs at least once.
    do {
        const auto item = TakeItem(text);
        const auto member = ValueOf(item);
        const auto value = member ? member : ReadNumber(item);
        if (!value)
            return std::nullopt;
        combined |= *value;
    } while (!text.empty());
    return combined;
}

} // namespace engine
