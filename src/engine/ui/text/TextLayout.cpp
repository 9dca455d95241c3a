#include "engine/ui/text/TextLayout.h"

#include "engine/ui/Theme.h"
#include "engine/ui/text/LineBreaks.h"

#include <algorithm>
#include <charconv>

namespace engine {

namespace {

constexpr float smallestShare = 0.4f; // of the font size that was asked for

// A character in UTF-8; takes it off the text. Broken bytes come out as the replacement character.
char32_t TakeCodePoint(std::string_view& text) {
    const auto byte = [&](std::size_t i) { return static_cast<std::uint8_t>(text[i]); };
    const std::uint8_t first = byte(0);
    const std::size_t length = first < 0x80       ? 1
                               : first >> 5 == 6  ? 2
                               : first >> 4 == 14 ? 3
                               : first >> 3 == 30 ? 4
                                                  : 0;
    char32_t character = length == 1 ? first : first & (0x7F >> length);
    bool whole = length > 0 && length <= text.size();
    for (std::size_t i = 1; whole && i < length; ++i) {
        whole = byte(i) >> 6 == 2;
        character = character << 6 | (byte(i) & 0x3F);
    }
    text.remove_prefix(whole ? length : 1);
    return whole && character <= 0x10FFFF ? character : U'\uFFFD';
}

// "[RRGGBB]" at the start of a text.
std::optional<Colour> ColourTag(std::string_view text) {
    if (text.size() < 8 || text[0] != '[' || text[7] != ']')
        return {};
    std::uint32_t value = 0;
    const auto [stop, error] = std::from_chars(text.data() + 1, text.data() + 7, value, 16);
    if (error != std::errc() || stop != text.data() + 7)
        return {};
    const auto part = [value](int shift) { return static_cast<float>(value >> shift & 0xFF) / 255.0f; };
    return CurrentTheme()->TextColourFor({part(16), part(8), part(0), 1});
}

bool IsBlank(char32_t character) { return character == ' ' || character == '\n' || character == U'\u3000'; }

} // namespace

TextLayout::TextLayout(TextSettings wanted) : settings(std::move(wanted)) {
    ReadText();
    edition = FontsEdition(); // the first text of all brings the fonts in
    const bool shrinks = settings.Room.x > 0 && (settings.Room.y > 0 || settings.MaxLines > 0);
    const float smallest =
        std::max<float>(static_cast<float>(settings.FontSize) * smallestShare, leastFontSize);
    fontSize = static_cast<float>(std::max(settings.FontSize, leastFontSize));
    Lines lines = Break(settings.Room.x / fontSize);
    while (shrinks && fontSize - 1 >= smallest && !Fits(lines, fontSize)) {
        fontSize -= 1;
        lines = Break(settings.Room.x / fontSize);
    }
    if (shrinks && !Fits(lines, fontSize))
        Cut(lines);
    else if (ShareOf(settings.Align).x == 0.5f)
        Balance(lines);
    Place(lines);
}

bool TextLayout::IsFor(const std::string& sameText, bool hasTags, const std::string& font, int size,
                       Vec2 room, Side align, int maxLines) const {
    return edition == FontsEdition() && settings.Text == sameText && settings.HasTags == hasTags &&
           settings.Font == font && settings.FontSize == size && settings.Room == room &&
           settings.Align == align && settings.MaxLines == maxLines;
}

Vec2 TextLayout::AreaSize() const {
    return {settings.Room.x > 0 ? settings.Room.x : textSize.x,
            settings.Room.y > 0 ? settings.Room.y : textSize.y};
}

void TextLayout::ReadText() {
    const Font& font = FontNamed(settings.Font);
    std::vector<Colour> colours;
    std::string_view rest = settings.Text;
    while (!rest.empty()) {
        if (settings.HasTags && rest.starts_with("[-]")) {
            if (!colours.empty())
                colours.pop_back();
            rest.remove_prefix(3);
            continue;
        }
        if (const auto colour = settings.HasTags ? ColourTag(rest) : std::nullopt) {
            colours.push_back(*colour);
            rest.remove_prefix(8);
            continue;
        }
        const char32_t character = TakeCodePoint(rest);
        if (character == '\r')
            continue;
        const Font::Glyph look = character == '\n' ? Font::Glyph{nullptr, 0, 0} : font.Find(character);
        if (!text.empty())
            advances.back() += font.Kerning(text.back(), character);
        text += character;
        advances.push_back(look.Advance);
        glyphs.push_back({look, {0, 0}, colours.empty() ? std::nullopt : std::optional(colours.back())});
    }
}

TextLayout::Lines TextLayout::Break(float roomInEms) {
    Lines lines;
    const auto add = [&](std::size_t first, std::size_t next) {
        float width = 0;
        std::size_t last = next;
        while (last > first && IsBlank(text[last - 1]))
            --last;
        for (std::size_t i = first; i < last; ++i)
            width += advances[i];
        lines.All.push_back({first, next, width});
        lines.Width = std::max(lines.Width, width);
    };

    std::size_t first = 0;
    std::size_t lastBreak = 0; // 0: none in this line so far
    float width = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '\n') {
            add(first, i + 1);
            first = i + 1;
            lastBreak = 0;
            width = 0;
            continue;
        }
        width += advances[i];
        if (roomInEms <= 0 || width <= roomInEms || IsBlank(text[i]) || i == first) {
            if (i > first && !mayBreak.empty() && mayBreak[i])
                lastBreak = i;
            continue;
        }
        if (mayBreak.empty()) {
            mayBreak = LineBreaksIn(text);
            for (std::size_t before = first + 1; before < i; ++before)
                if (mayBreak[before])
                    lastBreak = before;
        }
        if (mayBreak[i])
            lastBreak = i;
        lines.CutsWords |= lastBreak == 0;
        const std::size_t next = lastBreak > 0 ? lastBreak : i;
        add(first, next);
        first = next;
        lastBreak = 0;
        width = 0;
        i = next - 1; // this line's glyphs are counted anew
    }
    add(first, text.size());
    return lines;
}

