// Rows that lead to rows of other tables.
#pragma once

#include "data/tables/SpecItemStringNullChecker.h"
#include "foundation/log/LoggerYelt.h"

#include <string_view>

namespace inn {

// Finds what a cell names. Null for "None", and for what is not there; the log then has the fault, in which
// {0} is the name.
template <class Find> auto FindLinked(std::string_view name, std::string_view fault, Find find) {
    using Found = decltype(find(name));
    if (SpecItemStringNullChecker::isNone(name))
        return Found();
    const Found row = find(name);
    if (!row)
        LoggerYelt::Error(fault, name);
    return row;
}

} // namespace inn
