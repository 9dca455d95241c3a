/*
 * Boils a described value down to one 64-bit number by walking its type description. Add chooses
 * by kind and calls itself for fields, items and keys, until a plain value or text reaches Mix,
 * which folds it into Hash. The order of the walk is part of the result. Store keeps the number of
 * a record as committed and compares it with a later one to see a change.
 */
#include "server/store/Fingerprint.h"

#include "engine/records/RawJson.h"
#include "foundation/time/UTCDateTime.h"

#include <bit>

namespace inn::server {

namespace {

template <class T> const T& As(const void* value) { return *static_cast<const T*>(value); }

class Hasher {
public:
    void Add(const TypeInfo& type, const void* value) {
        // Asked before the kind, so a missing value is not looked into, yet still leaves its mark
        // in the hash.
        if (type.IsMissing && type.IsMissing(value))
            return Mix(missing);
        switch (type.Kind) {
        case TypeKind::Bool: return Mix(As<bool>(value));
        case TypeKind::Int:
        case TypeKind::Enum: return Mix(static_cast<std::uint32_t>(As<int>(value)));
        case TypeKind::Int64: return Mix(static_cast<std::uint64_t>(As<std::int64_t>(value)));
        // Floating-point numbers count by their bits: 0.0 and -0.0 differ, and a NaN equals itself
        // while its bits stay the same.
        case TypeKind::Float: return Mix(std::bit_cast<std::uint32_t>(As<float>(value)));
        case TypeKind::Double: return Mix(std::bit_cast<std::uint64_t>(As<double>(value)));
        case TypeKind::Text: return AddText(As<Text>(value));
        case TypeKind::String: return AddText(As<std::string>(value));
        case TypeKind::Json: return AddText(As<RawJson>(value).Json());
        case TypeKind::Scalar: return AddScalar(type, value);
        case TypeKind::Shared: return Add(*type.Item, type.Get(value));
        case TypeKind::Record: return AddRecord(type.Record(), value);
        case TypeKind::List: return AddList(type, value);
        case TypeKind::Map: return AddMap(type, value);
        }
    }

    std::uint64_t Hash = 0;

private:
    static constexpr std::uint64_t missing = 0x6D697373696E6721, end = 0x656E64206F662069;

    // The steps of SplitMix64: every bit of the word reaches every bit of the hash.
    void Mix(std::uint64_t word) {
        // The old hash goes in with the word, so order matters. The added constant keeps a zero
        // word from leaving a zero hash at zero.
        Hash = (Hash ^ word) + 0x9E3779B97F4A7C15;
        Hash = (Hash ^ (Hash >> 30)) * 0xBF58476D1CE4E5B9;
        Hash = (Hash ^ (Hash >> 27)) * 0x94D049BB133111EB;
        Hash ^= Hash >> 31;
    }
    // The standard promises equal results of std::hash within a single run only, so a fingerprint
    // must not be stored.
    void AddText(std::string_view text) { Mix(std::hash<std::string_view>{}(text)); }
    void AddScalar(const TypeInfo& type, const void* value) {
        if (&type == &TypeOf<UTCDateTime>()) // every hero and item has one, and its text is dear
            Mix(static_cast<std::uint64_t>(As<UTCDateTime>(value).Ticks()));
        else
            AddText(type.Scalar().ToText(value));
    }
    void AddRecord(const RecordInfo& record, const void* value) {
        for (const FieldInfo& field : record.Fields())
            Add(*field.Type, field.In(value));
    }
    void AddList(const TypeInfo& type, const void* list) {
        // The count goes first to keep nested lists apart: without it, [[1], [2]] and [[1, 2], []]
        // would both be mixed as 1, 2.
        const std::size_t count = type.List->Count(list);
        Mix(count);
        for (std::size_t index = 0; index < count; ++index)
            Add(*type.Item, type.List->At(list, index));
    }
    void AddMap(const TypeInfo& type, const void* map) {
        type.Map->Each(map, [&](const void* key, const void* item) {
            Add(*type.Key, key);
            Add(*type.Item, item);
        });
        // Closes the entries, since no count went before them. An empty map leaves this one word.
        Mix(end);
    }
};

} // namespace

std::uint64_t Fingerprint(const TypeInfo& type, const void* value) {
    Hasher hasher;
    hasher.Add(type, value);
    return hasher.Hash;
}

} // namespace inn::server
