/*
 * Looks up an asset by its unique name and picks the column of the reader's language, read anew at
 * each call. An unknown name gives an empty text in both managers.
 */
#include "data/presentation/AssetSpecManagers.h"

#include "data/SpecManagers.h"

namespace inn {

Text AtlasAssetSpecManager::GetAtlasName(std::string_view name) const {
    const AtlasAssetSpec* const atlas = byName.Find(name);
    if (!atlas)
        return "";
    switch (Specs().Reader.Language) {
    case LanguageType::Korean: return atlas->Korean;
    case LanguageType::Chinese: return atlas->Chinese;
    case LanguageType::Japanese: return atlas->Japanese;
    case LanguageType::Spanish: return atlas->Spanish;
    case LanguageType::Portuguese: return atlas->Portuguese;
    default: return atlas->English;
    }
}

Text TextureSpecManager::GetTextureName(std::string_view name) const {
    const TextureSpec* const texture = byName.Find(name);
    if (!texture)
        return "";
    // Textures have no Spanish or Portuguese column, so those readers take the English one through
    // the default.
    const Text& translated = [&]() -> const Text& {
        switch (Specs().Reader.Language) {
        case LanguageType::Korean: return texture->Korean;
        case LanguageType::Chinese: return texture->Chinese;
        case LanguageType::Japanese: return texture->Japanese;
        default: return texture->English;
        }
    }();
    // An empty translation falls back here, whereas GetAtlasName returns its empty column as it
    // is.
    return FirstOf(translated, texture->English, texture->Korean);
}

} // namespace inn
