#include "engine/ui/drawing/Stamps.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {

namespace {

constexpr int gap = 1; // so that filtering never reaches a neighbour

Image White(const GlyphPicture& glyph) {
    Image image{glyph.Width, glyph.Height, std::vector<std::uint32_t>(glyph.Coverage.size())};
    std::ranges::transform(glyph.Coverage, image.Pixels.begin(),
                           [](std::uint32_t coverage) { return 0x00FFFFFF | coverage << 24; });
    return image;
}

} // namespace

std::size_t GlyphKey::Hash::operator()(const GlyphKey& key) const noexcept {
    std::size_t hash = std::hash<const Typeface*>()(key.Face);
    for (const int part :
         {static_cast<int>(key.Index), key.HalfPixelsInEm, key.PenPlace, key.OutlineQuarters})
        hash = hash * 1021 + static_cast<std::size_t>(part);
    return hash;
}

void Stamps::StartFrame() {
    if (pages.size() <= mostPages)
        return;
    pages.clear();
    wideGlyphs.clear();
    glyphs.clear();
    frames.clear();
    framesAhead = 0;
    white = {};
    shelves.clear();
    pageFilled = pageSide;
}

void Stamps::MakeOneAhead(std::span<const std::shared_ptr<const Frame>> all, float pixelsInUnit) {
    // Not while the window is being dragged to another size.
    if (std::exchange(densityAhead, pixelsInUnit) != pixelsInUnit)
        framesAhead = 0;
    else if (framesAhead < all.size())
        FrameStamp(all[framesAhead++], pixelsInUnit);
}

const GlyphPicture& Stamps::WideGlyph(const GlyphKey& key) {
    const auto [known, isNew] = wideGlyphs.try_emplace({key.Face, key.Index, key.HalfPixelsInEm});
    if (isNew)
        known->second = key.Face->DrawWide(key.Index, static_cast<float>(key.HalfPixelsInEm) / 2);
    return known->second;
}

const Stamp& Stamps::Glyph(const GlyphKey& key) {
    const auto [known, isNew] = glyphs.try_emplace(key);
    if (isNew) {
        const GlyphPicture glyph =
            Outlined(AtPenPlace(WideGlyph(key), key.PenPlace), static_cast<float>(key.OutlineQuarters) / 4);
        known->second = Place(engine::White(glyph));
        known->second.Offset = {glyph.Left, glyph.Top - glyph.Height};
    }
    return known->second;
}

const Stamp& Stamps::FrameStamp(const std::shared_ptr<const Frame>& frame, float pixelsInUnit) {
    const auto [known, isNew] =
        frames.try_emplace({frame, static_cast<int>(std::lround(pixelsInUnit * 256))});
    if (isNew)
        known->second = Place(DrawFrame(*frame, pixelsInUnit));
    return known->second;
}

const Stamp& Stamps::White() {
    if (!white.Page) {
        white = Place({3, 3, std::vector<std::uint32_t>(9, 0xFFFFFFFF)});
        white.Uv = {white.Uv.Centre(), white.Uv.Centre()};
    }
    return white;
}

Stamp Stamps::Place(const Image& image) {
    const int width = image.Width + gap * 2;
    const int height = image.Height + gap * 2;
    if (image.IsEmpty() || width > pageSide || height > pageSide)
        return {};
    Shelf& shelf = ShelfFor(width, height);
    const int left = shelf.Filled + gap;
    const int top = shelf.Top + gap;
    shelf.Filled += width;
    screen.Update(*shelf.Page, image, left, top);
    const float side = pageSide;
    return {shelf.Page,
            {Vec2(left, top) / side, Vec2(left + image.Width, top + image.Height) / side},
            {image.Width, image.Height},
            {0, 0}};
}

Stamps::Shelf& Stamps::ShelfFor(int width, int height) {
    for (Shelf& shelf : shelves)
        if (shelf.Filled + width <= pageSide && height <= shelf.Height && shelf.Height <= height * 5 / 4 + 4)
            return shelf;
    const int shelfHeight = std::min(height + height / 8, pageSide);
    if (pageFilled + shelfHeight > pageSide) {
        pages.push_back(screen.Upload({pageSide, pageSide, {}}));
        pageFilled = 0;
    }
    shelves.push_back({pages.back().get(), pageFilled, shelfHeight, 0});
    pageFilled += shelfHeight;
    return shelves.back();
}

} // namespace engine
