// The pictures that tables name:
//
//     Face->Picture = LoadIcon(hero.FaceIconName);
//     Banner->Picture = LoadTexture("shop_banner");
//
// One that is missing leaves an error in the log, and the widget shows nothing. A picture is loaded once
// and lives while a widget shows it. Sprites need none of this: they take their name.
#pragma once

#include "engine/pictures/Picture.h"
#include "foundation/Names.h"

#include <memory>
#include <string_view>

namespace inn {

// Banners, backgrounds and other large ones: what the texture table has for the reader's language.
std::shared_ptr<const Picture> LoadTexture(std::string_view textureName);

// Faces, items, skills, flags and guild logos. Letter case does not matter.
std::shared_ptr<const Picture> LoadIcon(std::string_view textureName);

} // namespace inn
