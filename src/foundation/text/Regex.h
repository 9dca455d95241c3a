// A regular expression over texts in any language.
#pragma once

#include "foundation/Names.h"

#include <memory>
#include <string>
#include <string_view>

namespace inn {

class Regex {
public:
    enum class Case { Exact, Ignored };

    // Throws std::invalid_argument, with the pattern, where it is none.
    explicit Regex(std::string_view pattern, Case letterCase = Case::Exact);

    bool IsIn(std::string_view text) const;
    // Every match covered by as many of these characters as it has UTF-16 units.
    std::string Mask(std::string_view text, char16_t cover) const;

private:
    struct Compiled;
    std::shared_ptr<const Compiled> compiled;
};

} // namespace inn
