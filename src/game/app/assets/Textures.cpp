/*
 * Loads pictures by the names in tables: LoadTexture first looks its name up in the texture table,
 * then both load by the lower-case name.
 */
#include "app/assets/Textures.h"

#include "data/SpecManagers.h"
#include "data/presentation/AssetSpecManagers.h"
#include "foundation/text/Unicode.h"

namespace inn {

std::shared_ptr<const Picture> LoadTexture(std::string_view textureName) {
    return LoadIcon(Specs().TextureSpec->GetTextureName(textureName));
}

std::shared_ptr<const Picture> LoadIcon(std::string_view textureName) {
    return Files().Load<Picture>(ToLower(textureName));
}

} // namespace inn
