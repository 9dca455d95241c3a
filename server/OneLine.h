// Makes a text with outside input in it fit for the log.
#pragma once

#include <string>
#include <string_view>

namespace inn::server {

// Line breaks and other control characters are escaped, and a very long text is cut.
std::string OneLine(std::string_view text);

} // namespace inn::server
