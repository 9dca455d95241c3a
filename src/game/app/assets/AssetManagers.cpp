#include "app/assets/AssetManagers.h"

#include "app/assets/ResourceManager.h"
#include "engine/animation/ClipText.h"
#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"

namespace inn {

std::shared_ptr<AssetBundleResource> AssetBundleResource::Read(Resources& files,
                                                               std::string_view bundleName) {
    const auto text = Engine::Current().Platform().Data->Read(bundleName);
    if (!text)
        return nullptr;
    const auto package = std::make_shared<AssetBundleResource>();
    package->Assets = ReadClipSet(files, bundleName, *text)->Clips;
    return package;
}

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

Routine AssetResourceLoader::LoadAllAssets(std::vector<NamedClip>* result, std::string bundleName,
                                           bool checkNull) {
    if (Files().Has<AssetBundleResource>(bundleName)) {
        const auto package = Files().Load<AssetBundleResource>(bundleName);
        result->insert(result->end(), package->Assets.begin(), package->Assets.end());
    } else if (checkNull || Engine::Current().Platform().Data->Exists(bundleName))
        ResourceManager::DownloadAssetFile(bundleName);
    co_return;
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

Routine AnimResourceManager::GetAnimations(std::string actorName, std::vector<NamedClip>* retList) {
    return AssetResourceLoader::LoadAllAssets(retList, ResourceManager::GetAnimationAssetName(actorName),
                                              false);
}

void AnimResourceManager::UnloadAnimation(std::string_view actorName) {
    AssetResourceLoader::UnloadAsset(ResourceManager::GetAnimationAssetName(actorName));
}

} // namespace inn
