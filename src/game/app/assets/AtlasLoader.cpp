#include "app/assets/AtlasLoader.h"

#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/presentation/AssetSpecManagers.h"
#include "engine/pictures/Picture.h"
#include "engine/records/Json.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"

namespace inn {

class Atlas : public Resource {
public:
    std::vector<std::shared_ptr<const Picture>> Pictures;

    static std::shared_ptr<Atlas> Read(Resources& files, std::string_view path) {
        const auto names = files.Bytes(std::string(path) + ".json");
        if (!names)
            return nullptr;
        const auto atlas = std::make_shared<Atlas>();
        for (const Text& name : ReadJson<List<Text>>(*names))
            atlas->Pictures.push_back(files.Load<Picture>(name));
        return atlas;
    }
};

static bool IsEventAtlasNeeded(const AtlasAssetSpec& spec, const Record<EventInfo>& events) {
    return CommonCalculator::IsEventActivated(events, spec.AffiliatedEvent, TimeManager::Now());
}

void AtlasLoader::LoadAtlas(const AtlasAssetSpec& spec) {
    const std::string path =
        Format("Atlas/{0}/{1}", spec.UniqueName, Specs().AtlasSpec->GetAtlasName(spec.UniqueName));
    if (!IsLoaded(spec.UniqueName) && Files().Has<Atlas>(path))
        atlases[spec.UniqueName] = Files().Load<Atlas>(path);
}

Routine AtlasLoader::LoadAtlasAssets(Record<EventInfo> events, std::function<void()> loaded) {
    UIAssetLoadDone = false;
    for (const AtlasAssetSpec& spec : Specs().AtlasSpec->GetAllList()) {
        if (spec.IsSynopOnly || !(spec.LoadByDefault || IsEventAtlasNeeded(spec, events)))
            continue;
        LoadAtlas(spec);
        loaded();
        co_await NextFrame();
    }
    UIAssetLoadDone = true;
    OnUIAssetLoadDone();
}

Routine AtlasLoader::ReloadEventAtlas(Record<EventInfo> events) {
    for (const AtlasAssetSpec& spec : Specs().AtlasSpec->GetAllList()) {
        if (spec.IsSynopOnly || spec.LoadByDefault)
            continue;
        if (!IsEventAtlasNeeded(spec, events)) {
            atlases.erase(spec.UniqueName);
            continue;
        }
        LoadAtlas(spec);
        co_await NextFrame();
    }
}

} // namespace inn
