/*
 * Computes the checksum byte by byte with a table of 256 entries that is filled at compile time.
 */
#include "foundation/packages/PatchCRC32.h"

#include <array>

namespace inn {

static constexpr auto table = [] {
    std::array<std::uint32_t, 256> entries{};
    for (std::uint32_t index = 0; index < entries.size(); ++index) {
        std::uint32_t entry = index;
        for (int bit = 0; bit < 8; ++bit)
            entry = entry >> 1 ^ (entry & 1 ? 0x82F63B78 : 0);
        entries[index] = entry;
    }
    return entries;
}();

std::uint32_t PatchCRC32::ComputeChecksum(std::string_view bytes) {
    // Starting from all ones makes leading zero bytes count; with the final inversion, empty input
    // gives 0.
    std::uint32_t checksum = ~0u;
    for (const char byte : bytes)
        checksum = checksum >> 8 ^ table[(checksum ^ static_cast<unsigned char>(byte)) & 0xFF];
    return ~checksum;
}

} // namespace inn
