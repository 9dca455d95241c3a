// A text. "[RRGGBB]" colours what follows, "[-]" goes back to the colour before.
//
// A side of Size that is 0 follows the text. With a width the text breaks into lines; with width
// and height, or a width and a number of lines, it is made smaller until it fits.
//
// In a template, and only there, "@Confirm" is a caption: the game's message of that name, looked up when
// the label is first active, unless code has set another text by then.
#pragma once

#include "engine/ui/Widget.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>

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
    int Caret = -1;            // a line blinks before this character

    // Right at once, whatever was set a moment ago.
    Vec2 ShownSize() const override;
    Vec2 TextSize() const; // of the glyphs alone
    void Draw(Brush& brush) const override;

    const std::string& Caption() const { return caption; } // the message's name; empty for none
    void OnTemplateRead() override;
    void OnCopy(const Component& original) override;
    void OnCreate() override;

private:
    std::string caption;
    const TextLayout& Layout() const;
    mutable std::unique_ptr<TextLayout> layout; // of the fields as they were when it was made
};

// Who knows the captions' texts. Without one they stay as they are written.
void SetCaptionSource(std::function<std::string(std::string_view name)> source);

} // namespace engine
