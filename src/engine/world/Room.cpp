/*
 * Draws rooms as boxes of tiled pictures, and tells other renderers which room holds an object,
 * through which pixels it is seen and how it is lit. Room::Paint describes the sides as
 * rectangles, drops those that face away and passes the rest to SidePainter, which cuts them into
 * tiles and cells and lights each corner through Lighting. Rooms and lamps are looked up in
 * World(), so they count only between OnEnable and OnDisable.
 */
#include "engine/world/Room.h"

#include "engine/core/Bindable.h"
#include "engine/pictures/PictureLoader.h"
#include "engine/world/Painter.h"
#include "engine/world/World.h"

#include <cmath>

namespace engine {

BINDABLE(Room, Renderer, Size, Centre, Taper, Clips, HoldsSiblings, Floor, Walls, SideWalls, Ceiling, Panels,
         PanelHeight, Beams, BeamWidth, PixelsInUnit, Light);
BINDABLE(Lamp, Component, Tint, Range, Strength);

namespace {

constexpr float cellSide = 1.5f; // units; smaller ones bend pictures and light more smoothly

// A rectangle in the space of a room, seen from the side that its normal points to.
struct Side {
    Vec3 Corner;
    Vec3 Along;
    Vec3 Up;
    // The order of the two axes decides from which side a rectangle is seen: the floor, with Along
    // on x and Up on z, points upwards into the room. The length is not 1, as only the sign of a
    // product with it is used.
    Vec3 Normal() const { return glm::cross(Up, Along); }
    Vec3 Middle() const { return Corner + (Along + Up) * 0.5f; }
};

Colour Dimmed(Colour colour, float share) {
    return {colour.R * share, colour.G * share, colour.B * share, colour.A};
}

// The lamps of one room.
class Lighting {
public:
    // Picks the lamps once for many calls of At. A lamp outside the room adds nothing, however
    // near it is, so light does not pass through walls.
    explicit Lighting(const Room& room) : unlit(room.Light) {
        for (const Lamp* const lamp : World().Lamps)
            if (room.Contains(lamp->Owner().Position()))
                lamps.push_back(lamp);
    }

    Colour At(Vec3 world) const {
        Colour light = unlit;
        for (const Lamp* const lamp : lamps) {
            const float share =
                std::max(1 - glm::length(lamp->Owner().Position() - world) / lamp->Range, 0.0f);
            // Squaring lets the light fade out gently towards Range: with Range 6, Strength 0.6
            // and a distance of 3, the share is 0.5 and the strength 0.15.
            const float strength = share * share * lamp->Strength;
            light.R += lamp->Tint.R * strength;
            light.G += lamp->Tint.G * strength;
            light.B += lamp->Tint.B * strength;
        }
        // Too much light keeps its colour.
        const float most = std::max({light.R, light.G, light.B, 1.0f});
        // Divides all three by the largest, so (2, 1, 0.5) becomes (1, 0.5, 0.25). As most is at
        // least 1, dim light is not raised.
        return {light.R / most, light.G / most, light.B / most, light.A};
    }

private:
    Colour unlit;
    std::vector<const Lamp*> lamps;
};

class SidePainter {
public:
    SidePainter(Painter& painter, const Room& room) : painter(painter), room(room), lighting(room) {}

    std::optional<Rect> Clip;

