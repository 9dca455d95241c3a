/*
 * Puts a zero-width space behind every "[", so "[b]" still reads the same but is no tag.
 */
#include "social/PlainText.h"

namespace inn {

std::string PlainText(std::string_view written) {
    constexpr std::string_view zeroWidthSpace = "\u200B";
    std::string text;
    for (const char byte : written) {
        text += byte;
        if (byte == '[')
            text += zeroWidthSpace;
    }
    return text;
}

} // namespace inn
