// What a record is made of: the names, types and places of its fields.
//
// A record is a plain struct with its defaults and nothing else. One source file derives its
// description:
//
//     #include "engine/records/Derive.h"
//     DESCRIBE(inn::HeroTrainingInfo);
//
// and everything else (tables, JSON, saved files, templates) walks the description, without
// templates. A record without one fails to link, with the record's name in the message.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"

#include <cstddef>
#include <cstdint>
#include <span>
#include <string_view>

namespace engine {

struct TypeInfo; // one for each type of a field: number, text, enumeration, list, map, record…
struct FieldInfo {
    std::string_view Name;
    const TypeInfo* Type;
    std::size_t Offset;
};
class RecordInfo; // a record's name and its fields in order of declaration, with a look-up by name

template <class T> const TypeInfo& TypeOf();

} // namespace engine
