// Which atlas, texture or material stands for a name, in each language.
#pragma once

#include "wire/types/Shops.h"

#include <string>

namespace inn {

struct AtlasAssetSpec {
    std::string UniqueName;
    bool IsSynopOnly = false; // passed over when the atlases are loaded
    std::string Korean, Chinese, English, Japanese, Spanish, Portuguese;
    LimitedEventType AffiliatedEvent{};
    bool LoadByDefault = false; // at start-up; the others are loaded with their event
};

struct TextureSpec {
    std::string UniqueName;
    std::string Korean, Chinese, English, Japanese;
};

struct MaterialSpec {
    std::string UniqueName, Location;
};

} // namespace inn
