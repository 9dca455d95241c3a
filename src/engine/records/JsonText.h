// JSON text taken apart by simdjson. Only the sources of this folder see it.
#pragma once

#include <simdjson.h>

#include <string_view>

namespace engine {

// Arrays and objects within one another, the same for reading and writing.
inline constexpr int MaxJsonDepth = 100;

// The text's root. It lives as long as the parser, or until the parser's next text. Throws
// JsonError, with line and column where they can be told.
simdjson::dom::element ParseJson(simdjson::dom::parser& parser, std::string_view text);

} // namespace engine
