/*
 * Draws one picture as a quad. Paint settles picture and size, leaves early when the camera cannot
 * see it, and then chooses the two axes of the quad by Way. The object's room supplies the clip
 * and the light, and a shadow spot or an outline glow is added before the picture itself.
 */
#include "engine/world/Prop.h"

#include "engine/core/Bindable.h"
#include "engine/pictures/PictureLoader.h"
#include "engine/world/Room.h"
#include "engine/world/Shapes.h"

namespace engine {

BINDABLE(Prop, Renderer, Picture, Way, Layer, Height, Width, Shadow, Tint, Glows);

void Prop::Paint(Painter& painter) const {
    std::shared_ptr<const engine::Picture> shown = Picture;
    // A "_MainTex" in the material takes precedence over Picture.
    if (SharedMaterial && SharedMaterial->Has("_MainTex"))
        shown = SharedMaterial->Picture("_MainTex");
    const float shape = shown ? static_cast<float>(shown->Width) / static_cast<float>(shown->Height) : 1;
    // A picture of 128 by 64 at Height 1 becomes 2 wide. A negative Width makes the quad run
    // against its right axis, which mirrors it; sizes that must be positive therefore take its
    // absolute value.
    const float width = Width != 0 ? Width : Height * shape;

    const Vec3 at = Owner().Position();
    const Vec3 scale = Owner().WorldScale();
    if (!painter.View().Sees(at, (std::abs(width) + Height) * glm::length(scale)))
        return;
    const Ref<Room> room = RoomOf(Owner());
    Piece piece{.Layer = Layer, .At = at};
    if (room)
        piece.Clip = room->Opening(painter);

    Vec3 right = painter.View().Right() * scale.x;
    Vec3 up = painter.View().Up() * scale.y;
    // Where the lower edge lies, as a share of Height: 0 puts it on the object's position, -0.5
    // centres the picture there.
    float foot = 0;
    if (Way == PropWay::Standing) {
        if (Shadow > 0)
            PaintSpot(painter, at, std::abs(width * scale.x) * 0.55f, {0.1f, 0.05f, 0.05f, Shadow},
                      piece.Clip, std::min(Layer, PaintLayer::Ground));
    } else {
        const Quat turn = Owner().Rotation();
        right = turn * Vec3(scale.x, 0, 0);
        up = Way == PropWay::Lying ? turn * Vec3(0, 0, scale.z) : turn * Vec3(0, scale.y, 0);
        foot = -0.5f;
        if (Way == PropWay::Lying) {
            piece.Layer = std::min(Layer, PaintLayer::Ground);
            // As far away as its far end, so that whatever stands on it is drawn over it.
            const Vec3 forward = painter.View().Forward();
            piece.At +=
                forward *
                (std::abs(glm::dot(up, forward)) * Height + std::abs(glm::dot(right, forward)) * width) *
                0.5f;
        }
    }

    // Light changes the colours but not the alpha, so darkness never makes a prop transparent.
    const Colour light = Glows ? Colour() : LightAt(at, room.Get());
    const Colour main = MainColour();
    const Colour tint{Tint.R * light.R * main.R, Tint.G * light.G * main.G, Tint.B * light.B * main.B,
                      Tint.A * main.A};
    const auto add = [&](const PicturePages::Place& what, Colour colour, float size) {
        const auto corner = [&](float x, float y) {
            // Scales about the picture's own middle: for a standing prop, size 1 spans 0 to 1 of
            // Height and size 2 spans -0.5 to 1.5. The corners start from the object's position,
            // not from piece.At, so the shift for a lying prop does not move the picture.
            return PieceCorner{at + right * ((x - 0.5f) * size * width) +
                                   up * (((y - 0.5f) * size + 0.5f + foot) * Height),
                               what.Uv.Min + Vec2(x, 1 - y) * what.Uv.Size(), colour};
        };
        piece.Page = what.Page.get();
        painter.AddQuad(piece, {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
    };
    if (SharedMaterial && SharedMaterial->Has("_OutlineColor"))
        if (const Colour glow = SharedMaterial->Colour("_OutlineColor"); glow.A > 0)
            add(Shapes().SoftDot, glow, 2);
    const PicturePages::Place look = shown ? PlaceOf(*shown) : Shapes().Tile;
    // Set only after the glow is added, because the soft dot needs blending. A tint that is partly
    // transparent needs it as well, even on an opaque picture.
    if (shown && shown->IsOpaque && tint.A >= 1)
        piece.Blend = Blend::Solid;
    add(look, tint, 1);
}

} // namespace engine
