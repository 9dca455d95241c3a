// Draws widgets as textured triangles: as few calls as their pages, clips and order allow.
//
// Each widget is drawn in its own flat space, in units, with y up. Where that space lies level on
// the screen, edges and glyphs are put on whole pixels, which keeps them sharp.
#pragma once

#include "engine/pictures/Picture.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/drawing/NamedLook.h"
#include "engine/ui/drawing/Plane.h"
#include "engine/ui/drawing/Stamps.h"

#include <array>
#include <optional>

namespace engine {

class TextLayout;
class Theme;

// The share of a sprite that is shown, from 0 to 1, and how it grows.
struct Filling {
    float Share = 1;
    FillWay Way = FillWay::FromLeft;
};

struct Flip {
    bool X = false;
    bool Y = false;
};

class Brush {
public:
    explicit Brush(Screen& screen) : screen(screen), stamps(screen) {}

    void StartFrame(const Theme& theme, float pixelsInUnit);
    void SetClip(std::optional<Rect> pixels);
    // What is drawn from now on lies there, in colours multiplied by this one.
    void Enter(const Plane& plane, Colour shade);
    void Finish();

    // --- Shapes in the widget's space
    void DrawBox(const Rect& area, Colour tint);
    void DrawSprite(const NamedLook& sprite, const Rect& area, Colour tint, Filling filling = {},
                    Flip flip = {});
    void DrawPicture(const Picture& picture, const Rect& area, Colour tint);
    void DrawText(const TextLayout& text, const Rect& area, Colour tint, float outline, Colour outlineTint);

    // For a widget that draws on the screen by itself, and leaves the clip as it is.
    struct Canvas {
        engine::Screen& Screen;
        engine::Plane Plane;
        std::optional<Rect> Clip;
    };
    Canvas Lend();

private:
    // A part of a page, with edges that keep their size.
    struct Look {
        const Surface* Page;
        Rect Uv;
        Edges Fixed; // in units
        Vec2 UvInUnit;
        Vec2 Middle{0, 0}; // its size between the edges, where it is repeated and not stretched
    };

    void DrawLook(const Look& look, const Rect& area, std::uint32_t tint, Filling filling, Flip flip);
    void DrawRound(const Look& look, const Rect& area, std::uint32_t tint, Filling filling);
    void DrawGlyphs(const TextLayout& text, Vec2 corner, std::optional<Colour> onlyTint, Colour tint,
                    float outline);
    void UsePage(const Surface* page);
    // Corners in order around the shape, as pixels and places on the page.
    void AddShape(std::span<const Vec2> places, std::span<const Vec2> uvs, std::uint32_t tint);
    void AddArea(const Rect& area, const Rect& uv, std::uint32_t tint);
    void Flush(Blend blend = Blend::Mix);
    std::uint32_t Shaded(Colour tint) const;

    Screen& screen;
    Stamps stamps;
    float density = 1;
    Plane plane;
    Colour shade;
    std::optional<Rect> clip;
    const Surface* page = nullptr;
    std::vector<Vertex> corners;
    std::vector<int> triangles;
};

} // namespace engine
