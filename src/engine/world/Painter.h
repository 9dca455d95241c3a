// Collects what one camera sees and draws it from the back to the front.
//
// There is no depth for each pixel: a piece is drawn whole, by the layer it belongs to and its
// distance. Large surfaces come in small cells, which also keeps their pictures in perspective.
#pragma once

#include "engine/platform/Screen.h"
#include "engine/records/Enum.h"
#include "engine/world/View.h"

#include <optional>
#include <vector>

namespace engine {

// The first three are expected to stand still.
NAMED_ENUM(PaintLayer,
           Far,      // sky and land, drawn only where no room and nothing opaque hides them
           Walls,    // of rooms, with their floors
           Fittings, // what nobody can get behind: rugs, windows, furniture along the walls
           Ground,   // shadows and marks on the floor
           Standing, // figures, props and sparks, by their distance
           Front);   // before all these

struct Piece {
    PaintLayer Layer = PaintLayer::Standing;
    Vec3 At{0, 0, 0}; // its distance counts
    const Surface* Page = nullptr;
    engine::Blend Blend = engine::Blend::Mix; // Solid: it is opaque
    std::optional<Rect> Clip;                 // pixels
};

struct PieceCorner {
    Vec3 Place{0, 0, 0};
    Vec2 Uv{0, 0};
    Colour Tint;
};

class Painter {
public:
    Painter(const View& view, Vec2 size) : view(view), size(size) {}

    const engine::View& View() const { return view; }
    Vec2 Size() const { return size; }
    Vec2 ToScreen(Vec3 world) const { return Vec2(view.ToViewport(world)) * size; }

    // Four corners in a ring.
    void AddQuad(const Piece& piece, const PieceCorner (&corners)[4]);
    // Rows of columns + 1 corners each. Cells that reach behind the eye are left out.
    void AddCells(const Piece& piece, std::span<const PieceCorner> corners, int columns);

    // Walls will fill these pixels.
    void Cover(const Rect& pixels) { covered.push_back(pixels); }

    // Once all is added: the layers that stand still, and the others; both within the clip.
    void DrawStill(Screen& screen, const std::optional<Rect>& clip = {});
    void DrawMoving(Screen& screen, const std::optional<Rect>& clip = {});
    // The same as long as DrawStill would draw the same.
    std::uint64_t DigestOfStill() const;

private:
    struct Collected {
        Piece What;
        float Distance;
        int First; // of its triangles' corners
        int End;
    };

    void AddTriangle(int a, int b, int c);
    // In the order of drawing, both layers included.
    std::span<const Collected> Sorted(PaintLayer first, PaintLayer last);
    // Of a piece that is a level rectangle on the screen.
    std::optional<Rect> FilledBy(const Collected& piece) const;
    void DrawFar(Screen& screen, const Rect& clip);
    void Draw(Screen& screen, std::span<const Collected> some, const std::optional<Rect>& clip);

    engine::View view;
    Vec2 size;
    std::vector<Collected> pieces;
    bool isSorted = false;
    std::vector<Rect> covered;
    std::vector<Vertex> vertices;
    std::vector<float> distances; // of each vertex
    std::vector<int> triangles;
    std::vector<Vertex> batchVertices;
    std::vector<int> batchTriangles;
};

} // namespace engine
