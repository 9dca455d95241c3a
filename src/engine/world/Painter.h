// Collects what one camera sees and draws it from the back to the front.
//
// There is no depth for each pixel: a piece is drawn whole, by the layer it belongs to and its
// distance. Large surfaces come in small cells, which also keeps their pictures in perspective.
#pragma once

#include "engine/platform/Screen.h"
#include "engine/world/View.h"

#include <optional>
#include <vector>

namespace engine {

enum class PaintLayer {
    Walls,    // rooms, floors and all that lies flat against them
    Ground,   // shadows and marks on the floor
    Standing, // figures, props and sparks, by their distance
    Front,    // the cut edges of rooms
};

struct Piece {
    PaintLayer Layer = PaintLayer::Standing;
    Vec3 At{0, 0, 0}; // its distance counts
    const Surface* Page = nullptr;
    engine::Blend Blend = engine::Blend::Mix;
    std::optional<Rect> Clip; // pixels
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
    Vec2 ToScreen(Vec3 world) const { return Vec2(view.ToViewport(world)) * size; }

    // Four corners in a ring.
    void AddQuad(const Piece& piece, const PieceCorner (&corners)[4]);
    // Rows of columns + 1 corners each. Cells that reach behind the eye are left out.
    void AddCells(const Piece& piece, std::span<const PieceCorner> corners, int columns);

    void Draw(Screen& screen);

private:
    struct Collected {
        Piece What;
        float Distance;
        int First; // of its triangles' corners
        int End;
    };

    void AddTriangle(int a, int b, int c);

    engine::View view;
    Vec2 size;
    std::vector<Collected> pieces;
    std::vector<Vertex> vertices;
    std::vector<float> distances; // of each vertex
    std::vector<int> triangles;
    std::vector<Vertex> batchVertices;
    std::vector<int> batchTriangles;
};

} // namespace engine
