/*
 * Projects quads and grids to pixels, keeps the triangles that may be seen, and draws them in
 * batches from back to front. AddCells does the projecting, and each piece remembers its range in
 * the shared list of triangle corners. The drawing calls get their layers from Sorted, which sorts
 * once, so everything must be added before the first of them. Far pieces take a way of their own,
 * through DrawFar, which skips what nearer things hide.
 */
#include "engine/world/Painter.h"

#include "engine/platform/PixelUnits.h"
#include "engine/platform/Rects.h"

#include <algorithm>
#include <bit>
#include <utility>

namespace engine {

void Painter::AddQuad(const Piece& piece, const PieceCorner (&ring)[4]) {
    // A ring goes round, while AddCells reads row by row, so the last two corners change places.
    const PieceCorner cell[] = {ring[0], ring[1], ring[3], ring[2]};
    AddCells(piece, cell, 1);
}

void Painter::AddCells(const Piece& piece, std::span<const PieceCorner> corners, int columns) {
    const int start = static_cast<int>(vertices.size());
    const int first = static_cast<int>(triangles.size());
    for (const PieceCorner& corner : corners) {
        const Vec3 seen = view.ToViewport(corner.Place);
        Vec2 place = Vec2(seen) * size;
        // Nobody sees a smaller move, such as a sleeper's breath, and it would have all this drawn again.
        if (piece.Layer > PaintLayer::Fittings)
            place = glm::round(place * 4.0f) / 4.0f;
        vertices.push_back({place, corner.Uv, PixelOf(corner.Tint)});
        distances.push_back(seen.z);
    }
    const int width = columns + 1;
    // Six corners with 2 columns are rows of 3, which makes one row of cells.
    const int rows = static_cast<int>(corners.size()) / width - 1;
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const int corner = start + row * width + column;
            // FilledBy relies on this order: corners 0, 1, 2 and 5 of a single cell go round its
            // edge.
            AddTriangle(corner, corner + 1, corner + width + 1);
            AddTriangle(corner, corner + width + 1, corner + width);
        }
    }
    // The distance is the depth along the view, not the straight line to the eye. A piece that
    // lost all its triangles is not kept.
    if (static_cast<int>(triangles.size()) > first)
        pieces.push_back({piece, glm::dot(piece.At - view.Eye(), view.Forward()), first,
                          static_cast<int>(triangles.size())});
}

