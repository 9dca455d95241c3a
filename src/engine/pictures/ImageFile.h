// Pictures to bytes and back.
#pragma once

#include "engine/platform/Screen.h"

#include <string>
#include <string_view>

namespace engine {

// PNG, JPEG, WEBP or SVG; an empty image for anything else.
Image DecodeImage(std::string_view bytes);
// The same from a file of an art package, which may be missing.
Image LoadImage(const std::string& path);
std::string EncodePng(const Image& image);

} // namespace engine
