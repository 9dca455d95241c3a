// A text. "[RRGGBB]" colours what follows, "[-]" goes back to the colour before.
//
// A side of Size that is 0 follows the text. With a width the text breaks into lines; with width
// and height, or a width and a number of lines, it is made smaller until it fits.
#pragma once

#include "engine/ui/Widget.h"

#include <memory>
#include <string>

namespace engine {

class TextLayout;

class Label : public Widget {
public:
    Label();
    ~Label() override;

    std::string Text;
    std::string Font = "Text"; // of the theme
    int FontSize = 26;
    float Outline = 0; // its width
    Colour OutlineTint{0, 0, 0, 1};
    Side Align = Side::Centre; // of the text in its area
    int MaxLines = 0;          // 0: as many as it takes
    bool HasTags = true;       // false: brackets are text like any other
    int Caret = -1;            // a line blinks before this letter

    // Right at once, whatever was set a moment ago.
    Vec2 ShownSize() const override;
    Vec2 TextSize() const; // of the letters alone
    void Draw(Brush& brush) const override;

private:
    const TextLayout& Layout() const;
    mutable std::unique_ptr<TextLayout> layout; // of the fields as they were when it was made
};

} // namespace engine
