// A part of a record that is read later, when its type is known.
//
//     RawJson Result;
//     …
//     if (action == MailActionTypes::IssueMoney)
//         Pay(info.Result.As<IssueMoneyResult>());
#pragma once

#include "engine/records/Json.h"

#include <string>
#include <utility>

namespace engine {

class RawJson {
public:
    RawJson() = default;
    // What goes in is taken as JSON and written as it stands.
    explicit RawJson(std::string json) : json(std::move(json)) {}
    template <class T> static RawJson Of(const T& value) { return RawJson(WriteJson(value)); }

    bool IsMissing() const { return json.empty(); }
    const std::string& Json() const { return json; }
    // A missing one reads as the type's default.
    template <class T> T As() const { return IsMissing() ? T{} : ReadJson<T>(json); }

private:
    std::string json;
};

template <> struct TypeMaker<RawJson> {
    static constexpr TypeInfo Info{
        .Kind = TypeKind::Json, .Reset = &ResetValue<RawJson>, .IsMissing = &IsMissingValue<RawJson>};
};

} // namespace engine