    void Paint(const Side& side, const std::shared_ptr<const Picture>& picture, float dimming,
               float shade = 1) {
        if (!picture)
            return;
        const Vec2 length(glm::length(side.Along), glm::length(side.Up));
        // In units of the room: 128 pixels at 64 to a unit cover 2. A side of 5 units then gets
        // tiles from 0 to 2, 2 to 4 and a cut one from 4 to 5.
        const Vec2 tile = Vec2(picture->Width, picture->Height) / room.PixelsInUnit;
        for (float y = 0; y < length.y; y += tile.y)
            for (float x = 0; x < length.x; x += tile.x)
                PaintTile(side, length, {{x, y}, glm::min(Vec2(x, y) + tile, length)}, tile, *picture,
                          dimming, shade);
    }

private:
    void PaintTile(const Side& side, Vec2 length, const Rect& part, Vec2 tile, const Picture& picture,
                   float dimming, float shade) {
        const PicturePages::Place look = PlaceOf(picture);
        const auto worldOf = [&](Vec2 at) {
            return room.Owner().ToWorld(room.Centre + side.Corner + side.Along * (at.x / length.x) +
                                        side.Up * (at.y / length.y));
        };
        if (!painter.View().Sees(worldOf(part.Centre()), glm::length(part.Size()) / 2))
            return;
        // Rounded up, so even a narrow rest of a tile has one cell; a tile of 2 units gets two
        // cells of 1 unit each way.
        const glm::ivec2 cells(glm::ceil(part.Size() / cellSide));
        corners.clear();
        for (int row = 0; row <= cells.y; ++row) {
            for (int column = 0; column <= cells.x; ++column) {
                // Exactly its ends at both ends, or gaps open between two tiles.
                const Vec2 inPart = Vec2(column, row) / Vec2(cells);
                const Vec2 at = part.Min * (1.0f - inPart) + part.Max * inPart;
                const Vec2 inTile = part.Size() * inPart;
                const Vec3 world = worldOf(at);
                // Measured against the full tile, not the part: a tile cut to half its width shows
                // half of its picture instead of squeezing it. The vertical share is turned over,
                // because the picture's upper edge belongs at the top.
                const Vec2 share(inTile.x / tile.x, 1 - inTile.y / tile.y);
                // The distance is to the edge of the whole side, so inner borders between tiles
                // stay unmarked. With a dimming of 0.25 the brightness is 0.75 at the edge and
                // about 0.94 one unit inside.
                const float fromEdge = std::min({at.x, at.y, length.x - at.x, length.y - at.y});
                const float corner = 1 - dimming * std::exp(-fromEdge * 1.5f);
                corners.push_back({world, look.Uv.Min + share * look.Uv.Size(),
                                   Dimmed(lighting.At(world), corner * shade)});
            }
        }
        painter.AddCells({PaintLayer::Walls, room.Owner().Position(), look.Page.get(),
                          picture.IsOpaque ? Blend::Solid : Blend::Mix, Clip},
                         corners, cells.x);
    }

