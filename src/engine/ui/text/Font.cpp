#include "engine/ui/text/Font.h"

#include "engine/ui/Theme.h"

#include <algorithm>
#include <map>

namespace engine {

namespace {

// Files stay open for good: what was laid out or drawn with them refers to them.
const Typeface* TypefaceOf(const std::string& file, int index) {
    static auto& open = *new std::map<std::pair<std::string, int>, std::unique_ptr<Typeface>>;
    const auto [known, isNew] = open.try_emplace({file, index});
    if (isNew)
        known->second = Typeface::Open(file, index);
    return known->second.get();
}

struct FontBook {
    std::weak_ptr<const Theme> Theme;
    std::string Language;
    int Edition = 0;
    std::map<std::string, Font, std::less<>> Fonts;
};

FontBook& Book() {
    static FontBook book;
    return book;
}

bool IsLatin(char32_t character) { return character > ' ' && character < 0x250; }

} // namespace

Font::Font(const std::vector<FontFile>& files, std::string_view language) {
    for (const FontFile& file : files) {
        const auto own = std::ranges::find(file.Languages, language);
        const auto index = own == file.Languages.end() ? 0 : own - file.Languages.begin();
        if (const Typeface* face = TypefaceOf(file.File, static_cast<int>(index)))
            faces.push_back(face);
    }
}

const Font::Glyph& Font::Find(char32_t character) const {
    const auto [known, isNew] = glyphs.try_emplace(character);
    if (isNew) {
        for (const Typeface* face : faces) {
            if (const std::uint32_t glyph = face->GlyphOf(character)) {
                known->second = {face, glyph, face->Advance(glyph)};
                break;
            }
        }
    }
    return known->second;
}

float Font::Kerning(char32_t left, char32_t right) const {
    if (!IsLatin(left) || !IsLatin(right))
        return 0;
    const Typeface* const face = Find(left).Face;
    return face && face == Find(right).Face ? face->Kerning(left, right) : 0;
}

const Font& FontNamed(std::string_view name) {
    FontBook& book = Book();
    const auto theme = CurrentTheme();
    if (book.Theme.lock() != theme) {
        book.Theme = theme;
        book.Fonts.clear();
        ++book.Edition;
    }
    const auto known = book.Fonts.find(name);
    if (known != book.Fonts.end())
        return known->second;
    return book.Fonts.emplace(name, Font(theme->FontOf(name), book.Language)).first->second;
}

void SetTextLanguage(std::string_view language) {
    FontBook& book = Book();
    if (book.Language == language)
        return;
    book.Language = language;
    book.Fonts.clear();
    ++book.Edition;
}

int FontsEdition() { return Book().Edition; }

} // namespace engine
