// What the theme gives a class of components under a name: an object of settings, missing where
// there is none. A template takes them over with "Style".
#pragma once

#include "engine/records/JsonValue.h"

#include <string_view>

namespace engine {

JsonValue StyleOf(std::string_view component, std::string_view style);

} // namespace engine
