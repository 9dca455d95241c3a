/*
 * Gives assets their lower-case names, passes releases on to the engine, and writes or removes
 * files in the data folder.
 */
#include "app/assets/ResourceManager.h"

#include "app/GameInstance.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"
#include "engine/resources/Resources.h"
#include "foundation/text/Unicode.h"

#include <stdexcept>

namespace inn {

BINDABLE(ResourceManager, Component);

static std::string_view LastSegment(std::string_view path) {
    // Without a separator the search gives npos, and npos + 1 is 0, so the whole path is returned.
    // "a/b\c.json" gives "c.json", and so does "x/c.json": both mean the same file in the data
    // folder.
    return path.substr(path.find_last_of("/\\") + 1);
}

AtlasLoader& ResourceManager::AtlasLoader() { return Game().AtlasLoader(); }

void ResourceManager::UnloadUnusedAssets() { Files().ReleaseUnused(); }

std::string ResourceManager::GetAssetName(std::string_view name) { return ToLower(name); }

void ResourceManager::DownloadAssetFile(std::string_view assetName) {
    throw std::runtime_error("여기 들어오면 안됨 : " + std::string(assetName));
}

bool ResourceManager::WriteToFile(std::string_view fullPath, std::string_view data) {
    return Engine::Current().Platform().Data->Write(LastSegment(fullPath), data);
}

bool ResourceManager::RemoveFile(std::string_view fullPath) {
    return Engine::Current().Platform().Data->Remove(LastSegment(fullPath));
}

} // namespace inn
