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
BINDABLE(FigurePlace, Component, At);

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
    const Vec3 feet = Owner().Position();
    const float height = ShownHeight();
    const float size = height / Sheet->Height();
    if (!painter.View().Sees(feet, height * 3)) // arms and weapons reach far
        return;

    const ClipMoment now = Now();
    const auto& frames = Sheet->Frames(now.Clip);
    const FigureFrame& frame = frames[FrameAt(now, frames.size())];
    const Stance stance = StanceOf(now, frames.size() > 1);

    const Ref<Room> room = RoomAt(feet);
    const float forward = LooksLeft(painter) ? -1 : 1;
    const Colour colour = Product(Tint, MainColour());

    Piece piece{.At = feet, .Page = frame.Picture.Page.get()};
    if (room)
        piece.Clip = room->Opening(painter);
    if (Shadow > 0)
        PaintSpot(painter, feet, frame.Area.Size().x * size * 0.36f, {0.1f, 0.05f, 0.05f, Shadow * colour.A},
                  piece.Clip);

    const auto quad = [&](const PicturePages::Place& look, Vec2 shift, Colour tint, Blend blend) {
        const auto corner = [&](float x, float y) {
            Vec2 at = Posed((frame.Area.Min + frame.Area.Size() * Vec2(x, y)) * size, stance, height);
            at = Vec2(at.x * forward, at.y) + shift;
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

float Figure::ShownHeight() const {
    return (Height > 0 || !Sheet ? Height : Sheet->Height()) * Owner().WorldScale().y;
}

Vec3 Figure::PointAt(Vec2 share) const {
    const ClipMoment now = Now();
    const float height = ShownHeight();
    const Vec2 at = Posed(share * height, StanceOf(now, Sheet && Sheet->Frames(now.Clip).size() > 1), height);
    return Owner().Position() + Owner().Forward() * at.x + Vec3(0, at.y, 0);
}

// Towards or away from the eye, it goes on looking where it did.
bool Figure::LooksLeft(const Painter& painter) const {
    const float across = glm::dot(Owner().Forward(), painter.View().Right());
    if (std::abs(across) > 0.15f)
        looksLeft = across < 0;
    return looksLeft;
}

void FigurePlace::OnAfterUpdate() {
    if (const Ref<Figure> figure = Owner().GetInParents<Figure>())
        Owner().SetPosition(figure->PointAt(At));
}

ClipMoment Figure::Now() const {
    const Ref<ClipPlayer> clips = Owner().GetInParents<ClipPlayer>();
    const ClipMoment shown = clips ? clips->Shown() : ClipMoment();
    return shown.Clip.empty() ? ClipMoment{.Seconds = static_cast<float>(Time().Now())} : shown;
}

} // namespace engine
