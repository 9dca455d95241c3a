/*
 * Loads picture atlases by name, at most one new one a frame, and holds them in a map so that they
 * stay loaded. The routines walk the atlas table, choose rows by their flags and the running
 * events, and leave the work to LoadAtlasPrefab, which skips what the map already has. Loading at
 * the start ends by raising an event; the reload loads or drops event atlases alone.
 */
#include "app/assets/AtlasLoader.h"

#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/presentation/AssetSpecManagers.h"
#include "engine/records/Json.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"

namespace inn {

std::shared_ptr<Atlas> Atlas::Read(Resources& files, std::string_view path) {
    const auto names = files.Bytes(std::string(path) + ".json");
    if (!names)
        return nullptr;
    const auto atlas = std::make_shared<Atlas>();
    for (const Text& name : ReadJson<List<Text>>(*names))
        atlas->Pictures.push_back(files.Load<Picture>(name));
    return atlas;
}

// Its event is running.
static bool NeedToLoad(const AtlasAssetSpec& spec, const Record<EventInfo>& events) {
    return CommonCalculator::IsEventActivated(events, spec.AffiliatedEvent, TimeManager::Now());
}

Routine AtlasLoader::LoadAtlasAssetsCoroutine(Record<EventInfo> events, std::function<void()> loaded) {
    UIAssetLoadDone = false;
    for (const AtlasAssetSpec& spec : Specs().AtlasSpec->GetAllList()) {
        if (spec.IsSynopOnly || !(spec.LoadByDefault || NeedToLoad(spec, events)))
            continue;
        co_await LoadAtlasPrefab(spec.UniqueName);
        // Also called for an atlas that was already there or is missing, so the calls add up to
        // the number of chosen rows.
        loaded();
    }
    // Set before the event is raised, so that a listener that reads the flag sees true. A missing
    // atlas does not hold this up.
    UIAssetLoadDone = true;
    OnUIAssetLoadDone();
}

Routine AtlasLoader::ReloadEventAtlas(Record<EventInfo> events, std::function<void()> callback) {
    for (const AtlasAssetSpec& spec : Specs().AtlasSpec->GetAllList()) {
        if (spec.IsSynopOnly || spec.LoadByDefault)
            continue;
        if (NeedToLoad(spec, events))
            co_await LoadAtlasPrefab(spec.UniqueName);
        else
            UnloadAtlas(spec.UniqueName);
    }
    if (callback)
        callback();
}

Routine AtlasLoader::LoadAtlasAssetsForSynopsisCoroutine() {
    for (const AtlasAssetSpec& spec : Specs().AtlasSpec->GetAllList())
        if (spec.IsSynopOnly)
            co_await LoadAtlasPrefab(spec.UniqueName);
}

Routine AtlasLoader::LoadAtlasPrefab(std::string name) {
    if (IsLoaded(name))
        co_return;
    const std::string path = Format("Atlas/{0}/{1}", name, Specs().AtlasSpec->GetAtlasName(name));
    // A missing atlas gets no entry, so the next request tries again.
    if (Files().Has<Atlas>(path))
        atlases[name] = Files().Load<Atlas>(path);
    else
        DebugQuorv::LogError(Format("failed to load atlas:{0}", name));
    co_await NextFrame();
}

void AtlasLoader::UnloadAtlas(std::string_view name) {
    const auto found = atlases.find(name);
    if (found == atlases.end())
        return;
    // Copied first, since erasing may free the atlas. The entry has to go before the release, or
    // the map itself would still hold the atlas.
    const std::string path = found->second->Path;
    atlases.erase(found);
    Files().ReleaseUnused(path);
}

std::shared_ptr<const Atlas> AtlasLoader::GetAtlas(std::string_view name) const {
    const auto found = atlases.find(name);
    return found == atlases.end() ? nullptr : found->second;
}

} // namespace inn
