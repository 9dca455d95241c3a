// Unsigned numbers as short printable codes in base 36, "0" to "9" and "A" to "Z".
#pragma once

#include "foundation/Names.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace inn {

struct QuorvBase36 {
    static constexpr std::string_view CharList = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    // Without leading zeros, so that 0 gives the empty text.
    static std::string Encode(std::uint64_t input);
    // Eight characters, taken as the bytes of a number, the lowest first. Other lengths throw.
    static std::string Encode(std::string_view input);
    // Throws where the text holds anything else than the characters above.
    static std::uint64_t Decode(std::string_view input);
};

} // namespace inn
