// Which atlas, texture or material stands for a name, in each language.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Shops.h"

namespace inn {

struct AtlasAssetSpec {
    Text UniqueName;
    bool IsSynopOnly = false; // passed over when the atlases are loaded
    Text Korean, Chinese, English, Japanese, Spanish, Portuguese;
    LimitedEventType AffiliatedEvent{};
    bool LoadByDefault = false; // at start-up; the others are loaded with their event
};

struct TextureSpec {
    Text UniqueName;
    Text Korean, Chinese, English, Japanese;
};

// --- Not used by the game yet

struct MaterialSpec {
    Text UniqueName, Location;
};

} // namespace inn
