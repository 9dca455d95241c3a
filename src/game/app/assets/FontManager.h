// The fonts of texts that no label lays out, each made when it is first asked for.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/text/Font.h"
#include "foundation/Names.h"

#include <optional>

namespace inn {

class FontManager : public Component {
public:
    static const engine::Font& Font() { return FontNamed("Bold"); }

    // --- Not used by the game yet
    // With the Japanese forms of Han, whatever the game's language. The second one is not bold.
    const engine::Font& GetJPNFont(bool useSecondaryFont);

private:
    std::optional<engine::Font> japanMainFont;
    std::optional<engine::Font> japanSubFont;
};

} // namespace inn
