#include "app/assets/AssetManagers.h"

#include "app/assets/ResourceManager.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"

namespace inn {

template <class T> static std::shared_ptr<const T> LoadOrReport(std::string_view path) {
    if (Files().Has<T>(path))
        return Files().Load<T>(path);
    DebugQuorv::LogError(Format("No such asset! {0}", path));
    return nullptr;
}

std::shared_ptr<const Picture> AssetResourceLoader::LoadTexture(std::string_view path) {
    return LoadOrReport<Picture>(path);
}

std::shared_ptr<const Material> AssetResourceLoader::LoadMaterial(std::string_view path) {
    return LoadOrReport<Material>(path);
}

std::shared_ptr<const SoundClip> AssetResourceLoader::LoadAudio(std::string_view path) {
    return LoadOrReport<SoundClip>(path);
}

Routine AssetResourceLoader::LoadAsset(PrefabContainer* result, std::string path) {
    const auto loading = Files().LoadLater<Template>(path);
    co_await Until([loading] { return loading->IsReady; });
    result->Prefab = loading->Item;
}

Routine AssetResourceLoader::LoadAllAssets(std::vector<NamedClip>* result, std::string path) {
    if (!Files().Has<ClipSet>(path))
        co_return;
    const auto set = Files().Load<ClipSet>(path);
    result->insert(result->end(), set->Clips.begin(), set->Clips.end());
}

void AssetResourceLoader::UnloadAsset(std::string_view path) { Files().ReleaseUnused(path); }

void AssetResourceLoader::RemoveAllCache() { Files().ReleaseUnused(); }

// --- By kind

Routine PrefabResourceManager::GetPrefab(PrefabContainer* retContainer, std::string path) {
    return AssetResourceLoader::LoadAsset(retContainer, std::move(path));
}

void PrefabResourceManager::UnloadPrefab(std::string_view path) { AssetResourceLoader::UnloadAsset(path); }

std::shared_ptr<const Material> MaterialResourceManager::GetMaterial(std::string_view path) {
    return AssetResourceLoader::LoadMaterial(path);
}

void MaterialResourceManager::UnloadMaterial(std::string_view path) {
    AssetResourceLoader::UnloadAsset(path);
}

Routine AudioClipResourceManager::GetAudioClip(AudioClipContainer* retContainer, std::string path) {
    const auto clip = AssetResourceLoader::LoadAudio(path);
    co_await NextFrame();
    retContainer->AudioClip = clip;
}

void AudioClipResourceManager::UnloadAudioClip(std::string_view path) {
    AssetResourceLoader::UnloadAsset(path);
}

static std::string ClipsOf(std::string_view actorName) {
    return "Animations/" + ResourceManager::GetAnimationAssetName(actorName);
}

Routine AnimResourceManager::GetAnimations(std::string actorName, std::vector<NamedClip>* retList) {
    return AssetResourceLoader::LoadAllAssets(retList, ClipsOf(actorName));
}

void AnimResourceManager::UnloadAnimation(std::string_view actorName) {
    AssetResourceLoader::UnloadAsset(ClipsOf(actorName));
}

} // namespace inn
