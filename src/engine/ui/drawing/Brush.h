// Draws widgets as textured triangles: as few calls as their pages, clips and order allow.
//
// Each widget is drawn in its own flat space, in units, with y up. Where that space lies level on
// the screen, edges and letters are put on whole pixels, which keeps them sharp.
#pragma once

#include "engine/ui/Widget.h"
#include "engine/ui/drawing/Stamps.h"

#include <optional>

namespace engine {

class Picture;
class TextLayout;

// Where a flat space lies on the screen, in pixels.
struct Plane {
    Vec2 Right{1, 0}; // one unit
    Vec2 Up{0, 1};
    Vec2 Origin{0, 0};

    Vec2 At(Vec2 point) const { return Origin + Right * point.x + Up * point.y; }
    bool IsLevel() const { return Right.y == 0 && Up.x == 0 && Right.x > 0 && Up.y > 0; }
};

// The share of a sprite that is shown, from 0 to 1, and how it grows.
struct Filling {
    float Share = 1;
    FillWay Way = FillWay::FromLeft;
};

class Brush {
public:
    explicit Brush(Screen& screen) : screen(screen), stamps(screen) {}

    void StartFrame(float pixelsInUnit);
    void SetClip(std::optional<Rect> pixels);
    // What is drawn from now on lies there, in colours multiplied by this one.
    void Enter(const Plane& plane, Colour shade);
    void Finish();

    // --- Shapes in the widget's space
    void DrawBox(const Rect& area, Colour tint);
    // By its name in the theme or the art mapping; nothing for any other.
    void DrawSprite(const std::string& name, const Rect& area, Colour tint, Filling filling = {}, bool flipX = false,
                    bool flipY = false);
    void DrawPicture(const Picture& picture, const Rect& area, Colour tint);
    void DrawText(const TextLayout& text, const Rect& area, Colour tint, float outline, Colour outlineTint);

private:
    // A picture on a page and its edges, which keep their size.
    struct Look {
        const Surface* Page = nullptr;
        Rect Uv;
        Rect UvEdges; // widths: left and top, right and bottom
        Rect Edges;   // the same in units
    };

    Look LookOf(const Picture& picture) const;
    Look FrameLook(const std::string& name, const Frame& frame);
    void DrawLook(const Look& look, const Rect& area, Colour tint, Filling filling, bool flipX, bool flipY);
    void DrawRadial(const Look& look, const Rect& area, std::uint32_t tint, Filling filling);
    void DrawLetters(const TextLayout& text, Vec2 corner, Colour tint, bool ownTints, float outline);
    void AddQuad(const Surface* page, const std::array<Vec2, 4>& places, const Rect& uv, std::uint32_t tint);
    void AddTriangle(int a, int b, int c);
    void UsePage(const Surface* page);
    void Flush();
    Vec2 Settled(Vec2 place) const; // on a whole pixel, where the plane is level
    std::uint32_t Shaded(Colour tint) const;

    Screen& screen;
    Stamps stamps;
    float density = 1;
    Plane plane;
    Colour shade;
    const Surface* page = nullptr;
    std::vector<Vertex> corners;
    std::vector<int> triangles;
};

} // namespace engine
