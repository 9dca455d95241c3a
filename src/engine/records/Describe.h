// What a record is made of: the names, types and places of its fields.
//
// A record is a plain struct with its defaults and nothing else. One source file derives its
// description:
//
//     #include "engine/records/Derive.h"
//     DESCRIBE(inn::HeroTrainingInfo);
//
// and everything else (tables, JSON, saved files, templates) walks the description, without
// templates. A record without one fails to link: "undefined reference to DescribeRecord(…)"
// names it. Descriptions live as long as the program and may be read on any thread.
//
// A field is a bool, an int, an int64, a float, a double, a Text, a std::string, a named
// enumeration, a scalar (see Scalar.h), a RawJson, another record, or a List, std::vector, Map or Record
// of these.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Scalar.h"
#include "engine/records/Text.h"

#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class RecordInfo;
struct ListAccess;
struct MapAccess;

enum class TypeKind {
    Bool,
    Int,
    Int64,
    Float,
    Double,
    Text,   // engine::Text
    String, // std::string
    Enum,
    Scalar,
    Record, // a record in place
    Shared, // Record<T>
    List,   // List<T> or std::vector<T>
    Map,
    Json, // RawJson
};

// The type of a field, or of what a list, a map or a Record holds. There is one for each type.
struct TypeInfo {
    TypeKind Kind;

    const TypeInfo* Item = nullptr; // of a list, of a map's values, of a Record
    const TypeInfo* Key = nullptr;  // of a map
    const EnumInfo& (*Enum)() = nullptr;
    const ScalarInfo& (*Scalar)() = nullptr;
    const RecordInfo& (*Record)() = nullptr;

    // Gives the value its type's default: missing, empty, 0. Records in place have none: a source that
    // only passes one on should not have to compile how it is made.
    void (*Reset)(void* value) = nullptr;
    // Only where a value can be missing.
    bool (*IsMissing)(const void* value) = nullptr;
    // The record that a Record holds; to write to it makes it where it was missing.
    const void* (*Get)(const void* value) = nullptr;
    void* (*Edit)(void* value) = nullptr;
    const ListAccess* List = nullptr;
    const MapAccess* Map = nullptr;

    // As people write it, "List<ItemInfo>".
    std::string Name() const;
};

// The items of a list, reached without knowing their type.
struct ListAccess {
    std::size_t (*Count)(const void* list);
    const void* (*At)(const void* list, std::size_t index);
    void (*Start)(void* list, std::size_t count); // a new, empty one with room for so many items
    void* (*Add)(void* list);                     // a new item with its defaults
};

// The entries of a map in their order.
struct MapAccess {
    using Visitor = std::function<void(const void* key, const void* item)>;
    void (*Each)(const void* map, const Visitor& visit);
    void (*Start)(void* map);                   // a new, empty one
    void* (*Place)(void* map, const void* key); // the key's item with its defaults, new or not
};

struct FieldInfo {
    std::string_view Name;
    const TypeInfo* Type;
    std::size_t Offset;

    void* In(void* record) const { return static_cast<char*>(record) + Offset; }
    const void* In(const void* record) const { return static_cast<const char*>(record) + Offset; }
};

// Makes a new record with its defaults, and destroys one.
struct RecordMaker {
    void* (*Make)();
    void (*Destroy)(void* record);
};

// A record's fields in the order of their declaration.
class RecordInfo {
public:
    RecordInfo(std::string_view name, std::vector<FieldInfo> fields, RecordMaker maker);

    std::string_view Name() const { return name; } // without its namespace
    std::span<const FieldInfo> Fields() const { return fields; }
    // By exact name; null where there is none.
    const FieldInfo* Find(std::string_view name) const;
    // A new record with its defaults.
    std::shared_ptr<void> Make() const { return {maker.Make(), maker.Destroy}; }

private:
    std::size_t SlotOf(std::string_view name) const;

    std::string_view name;
    std::vector<FieldInfo> fields;
    RecordMaker maker;
    std::vector<std::uint16_t>
        slots; // a hash table of places in `fields`, one more than the place, 0 if free
};

template <class T> const RecordInfo& RecordOf() { return DescribeRecord(Tag<T>{}); }
template <class T> constexpr const TypeInfo& TypeOf();

} // namespace engine

#include "engine/records/TypeOf.h"
