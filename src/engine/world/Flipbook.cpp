/*
 * Loads rows of pictures and paints the one whose turn it is as a single quad in the world. Play
 * sets the clock to zero, OnUpdate moves it on through Advance, and Paint derives the frame, size,
 * turn and fading from it without changing anything. Advance stops a book that does not loop once
 * its round is over, and from then on Paint returns early.
 */
#include "engine/world/Flipbook.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/pictures/ArtMap.h"
#include "engine/pictures/ImageEdits.h"
#include "engine/pictures/ImageFile.h"
#include "engine/world/Drawing.h"
#include "engine/world/Room.h"

#include <cmath>

namespace engine {

BINDABLE(Flipbook, Renderer, Frames, Way, Size, Seconds, Loops, Glows, Tint, Growth, Fades, Spin, Nearer,
         Play, Stop);

namespace {

FrameStrip::Frame Cut(const Image& image, PicturePages& pages) {
    const PixelBox box = VisibleBox(image);
    const Image seen = Cropped(image, box);
    if (seen.IsEmpty())
        return {};
    // Places are measured from the middle of the whole picture and not of the cropped part, so
    // frames cropped differently do not jump about. In a picture 100 wide and 50 high, a box from
    // 40 to 60 across becomes -0.1 to 0.1.
    const Vec2 middle = Vec2(image.Width, image.Height) / 2.0f;
    const auto side = static_cast<float>(std::max(image.Width, image.Height));
    return {pages.Add(*Engine::Current().Platform().Screen, seen),
            {Vec2(box.Left - middle.x, middle.y - box.Bottom) / side,
             Vec2(box.Right - middle.x, middle.y - box.Top) / side}};
}

// Degrees anticlockwise from straight up to where a direction points on the screen.
float SeenAngle(const Painter& painter, Vec3 from, Vec3 direction) {
    // Compares two points on the screen, so the camera's perspective counts. A direction seen to
    // point right gives -90.
    const Vec2 way = painter.ToScreen(from + direction) - painter.ToScreen(from);
    return glm::degrees(std::atan2(-way.x, way.y));
}

} // namespace

std::shared_ptr<FrameStrip> FrameStrip::Read(Resources&, std::string_view pattern) {
    auto strip = std::make_shared<FrameStrip>();
    if (!Engine::Current().Platform().Screen->KeepsPictures())
        return strip;
    Drawing& drawing = Engine::Current().Drawing();
    // All .png frames come before all .svg frames, and the two kinds go to different pages.
    for (const std::string& file : Art()->FilesLike(std::string(pattern) + ".png"))
        strip->Frames.push_back(Cut(LoadImage(file), drawing.PixelArtPages()));
    for (const std::string& file : Art()->FilesLike(std::string(pattern) + ".svg"))
        strip->Frames.push_back(Cut(LoadImage(file), drawing.Pages()));
    return strip;
}

void Flipbook::OnCreate() {
    Renderer::OnCreate();
    Play();
}

void Flipbook::Play() {
    isPlaying = true;
    played = 0;
}

void Flipbook::OnUpdate() { Advance(IsRealTime ? Time().RealDelta() : Time().Delta()); }

void Flipbook::Advance(float seconds) {
    // Goes on growing while it loops; Paint takes the remainder for the frame but the whole for
    // Spin, so the turning does not jump back at the end of a round.
    played += seconds;
    if (!Loops && played >= Seconds)
        Stop();
}

void Flipbook::Paint(Painter& painter) const {
    const Vec3 at = Owner().Position();
    const float share = Seconds > 0 ? std::fmod(played, Seconds) / Seconds : 0;
    // Grows fast at first and then slower: with Growth 3 the factor is 2.5 at half of the round
    // and 3 at its end.
    const float size = Size * Owner().WorldScale().y * (1 + (Growth - 1) * share * (2 - share));
    if (!isPlaying || Tint.A <= 0 || !painter.View().Sees(at, size))
        return;
    const FrameStrip::Frame dot{Shapes().SoftDot, {Vec2(-0.5f), Vec2(0.5f)}};
    const std::span all = Frames && !Frames->Frames.empty() ? std::span(Frames->Frames) : std::span(&dot, 1);
    // With 4 frames a share of 0.6 gives 2.4, so frame 2. The limit keeps the index inside when
    // rounding brings the product up to the count.
    const auto& frame =
        all[std::min(static_cast<std::size_t>(share * static_cast<float>(all.size())), all.size() - 1)];
    // A picture with nothing visible has no page but keeps its place in the row, so it shows as a
    // pause.
    if (!frame.Picture.Page)
        return;

    const bool lies = Way == FlipbookWay::Lying;
    const Vec3 right = lies ? Vec3(1, 0, 0) : painter.View().Right();
    const Vec3 up = lies ? Vec3(0, 0, 1) : painter.View().Up();
    const float turn = glm::radians(
        Spin * played + (Way == FlipbookWay::Aimed ? SeenAngle(painter, at, Owner().Forward()) : 0));
    const Vec3 across = (right * std::cos(turn) + up * std::sin(turn)) * size;
    const Vec3 along = (up * std::cos(turn) - right * std::sin(turn)) * size;

    const Colour main = MainColour();
    // In during the first sixth of the round, out during its second half: at a share of 0.75 it is
    // half faded.
    const float fade = Fades ? std::min({share * 6, (1 - share) * 2, 1.0f}) : 1;
    const Colour tint{Tint.R * main.R, Tint.G * main.G, Tint.B * main.B, Tint.A * main.A * fade};
    const auto corner = [&](float x, float y) {
        const Vec2 place = frame.Area.Min + frame.Area.Size() * Vec2(x, y);
        return PieceCorner{at + across * place.x + along * place.y,
                           frame.Picture.Uv.Min + Vec2(x, 1 - y) * frame.Picture.Uv.Size(), tint};
    };
    const Ref<Room> room = RoomOf(Owner());
    // Only the point used for sorting moves towards the eye; the corners stay where they are.
    painter.AddQuad({lies ? PaintLayer::Ground : PaintLayer::Standing, at - painter.View().Forward() * Nearer,
                     frame.Picture.Page.get(), Glows ? Blend::Add : Blend::Mix,
                     room ? room->Opening(painter) : std::nullopt},
                    {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
}

} // namespace engine
