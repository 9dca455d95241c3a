#include "data/texts/Qualified.h"

#include "foundation/text/Format.h"

namespace inn {

std::string Qualified(std::string_view word, std::string_view name) {
    return Format(word.find("{0}") == std::string_view::npos ? "{1} {0}" : word, name, word);
}

} // namespace inn
