// One pass of a block cipher, for the codes of this folder.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

struct evp_cipher_st;

namespace inn {

enum class Direction { Decrypt, Encrypt };

// Key and vector must have the cipher's sizes. Throws std::invalid_argument where the input was not
// made with them.
std::string Crypt(const evp_cipher_st* cipher, std::string_view input, std::string_view key,
                  std::string_view vector, Direction direction);

} // namespace inn
