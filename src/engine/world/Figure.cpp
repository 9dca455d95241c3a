/*
 * Draws flat figures from the frames of a sheet. Now turns the playing clip and the posture into a
 * frame and a stance, Face chooses which way along the screen the figure looks, and Paint layers
 * shadow, outlines, body and flash. Posed bends points for the stance, both for the picture and in
 * PointAt, so that what a FigurePlace moves follows the drawn body. The direction chosen by Face
 * is kept between calls and shared by Paint and PointAt.
 */
#include "engine/world/Figure.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/Camera.h"
#include "engine/world/Painter.h"
#include "engine/world/Room.h"
#include "engine/world/Shapes.h"
#include "engine/world/World.h"

#include <cmath>

namespace engine {

BINDABLE(Figure, Renderer, Sheet, Shadow, Tint);
BINDABLE(FigurePlace, Component, At, IsSteady, IsHand);

namespace {

constexpr float framesInSecond = 8; // of frames that go round
constexpr float person = 2.5f;      // whatever is higher stands behind those around it, who are seen

Colour Product(Colour a, Colour b) { return {a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A}; }

// Frames of a clip that ends are spread over its length, the others go round.
std::size_t FrameAt(const ClipMoment& now, std::size_t count) {
    const bool ends = !now.Clip.empty() && !now.Loops;
    const float frame =
        ends ? now.Seconds / now.Length * static_cast<float>(count) : now.Seconds * framesInSecond;
    const auto whole = static_cast<std::size_t>(std::max(frame, 0.0f));
    return ends ? std::min(whole, count - 1) : whole % count;
}

// One frame in one stance, to be painted once or several times.
struct Cutout {
    engine::Painter& Painter;
    engine::Piece Piece;
    const FigureFrame& Frame;
    const engine::Stance& Stance;
    Vec3 Feet;
    Vec3 Ahead;
    float Scale;
    float Height;

    void Add(const PicturePages::Place& look, Colour tint, Blend blend = Blend::Mix, Vec2 shift = {0, 0}) {
        // Two cells, which meet at the hips.
        const Rect area{Frame.Area.Min * Scale, Frame.Area.Max * Scale};
        // The share of the frame's height at which the hips lie. Clamped, because a frame may lie
        // wholly above or below them; one cell is then flat.
        const float hips = std::clamp((Stance::Hips * Height - area.Min.y) / area.Size().y, 0.0f, 1.0f);
        PieceCorner corners[6];
        PieceCorner* corner = corners;
        // Three rows of two corners, from the bottom up. Both cells use the middle row, so no gap
        // opens when the stance bends the body there.
        for (const float y : {0.0f, hips, 1.0f}) {
            // Rows rise while the picture's v runs down, hence 1 - y in the texture place.
            for (const float x : {0.0f, 1.0f}) {
                const Vec2 at = Posed(area.Min + area.Size() * Vec2(x, y), Stance, Height) + shift;
                *corner++ = {Feet + Ahead * at.x + Painter.View().Up() * at.y,
                             look.Uv.Min + Vec2(x, 1 - y) * look.Uv.Size(), tint};
            }
        }
        Piece.Page = look.Page.get();
        Piece.Blend = blend;
        Painter.AddCells(Piece, corners, 1);
    }

