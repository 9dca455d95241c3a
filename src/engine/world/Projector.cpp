/*
 * Lays a picture flat on the floor below its object. Paint asks FloorBelow for the height and the
 * room there, keeps only the heading of the object, and builds a fan of quads around the middle
 * whose opening angle follows "_Cutoff". The room's opening, if there is one, clips them all.
 */
#include "engine/world/Projector.h"

#include "engine/core/Bindable.h"
#include "engine/pictures/PictureLoader.h"
#include "engine/world/Room.h"
#include "engine/world/Shapes.h"
#include "engine/world/World.h"

#include <cmath>
#include <numbers>

namespace engine {

BINDABLE(Projector, Renderer, HalfHeight, AspectRatio);

namespace {

// The floor of the room that the beam reaches, or the ground of the world.
Vec3 FloorBelow(Vec3 place, Ref<Room>& reached) {
    // Stands for the ground when no room is found. It is not compared until a room has been
    // reached, so a floor below 0 can win too. With floors at 0 and 3, a place at height 5 gets 3,
    // and one at height 2 gets 0.
    float highest = 0;
    for (Room* const room : World().Rooms) {
        const Vec3 local = room->Owner().ToLocal(place);
        const float floor = room->Owner().Position().y;
        if (std::abs(local.x) > room->Size.x / 2 || std::abs(local.z) > room->Size.z / 2 || floor > place.y)
            continue;
        if (!reached || floor > highest) {
            reached = room;
            highest = floor;
        }
    }
    return {place.x, highest, place.z};
}

} // namespace

void Projector::Paint(Painter& painter) const {
    const auto picture = SharedMaterial ? SharedMaterial->Picture("_ShadowTex") : nullptr;
    const PicturePages::Place look = picture ? PlaceOf(*picture) : Shapes().SoftDot;
    // Capped at 1, since a larger share would make the fan overlap itself.
    const float share = SharedMaterial && SharedMaterial->Has("_Cutoff")
                            ? std::min(SharedMaterial->Number("_Cutoff"), 1.0f)
                            : 1;

    Ref<Room> room;
    const Vec3 middle = FloorBelow(Owner().Position(), room);
    // Flattened to a heading, so a tilted object still throws a level picture.
    const float yaw = glm::radians(YawOf(Owner().Rotation() * Vec3(0, 0, 1)));
    const Vec3 forward(std::sin(yaw), 0, std::cos(yaw));
    const Vec3 right(std::cos(yaw), 0, -std::sin(yaw));
    Piece piece{.Layer = PaintLayer::Ground, .At = middle, .Page = look.Page.get()};
    if (room)
        piece.Clip = room->Opening(painter);

    // A fan of slices around the middle, each out to the picture's square edge.
    constexpr int slices = 32;
    const auto corner = [&](Vec2 at) {
        return PieceCorner{middle + right * (at.x * HalfHeight * AspectRatio) + forward * (at.y * HalfHeight),
                           look.Uv.Min + Vec2(at.x + 1, 1 - at.y) / 2.0f * look.Uv.Size(), MainColour()};
    };
    const auto edge = [&](float turn) {
        const Vec2 way(std::sin(turn), std::cos(turn));
        // Dividing by the larger part pushes a point of the unit circle out to the square from -1
        // to 1: at 45 degrees (0.71, 0.71) becomes (1, 1). Sine and cosine are never both zero, so
        // the divisor is not either.
        return way / std::max(std::abs(way.x), std::abs(way.y));
    };
    // Half the shown angle: a share of 0.25 gives 45 degrees to each side. For a full turn a slice
    // is 11.25 degrees wide, so the square's corners fall on edges between slices.
    const float reach = share * std::numbers::pi_v<float>;
    for (int slice = 0; slice < slices; ++slice) {
        const auto turn = [&](float step) {
            return -reach + 2 * reach * (static_cast<float>(slice) + step) / slices;
        };
        painter.AddQuad(
            piece, {corner({0, 0}), corner(edge(turn(0))), corner(edge(turn(0.5f))), corner(edge(turn(1)))});
    }
}

} // namespace engine
