// Where a line may end, by the rules of each script.
#pragma once

#include <string>
#include <vector>

namespace engine {

// For each character, whether a new line may begin with it.
std::vector<bool> LineBreaksIn(const std::u32string& text);

} // namespace engine
