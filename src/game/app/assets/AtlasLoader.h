// Loads the interface's small pictures while the game starts, so that no window has to wait for them
// when it first opens. The atlas table says which belong to every day and which to an event.
//
// An atlas is a list of names, "Atlas/<atlas>/<its name in the reader's language>.json". One that is missing
// leaves an error in the log, and its pictures are loaded as they are first seen. Sprites find their
// picture by its name alone, whichever atlas has it.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Routine.h"
#include "engine/pictures/Picture.h"
#include "foundation/Names.h"
#include "wire/Quests.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace inn {

class Atlas : public Resource {
public:
    std::vector<std::shared_ptr<const Picture>> Pictures;

    static std::shared_ptr<Atlas> Read(Resources& files, std::string_view path);
};

class AtlasLoader {
public:
    // One atlas in each frame; `loaded` is called after each.
    Routine LoadAtlasAssetsCoroutine(Record<EventInfo> events, std::function<void()> loaded);
    // From then on the interface is complete.
    bool UIAssetLoadDone = false;
    Event<> OnUIAssetLoadDone;

    // Events have begun or ended.
    Routine ReloadEventAtlas(Record<EventInfo> events, std::function<void()> callback = {});

    Routine LoadAtlasPrefab(std::string name); // takes a frame, unless it is there
    void UnloadAtlas(std::string_view name);

    bool IsLoaded(std::string_view atlas) const { return atlases.contains(atlas); }

    // --- Not used by the game yet
    // Those that only the story's synopsis shows.
    Routine LoadAtlasAssetsForSynopsisCoroutine();
    std::shared_ptr<const Atlas> GetAtlas(std::string_view name) const; // null where it is not loaded

private:
    std::map<std::string, std::shared_ptr<const Atlas>, std::less<>> atlases;
};

} // namespace inn
