// The CRC-32C of patched files.
#pragma once

#include "foundation/Names.h"

#include <cstdint>
#include <string_view>

namespace inn {

// --- Not used by the game yet

struct PatchCRC32 {
    static std::uint32_t ComputeChecksum(std::string_view bytes);
};

} // namespace inn
