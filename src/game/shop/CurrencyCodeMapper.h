// What stands before a price in real money.
#pragma once

#include <string_view>

namespace inn {

// --- Not used by the game yet

struct CurrencyCodeMapper {
    // By its ISO 4217 code. Empty for an unknown one, which the log is told.
    static std::string_view GetSymbol(std::string_view code);
};

} // namespace inn
