// Loads the interface's small pictures while the game starts, so that no window has to wait for them
// when it first opens. The atlas table says which belong to every day and which to an event.
//
// An atlas is a list of names, "Atlas/<atlas>/<its name in the reader's language>.json". Without it, its
// pictures are loaded as they are first seen.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"
#include "wire/Quests.h"

#include <functional>
#include <map>
#include <memory>
#include <string>

namespace inn {

class Atlas;
struct AtlasAssetSpec;

class AtlasLoader {
public:
    // One atlas in each frame; `loaded` is called after each.
    Routine LoadAtlasAssets(Record<EventInfo> events, std::function<void()> loaded);
    // From then on the interface is complete.
    bool UIAssetLoadDone = false;
    Event<> OnUIAssetLoadDone;

    // Events have begun or ended.
    Routine ReloadEventAtlas(Record<EventInfo> events);

    bool IsLoaded(std::string_view atlas) const { return atlases.contains(atlas); }

private:
    void LoadAtlas(const AtlasAssetSpec& spec);

    std::map<std::string, std::shared_ptr<const Atlas>, std::less<>> atlases;
};

} // namespace inn
