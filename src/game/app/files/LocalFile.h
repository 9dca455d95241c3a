// What this device remembers: small files of JSON in the data folder.
//
//     const auto seen = ReadLocalFile<List<int>>("new_Quest_7.dat").value_or(Empty);
//
// One that cannot be read counts as absent, with a line in the log. Writing replaces the whole file;
// where that fails, the old one stays. Those that LocalFile.cpp lists go with a deleted account; whatever
// else lies in the folder is not the game's.
#pragma once

#include "engine/records/Describe.h"
#include "foundation/Names.h"

#include <optional>
#include <string_view>

namespace inn {

bool ReadLocalFile(std::string_view name, const TypeInfo& type, void* value);
void WriteLocalFile(std::string_view name, const TypeInfo& type, const void* value);

template <class T> std::optional<T> ReadLocalFile(std::string_view name) {
    T value{};
    return ReadLocalFile(name, TypeOf<T>(), &value) ? std::optional(std::move(value)) : std::nullopt;
}
template <class T> void WriteLocalFile(std::string_view name, const T& value) {
    WriteLocalFile(name, TypeOf<T>(), &value);
}

void RemoveLocalFiles();

// --- Not used by the game yet

struct SaveProcedure {
    // One line of plain text, in place of what the file held.
    static void WriteDebugFile(std::string_view name, std::string_view msg);
};

} // namespace inn
