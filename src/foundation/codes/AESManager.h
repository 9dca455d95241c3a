// The cipher of the downloaded design tables. The server sends key and vector after the login; the
// key has 16, 24 or 32 characters, the vector 16.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

struct AESManager {
    // The text, without a byte-order mark. Throws std::invalid_argument, naming what is missing or
    // has the wrong size, or where the bytes were not made with this key and vector.
    static std::string Decrypt(std::string_view cipherByte, std::string_view keyString,
                               std::string_view ivString);
    static std::string Encrypt(std::string_view plainText, std::string_view keyString,
                               std::string_view ivString);
};

} // namespace inn
