// Tells whether a record has changed, many times faster than writing it as JSON would.
#pragma once

#include "engine/records/Describe.h"

#include <cstdint>

namespace inn::server {

// Holds within one run of the program.
std::uint64_t Fingerprint(const engine::TypeInfo& type, const void* value);

} // namespace inn::server
