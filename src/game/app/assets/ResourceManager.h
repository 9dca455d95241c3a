// The rules by which assets are named, and the scene's host for loads that must outlast the window that asked
// for them.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

class AtlasLoader;

class ResourceManager : public Component {
public:
    static constexpr bool LoadSpecFromServer = true; // design tables are the server's, not the game's own
    bool LoadPatchDone = false;                      // the title screen has brought them up to date

    static inn::AtlasLoader& AtlasLoader();

    // An asset of any kind goes by its name in small letters.
    static std::string GetAssetName(std::string_view name);
    static constexpr auto GetPrefabAssetName = &GetAssetName, GetEffectPrefabAssetName = &GetAssetName,
                          GetAudioClipAssetName = &GetAssetName, GetMaterialAssetName = &GetAssetName,
                          GetAnimationAssetName = &GetAssetName, GetTextureAssetName = &GetAssetName,
                          GetFaceIconTextureAssetName = &GetAssetName,
                          GetSkillIconTextureAssetName = &GetAssetName,
                          GetItemIconTextureAssetName = &GetAssetName,
                          GetCountryFlagTextureAssetName = &GetAssetName,
                          GetGuildLogoTextureAssetName = &GetAssetName;

    // Throws: the server sends tables only, and no package by itself.
    [[noreturn]] static void DownloadAssetFile(std::string_view assetName);

    // --- Not used by the game yet
    // Frees whatever nobody holds.
    static void UnloadUnusedAssets();
    static std::string GetTextAssetName(std::string_view name) { return std::string(name); }

    // In the data folder, under the last segment of the path. False where that failed.
    static bool WriteToFile(std::string_view fullPath, std::string_view data);
    static bool RemoveFile(std::string_view fullPath);
};

} // namespace inn
