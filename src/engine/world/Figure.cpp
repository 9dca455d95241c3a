#include "engine/world/Figure.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/Painter.h"
#include "engine/world/Room.h"
#include "engine/world/Shapes.h"

#include <cmath>

namespace engine {

BINDABLE(Figure, Renderer, Sheet, Height, Shadow, Tint);

namespace {

constexpr float framesInSecond = 8; // of frames that go round

Colour Product(Colour a, Colour b) { return {a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A}; }

// Frames of a clip that ends are spread over its length, the others go round.
std::size_t FrameAt(const ClipMoment& now, std::size_t count) {
    const bool ends = !now.Clip.empty() && !now.Loops;
    const float frame =
        ends ? now.Seconds / now.Length * static_cast<float>(count) : now.Seconds * framesInSecond;
    const auto whole = static_cast<std::size_t>(std::max(frame, 0.0f));
    return ends ? std::min(whole, count - 1) : whole % count;
}

} // namespace

void Figure::Paint(Painter& painter) const {
    if (!Sheet)
        return;
    const ClipMoment now = Now();
    const auto& frames = Sheet->Frames(now.Clip);
    const FigureFrame& frame = frames[FrameAt(now, frames.size())];
    const Stance stance = StanceOf(now, frames.size() > 1);

    const Vec3 feet = Owner().Position();
    const Ref<Room> room = RoomAt(feet);
    const float size = (Height > 0 ? Height / Sheet->Height() : 1) * Owner().WorldScale().y;
    const float height = Sheet->Height() * size;
    const float forward = LooksLeft(painter) ? -1 : 1;
    const Colour colour = Product(Tint, MainColour());

    Piece piece{.At = feet, .Page = frame.Picture.Page.get()};
    if (room)
        piece.Clip = room->Opening(painter);
    if (Shadow > 0)
        PaintSpot(painter, feet, frame.Area.Size().x * size * 0.36f, {0.1f, 0.05f, 0.05f, Shadow * colour.A},
                  piece.Clip);

    const float lean = glm::radians(stance.Lean) * -forward;
    const auto quad = [&](const PicturePages::Place& look, Vec2 shift, Colour tint, Blend blend) {
        const auto corner = [&](float x, float y) {
            Vec2 at = (frame.Area.Min + frame.Area.Size() * Vec2(x, y)) * size * stance.Stretch;
            at.x *= forward;
            at = {at.x * std::cos(lean) - at.y * std::sin(lean),
                  at.x * std::sin(lean) + at.y * std::cos(lean)};
            at += Vec2(stance.Shift.x * forward, stance.Shift.y) * height + shift;
            return PieceCorner{feet + painter.View().Right() * at.x + painter.View().Up() * at.y,
                               look.Uv.Min + Vec2(x, 1 - y) * look.Uv.Size(), tint};
        };
        piece.Page = look.Page.get();
        piece.Blend = blend;
        painter.AddQuad(piece, {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
    };

    if (SharedMaterial && SharedMaterial->Has("_OutlineColor") && SharedMaterial->Number("_Outline") > 0) {
        Colour outline = SharedMaterial->Colour("_OutlineColor");
        outline.A *= colour.A;
        const float width = height * 0.022f;
        for (const Vec2 side : {Vec2(1, 0), Vec2(-1, 0), Vec2(0, 1), Vec2(0, -1), Vec2(0.7f, 0.7f),
                                Vec2(-0.7f, 0.7f), Vec2(0.7f, -0.7f), Vec2(-0.7f, -0.7f)})
            quad(frame.Shape, side * width, outline, Blend::Mix);
    }
    if (SharedMaterial && SharedMaterial->Shader == "Unlit/Color") {
        quad(frame.Shape, {0, 0}, colour, Blend::Mix);
        return;
    }
    quad(frame.Picture, {0, 0}, Product(colour, LightAt(feet, room.Get())), Blend::Mix);
    if (stance.Flash > 0)
        quad(frame.Shape, {0, 0}, {1, 0.9f, 0.8f, stance.Flash * colour.A}, Blend::Mix);
    if (SharedMaterial && SharedMaterial->Has("_RimColor"))
        quad(frame.Shape, {0, 0}, Product(SharedMaterial->Colour("_RimColor"), {0.5f, 0.5f, 0.5f, colour.A}),
             Blend::Add);
}

// Towards or away from the eye, it goes on looking where it did.
bool Figure::LooksLeft(const Painter& painter) const {
    const float across = glm::dot(Owner().Forward(), painter.View().Right());
    if (std::abs(across) > 0.15f)
        looksLeft = across < 0;
    return looksLeft;
}

ClipMoment Figure::Now() const { return {.Seconds = static_cast<float>(Time().Now())}; }

} // namespace engine
