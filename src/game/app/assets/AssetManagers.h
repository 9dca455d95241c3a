// Templates, materials, sounds and clips by name, for those who hold them for a while. The application
// object owns one manager of each kind.
//
//     PrefabContainer level;
//     co_await Game().PrefabResourceManager->GetPrefab(&level, "Level/Pub_01");
//
// They keep nothing themselves: the engine shares what is loaded, and frees an unloaded asset once nobody
// holds it. One that is missing leaves an error in the log and an empty result. A container must outlive
// the routine that fills it, as a local of the waiting routine does.
#pragma once

#include "engine/animation/Clip.h"
#include "engine/core/Routine.h"
#include "engine/pictures/Picture.h"
#include "engine/sound/SoundClip.h"
#include "engine/templates/Template.h"
#include "engine/world/Material.h"
#include "foundation/Names.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

struct PrefabContainer {
    std::shared_ptr<const Template> Prefab;
};

struct AudioClipContainer {
    std::shared_ptr<const SoundClip> AudioClip;
};

// An asset package: a file of the data folder that holds clips, written as a "*.clips.json" is.
class AssetBundleResource : public Resource {
public:
    std::vector<NamedClip> Assets;
    static std::shared_ptr<AssetBundleResource> Read(Resources& files, std::string_view bundleName);
};

// By path, which is taken as it is.
class AssetResourceLoader {
public:
    static std::shared_ptr<const Picture> LoadTexture(std::string_view path);
    static std::shared_ptr<const Material> LoadMaterial(std::string_view path);
    static std::shared_ptr<const SoundClip> LoadAudio(std::string_view path);
    static Routine LoadAsset(PrefabContainer* result, std::string path); // across frames
    // Appends all that a package holds. Throws where it is damaged, and with checkNull where there is none.
    static Routine LoadAllAssets(std::vector<NamedClip>* result, std::string bundleName, bool checkNull);

    static void UnloadAsset(std::string_view path);

    // --- Not used by the game yet
    static void RemoveAllCache();
};

class PrefabResourceManager {
public:
    // --- Not used by the game yet
    static Routine GetPrefab(PrefabContainer* retContainer, std::string path);
    static void UnloadPrefab(std::string_view path);
};

class MaterialResourceManager {
public:
    // --- Not used by the game yet
    static std::shared_ptr<const Material> GetMaterial(std::string_view path);
    static void UnloadMaterial(std::string_view path);
};

class AudioClipResourceManager {
public:
    // It is there a frame later.
    static Routine GetAudioClip(AudioClipContainer* retContainer, std::string path);

    // --- Not used by the game yet
    static void UnloadAudioClip(std::string_view path);
};

class AnimResourceManager {
public:
    // --- Not used by the game yet
    // Appends the clips of the package that has the actor's name in small letters, if there is one.
    static Routine GetAnimations(std::string actorName, std::vector<NamedClip>* retList);
    static void UnloadAnimation(std::string_view actorName);
};

} // namespace inn
