// Values of other layers that stand in a record as one text: a moment in time, a colour.
//
// The value's header declares, in the value's namespace or in this one,
//
//     const engine::ScalarInfo& DescribeScalar(engine::Tag<UTCDateTime>);
//
// and its source file says how it becomes text and comes back:
//
//     const engine::ScalarInfo& DescribeScalar(engine::Tag<UTCDateTime>) {
//         static const auto info = engine::ScalarInfo::Of<UTCDateTime>("UTCDateTime", &Write, &Read,
//         &FromTicks); return info;
//     }
#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

class RecordInfo;

// Names a type in a call without making a value of it. Every record's description is a function
// of its tag, declared here and defined by DESCRIBE.
template <class T> struct Tag {
    friend const RecordInfo& DescribeRecord(Tag);
};

// A JSON number or Boolean, for scalars that accept one in place of their text.
using ScalarNumber = std::variant<std::int64_t, double, bool>;

struct ScalarInfo {
    std::string_view Name;
    std::function<std::string(const void* value)> ToText;
    // These say whether the value was set. One that throws counts as a refusal, with its message.
    std::function<bool(void* value, std::string_view text)> FromText;
    std::function<bool(void* value, ScalarNumber number)> FromNumber; // may be none

    template <class T> static ScalarInfo Of(std::string_view name, std::string (*toText)(const T&),
                                            std::optional<T> (*fromText)(std::string_view),
                                            std::optional<T> (*fromNumber)(ScalarNumber) = nullptr) {
        const auto store = [](void* value, std::optional<T> read) {
            if (!read)
                return false;
            *static_cast<T*>(value) = *std::move(read);
            return true;
        };
        ScalarInfo info{name,
                        [=](const void* value) { return toText(*static_cast<const T*>(value)); },
                        [=](void* value, std::string_view text) { return store(value, fromText(text)); },
                        {}};
        if (fromNumber)
            info.FromNumber = [=](void* value, ScalarNumber number) {
                return store(value, fromNumber(number));
            };
        return info;
    }
};

template <class T>
concept ScalarValue = requires(Tag<T> tag) { DescribeScalar(tag); };

} // namespace engine
