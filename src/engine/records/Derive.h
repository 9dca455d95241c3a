// Derives the descriptions of records. Included by the source files that describe them, and by
// nothing else: it is slow to compile.
//
//     DESCRIBE(inn::HeroTrainingInfo);
//     DESCRIBE_JOINED(inn::ScenarioDungeonStageSpec, inn::StageSpec, inn::ScenarioColumns);
//
// Both stand outside every namespace, once for each record. The second is for a record that only
// joins others, `struct ScenarioDungeonStageSpec : StageSpec, ScenarioColumns {};`, and lists
// their fields in that order. The joined records need no description of their own.
#pragma once

#include "engine/records/Describe.h"
#include "engine/records/FieldNames.h"

#include <utility>

namespace engine {

// The record's own fields, moved by where it begins in the record that joins it.
template <class T> void AddFields(std::vector<FieldInfo>& fields, std::size_t start) {
    if constexpr (!std::is_empty_v<T>) {
        static constexpr std::size_t count = CountFields<T>();
        static_assert(count > 0, "A record's fields are all public.");
        static_assert(count <= MaxFields, "Records of so many fields need more lines in FieldNames.h.");
        FieldNames<count>::template Add<T>(fields, start);
    }
}

template <class T> std::string_view RecordName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__; // "… [T = inn::HeroInfo]"
    constexpr auto start = text.find("T = ") + 4;
    constexpr auto whole = text.substr(start, text.size() - 1 - start);
    constexpr auto name = whole.substr(whole.rfind(':') + 1);
    return name;
}

template <class T> constexpr RecordMaker MakerOf{[]() -> void* { return new T(); },
                                                 [](void* record) { delete static_cast<T*>(record); }};

template <class T> RecordInfo DeriveRecord() {
    std::vector<FieldInfo> fields;
    AddFields<T>(fields, 0);
    return RecordInfo(RecordName<T>(), std::move(fields), MakerOf<T>);
}

template <class T, class... Bases> RecordInfo DeriveJoined() {
    static_assert((std::is_base_of_v<Bases, T> && ...));
    std::vector<FieldInfo> fields;
    const T* const whole = &Somewhere<T>.Value;
    (AddFields<Bases>(fields, BytesBetween(whole, static_cast<const Bases*>(whole))), ...);
    return RecordInfo(RecordName<T>(), std::move(fields), MakerOf<T>);
}

} // namespace engine

#define DESCRIBE_AS(RecordType, ...)                                                                         \
    namespace engine {                                                                                       \
    const RecordInfo& DescribeRecord(Tag<RecordType>) {                                                      \
        static const RecordInfo info = __VA_ARGS__();                                                        \
        return info;                                                                                         \
    }                                                                                                        \
    }                                                                                                        \
    static_assert(true)
#define DESCRIBE(RecordType) DESCRIBE_AS(RecordType, engine::DeriveRecord<RecordType>)
#define DESCRIBE_JOINED(RecordType, ...)                                                                     \
    DESCRIBE_AS(RecordType, engine::DeriveJoined<RecordType, __VA_ARGS__>)
