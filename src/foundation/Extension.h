// What lists and types lack.
#pragma once

#include "engine/records/Describe.h"
#include "foundation/Names.h"

#include <string>
#include <vector>

namespace inn {

// --- Not used by the game yet

struct Extension {
    // Adds so many empty entries.
    template <class T> static void Reserve(std::vector<T>& list, int reserveSize) {
        list.resize(list.size() + reserveSize);
    }
};

struct TypeNameStringExtensions {
    // As people write it, "Map<string, List<int>>", or with the number of arguments after each name,
    // "Map`2<string, List`1<int>>".
    template <class T> static std::string GetGenericTypeText(bool trimArgCount = true) {
        return trimArgCount ? TypeOf<T>().Name() : WithArgumentCounts(TypeOf<T>().Name());
    }

private:
    static std::string WithArgumentCounts(std::string name) {
        std::vector<int> counts; // of the lists that are open, read from the right
        for (std::size_t at = name.size(); at-- > 0;) {
            if (name[at] == '>')
                counts.push_back(1);
            else if (name[at] == ',')
                ++counts.back();
            else if (name[at] == '<') {
                name.insert(at, "`" + std::to_string(counts.back()));
                counts.pop_back();
            }
        }
        return name;
    }
};

} // namespace inn
