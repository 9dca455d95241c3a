// Finds the rows of a table by one of their fields, or by several together:
//
//     SpecMap<PropActorSpec, &PropActorSpec::UniqueName> byName{props, Repeated::Fails};
//     SpecMap<InnManagementSpec, &InnManagementSpec::Class, &InnManagementSpec::FloorLevelType> …
//
// The table must outlive it. A row whose text key is missing cannot be found; the log names it.
#pragma once

#include "data/tables/SpecLoader.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"

#include <map>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>

namespace inn {

// What a second row with the same key does.
enum class Repeated {
    Replaces,  // the later row is found
    IsIgnored, // the earlier row is found
    IsNoted,   // the same, and the log has a plain line
    IsLeft,    // the same, and the log has an error, which the server hears of
    Fails,     // the table cannot be used: its manager's constructor throws
};

// Does what is to happen then. The message says what is wrong with the key; {0}, {1}… are its parts.
void ReportRepeated(Repeated repeated, std::string_view table, std::string_view message,
                    std::span<const FormatArgument> key);

template <class Row, auto... Fields> class SpecMap {
    template <auto Field> static auto KeyOf(const Row& row) {
        using T = std::remove_cvref_t<decltype(row.*Field)>;
        if constexpr (std::is_convertible_v<T, std::string_view>)
            return std::string_view(row.*Field);
        else
            return row.*Field;
    }

public:
    using Key = std::tuple<decltype(KeyOf<Fields>(std::declval<const Row&>()))...>;

    // The message says what is wrong with a repeated key; {0}, {1}… are its parts.
    SpecMap(const SpecLoader<Row>& table, Repeated repeated, std::string_view message = "") {
        for (const Row& row : table.Rows()) {
            if ((IsMissing(row.*Fields) || ...)) {
                LoggerYelt::Error("[{0}] Row without a key", table.Name());
                continue;
            }
            const Key key(KeyOf<Fields>(row)...);
            const auto [entry, isNew] = rows.emplace(key, &row);
            if (isNew || repeated == Repeated::IsIgnored)
                continue;
            if (repeated == Repeated::Replaces)
                entry->second = &row;
            else
                std::apply(
                    [&](const auto&... parts) {
                        const FormatArgument arguments[] = {parts...};
                        ReportRepeated(repeated, table.Name(), message, arguments);
                    },
                    key);
        }
    }

    // Null where there is no such row.
    template <class... Parts> const Row* Find(const Parts&... key) const {
        const auto found = rows.find(Key(key...));
        return found == rows.end() ? nullptr : found->second;
    }
    // A row that must be there. The message of the error may hold {0}, the key.
    template <class... Parts> const Row& Need(std::string_view message, const Parts&... key) const {
        if (const Row* const row = Find(key...))
            return *row;
        throw std::runtime_error(Fill(message, Key(key...)));
    }
    template <class... Parts> const Row& At(const Parts&... key) const {
        return Need("There is no " + std::string(RecordOf<Row>().Name()) + " {0}.", key...);
    }

private:
    template <class T> static bool IsMissing(const T& field) {
        if constexpr (requires { field.IsMissing(); })
            return field.IsMissing();
        else
            return false;
    }
    static std::string Fill(std::string_view message, const Key& key) {
        return std::apply([&](const auto&... parts) { return Format(message, parts...); }, key);
    }

    std::map<Key, const Row*> rows;
};

} // namespace inn
