// Records to JSON text and back, the same for requests, answers, chat and saved files.
//
// Writing keeps the fields' order and writes what is missing as null. Reading starts from the
// record's defaults, skips keys it does not know and throws JsonError on text that is no JSON or
// does not fit; what a failed read leaves in its target is valid, but worth nothing.
//
//     std::string body = WriteJson(request);
//     auto answer = ReadJson<AccountInfo>(reply);
#pragma once

#include "engine/records/Describe.h"

#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

class JsonValue; // JsonValue.h

class JsonError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

enum class JsonLayout {
    Compact,  // no blanks, plain ASCII: what the server gets
    Readable, // indented, for files that people read
};

std::string WriteJson(const TypeInfo& type, const void* value, JsonLayout layout = JsonLayout::Compact);
void ReadJson(const TypeInfo& type, void* value, std::string_view text);
void ReadJson(const TypeInfo& type, void* value, const JsonValue& json);

template <class T> std::string WriteJson(const T& value, JsonLayout layout = JsonLayout::Compact) {
    return WriteJson(TypeOf<T>(), &value, layout);
}
template <class T> T ReadJson(std::string_view text) {
    T value{};
    ReadJson(TypeOf<T>(), &value, text);
    return value;
}

} // namespace engine
