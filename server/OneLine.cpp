/*
 * Copies a text byte by byte and writes control characters as visible escapes, so a tab becomes
 * \x09.
 */
#include "server/OneLine.h"

namespace inn::server {

std::string OneLine(std::string_view text) {
    constexpr std::size_t longest = 4000;
    constexpr std::string_view digits = "0123456789abcdef";
    std::string line;
    for (const char letter : text.substr(0, longest)) {
        // Unsigned, or the bytes of UTF-8 letters could be negative and pass for control
        // characters.
        const auto code = static_cast<unsigned char>(letter);
        if (letter == '\n')
            line += "\\n";
        else if (code < ' ' || code == 0x7F)
            line += {'\\', 'x', digits[code / 16], digits[code % 16]};
        else
            line += letter;
    }
    return line;
}

} // namespace inn::server