bool TextLayout::Fits(const Lines& lines, float size) const {
    const auto count = lines.All.size();
    if (lines.CutsWords || lines.Width * size > settings.Room.x + 0.01f)
        return false;
    if (settings.MaxLines > 0 && count > static_cast<std::size_t>(settings.MaxLines))
        return false;
    return settings.Room.y <= 0 ||
           static_cast<float>(count) * size * Font::LineHeight <= settings.Room.y + 0.01f;
}

// Makes lines equally long, as far as that takes no more of them: no last word stands alone.
void TextLayout::Balance(Lines& lines) {
    constexpr float step = 0.01f;
    while (lines.All.size() > 1 && lines.Width > step) {
        Lines narrower = Break(lines.Width - step);
        if (narrower.CutsWords || narrower.All.size() > lines.All.size())
            return;
        lines = std::move(narrower);
    }
}

// Keeps the lines that have room, and at least one. The last is filled with what fits of the rest.
void TextLayout::Cut(Lines& lines) {
    std::size_t count = settings.MaxLines > 0 ? settings.MaxLines : lines.All.size();
    if (settings.Room.y > 0) {
        const auto fitting =
            static_cast<std::size_t>((settings.Room.y + 0.01f) / (fontSize * Font::LineHeight));
        count = std::clamp<std::size_t>(fitting, 1, count);
    }
    if (lines.All.size() <= count)
        return;
    lines.All.resize(count);
    const Font::Glyph ellipsis = FontNamed(settings.Font).Find(U'…');
    Line& last = lines.All.back();
    last = {last.First, last.First, ellipsis.Advance};
    while (last.Next + 1 < text.size() && text[last.Next] != '\n' &&
           (last.Width + advances[last.Next]) * fontSize <= settings.Room.x)
        last.Width += advances[last.Next++];
    glyphs[last.Next].Look = ellipsis;
    advances[last.Next] = ellipsis.Advance;
    glyphs.resize(++last.Next);
    lines.Width = std::ranges::max(lines.All, {}, &Line::Width).Width;
}

void TextLayout::Place(const Lines& lines) {
    const float lineHeight = Font::LineHeight * fontSize;
    textSize = {lines.Width * fontSize, static_cast<float>(lines.All.size()) * lineHeight};
    const Vec2 area = AreaSize();
    const Vec2 share = ShareOf(settings.Align);
    float top = -(area.y - textSize.y) * (1 - share.y);
    for (const Line& line : lines.All) {
        end = {(area.x - line.Width * fontSize) * share.x, top - Font::Baseline * fontSize};
        for (std::size_t i = line.First; i < line.Next; ++i) {
            glyphs[i].Pen = end;
            end.x += advances[i] * fontSize;
        }
        top -= lineHeight;
    }
}

} // namespace engine
