// Fixed values of the client that no table sets, by topic:
//
//     Instantiate(ClientConstants::PrefabLocationDamageText);
#pragma once

#include "constants/Looks.h"
#include "constants/Names.h"
#include "constants/Numbers.h"
#include "constants/TemplatePaths.h"

#include <cstdint>

namespace inn::ClientConstants {

constexpr bool IsGuildRaidEnabled = true;

// For a hero or item that the server does not know: -1, -2, … for the life of the process.
inline std::int64_t GenerateTempID() {
    static std::int64_t next = -1;
    return next--;
}

} // namespace inn::ClientConstants
