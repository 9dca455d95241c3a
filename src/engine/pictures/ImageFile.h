// Pictures to bytes and back.
#pragma once

#include "engine/platform/Screen.h"

#include <string>
#include <string_view>

namespace engine {

// PNG, JPEG or WEBP; an empty image for anything else.
Image DecodeImage(std::string_view bytes);
std::string EncodePng(const Image& image);

} // namespace engine
