// The theme's fonts by name. Each is a list of files that serve it one after the other: the first
// that has a character draws it. Where none has it, a plain block stands for it.
#pragma once

#include "engine/ui/text/Typeface.h"

#include <string_view>

namespace engine {

struct FontFile;

// All measures in ems.
class Font {
public:
    static constexpr float LineHeight = 1.26f;
    static constexpr float Baseline = 0.98f; // below the line's top: capitals stand in its middle

    struct Glyph {
        const Typeface* Face = nullptr; // none: a plain block
        std::uint32_t Index = 0;
        float Advance = 0.6f;
    };

    Font(const std::vector<FontFile>& files, std::string_view language);

    const Glyph& Find(char32_t character) const;
    // What two neighbours move together or apart.
    float Kerning(char32_t left, char32_t right) const;

private:
    std::vector<const Typeface*> faces; // they live as long as the program
    mutable std::unordered_map<char32_t, Glyph> glyphs;
};

// Good until the text language changes.
const Font& FontNamed(std::string_view name);

// Some glyphs of Han look different in Chinese, Japanese and Korean: the game says which language
// it shows, as a two-letter code.
void SetTextLanguage(std::string_view language);
// Changes with whatever makes texts measure differently.
int FontsEdition();

} // namespace engine
