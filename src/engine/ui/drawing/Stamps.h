// What the interface is drawn with: glyphs and the theme's frames, made for the screen's own
// pixels and kept side by side on a few large pages. Glyphs are made when they are first needed; frames
// cost more, and are made ahead of the windows that show them.
#pragma once

#include "engine/platform/Screen.h"
#include "engine/ui/drawing/FrameShapes.h"
#include "engine/ui/text/Typeface.h"

#include <map>
#include <unordered_map>

namespace engine {

struct Stamp {
    const Surface* Page = nullptr; // none: there is nothing to see
    Rect Uv;
    Vec2 Size{0, 0};   // in pixels
    Vec2 Offset{0, 0}; // a glyph's lower left corner from the pen
};

struct GlyphKey {
    const Typeface* Face;
    std::uint32_t Index;
    int HalfPixelsInEm;
    int PenPlace = 0; // between two pixels
    int OutlineQuarters = 0;

    bool operator==(const GlyphKey&) const = default;
    struct Hash {
        std::size_t operator()(const GlyphKey& key) const noexcept;
    };
};

class Stamps {
public:
    explicit Stamps(Screen& screen) : screen(screen) {}

    // Stamps are good until the next call: pages that were filled with what nobody shows any more
    // are given up between two frames.
    void StartFrame();
    // Once a frame: makes the next of these, until it has been through them at this density.
    void MakeOneAhead(std::span<const std::shared_ptr<const Frame>> all, float pixelsInUnit);

    const Stamp& Glyph(const GlyphKey& key);
    const Stamp& FrameStamp(const std::shared_ptr<const Frame>& frame, float pixelsInUnit);
    // For plain areas.
    const Stamp& White();

private:
    // A row of stamps of about the same height.
    struct Shelf {
        Surface* Page;
        int Top, Height;
        int Filled; // from the left
    };

    const GlyphPicture& WideGlyph(const GlyphKey& key);
    Stamp Place(const Image& image);
    Shelf& ShelfFor(int width, int height);

    static constexpr int pageSide = 1024;
    static constexpr std::size_t mostPages = 8;

    Screen& screen;
    std::vector<std::shared_ptr<Surface>> pages;
    std::vector<Shelf> shelves;
    int pageFilled = pageSide; // of the last page, from the top
    std::unordered_map<GlyphKey, GlyphPicture, GlyphKey::Hash> wideGlyphs;
    std::unordered_map<GlyphKey, Stamp, GlyphKey::Hash> glyphs;
    std::map<std::pair<std::shared_ptr<const Frame>, int>, Stamp> frames;
    Stamp white;
    std::size_t framesAhead = 0; // how far that has come, at this density
    float densityAhead = 0;
};

} // namespace engine
