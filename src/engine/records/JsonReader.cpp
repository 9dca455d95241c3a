// Reads JSON into records by their descriptions.
#include "engine/records/Json.h"
#include "engine/records/JsonText.h"
#include "engine/records/JsonValue.h"
#include "engine/records/RawJson.h"

#include <algorithm>
#include <bit>
#include <charconv>
#include <cmath>
#include <cstring>
#include <limits>

namespace engine {
namespace {

using simdjson::dom::element;
using simdjson::dom::element_type;

// --- Errors

std::string KindOf(element json) {
    switch (json.type()) {
    case element_type::INT64: {
        // The message names the narrowest type that holds the number: 7 is an "int", 3000000000 an
        // "int64".
        const std::int64_t number = json.get_int64();
        return number == static_cast<int>(number) ? "int" : "int64";
    }
    // The parser picks this type only for integers above the int64 range, from 9223372036854775808
    // on.
    case element_type::UINT64: return "uint64";
    case element_type::DOUBLE: return "double";
    case element_type::STRING: return "string";
    case element_type::BOOL: return "bool";
    case element_type::ARRAY: return "array";
    case element_type::OBJECT: return "object";
    case element_type::NULL_VALUE: break;
    }
    return "null";
}

[[noreturn]] void Refuse(std::string_view value, std::string_view kind, const TypeInfo& type) {
    throw JsonError("Can't assign value '" + std::string(value) + "' (type " + std::string(kind) +
                    ") to type " + type.Name());
}

[[noreturn]] void Refuse(element json, const TypeInfo& type) {
    switch (json.type()) {
    case element_type::NULL_VALUE: throw JsonError("Can't assign null to an instance of type " + type.Name());
    case element_type::ARRAY: throw JsonError("Type " + type.Name() + " can't act as an array");
    case element_type::OBJECT: throw JsonError("Type " + type.Name() + " can't act as an object");
    // The text itself goes into the message, without the quotes and escapes it has as JSON.
    case element_type::STRING: Refuse(json.get_string().value(), "string", type);
    default: Refuse(simdjson::to_string(json), KindOf(json), type);
    }
}

// --- Plain values. A field's memory is written as bytes: an enumeration or a `long` is no `int`.

template <class T> void Store(void* value, T number) { std::memcpy(value, &number, sizeof(T)); }

// The whole text has to be the number. "12a" fails because the end is not reached, and " 12",
// "+12" and "" fail because from_chars takes neither blanks nor a plus. A number too large for the
// target is an error too.
template <class T> bool ReadNumber(std::string_view text, T& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

// Takes a JSON integer or a text that holds one, so 12 and "12" give the same. The target is
// written only after all checks, so a refused value leaves it as it was.
template <class T> void ReadInteger(const TypeInfo& type, void* value, element json) {
    std::int64_t number = 0;
    T fromText = 0;
    if (json.get(number) == simdjson::SUCCESS) {
        // Must come before the cast, which would silently change the number: 3000000000 is refused
        // for an int.
        if (number < std::numeric_limits<T>::min() || number > std::numeric_limits<T>::max())
            Refuse(json, type);
        return Store(value, static_cast<T>(number));
    }
    // Fractions, flags, null and integers beyond int64 end up here as well, and are refused
    // because they are no text. Even 5.0 is no integer here.
    std::string_view text;
    if (json.get(text) != simdjson::SUCCESS || !ReadNumber(text, fromText))
        Refuse(json, type);
    Store(value, fromText);
}

// Serves both Float and Double, and the kind decides how much is let through. Each case that
// breaks out of the switch ends in the refusal at the bottom.
double ReadDouble(const TypeInfo& type, element json) {
    double number = 0;
    std::string_view text;
    switch (json.type()) {
    case element_type::DOUBLE: return json.get_double();
    case element_type::INT64: {
        // 3000000000 is refused for a Double, but 3000000000.0 arrives as DOUBLE and passes.
        // Numbers from WriteDouble have a point or an exponent, so they never meet this check.
        const std::int64_t integer = json.get_int64();
        // Longer ones would lose digits; a float never promised to keep them.
        if (type.Kind == TypeKind::Double && integer != static_cast<int>(integer))
            Refuse(json, type);
        return static_cast<double>(integer);
    }
    case element_type::STRING:
        text = json.get_string();
        // from_chars also understands "nan" and "inf", which must not get into a record this way.
        if (ReadNumber(text, number) && std::isfinite(number))
            return number;
        break;
    case element_type::UINT64:
        // An integer beyond int64 is always too long for the Double rule above, so only a Float
        // takes it.
        if (type.Kind == TypeKind::Float)
            return static_cast<double>(json.get_uint64().value());
        break;
    case element_type::BOOL:
        if (type.Kind == TypeKind::Float)
            return json.get_bool().value() ? 1 : 0;
        break;
    default: break;
    }
    Refuse(json, type);
}

void ReadFloat(const TypeInfo& type, void* value, element json) {
    const double number = ReadDouble(type, json);
    // Checked while the number is still a double, since converting one outside the float's range
    // is undefined. 1e39 is refused, 1e38 passes.
    if (std::abs(number) > std::numeric_limits<float>::max())
        Refuse(json, type);
    Store(value, static_cast<float>(number));
}

// A text is looked up among the members' names, and an unknown name is refused. Anything else has
// to be an integer that fits an int; it is stored without a lookup.
void ReadEnum(const TypeInfo& type, void* value, element json) {
    std::string_view text;
    if (json.get(text) != simdjson::SUCCESS)
        return ReadInteger<int>(type, value, json);
    const auto member = type.Enum().FromText(text);
    if (!member)
        Refuse(json, type);
    Store(value, *member);
}

void ReadScalar(const TypeInfo& type, void* value, element json) {
    const ScalarInfo& scalar = type.Scalar();
    // FromNumber is optional: a scalar without it refuses numbers and flags and can be read from
    // text only.
    const auto fromNumber = [&](ScalarNumber number) {
        return scalar.FromNumber && scalar.FromNumber(value, number);
    };
    bool read = false;
    switch (json.type()) {
    case element_type::STRING: read = scalar.FromText(value, json.get_string()); break;
    case element_type::INT64: read = fromNumber(json.get_int64().value()); break;
    case element_type::DOUBLE: read = fromNumber(json.get_double().value()); break;
    case element_type::BOOL: read = fromNumber(json.get_bool().value()); break;
    // Null, arrays, objects and integers beyond int64 have no conversion, so `read` stays false
    // and they are refused.
    default: break;
    }
    if (!read)
        Refuse(json, type);
}

// --- Values that hold others

void Read(const TypeInfo& type, void* value, element json, int depth);

void ReadList(const TypeInfo& type, void* value, element json, int depth) {
    simdjson::dom::array array;
    if (json.get(array) != simdjson::SUCCESS)
        Refuse(json, type);
    // Room for all of them at once, but no more than so short a text may ask for.
    type.List->Start(value, std::min<std::size_t>(array.size(), 1000));
    // Add hands out the place of the new item, and Read fills it there. If an item is refused, the
    // list keeps those added so far.
    for (const element item : array)
        Read(*type.Item, type.List->Add(value), item, depth + 1);
}

// The new item of a key that is given as text.
void* PlaceItem(const TypeInfo& type, void* map, std::string_view text) {
    // Room for the widest plain key, an int64. Place gets only an address, so what is stored here
    // must have exactly the key's own type; Text and String keys need real objects and return
    // early.
    alignas(std::int64_t) std::byte key[sizeof(std::int64_t)];
    bool read = false;
    switch (type.Key->Kind) {
    case TypeKind::Text: {
        Text name(text);
        return type.Map->Place(map, &name);
    }
    case TypeKind::String: {
        std::string name(text);
        return type.Map->Place(map, &name);
    }
    case TypeKind::Int:
        // The assignment inside the condition is meant: `read` carries the result to the check
        // after the switch.
        if (int number = 0; (read = ReadNumber(text, number)))
            Store(key, number);
        break;
    case TypeKind::Int64:
        if (std::int64_t number = 0; (read = ReadNumber(text, number)))
            Store(key, number);
        break;
    case TypeKind::Enum:
        if (const auto member = type.Key->Enum().FromText(text); (read = member.has_value()))
            Store(key, *member);
        break;
    // Other kinds can't be keys; they leave `read` false and are refused like a text that doesn't
    // fit.
    default: break;
    }
    if (!read)
        Refuse(text, "string", *type.Key);
    return type.Map->Place(map, key);
}

void ReadMap(const TypeInfo& type, void* value, element json, int depth) {
    simdjson::dom::object object;
    if (json.get(object) != simdjson::SUCCESS)
        Refuse(json, type);
    type.Map->Start(value);
    // PlaceItem runs before Read, so a bad key is refused before its item is looked at.
    for (const auto& [key, item] : object)
        Read(*type.Item, PlaceItem(type, value, key), item, depth + 1);
}

void ReadRecord(const TypeInfo& type, void* value, element json, int depth) {
    simdjson::dom::object object;
    if (json.get(object) != simdjson::SUCCESS)
        Refuse(json, type);
    const RecordInfo& record = type.Record();
    // A guess that saves the search by name. With fields A, B, C and a text of A and C, A matches
    // at once, B is the next guess, and C is found by Find.
    const FieldInfo* next = record.Fields().data(); // most texts keep the order of the fields
    const FieldInfo* const end = next + record.Fields().size();
    for (const auto& [key, item] : object) {
        const FieldInfo* const field = next != end && next->Name == key ? next : record.Find(key);
        // An unknown key leaves the guess where it is, so the known key after it can still match
        // at once.
        if (!field)
            continue;
        Read(*field->Type, field->In(value), item, depth + 1);
        // Counts on Find returning an address within Fields(). After the last field this is `end`,
        // which is why the guess is tested before it is used.
        next = field + 1;
    }
}

// Picks the reader for the type's kind; `value` must point to memory of just that type. Lists,
// maps and records call back here with a depth one higher for what they hold.
void Read(const TypeInfo& type, void* value, element json, int depth) {
    // The root has depth 0, so values at depth 100 are still read and those at 101 throw.
    if (depth > MaxJsonDepth)
        throw JsonError("Max allowed object depth reached while trying to import to type " + type.Name());
    // Only the kinds that test this flag accept null. The others, such as numbers, flags and
    // enumerations, refuse it.
    const bool isNull = json.is_null();
    switch (type.Kind) {
    case TypeKind::Bool: {
        bool flag = false;
        // Only true and false will do; 1 and "true" are refused.
        if (json.get(flag) != simdjson::SUCCESS)
            Refuse(json, type);
        return Store(value, flag);
    }
    case TypeKind::Int: return ReadInteger<int>(type, value, json);
    case TypeKind::Int64: return ReadInteger<std::int64_t>(type, value, json);
    case TypeKind::Float: return ReadFloat(type, value, json);
    case TypeKind::Double: return Store(value, ReadDouble(type, json));
    case TypeKind::Enum: return ReadEnum(type, value, json);
    case TypeKind::Scalar: return ReadScalar(type, value, json);
    case TypeKind::Text:
    case TypeKind::String: {
        std::string_view text;
        if (isNull)
            return type.Reset(value);
        if (json.get(text) != simdjson::SUCCESS)
            Refuse(json, type);
        if (type.Kind == TypeKind::Text)
            *static_cast<Text*>(value) = text;
        else
            *static_cast<std::string*>(value) = text;
        return;
    }
    case TypeKind::List: return isNull ? type.Reset(value) : ReadList(type, value, json, depth);
    case TypeKind::Map: return isNull ? type.Reset(value) : ReadMap(type, value, json, depth);
    case TypeKind::Json:
        *static_cast<RawJson*>(value) = isNull ? RawJson() : RawJson(simdjson::minify(json));
        return;
    case TypeKind::Shared:
        // For null this is the whole answer. Otherwise Edit then supplies the record to fill, at
        // the same depth, because the wrapper and its record are a single JSON object.
        type.Reset(value);
        return isNull ? void() : ReadRecord(*type.Item, type.Edit(value), json, depth);
    // A record in place can't be missing: null leaves it with its defaults.
    case TypeKind::Record: return isNull ? void() : ReadRecord(type, value, json, depth);
    }
}

} // namespace

void ReadJson(const TypeInfo& type, void* value, std::string_view text) {
    // Owns the tree that Read walks, so it has to stay until Read is done.
    simdjson::dom::parser parser;
    Read(type, value, ParseJson(parser, text), 0);
}

void ReadJson(const TypeInfo& type, void* value, const JsonValue& json) {
    // As() tests for this first and returns its fallback, so only direct callers get the error.
    if (json.IsMissing())
        throw JsonError("There is no value for type " + type.Name());
    Read(type, value, std::bit_cast<element>(json.place), 0);
}

} // namespace engine
