// The atlas and texture assets that stand for a name, in the reader's language.
#pragma once

#include "data/presentation/AssetSpecs.h"
#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>

namespace inn {

class AtlasAssetSpecManager {
public:
    explicit AtlasAssetSpecManager(std::string_view table) : specs(table) {}

    // Empty where the atlas has none in that language. There is no Indonesian one: the English one serves.
    Text GetAtlasName(std::string_view name) const;
    std::span<const AtlasAssetSpec> GetAllList() const { return specs.Rows(); }

private:
    SpecLoader<AtlasAssetSpec> specs;
    SpecMap<AtlasAssetSpec, &AtlasAssetSpec::UniqueName> byName{specs, Repeated::Replaces};
};

class TextureSpecManager {
public:
    explicit TextureSpecManager(std::string_view table) : specs(table) {}

    // The English or the Korean one where the texture has none in that language.
    Text GetTextureName(std::string_view name) const;
    std::span<const TextureSpec> GetAllList() const { return specs.Rows(); }

private:
    SpecLoader<TextureSpec> specs;
    SpecMap<TextureSpec, &TextureSpec::UniqueName> byName{specs, Repeated::Replaces};
};

} // namespace inn
