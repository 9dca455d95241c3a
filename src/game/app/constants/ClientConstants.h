// Fixed values of the client that no table sets, by topic:
//
//     Instantiate(ClientConstants::PrefabLocationDamageText);
#pragma once

#include "app/constants/Looks.h"
#include "app/constants/Names.h"
#include "app/constants/Numbers.h"
#include "app/constants/TemplatePaths.h"

#include <cstdint>

namespace inn::ClientConstants {

constexpr bool IsGuildRaidEnabled = true;

// For a hero or item that the server does not know: -1, -2, … for the life of the process.
inline std::int64_t GenerateTempID() {
    static std::int64_t next = -1;
    return next--;
}

} // namespace inn::ClientConstants
