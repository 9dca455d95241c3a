#include "engine/world/Painter.h"

#include "engine/platform/PixelUnits.h"

#include <algorithm>

namespace engine {

void Painter::AddQuad(const Piece& piece, const PieceCorner (&ring)[4]) {
    const PieceCorner cell[] = {ring[0], ring[1], ring[3], ring[2]};
    AddCells(piece, cell, 1);
}

void Painter::AddCells(const Piece& piece, std::span<const PieceCorner> corners, int columns) {
    const int start = static_cast<int>(vertices.size());
    const int first = static_cast<int>(triangles.size());
    for (const PieceCorner& corner : corners) {
        const Vec3 seen = view.ToViewport(corner.Place);
        vertices.push_back({Vec2(seen) * size, corner.Uv, PixelOf(corner.Tint)});
        distances.push_back(seen.z);
    }
    const int width = columns + 1;
    const int rows = static_cast<int>(corners.size()) / width - 1;
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const int corner = start + row * width + column;
            AddTriangle(corner, corner + 1, corner + width + 1);
            AddTriangle(corner, corner + width + 1, corner + width);
        }
    }
    if (static_cast<int>(triangles.size()) > first)
        pieces.push_back({piece, glm::dot(piece.At - view.Eye(), view.Forward()), first,
                          static_cast<int>(triangles.size())});
}

void Painter::AddTriangle(int a, int b, int c) {
    if (std::min({distances[a], distances[b], distances[c]}) < view.Near())
        return;
    const auto [left, right] =
        std::minmax({vertices[a].Position.x, vertices[b].Position.x, vertices[c].Position.x});
    const auto [low, high] =
        std::minmax({vertices[a].Position.y, vertices[b].Position.y, vertices[c].Position.y});
    if (right < 0 || left > size.x || high < 0 || low > size.y)
        return;
    triangles.insert(triangles.end(), {a, b, c});
}

void Painter::Draw(Screen& screen) {
    std::ranges::stable_sort(pieces, [](const Collected& a, const Collected& b) {
        return a.What.Layer != b.What.Layer ? a.What.Layer < b.What.Layer : a.Distance > b.Distance;
    });
    const auto goTogether = [](const Piece& a, const Piece& b) {
        return a.Page == b.Page && a.Blend == b.Blend && a.Clip.has_value() == b.Clip.has_value() &&
               (!a.Clip || (a.Clip->Min == b.Clip->Min && a.Clip->Max == b.Clip->Max));
    };
    for (std::size_t i = 0; i < pieces.size();) {
        const Piece& look = pieces[i].What;
        batchVertices.clear();
        batchTriangles.clear();
        for (; i < pieces.size() && goTogether(pieces[i].What, look); ++i) {
            for (int corner = pieces[i].First; corner < pieces[i].End; ++corner) {
                batchTriangles.push_back(static_cast<int>(batchVertices.size()));
                batchVertices.push_back(vertices[triangles[corner]]);
            }
        }
        screen.SetClip(look.Clip);
        screen.Draw(look.Page, batchVertices, batchTriangles, look.Blend);
    }
    screen.SetClip(std::nullopt);
}

} // namespace engine
