/*
 * Decides which widgets need drawing by going from the front to the back with a list of screen
 * areas that nothing opaque has covered yet. A widget that reaches none of them is dropped; a
 * large opaque one is cut out of them for all that follow. The same walk notes which part of each
 * picture is seen and finds a veil, a half-transparent widget over the whole screen.
 */
#include "engine/ui/drawing/Sight.h"

#include "engine/platform/Rects.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Theme.h"

#include <algorithm>
#include <ranges>

namespace engine {

namespace {

Rect PixelsOf(const ShownWidget& shown, const Rect& area) {
    const Rect bounds = shown.Plane.BoundsOf(area);
    return {OnWholePixel(bounds.Min), OnWholePixel(bounds.Max)};
}

// Others may draw beyond their area: a text, a bar's mark, sparks.
bool StaysInItsArea(const ShownWidget& shown) {
    return shown.Plane.IsLevel() &&
           (dynamic_cast<const PictureWidget*>(shown.Widget) || dynamic_cast<const Sprite*>(shown.Widget));
}

constexpr float leastOfVeil = 0.5f; // of its alpha

// Only these are worth the trouble of hiding parts. A bar across the whole screen cuts nothing into pieces.
bool IsLarge(const ShownWidget& shown, Vec2 screenSize) {
    const Vec2 size = shown.Widget->Size;
    return std::min(size.x, size.y) >= 200 || size.x * shown.Plane.Right.x >= screenSize.x;
}

// Reach only chooses the gaps; they are cut to the clip and may be larger than the widget.
std::vector<Rect> GapsFor(const Rect& reach, const Rect& clip, const std::vector<Rect>& free) {
    std::vector<Rect> gaps;
    for (const Rect& gap : free)
        if (!IsEmpty(Overlap(gap, reach)))
            gaps.push_back(Overlap(gap, clip));
    return gaps;
}

constexpr Rect whole{{0, 0}, {1, 1}};

Rect Around(const Rect& a, const Rect& b) { return {glm::min(a.Min, b.Min), glm::max(a.Max, b.Max)}; }

// In shares of the area, all that lies in its gaps. None: it is not drawn in gaps.
Rect PartWithin(const Rect& area, const std::vector<Rect>& gaps) {
    // Gaps exist only where the widget's area overlaps them, so the division below never meets an
    // empty area. For an area from 100 to 300 and a gap from 150 to 1000, the shares 0.25 to 4.5
    // are cut to 0.25 to 1.
    if (gaps.empty())
        return whole;
    Rect seen = gaps.front();
    for (const Rect& gap : gaps)
        seen = Around(seen, gap);
    return Overlap({(seen.Min - area.Min) / area.Size(), (seen.Max - area.Min) / area.Size()}, whole);
}

Rect OpaqueAreaOf(const Widget& widget) {
    const Sprite* const sprite = dynamic_cast<const Sprite*>(&widget);
    if (!sprite || sprite->Fill < 1)
        return widget.OpaqueArea();
    const auto frame = CurrentTheme()->FrameOf(sprite->Name);
    // A full sprite without a frame in the theme hides nothing.
    return frame ? OpaquePart(*frame, widget.Area()) : Rect();
}

} // namespace

// The list keeps pointers to the widgets of the layers, which must outlive it.
Sight::Sight(const engine::Layers& layers, Vec2 screenSize, const Widget* keptVeil) {
    const std::vector<Rect> screen{{{0, 0}, screenSize}};
    std::vector<Rect> free = screen;
    std::size_t fromVeil = 0;
    for (const ShownWidget& shown : layers.Widgets() | std::views::reverse) {
        const Widget& widget = *shown.Widget;
        const bool isLarge = IsLarge(shown, screenSize);
        const Rect& clip = layers.ClipOf(shown.Place);
        // What may draw outside its area is taken to reach its whole clip, so it is not dropped
        // too early.
        const Rect reach = StaysInItsArea(shown) ? Overlap(clip, PixelsOf(shown, widget.Area())) : clip;
        const bool isSeen =
            std::ranges::any_of(free, [&](const Rect& gap) { return !IsEmpty(Overlap(gap, reach)); });
        const PictureWidget* const view = dynamic_cast<const PictureWidget*>(&widget);
        // The entry is made before hidden widgets are skipped: SeenPartOf then gives an empty part
        // for a hidden picture, and the whole for one that no widget shows.
        Rect* const seenPart = view ? &seenParts[view->Picture.get()] : nullptr;
        if (!isSeen)
            continue;
        const bool isDrawnInGaps = StaysInItsArea(shown) && isLarge;
        widgets.push_back({&shown, isDrawnInGaps ? GapsFor(reach, clip, free) : std::vector<Rect>()});
        if (seenPart) {
            const Rect part = PartWithin(PixelsOf(shown, widget.Area()), widgets.back().Gaps);
            *seenPart = IsEmpty(*seenPart) ? part : Around(*seenPart, part);
        }
        const float alpha = shown.Shade.A * widget.Tint.A;
        if (!isLarge || !shown.Plane.IsLevel() || alpha <= leastOfVeil)
            continue;
        // Nothing is hidden outside the panel's clip, however large the widget is.
        const Rect filled = Overlap(clip, PixelsOf(shown, OpaqueAreaOf(widget)));
        if (alpha >= 1) {
            free = Without(free, filled);
        } else if (!hasVeil && Without(screen, filled).empty()) {
            // Only the frontmost veil counts. What lies behind it starts again with the whole
            // screen, as if nothing stood in front, or with no free area if this veil is the kept
            // one, so that all of it is dropped.
            hasVeil = true;
            fromVeil = widgets.size();
            free = &widget == keptVeil ? std::vector<Rect>() : screen;
        }
    }
    std::ranges::reverse(widgets);
    // After the reversal, the widgets behind the veil come first. Of 10 with the veil fourth from
    // the front, 6 lie behind it, and the veil has index 6.
    if (hasVeil)
        behindVeil = widgets.size() - fromVeil;
    coversScreen = free.empty();
}

Rect Sight::SeenPartOf(const Picture& picture) const {
    const auto shown = seenParts.find(&picture);
    return shown == seenParts.end() ? whole : shown->second;
}

} // namespace engine
