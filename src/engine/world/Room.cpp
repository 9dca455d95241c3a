#include "engine/world/Room.h"

#include "engine/core/Bindable.h"
#include "engine/world/Painter.h"
#include "engine/world/World.h"

#include <cmath>

namespace engine {

BINDABLE(Room, Renderer, Size, Floor, Walls, Ceiling, Panels, PanelHeight, Beams, BeamWidth, PixelsInUnit,
         Light);
BINDABLE(Lamp, Component, Tint, Range, Strength);

namespace {

constexpr float cellSide = 1; // units; smaller ones bend pictures and light more smoothly

// A rectangle in the space of a room, seen from the side that its normal points to.
struct Side {
    Vec3 Corner;
    Vec3 Along;
    Vec3 Up;
    Vec3 Normal() const { return glm::cross(Up, Along); }
    Vec3 Middle() const { return Corner + (Along + Up) * 0.5f; }
};

Colour Dimmed(Colour colour, float share) {
    return {colour.R * share, colour.G * share, colour.B * share, colour.A};
}

class SidePainter {
public:
    SidePainter(Painter& painter, const Room& room) : painter(painter), room(room) {}

    void Paint(const Side& side, const std::shared_ptr<const Picture>& picture, PaintLayer layer,
               float dimming) {
        if (!picture)
            return;
        const Vec2 length(glm::length(side.Along), glm::length(side.Up));
        const Vec2 tile = Vec2(picture->Width, picture->Height) / room.PixelsInUnit;
        for (float y = 0; y < length.y; y += tile.y)
            for (float x = 0; x < length.x; x += tile.x)
                PaintTile(side, length, {{x, y}, glm::min(Vec2(x, y) + tile, length)}, tile, *picture, layer,
                          dimming);
    }

private:
    void PaintTile(const Side& side, Vec2 length, const Rect& part, Vec2 tile, const Picture& picture,
                   PaintLayer layer, float dimming) {
        const glm::ivec2 cells(glm::ceil(part.Size() / cellSide));
        corners.clear();
        for (int row = 0; row <= cells.y; ++row) {
            for (int column = 0; column <= cells.x; ++column) {
                // Exactly its ends at both ends, or gaps open between two tiles.
                const Vec2 inPart = Vec2(column, row) / Vec2(cells);
                const Vec2 at = part.Min * (1.0f - inPart) + part.Max * inPart;
                const Vec2 inTile = part.Size() * inPart;
                const Vec3 world = room.Owner().ToWorld(side.Corner + side.Along * (at.x / length.x) +
                                                        side.Up * (at.y / length.y));
                const Vec2 share(inTile.x / tile.x, 1 - inTile.y / tile.y);
                const float fromEdge = std::min({at.x, at.y, length.x - at.x, length.y - at.y});
                const float corner = 1 - dimming * std::exp(-fromEdge * 1.5f);
                corners.push_back({world, picture.Uv.Min + share * picture.Uv.Size(),
                                   Dimmed(LightAt(world, &room), corner)});
            }
        }
        painter.AddCells({.Layer = layer, .At = room.Owner().Position(), .Page = picture.Page.get()}, corners,
                         cells.x);
    }

