#include "engine/ui/drawing/Brush.h"

#include "engine/platform/PixelUnits.h"
#include "engine/ui/Theme.h"
#include "engine/ui/text/TextLayout.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <numbers>

namespace engine {

namespace {

Rect Part(const Rect& whole, Vec2 low, Vec2 high) {
    return {whole.Min + whole.Size() * low, whole.Min + whole.Size() * high};
}

// What is left of an area, as shares of it.
std::pair<Vec2, Vec2> Filled(Filling filling) {
    const float share = std::clamp(filling.Share, 0.0f, 1.0f);
    switch (filling.Way) {
    case FillWay::FromRight: return {{1 - share, 0}, {1, 1}};
    case FillWay::FromBottom: return {{0, 0}, {1, share}};
    case FillWay::FromTop: return {{0, 1 - share}, {1, 1}};
    default: return {{0, 0}, {share, 1}};
    }
}

bool IsRound(FillWay way) { return way == FillWay::Clockwise || way == FillWay::CounterClockwise; }

// A piece along one side of an area, and of the picture that it shows.
struct Piece {
    float From, To;
    float UvFrom, UvTo;
};

// The fixed edges and what lies between: stretched, or repeated a whole number of times where the
// picture's middle has a length of its own.
std::vector<Piece> Pieces(float from, float to, float uvFrom, float uvTo, float first, float last,
                          float uvInUnit, float middle) {
    const float length = std::abs(to - from);
    const float shrink = std::min(1.0f, length / std::max(first + last, 1e-6f));
    const float sign = to < from ? -1.0f : 1.0f;
    const float start = from + first * shrink * sign;
    const float end = to - last * shrink * sign;
    const float uvStart = uvFrom + first * uvInUnit;
    const float uvEnd = uvTo - last * uvInUnit;

    std::vector<Piece> pieces{{from, start, uvFrom, uvStart}};
    const int count =
        middle > 0 ? std::max(static_cast<int>(std::lround(std::abs(end - start) / middle)), 1) : 1;
    const auto cut = [&](int number) {
        return start + (end - start) * static_cast<float>(number) / static_cast<float>(count);
    };
    for (int i = 0; i < count; ++i)
        pieces.push_back({cut(i), cut(i + 1), uvStart, uvEnd});
    pieces.push_back({end, to, uvEnd, uvTo});
    return pieces;
}

} // namespace

void Brush::StartFrame(const Theme& theme, float pixelsInUnit) {
    stamps.StartFrame();
    stamps.MakeOneAhead(theme.AllFrames(), pixelsInUnit);
    density = pixelsInUnit;
}

void Brush::SetClip(std::optional<Rect> pixels) {
    Flush();
    clip = pixels;
    screen.SetClip(pixels);
}

Brush::Canvas Brush::Lend() {
    Flush();
    return {screen, plane, clip};
}

void Brush::Enter(const Plane& newPlane, Colour newShade) {
    plane = newPlane;
    shade = newShade;
}

void Brush::Finish() { SetClip(std::nullopt); }

std::uint32_t Brush::Shaded(Colour tint) const {
    return PixelOf({tint.R * shade.R, tint.G * shade.G, tint.B * shade.B, tint.A * shade.A});
}

void Brush::DrawBox(const Rect& area, Colour tint) {
    const Stamp& white = stamps.White();
    UsePage(white.Page);
    AddArea(area, white.Uv, Shaded(tint));
}

void Brush::DrawSprite(const NamedLook& sprite, const Rect& area, Colour tint, Filling filling, Flip flip) {
    if (shade.A * tint.A <= 0)
        return;
    if (sprite.Frame) {
        const Stamp& stamp = stamps.FrameStamp(sprite.Frame, density);
        // Edges end on whole pixels, as the stamp's do.
        const float edge = std::round(sprite.Frame->Edge * density) / density;
        const Vec2 middle = sprite.Frame->Repeats ? sprite.Frame->Size - edge * 2 : Vec2(0);
        DrawLook(
            {stamp.Page, stamp.Uv, {edge, edge, edge, edge}, stamp.Uv.Size() / stamp.Size * density, middle},
            area, Shaded(tint), filling, flip);
    } else if (const Picture* picture = sprite.Picture.get()) {
        DrawLook({picture->Page.get(), picture->Uv, picture->Fixed,
                  picture->Uv.Size() / Vec2(picture->Width, picture->Height)},
                 area, Shaded(tint), filling, flip);
    }
}

void Brush::DrawPicture(const Picture& picture, const Rect& area, Colour tint) {
    const bool isOpaque = picture.IsOpaque && shade.A * tint.A >= 1;
    if (isOpaque)
        Flush();
    DrawLook({picture.Page.get(), picture.Uv, {}, {0, 0}}, area, Shaded(tint), {}, {});
    if (isOpaque)
        Flush(Blend::Solid);
}

void Brush::DrawLook(const Look& look, const Rect& area, std::uint32_t tint, Filling filling, Flip flip) {
    if (!look.Page || filling.Share <= 0)
        return;
    UsePage(look.Page);
    Rect uv = look.Uv;
    if (flip.X)
        std::swap(uv.Min.x, uv.Max.x);
    if (flip.Y)
        std::swap(uv.Min.y, uv.Max.y);
    if (IsRound(filling.Way) && filling.Share < 1) {
        DrawRound({look.Page, uv, {}, {}}, area, tint, filling);
        return;
    }

    const Edges& fixed = look.Fixed;
    const float left = flip.X ? fixed.Right : fixed.Left;
    const float right = flip.X ? fixed.Left : fixed.Right;
    const float top = flip.Y ? fixed.Bottom : fixed.Top;
    const float bottom = flip.Y ? fixed.Top : fixed.Bottom;
    const auto columns =
        Pieces(area.Min.x, area.Max.x, uv.Min.x, uv.Max.x, left, right, look.UvInUnit.x, look.Middle.x);
    const auto rows =
        Pieces(area.Max.y, area.Min.y, uv.Min.y, uv.Max.y, top, bottom, look.UvInUnit.y, look.Middle.y);

    const auto [low, high] = Filled(filling);
    const Rect shown = Part(area, low, high);
    for (const Piece& row : rows) {
        for (const Piece& column : columns) {
            const Rect cell{{column.From, row.To}, {column.To, row.From}};
            const Rect seen{glm::max(cell.Min, shown.Min), glm::min(cell.Max, shown.Max)};
            if (seen.Max.x <= seen.Min.x || seen.Max.y <= seen.Min.y)
                continue;
            const Vec2 from = (seen.Min - cell.Min) / cell.Size();
            const Vec2 to = (seen.Max - cell.Min) / cell.Size();
            const Vec2 lowUv{column.UvFrom, row.UvTo};
            const Vec2 highUv{column.UvTo, row.UvFrom};
            AddArea(seen, {glm::mix(lowUv, highUv, from), glm::mix(lowUv, highUv, to)}, tint);
        }
    }
}

// A slice of the area around its centre, from the top on.
void Brush::DrawRound(const Look& look, const Rect& area, std::uint32_t tint, Filling filling) {
    constexpr float turn = 2 * std::numbers::pi_v<float>;
    const float end = std::clamp(filling.Share, 0.0f, 1.0f) * turn;
    std::vector<Vec2> around{{0.5f, 0.5f}};
    const auto add = [&](float angle) {
        const Vec2 direction{std::sin(angle), std::cos(angle)};
        const Vec2 edge = direction / std::max(std::abs(direction.x), std::abs(direction.y)) * 0.5f;
        around.push_back({0.5f + (filling.Way == FillWay::Clockwise ? edge.x : -edge.x), 0.5f + edge.y});
    };
    add(0);
    for (float corner = turn / 8; corner < end; corner += turn / 4)
        add(corner);
    add(end);
    std::vector<Vec2> places;
    std::vector<Vec2> uvs;
    for (const Vec2 share : around) {
        places.push_back(plane.At(area.Min + area.Size() * share));
        uvs.push_back({glm::mix(look.Uv.Min.x, look.Uv.Max.x, share.x),
                       glm::mix(look.Uv.Max.y, look.Uv.Min.y, share.y)});
    }
    AddShape(places, uvs, tint);
}

void Brush::DrawText(const TextLayout& text, const Rect& area, Colour tint, float outline,
                     Colour outlineTint) {
    if (shade.A * tint.A <= 0)
        return;
    const Vec2 corner{area.Min.x, area.Max.y};
    if (outline > 0) {
        outlineTint.A *= tint.A;
        DrawGlyphs(text, corner, outlineTint, outlineTint, outline);
    }
    DrawGlyphs(text, corner, std::nullopt, tint, 0);
}

void Brush::DrawGlyphs(const TextLayout& text, Vec2 corner, std::optional<Colour> onlyTint, Colour tint,
                       float outline) {
    const float scale = std::max(glm::length(plane.Right), glm::length(plane.Up));
    const int halfPixelsInEm = static_cast<int>(std::lround(text.FontSize() * scale * 2));
    if (halfPixelsInEm < 4)
        return;
    const int outlineQuarters = static_cast<int>(std::ceil(outline * scale * 4));
    const bool isSharp = plane.IsLevel() && std::abs(plane.Right.x - plane.Up.y) < 1e-3f * scale;
    const float unitsInPixel = text.FontSize() * 2 / static_cast<float>(halfPixelsInEm);
    const float reach = (text.FontSize() * 2 + outline) * scale; // of any glyph, from its pen

    for (const PlacedGlyph& glyph : text.Glyphs()) {
        Colour own = tint;
        if (glyph.Tint && !onlyTint)
            own = {glyph.Tint->R, glyph.Tint->G, glyph.Tint->B, tint.A};
        const Vec2 pen = corner + glyph.Pen;
        if (!glyph.Look.Face) {
            const float width = glyph.Look.Advance * text.FontSize();
            if (width > 0 && outline == 0)
                DrawBox({pen + Vec2(width * 0.1f, 0), pen + Vec2(width * 0.9f, text.FontSize() * 0.7f)}, own);
            continue;
        }
        const Vec2 place = plane.At(pen);
        if (clip && !Rect{clip->Min - reach, clip->Max + reach}.Contains(place))
            continue;
        const int penPlace = isSharp ? static_cast<int>((place.x - std::floor(place.x)) * penPlaces) : 0;
        const Stamp& stamp =
            stamps.Glyph({glyph.Look.Face, glyph.Look.Index, halfPixelsInEm, penPlace, outlineQuarters});
        if (!stamp.Page)
            continue;
        UsePage(stamp.Page);
        if (isSharp) {
            const Vec2 low = Vec2(std::floor(place.x), std::round(place.y)) + stamp.Offset;
            const Vec2 high = low + stamp.Size;
            const Vec2 places[] = {{low.x, high.y}, high, {high.x, low.y}, low};
            const Vec2 uvs[] = {stamp.Uv.Min,
                                {stamp.Uv.Max.x, stamp.Uv.Min.y},
                                stamp.Uv.Max,
                                {stamp.Uv.Min.x, stamp.Uv.Max.y}};
            AddShape(places, uvs, Shaded(own));
        } else {
            const Vec2 low = pen + stamp.Offset * unitsInPixel;
            AddArea({low, low + stamp.Size * unitsInPixel},
                    {{stamp.Uv.Min.x, stamp.Uv.Max.y}, {stamp.Uv.Max.x, stamp.Uv.Min.y}}, Shaded(own));
        }
    }
}

void Brush::UsePage(const Surface* newPage) {
    if (newPage == page)
        return;
    Flush();
    page = newPage;
}

// Min of both is the lower left corner.
void Brush::AddArea(const Rect& area, const Rect& uv, std::uint32_t tint) {
    std::array<Vec2, 4> places{plane.At({area.Min.x, area.Max.y}), plane.At(area.Max),
                               plane.At({area.Max.x, area.Min.y}), plane.At(area.Min)};
    if (plane.IsLevel())
        for (Vec2& place : places)
            place = OnWholePixel(place);
    const Vec2 uvs[] = {{uv.Min.x, uv.Max.y}, uv.Max, {uv.Max.x, uv.Min.y}, uv.Min};
    AddShape(places, uvs, tint);
}

void Brush::AddShape(std::span<const Vec2> places, std::span<const Vec2> uvs, std::uint32_t tint) {
    const int first = static_cast<int>(corners.size());
    for (std::size_t i = 0; i < places.size(); ++i)
        corners.push_back({places[i], uvs[i], tint});
    for (int i = 2; i < static_cast<int>(places.size()); ++i)
        triangles.insert(triangles.end(), {first, first + i - 1, first + i});
}

void Brush::Flush(Blend blend) {
    if (!triangles.empty())
        screen.Draw(page, corners, triangles, blend);
    corners.clear();
    triangles.clear();
}

} // namespace engine
