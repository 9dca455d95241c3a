/*
 * Shows a text through a TextLayout that is made when first needed and kept while the fields stay
 * the same. A caption's name is taken from the text at template reading, carried along by copies
 * and turned into the real text at creation.
 */
#include "engine/ui/Label.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/ui/Theme.h"
#include "engine/ui/drawing/Brush.h"
#include "engine/ui/text/TextLayout.h"

#include <cmath>

namespace engine {

BINDABLE(Label, Widget, Text, Font, FontSize, Outline, OutlineTint, Align, MaxLines, HasTags, Caret);

Label::Label() { Size = {0, 0}; }
Label::~Label() = default;

static std::function<std::string(std::string_view)> captionSource;

void SetCaptionSource(std::function<std::string(std::string_view name)> source) {
    captionSource = std::move(source);
}

void Label::OnTemplateRead() {
    if (Text.starts_with('@'))
        caption = Text.substr(1);
}

void Label::OnCopy(const Component& original) {
    Widget::OnCopy(original);
    // The name is not among the bindable fields, so copying those does not bring it along.
    caption = static_cast<const Label&>(original).caption;
}

void Label::OnCreate() {
    Widget::OnCreate();
    if (captionSource && !caption.empty() && Text == '@' + caption)
        Text = captionSource(caption);
}

const TextLayout& Label::Layout() const {
    // A field that affects the layout must be in both lists, or changing it would leave the old
    // layout in use.
    if (!layout || !layout->IsFor(Text, HasTags, Font, FontSize, Size, Align, MaxLines))
        layout =
            std::make_unique<TextLayout>(TextSettings{Text, HasTags, Font, FontSize, Size, Align, MaxLines});
    return *layout;
}

Vec2 Label::ShownSize() const { return Layout().AreaSize(); }

Vec2 Label::TextSize() const { return Layout().TextSize(); }

void Label::Draw(Brush& brush) const {
    const TextLayout& text = Layout();
    const Rect area = Area();
    brush.DrawText(text, area, CurrentTheme()->TextColourFor(Tint), Outline, OutlineTint);
    // The caret shows in the first half of each second.
    if (Caret < 0 || std::fmod(Time().RealNow(), 1.0) > 0.5)
        return;
    const auto character = static_cast<std::size_t>(Caret);
    // A caret behind the last glyph stands at the text's end.
    const Vec2 pen = Vec2(area.Min.x, area.Max.y) +
                     (character < text.Glyphs().size() ? text.Glyphs()[character].Pen : text.End());
    // At a font size of 20 the bar reaches from 4 below the pen to 17 above it.
    brush.DrawBox({pen + Vec2(0, -0.2f) * text.FontSize(), pen + Vec2(2, 0.85f * text.FontSize())}, Tint);
}

} // namespace engine