void Painter::AddTriangle(int a, int b, int c) {
    // One corner too near drops the whole triangle, as nothing here cuts it at the near plane.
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

std::span<const Painter::Collected> Painter::Sorted(PaintLayer first, PaintLayer last) {
    // Stable, so pieces of equal layer and distance are drawn in the order in which they were
    // added. The binary searches below need this order.
    if (!std::exchange(isSorted, true))
        std::ranges::stable_sort(pieces, [](const Collected& a, const Collected& b) {
            return a.What.Layer != b.What.Layer ? a.What.Layer < b.What.Layer : a.Distance > b.Distance;
        });
    const auto layer = [](const Collected& piece) { return piece.What.Layer; };
    return {std::ranges::lower_bound(pieces, first, {}, layer),
            std::ranges::upper_bound(pieces, last, {}, layer)};
}

std::uint64_t Painter::DigestOfStill() const {
    std::uint64_t digest = 0;
    const auto add = [&](auto value) {
        // Turning the bits before each step makes the order count. It takes only values of eight
        // bytes, hence Min and Max apart and the tint widened. Since Sorted reorders the pieces,
        // compare only digests taken at the same stage, such as before drawing.
        digest = (std::rotl(digest, 29) ^ std::bit_cast<std::uint64_t>(value)) * 0x9E3779B97F4A7C15;
    };
    add(size);
    for (const Collected& piece : pieces) {
        if (piece.What.Layer > PaintLayer::Fittings)
            continue;
        add(piece.What.Page);
        add(piece.What.Clip.value_or(Rect()).Min);
        add(piece.What.Clip.value_or(Rect()).Max);
        for (int corner = piece.First; corner < piece.End; ++corner) {
            const Vertex& vertex = vertices[triangles[corner]];
            add(vertex.Position);
            add(vertex.Uv);
            add(std::uint64_t{vertex.Tint});
        }
    }
    return digest;
}

void Painter::DrawStill(Screen& screen, const std::optional<Rect>& clip) {
    DrawFar(screen, clip.value_or(Rect{{0, 0}, size}));
    Draw(screen, Sorted(PaintLayer::Walls, PaintLayer::Fittings), clip);
}

void Painter::DrawMoving(Screen& screen, const std::optional<Rect>& clip) {
    Draw(screen, Sorted(PaintLayer::Ground, PaintLayer::Front), clip);
}

std::optional<Rect> Painter::FilledBy(const Collected& piece) const {
    // Six corners are two triangles, so a quad that lost one of them hides nothing.
    if (piece.What.Blend != Blend::Solid || piece.What.Clip || piece.End - piece.First != 6)
        return std::nullopt;
    const auto corner = [&](int number) {
        return glm::round(vertices[triangles[piece.First + number]].Position);
    };
    const Vec2 a = corner(0), b = corner(1), c = corner(2), d = corner(5);
    if (a.y != b.y || b.x != c.x || c.y != d.y || d.x != a.x)
        return std::nullopt;
    // One pixel less on each side, so that what lies behind still reaches under the edges: 10 to
    // 50 counts as 11 to 49.
    return Rect{glm::min(a, c) + 1.0f, glm::max(a, c) - 1.0f};
}

void Painter::DrawFar(Screen& screen, const Rect& clip) {
    std::vector<Rect> free{clip};
    for (const Rect& cover : covered)
        free = Without(free, cover);
    const auto far = Sorted(PaintLayer::Far, PaintLayer::Far);
    std::vector<std::vector<Rect>> seenThrough(far.size());
    // The farthest comes first in the list, so this goes backwards, from the nearest, and each
    // piece gets only the gaps that nearer ones leave. The loop after it draws forwards, from the
    // back.
    for (std::size_t i = far.size(); i-- > 0;) {
        seenThrough[i] = free;
        if (const auto filled = FilledBy(far[i]))
            free = Without(free, *filled);
    }
    for (std::size_t i = 0; i < far.size(); ++i)
        for (const Rect& gap : seenThrough[i])
            Draw(screen, far.subspan(i, 1), gap);
    screen.SetClip(std::nullopt);
}

void Painter::Draw(Screen& screen, std::span<const Collected> some, const std::optional<Rect>& clip) {
    const auto goTogether = [](const Piece& a, const Piece& b) {
        return a.Page == b.Page && a.Blend == b.Blend && a.Clip.has_value() == b.Clip.has_value() &&
               (!a.Clip || (a.Clip->Min == b.Clip->Min && a.Clip->Max == b.Clip->Max));
    };
    // Joins only neighbours in the list, since gathering equal pages from farther on would break
    // the order from back to front.
    for (std::size_t i = 0; i < some.size();) {
        const Piece& look = some[i].What;
        batchVertices.clear();
        batchTriangles.clear();
        for (; i < some.size() && goTogether(some[i].What, look); ++i) {
            for (int corner = some[i].First; corner < some[i].End; ++corner) {
                // Each corner gets a vertex of its own, so the indices simply count up.
                batchTriangles.push_back(static_cast<int>(batchVertices.size()));
                batchVertices.push_back(vertices[triangles[corner]]);
            }
        }
        screen.SetClip(clip && look.Clip ? Overlap(*clip, *look.Clip) : clip ? clip : look.Clip);
        screen.Draw(look.Page, batchVertices, batchTriangles, look.Blend);
    }
    screen.SetClip(clip);
}

} // namespace engine
