// A name with the word that sets it apart: "Smoky" makes "Smoky Smithy". Where a language has it after the
// name, the word says so: "{0} Berasap" makes "Bengkel Berasap".
#pragma once

#include <string>
#include <string_view>

namespace inn {

std::string Qualified(std::string_view word, std::string_view name);

} // namespace inn