    void AddOutline(Colour colour, float width, Blend blend) {
        // Four shifted copies of the shape. The body is painted over them later, which leaves just
        // their edges visible.
        for (const Vec2 side : {Vec2(1, 0), Vec2(-1, 0), Vec2(0, 1), Vec2(0, -1)})
            Add(Frame.Shape, colour, blend, side * width);
    }
};

Colour ColourOr(const Material* material, std::string_view name, Colour otherwise) {
    return material && material->Has(name) ? material->Colour(name) : otherwise;
}

// The order of the layers matters: rim and outline lie under the body, the flash and a second,
// weaker rim over it. Without a material both colours fall back to zero, so the branches that read
// the material's numbers are not entered.
void PaintBody(Cutout& cutout, const Material* material, Colour colour, Colour light) {
    const FigureFrame& frame = cutout.Frame;
    if (material && material->Shader == "Unlit/Color")
        return cutout.Add(frame.Shape, colour);

    const Colour rim = Product(ColourOr(material, "_RimColor", {0, 0, 0, 0}), {1, 1, 1, colour.A * 0.5f});
    const bool hasRim = rim.R + rim.G + rim.B > 0;
    if (hasRim)
        cutout.AddOutline(rim, 0.08f, Blend::Add);
    const Colour outline = Product(ColourOr(material, "_OutlineColor", {0, 0, 0, 0}), {1, 1, 1, colour.A});
    if (outline.A > 0 && material->Has("_Outline"))
        cutout.AddOutline(outline, material->Number("_Outline"), Blend::Mix);
    cutout.Add(frame.Picture, Product(colour, light));
    if (cutout.Stance.Flash > 0)
        cutout.Add(frame.Shape, {1, 0.9f, 0.8f, cutout.Stance.Flash * colour.A});
    // A power of 4 gives a quarter of the rim's alpha over the body. The lower limit of 1 prevents
    // division by 0 and an alpha above the rim's own.
    if (hasRim) // the higher its power, the more it keeps to the edge
        cutout.Add(frame.Shape, Product(rim, {1, 1, 1, 1 / std::max(material->Number("_RimPower"), 1.0f)}),
                   Blend::Add);
}

} // namespace

void Figure::Paint(Painter& painter) const {
    const float height = Height();
    if (!Sheet || !IsSeenBy(painter.View()))
        return;
    const auto [frame, stance] = Now();
    if (!frame->Picture.Page)
        return;
    // Has to come before the shadow and the cutout, which both use the direction it sets.
    Face(painter.View(), stance);

    const Vec3 feet = Owner().Position() - Owner().Forward() * stance.Back;
    const Ref<Room> room = RoomOf(Owner());
    // A figure 4.5 high is sorted as if 1 unit farther from the eye: (4.5 - 2.5) * 0.5. Just the
    // piece's place moves; its corners still start at the feet.
    const Vec3 behind = painter.View().Forward() * std::max(height - person, 0.0f) * 0.5f;
    const Piece piece{.At = feet + behind, .Clip = room ? room->Opening(painter) : std::nullopt};
    const Colour colour = Product(Tint, MainColour());
    const float scale = height / Sheet->Height();
    if (Shadow > 0 && stance.Back == 0) {
        // The shadow slides with a point at 0.4 of the height, so it stays below a body that
        // leans.
        const Vec3 below = feet + ahead * Posed({0, height * 0.4f}, stance, height).x;
        PaintSpot(painter, below, Sheet->Standing().Area.Size().x * scale * 0.5f,
                  {0.08f, 0.04f, 0.04f, Shadow * colour.A}, piece.Clip);
    }
    // Figures take half of the room's dimness, so that they stand out from it.
    const Colour light = LightAt(feet, room.Get());
    // The body gets the mean of the room's light and 1: a light of 0.4 becomes 0.7.
    Cutout cutout{painter, piece, *frame, stance, feet, ahead, scale, height};
    PaintBody(cutout, SharedMaterial.get(), colour,
              {(1 + light.R) / 2, (1 + light.G) / 2, (1 + light.B) / 2, 1});
}

// Without a sheet the height is 0, which Follow relies on. The absolute value keeps mirrored
// objects from having a negative one.
float Figure::Height() const { return Sheet ? Sheet->Height() * std::abs(Owner().WorldScale().y) : 0; }

Vec3 Figure::PointAt(Vec2 share) const {
    if (!Sheet)
        return Owner().Position();
    const Stance stance = Now().Stance;
    // Refreshes the direction for the cameras that see the figure; with several, the last in the
    // list decides. If none does, the direction from an earlier call stays.
    for (const Camera* const camera : World().Cameras)
        if (camera->Layers >> Owner().Layer() & 1)
            if (const View view = camera->View(); IsSeenBy(view))
                Face(view, stance);
    const Vec2 at = Posed(share * Height(), stance, Height());
    constexpr float before = 0.02f; // so that what it holds is seen
    return Owner().Position() - Owner().Forward() * stance.Back + ahead * at.x + Vec3(0, at.y, 0) +
           toEye * before;
}

bool Figure::IsSeenBy(const View& view) const {
    return view.Sees(Owner().Position(), Height() * 3); // arms and weapons reach far
}

// Towards or away from the eye, it goes on looking where it did.
void Figure::Face(const View& view, const Stance& stance) const {
    const Vec3 right = view.Right();
    // A stance may dictate the side. Otherwise the object's forward axis does, unless it is within
    // about 9 degrees of the line of sight, where small turns would make the figure flip; then the
    // last direction is kept.
    float across = stance.Facing != 0 ? stance.Facing : glm::dot(Owner().Forward(), right);
    if (std::abs(across) < 0.15f)
        across = glm::dot(ahead, right);
    ahead = across < 0 ? -right : right;
    toEye = -view.Forward();
}

// Needs a Sheet, which both callers check first. The clip player is looked up until one is found,
// then remembered.
Figure::Look Figure::Now() const {
    if (!clips)
        clips = Owner().GetInParents<ClipPlayer>();
    ClipMoment shown = clips ? clips->Shown() : ClipMoment();
    const ClipMoment posture = clips ? clips->Posture() : ClipMoment();
    // With no clip, the game's clock drives the standing frames round.
    if (shown.Clip.empty())
        shown.Seconds = static_cast<float>(Time().Now());

    // A dead figure plays the dying frames during a clip that starts with "DownStart" and holds
    // the last one during other "Down" clips, in a plain stance.
    if (const auto dying = Sheet->Frames("Die"); IsDead && shown.Clip.starts_with("Down") && !dying.empty())
        return {shown.Clip.starts_with("DownStart") ? &dying[FrameAt(shown, dying.size())] : &dying.back(),
                {}};
    // While resting, the posture's clip chooses the frames, though their time still comes from the
    // shown clip. A sheet without frames for the clip falls back to the standing one.
    const auto frames = Sheet->Frames(IsResting(posture) ? posture.Clip : shown.Clip);
    return {frames.empty() ? &Sheet->Standing() : &frames[FrameAt(shown, frames.size())],
            StanceOf(shown, posture, frames.size() > 1)};
}

void FigurePlace::OnAfterUpdate() {
    // An empty hand has nothing to carry along, so the work is skipped.
    if (!IsHand || !Owner().Children().empty())
        Follow();
}

void FigurePlace::Follow() {
    if (!figure)
        figure = Owner().GetInParents<Figure>();
    if (!figure)
        return;
    const Object& body = figure->Owner();
    // At is a share of the figure's height: 0.5 on a figure 2 high is 1 unit.
    const Vec2 at = At * figure->Height();
    // A steady place ignores the stance and keeps to the object's own forward axis; others follow
    // the posed body.
    Owner().SetPosition(IsSteady ? body.Position() + body.Forward() * at.x + Vec3(0, at.y, 0)
                                 : figure->PointAt(At));
    // Waits for the sheet, because before that the height is 0 and the place would be fixed at the
    // feet.
    if (IsSteady && figure->Sheet) // from here on it turns and grows with the figure by itself
        SetEnabled(false);
}

} // namespace engine