    Painter& painter;
    const Room& room;
    Lighting lighting;
    std::vector<PieceCorner> corners;
};

// Keeps the corner and direction, so the strip starts at the foot of the wall.
Side Lower(Side side, float height) {
    side.Up = Normalised(side.Up) * height;
    return side;
}

} // namespace

// The top is exclusive, so feet at exactly Size.y belong to a room stacked above and not to this
// one. Taper is ignored: the test uses the full box.
bool Room::Contains(Vec3 world) const {
    const Vec3 local = Owner().ToLocal(world) - Centre;
    constexpr float slack = 0.01f; // feet stand on the floor
    return std::abs(local.x) <= Size.x / 2 && std::abs(local.z) <= Size.z / 2 && local.y >= -slack &&
           local.y < Size.y;
}

std::optional<Rect> Room::Opening(const Painter& painter) const {
    if (!Clips || Contains(painter.View().Eye()))
        return std::nullopt;
    const float depth = Size.z / 2;
    const float eye = Owner().ToLocal(painter.View().Eye()).z - Centre.z;
    constexpr float farAway = 1e6f; // pixels
    // Begins inside out, so that the first corner sets both ends.
    Rect box{Vec2(farAway), Vec2(-farAway)};
    // The side towards the eye; whoever looks in from above sees from one end to the other.
    for (const float z : {eye > depth ? depth : -depth, eye < -depth ? -depth : depth}) {
        // With a depth of 3, an eye at -10 yields the plane -3 twice, which does no harm to a
        // minimum and maximum; an eye at 1 yields -3 and 3, so the box spans both ends.
        for (const Vec2 corner : {Vec2(-1, 0), Vec2(1, 0), Vec2(1, 1), Vec2(-1, 1)}) {
            const Vec2 seen =
                painter.ToScreen(Owner().ToWorld(Centre + Vec3(corner.x * Size.x / 2, corner.y * Size.y, z)));
            box = {glm::min(box.Min, seen), glm::max(box.Max, seen)};
        }
    }
    // Without a ceiling, things may stick out above the walls without being cut off.
    if (!Ceiling)
        box.Max.y = farAway;
    // Rounded outwards, so that pixels partly inside the opening are kept.
    return Rect{glm::floor(box.Min), glm::ceil(box.Max)};
}

void Room::Paint(Painter& painter) const {
    if (!painter.View().Sees(Owner().ToWorld(Centre + Vec3(0, Size.y / 2, 0)),
                             glm::length(Size) / 2 + BeamWidth))
        return;
    const float w = Size.x, h = Size.y, d = Size.z;
    const Side floor{{-w / 2, 0, -d / 2}, {w, 0, 0}, {0, 0, d}};
    const Side ceiling{{-w / 2, h, d / 2}, {w, 0, 0}, {0, 0, -d}};
    const Side ends[] = {{{-w / 2 + Taper, 0, d / 2}, {w - 2 * Taper, 0, 0}, {0, h, 0}},
                         {{w / 2, 0, -d / 2}, {-w, 0, 0}, {0, h, 0}}};
    const Side flanks[] = {{{-w / 2, 0, -d / 2}, {Taper, 0, d}, {0, h, 0}},
                           {{w / 2 - Taper, 0, d / 2}, {Taper, 0, -d}, {0, h, 0}}};
    // Relative to Centre, the same space in which the sides are given, or isSeen would compare
    // unlike places.
    const Vec3 eye = Owner().ToLocal(painter.View().Eye()) - Centre;
    const auto isSeen = [&](const Side& side) { return glm::dot(side.Normal(), eye - side.Middle()) > 0; };

    SidePainter sides(painter, *this);
    sides.Clip = Opening(painter);
    // Needs all three pictures, as a side without one leaves a gap to look through. Drawn in by 2
    // pixels at each edge, since Opening rounds outwards.
    if (sides.Clip && Floor && Walls && Ceiling)
        painter.Cover({sides.Clip->Min + 2.0f, sides.Clip->Max - 2.0f});
    if (isSeen(floor))
        sides.Paint(floor, Floor, 0.25f);
    if (isSeen(ceiling))
        sides.Paint(ceiling, Ceiling, 0.5f);
    const auto paintWall = [&](const Side& wall, const std::shared_ptr<const Picture>& picture, float shade) {
        if (!isSeen(wall))
            return;
        sides.Paint(wall, picture, 0.25f, shade);
        sides.Paint(Lower(wall, PanelHeight), Panels, 0.2f, shade);
    };
    for (const Side& wall : ends)
        paintWall(wall, Walls, 1);
    for (const Side& wall : flanks)
        paintWall(wall, SideWalls ? SideWalls : Walls, 0.82f);

    // The cut edge of the house: posts at both sides, a floor's thickness below and above.
    const float front = eye.z < 0 ? -d / 2 : d / 2;
    const float b = BeamWidth;
    // The beams lie around the opening, so its clip would cut them away. They also skip isSeen and
    // are drawn whichever way their normals point.
    sides.Clip.reset();
    for (const Side& beam :
         {Side{{-w / 2 - b, 0, front}, {0, h, 0}, {b, 0, 0}}, Side{{w / 2, 0, front}, {0, h, 0}, {b, 0, 0}},
          Side{{-w / 2 - b, -b, front}, {w + 2 * b, 0, 0}, {0, b, 0}},
          Side{{-w / 2 - b, h, front}, {w + 2 * b, 0, 0}, {0, b, 0}}})
        sides.Paint(beam, Beams, 0);
}

// Both lists are needed: Renderers for being painted, Rooms for being found by RoomOf.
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

// Two passes, so that a room that holds its siblings claims them before any room that merely
// surrounds them. The claim ends at the room's height: something below the same parent but a
// storey higher falls to the second pass. Within a pass the first match wins.
Ref<Room> RoomOf(const Object& object) {
    for (Room* const room : World().Rooms) {
        const Ref<Object> level = room->HoldsSiblings ? room->Owner().Parent() : nullptr;
        if (level && object.IsInside(*level) && room->Owner().ToLocal(object.Position()).y < room->Size.y)
            return room;
    }
    for (Room* const room : World().Rooms)
        if (room->Contains(object.Position()))
            return room;
    return {};
}

// Gathers the room's lamps anew at each call, which suits a single point; for many points keep one
// Lighting, as SidePainter does.
Colour LightAt(Vec3 world, const Room* room) { return room ? Lighting(*room).At(world) : Colour(); }

} // namespace engine
