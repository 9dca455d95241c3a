// Where each character of a label stands. Measures are in units of the interface.
#pragma once

#include "engine/ui/Widget.h"
#include "engine/ui/text/Font.h"

#include <optional>
#include <string>

namespace engine {

// No text is smaller. One that does not fit even then is cut, and ends in an ellipsis.
constexpr int leastFontSize = 18;

struct TextSettings {
    std::string Text;
    bool HasTags = true; // "[RRGGBB]" and "[-]" are colours, not text
    std::string Font;
    int FontSize = 0;
    Vec2 Room{0, 0}; // a side of 0 follows the text
    Side Align = Side::Centre;
    int MaxLines = 0;
};

struct PlacedGlyph {
    Font::Glyph Look;
    Vec2 Pen;                   // on the baseline, from the upper left corner of the area, y up
    std::optional<Colour> Tint; // where the text itself gives one
};

class TextLayout {
public:
    explicit TextLayout(TextSettings settings);

    // Whether these settings would still give the same.
    bool IsFor(const std::string& text, bool hasTags, const std::string& font, int fontSize, Vec2 room,
               Side align, int maxLines) const;

    Vec2 AreaSize() const; // the room, or the text's own size where that has no bound
    Vec2 TextSize() const { return textSize; }
    float FontSize() const { return fontSize; } // smaller than asked where the text would not fit
    // One for each character that is shown, blanks and line ends included.
    const std::vector<PlacedGlyph>& Glyphs() const { return glyphs; }
    // Where the next character would go.
    Vec2 End() const { return end; }

private:
    struct Line {
        std::size_t First, Next;
        float Width; // in ems
    };
    struct Lines {
        std::vector<Line> All;
        float Width = 0;
        bool CutsWords = false;
    };

    void ReadText();
    Lines Break(float roomInEms);
    bool Fits(const Lines& lines, float size) const;
    void Balance(Lines& lines);
    void Cut(Lines& lines);
    void Place(const Lines& lines);

    TextSettings settings;
    int edition = 0;
    float fontSize = 0;
    Vec2 textSize{0, 0};
    Vec2 end{0, 0};
    std::vector<PlacedGlyph> glyphs;
    std::u32string text;         // without its tags
    std::vector<float> advances; // in ems, kerning included
    std::vector<bool> mayBreak;  // before each character; empty until a line is too long
};

} // namespace engine
