// Digests as upper-case hexadecimal digits.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

std::string MD5Text(std::string_view bytes);
std::string SHA256Text(std::string_view bytes);

} // namespace inn
