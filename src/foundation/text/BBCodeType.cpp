/*
 * Maps each colour to six hexadecimal digits that live as long as the program, so the returned
 * view stays valid.
 */
#include "foundation/text/BBCodeType.h"

namespace inn {

std::string_view GetBBCode(BBCodeType type) {
    switch (type) {
    case BBCodeType::Lemon: return "FFE776";
    case BBCodeType::Yellow: return "FFD100";
    case BBCodeType::Blue: return "6692FF";
    case BBCodeType::Orange: return "FF9000";
    case BBCodeType::Green: return "32FF00";
    case BBCodeType::Red: return "FF0000";
    case BBCodeType::SkyBlue: return "00DEFF";
    case BBCodeType::DarkRed: return "B20000";
    }
    // Reached by a number cast to the enum that names no colour.
    return "";
}

} // namespace inn
