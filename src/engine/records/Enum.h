// Enumerations that know their members' names.
//
//     NAMED_ENUM(CostType, None, Gold, Gem, Medal = 7);
//
// declares `enum class CostType : int` and its description. A member without a number follows
// the one before it. Inside a class, use NAMED_MEMBER_ENUM.
//
// Text goes both ways and is the same on the wire, in tables and in templates: a member's name,
// the decimal digits of a value without a name, or several of them joined by commas for flags.
#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <vector>

namespace engine {

class EnumInfo {
public:
    struct Member {
        std::string_view Name;
        int Value;
    };

    // Takes the members as they stand in the source, "None, Gold, Medal = 7".
    EnumInfo(std::string_view name, std::string_view members);
    EnumInfo(const EnumInfo&) = delete;
    ~EnumInfo();

    std::string_view Name() const { return name; }
    std::span<const Member> Members() const { return members; }

    // The first member with that value, or none.
    std::optional<std::string_view> NameOf(int value) const;
    // A member's value by its exact name, or none.
    std::optional<int> ValueOf(std::string_view name) const;

    // The name, or the decimal digits of a value without one.
    std::string ToText(int value) const;
    // Reads a name, digits, or several joined by commas (combined bit by bit), blanks allowed.
    std::optional<int> FromText(std::string_view text) const;

private:
    std::string_view name;
    std::vector<Member> members;
    std::unordered_map<std::string_view, int> byName;
    std::unordered_map<int, std::string_view> byValue;
};

template <class T>
concept NamedEnum = std::is_enum_v<T> && requires(T value) { DescribeEnum(value); };

template <NamedEnum T> const EnumInfo& InfoOf() { return DescribeEnum(T{}); }
template <NamedEnum T> std::string ToText(T value) { return InfoOf<T>().ToText(static_cast<int>(value)); }
template <NamedEnum T> std::optional<T> FromText(std::string_view text) {
    const auto value = InfoOf<T>().FromText(text);
    return value ? std::optional(static_cast<T>(*value)) : std::nullopt;
}

// For enumerations whose members are bits.
template <NamedEnum T> constexpr T operator|(T a, T b) {
    return static_cast<T>(static_cast<int>(a) | static_cast<int>(b));
}
template <NamedEnum T> constexpr T operator&(T a, T b) {
    return static_cast<T>(static_cast<int>(a) & static_cast<int>(b));
}
template <NamedEnum T> constexpr bool HasFlag(T value, T flag) { return (value & flag) == flag; }

} // namespace engine

#define NAMED_ENUM_(Prefix, EnumName, ...)                                                                   \
    enum class EnumName : int { __VA_ARGS__ };                                                               \
    Prefix const ::engine::EnumInfo& DescribeEnum(EnumName) {                                                \
        static const ::engine::EnumInfo info(#EnumName, #__VA_ARGS__);                                       \
        return info;                                                                                         \
    }
#define NAMED_ENUM(EnumName, ...)                                                                            \
    NAMED_ENUM_(inline, EnumName, __VA_ARGS__)                                                               \
    using ::engine::operator|;                                                                               \
    using ::engine::operator&
#define NAMED_MEMBER_ENUM(EnumName, ...) NAMED_ENUM_(friend inline, EnumName, __VA_ARGS__) static_assert(true)
