// What lists and types lack.
#pragma once

#include "engine/records/Describe.h"
#include "foundation/Names.h"

#include <string>
#include <vector>

namespace inn {

struct Extension {
    // Adds so many empty entries.
    template <class T> static void Reserve(std::vector<T>& list, int reserveSize) {
        list.resize(list.size() + reserveSize);
    }
};

struct TypeNameStringExtensions {
    // As people write it, "Map<string, List<int>>".
    template <class T> static std::string GetGenericTypeText() { return TypeOf<T>().Name(); }
};

} // namespace inn
