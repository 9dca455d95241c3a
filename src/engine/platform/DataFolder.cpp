/*
 * Checks the names of persistent files part by part, between the slashes.
 */
#include "engine/platform/DataFolder.h"

namespace engine {

bool DataFolder::IsInside(std::string_view name) {
    // The <= lets the loop see an empty last part, so "a/", "/a" and an empty name are all
    // refused.
    for (std::size_t start = 0; start <= name.size();) {
        const auto end = std::min(name.find('/', start), name.size());
        const auto part = name.substr(start, end - start);
        if (part.empty() || part == "." || part == ".." || part.find('\0') != part.npos)
            return false;
        start = end + 1;
    }
    return true;
}

} // namespace engine
