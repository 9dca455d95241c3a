// Small numbers as short codes that say nothing without the key. Key and vector have eight
// characters each and are the caller's.
#pragma once

#include "foundation/Names.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace inn {

// --- Not used by the game yet

struct QuorvDES {
    // A code holds at most seven characters of a number, -999999 to 9999999. Beyond that there is
    // none to read back, and this throws.
    static std::string Encrypt(std::int64_t plain, std::string_view key, std::string_view vector);
    // Throws where the code was not made with this key and vector.
    static std::int64_t Decrypt(std::string_view base36cipherText, std::string_view key,
                                std::string_view vector);
};

} // namespace inn
