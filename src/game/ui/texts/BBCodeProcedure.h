// Writes, finds and removes the colour tags of texts: "[FF0000]" begins a colour, "[-]" ends it.
#pragma once

#include "engine/core/Math.h"
#include "foundation/Names.h"
#include "foundation/text/BBCodeType.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {
class Label;
}

namespace inn {

struct BBCodeProcedure {
    static std::string_view GetBBCode(BBCodeType type) { return inn::GetBBCode(type); }
    static std::string GetBBCodeWithSqureBracket(BBCodeType type); // empty for an unknown one
    static std::string SetBBCode(BBCodeType type, std::string_view text);
    static std::string SetBBCode(std::string_view code, std::string_view text); // with its brackets

    // The first of the palette that stands anywhere in the text.
    static std::optional<BBCodeType> GetBBCodeTypeInTheString(std::string_view str);
    // Dark red stays, as does every colour outside the palette.
    static std::string RemoveBBCode(std::string str);

    // Moves a label's own colour into its text, so that it no longer dims the coloured parts.
    static void ReconfigureBBCodeWithinColor(Label& msgLabel);
    static std::string AddColorExceptBBCodedString(const Colour& color, std::string_view text);
    static std::uint8_t ToByte(float f); // 0 to 1
};

} // namespace inn
