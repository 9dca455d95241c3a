/*
 * Loads all scripts once in Create and then finds them by name.
 */
#include "tactics/script/TacticsSpecManager.h"

#include "foundation/text/Format.h"
#include "tactics/script/TacticsSpecLoader.h"

#include <stdexcept>

namespace inn {

std::shared_ptr<TacticsSpecManager> TacticsSpecManager::Create() {
    auto manager = std::make_shared<TacticsSpecManager>();
    TacticsSpecLoader::LoadFromFiles(*manager);
    return manager;
}

const Tactics& TacticsSpecManager::FindByName(std::string_view uniqueName) const {
    // The map's std::less<> compares a string_view directly, so no string is made for the search.
    // The caller gets a reference into the map, not a copy.
    const auto found = TacticsNameMap.find(uniqueName);
    if (found == TacticsNameMap.end())
        throw std::out_of_range(Format("Failed to find Tactics : '{0}'", uniqueName));
    return found->second;
}

} // namespace inn
