// Pictures to bytes and back.
#pragma once

#include "engine/platform/Screen.h"

#include <string>
#include <string_view>

namespace engine {

// PNG, JPEG, WEBP or SVG; an empty image for anything else.
Image DecodeImage(std::string_view bytes);
// The size that the head of a PNG, JPEG or SVG states, in an image without pixels. None where it takes
// decoding.
std::optional<Image> MeasureImage(std::string_view bytes);
// A file of an art package, which may be missing.
Image LoadImage(const std::string& path);
std::string EncodePng(const Image& image);

} // namespace engine
