#include "data/world/PropActorSpecManager.h"

namespace inn {

PropActorSpecManager::PropActorSpecManager(std::string_view table) : specs(table) {
    for (PropActorSpec& prop : specs.Rows()) {
        prop.SoundNames = {prop.SoundInit};
        prop.SoundCount = 1;
    }
}

} // namespace inn
