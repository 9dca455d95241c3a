// The words that names and chat messages may not hold.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace inn {

std::vector<std::string> SwearWords(std::string_view table);

} // namespace inn
