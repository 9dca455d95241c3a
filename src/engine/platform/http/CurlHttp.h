// Requests over the network. One thread of their own moves them, whatever the frames do;
// certificates are checked against the system's.
#pragma once

#include "engine/platform/Http.h"

#include <memory>

namespace engine {

std::unique_ptr<Http> MakeCurlHttp();

} // namespace engine
