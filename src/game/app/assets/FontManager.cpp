/*
 * Makes each of the two Japanese fonts from the current theme at its first request and returns the
 * kept one afterwards.
 */
#include "app/assets/FontManager.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Theme.h"

namespace inn {

BINDABLE(FontManager, Component);

const Font& FontManager::GetJPNFont(bool useSecondaryFont) {
    std::optional<engine::Font>& font = useSecondaryFont ? japanSubFont : japanMainFont;
    if (!font)
        font.emplace(CurrentTheme()->FontOf(useSecondaryFont ? "Text" : "Bold"), "ja");
    return *font;
}

} // namespace inn