    Painter& painter;
    const Room& room;
    std::vector<PieceCorner> corners;
};

Side Lower(Side side, float height) {
    side.Up = Normalised(side.Up) * height;
    return side;
}

} // namespace

bool Room::Contains(Vec3 world) const {
    const Vec3 local = Owner().ToLocal(world);
    constexpr float slack = 0.01f; // feet stand on the floor
    return std::abs(local.x) <= Size.x / 2 && std::abs(local.z) <= Size.z / 2 && local.y >= -slack &&
           local.y < Size.y;
}

Rect Room::Opening(const Painter& painter) const {
    const float depth = Size.z / 2;
    const float eye = Owner().ToLocal(painter.View().Eye()).z;
    constexpr float farAway = 1e6f; // pixels
    if (Contains(painter.View().Eye()))
        return {Vec2(-farAway), Vec2(farAway)};
    Rect box{Vec2(farAway), Vec2(-farAway)};
    // The side towards the eye; whoever looks in from above sees from one end to the other.
    for (const float z : {eye > depth ? depth : -depth, eye < -depth ? -depth : depth}) {
        for (const Vec2 corner : {Vec2(-1, 0), Vec2(1, 0), Vec2(1, 1), Vec2(-1, 1)}) {
            const Vec2 seen =
                painter.ToScreen(Owner().ToWorld({corner.x * Size.x / 2, corner.y * Size.y, z}));
            box = {glm::min(box.Min, seen), glm::max(box.Max, seen)};
        }
    }
    if (!Ceiling)
        box.Max.y = farAway;
    return box;
}

void Room::Paint(Painter& painter) const {
    if (!painter.View().Sees(Owner().ToWorld({0, Size.y / 2, 0}), glm::length(Size) / 2 + BeamWidth))
        return;
    const float w = Size.x, h = Size.y, d = Size.z;
    const Side floor{{-w / 2, 0, -d / 2}, {w, 0, 0}, {0, 0, d}};
    const Side ceiling{{-w / 2, h, d / 2}, {w, 0, 0}, {0, 0, -d}};
    const Side walls[] = {{{-w / 2, 0, d / 2}, {w, 0, 0}, {0, h, 0}},
                          {{w / 2, 0, -d / 2}, {-w, 0, 0}, {0, h, 0}},
                          {{-w / 2, 0, -d / 2}, {0, 0, d}, {0, h, 0}},
                          {{w / 2, 0, d / 2}, {0, 0, -d}, {0, h, 0}}};
    const Vec3 eye = Owner().ToLocal(painter.View().Eye());
    const auto isSeen = [&](const Side& side) { return glm::dot(side.Normal(), eye - side.Middle()) > 0; };

    SidePainter sides(painter, *this);
    if (isSeen(floor))
        sides.Paint(floor, Floor, PaintLayer::Walls, 0.35f);
    if (isSeen(ceiling))
        sides.Paint(ceiling, Ceiling, PaintLayer::Walls, 0.5f);
    for (const Side& wall : walls) {
        if (!isSeen(wall))
            continue;
        sides.Paint(wall, Walls, PaintLayer::Walls, 0.45f);
        sides.Paint(Lower(wall, PanelHeight), Panels, PaintLayer::Walls, 0.3f);
    }

    // The cut edge of the house: posts at both sides, a floor's thickness below and above.
    const float front = eye.z < 0 ? -d / 2 : d / 2;
    const float b = BeamWidth;
    for (const Side& beam :
         {Side{{-w / 2 - b, 0, front}, {0, h, 0}, {b, 0, 0}}, Side{{w / 2, 0, front}, {0, h, 0}, {b, 0, 0}},
          Side{{-w / 2 - b, -b, front}, {w + 2 * b, 0, 0}, {0, b, 0}},
          Side{{-w / 2 - b, h, front}, {w + 2 * b, 0, 0}, {0, b, 0}}})
        sides.Paint(beam, Beams, PaintLayer::Front, 0);
}

void Room::OnEnable() {
    Renderer::OnEnable();
    World().Rooms.Add(*this);
}

void Room::OnDisable() {
    World().Rooms.Remove(*this);
    Renderer::OnDisable();
}

void Lamp::OnEnable() { World().Lamps.Add(*this); }

void Lamp::OnDisable() { World().Lamps.Remove(*this); }

Ref<Room> RoomAt(Vec3 world) {
    for (Room* const room : World().Rooms)
        if (room->Contains(world))
            return room;
    return {};
}

Colour LightAt(Vec3 world, const Room* room) {
    if (!room)
        return {};
    Colour light = room->Light;
    for (const Lamp* const lamp : World().Lamps) {
        const Vec3 place = lamp->Owner().Position();
        const float share = 1 - glm::length(place - world) / lamp->Range;
        if (share <= 0 || !room->Contains(place))
            continue;
        const float strength = share * share * lamp->Strength;
        light.R += lamp->Tint.R * strength;
        light.G += lamp->Tint.G * strength;
        light.B += lamp->Tint.B * strength;
    }
    // Too much light keeps its colour.
    const float most = std::max({light.R, light.G, light.B, 1.0f});
    return {light.R / most, light.G / most, light.B / most, light.A};
}

} // namespace engine
