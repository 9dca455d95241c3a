#include "engine/platform/software/PictureScreen.h"

#include "engine/platform/Screens.h"

#include <algorithm>

namespace engine {

namespace {

struct MemorySurface : Surface {
    MemorySurface(int width, int height) : Pixels(std::make_shared<TiledPicture>(width, height)) {
        Width = width;
        Height = height;
    }
    std::shared_ptr<TiledPicture> Pixels; // something that is yet to be drawn may need them for longer
};

const std::shared_ptr<TiledPicture>& PixelsOf(const Surface& surface) {
    return static_cast<const MemorySurface&>(surface).Pixels;
}

bool HasArea(const RasterCorner& a, const RasterCorner& b, const RasterCorner& c) {
    const float doubleArea = DoubleArea(a, b, c);
    return std::abs(doubleArea) > 1e-6f && std::isfinite(doubleArea);
}

bool IsConvex(const RasterShape& ring) {
    const auto& [a, b, c, d] = ring;
    const bool turnsRight = DoubleArea(a, b, c) > 0;
    return HasArea(a, b, c) && HasArea(a, c, d) && turnsRight == DoubleArea(b, c, d) > 0 &&
           turnsRight == DoubleArea(c, d, a) > 0 && turnsRight == DoubleArea(d, a, b) > 0;
}

} // namespace

PictureScreen::PictureScreen(int width, int height, int threads) : crew(threads) { Resize(width, height); }

void PictureScreen::Resize(int width, int height) {
    frame = MakeTarget(width, height);
    SetTarget(nullptr);
}

const TiledPicture& PictureScreen::Frame() const { return *PixelsOf(*frame); }

std::shared_ptr<Surface> PictureScreen::MakeTarget(int width, int height) {
    return std::make_shared<MemorySurface>(width, height);
}

std::shared_ptr<Surface> PictureScreen::Upload(const Image& image) {
    auto surface = std::make_shared<MemorySurface>(image.Width, image.Height);
    if (image.IsEmpty())
        return surface;
    Update(*surface, image, 0, 0);
    surface->Pixels->UploadNumber = uploads;
    auto& sizes = surface->Pixels->Sizes;
    while (std::max(sizes.back().Width, sizes.back().Height) > smallestHalvedSide)
        sizes.push_back(Halved(sizes.back()));
    return surface;
}

void PictureScreen::Update(Surface& surface, const Image& part, int left, int top) {
    TiledPicture& pixels = *PixelsOf(surface);
    Finish(pixels); // what was drawn before lies below the part
    FinishReadersOf(pixels);
    pixels.UploadNumber = 0;
    pixels.SetUploaded({left, top, left + part.Width, top + part.Height}, ++uploads);
    pixels.Sizes.resize(1);
    Pixmap& whole = pixels.Sizes.front();
    for (int y = 0; y < part.Height; ++y)
        Premultiply(std::span(part.Pixels).subspan(static_cast<std::size_t>(y) * part.Width, part.Width),
                    &whole.Pixels[static_cast<std::size_t>(top + y) * whole.Width + left]);
}

// Their dependences have no circle: what is drawn with is finished, and whatever it is to show next comes
// later.
void PictureScreen::Finish(TiledPicture& picture) {
    if (!picture.IsWaiting())
        return;
    FinishReadersOf(picture);
    picture.Finish(crew);
}

void PictureScreen::FinishReadersOf(const TiledPicture& picture) {
    for (const auto& reader : waiting)
        if (reader->WaitsFor(picture))
            Finish(*reader);
}

// The target's, about to be drawn on.
TiledPicture& PictureScreen::Canvas() {
    const auto& canvas = PixelsOf(*target);
    if (!canvas->IsWaiting())
        waiting.push_back(canvas);
    return *canvas;
}

void PictureScreen::SetTarget(Surface* newTarget) {
    target = newTarget ? newTarget : frame.get();
    SetClip(std::nullopt);
}

void PictureScreen::Clear(Colour colour) { Canvas().Clear(Premultiplied(PixelOf(colour))); }

void PictureScreen::SetClip(std::optional<Rect> pixels) {
    clip = {0, 0, target->Width, target->Height};
    if (pixels)
        clip = Common(clip, BoxOf(*pixels, target->Height));
}

void PictureScreen::Draw(const Surface* picture, std::span<const Vertex> corners,
                         std::span<const int> triangles, Blend blend) {
    if (clip.IsEmpty())
        return;
    TiledPicture& canvas = Canvas();
    const Vec2 size(target->Width, target->Height);
    std::shared_ptr<TiledPicture> source;
    const Pixmap* pixels = nullptr;
    if (picture) {
        source = PixelsOf(*picture);
        Finish(*source);
        auto& sizes = source->Sizes;
        sizes.front().IsPixelArt = picture->IsPixelArt;
        const int halvings = HalvingsFor(*picture, corners, triangles);
        pixels = &sizes[std::min<std::size_t>(halvings, sizes.size() - 1)];
        // Such as a kept backdrop.
        if (blend == Blend::Solid && corners.size() == 4 && corners[0].Position == Vec2(0) &&
            corners[2].Position == size && Vec2(clip.Right - clip.Left, clip.Bottom - clip.Top) == size)
            canvas.StartAnew();
    }
    const Vec2 texels = pixels ? Vec2(pixels->Width, pixels->Height) : Vec2(0);
    points.clear();
    for (const Vertex& vertex : corners)
        points.push_back({{vertex.Position.x, size.y - vertex.Position.y},
                          vertex.Uv * texels,
                          Premultiplied(vertex.Tint)});
    const auto corner = [&](std::size_t i) { return points[triangles[i]]; };

    canvas.SetBrush({pixels, clip, blend}, std::move(source));
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3) {
        RasterShape shape{corner(i), corner(i + 1), corner(i + 2), corner(i + 2)};
        // Most triangles come in pairs. A quad has half the rows, and starting one costs more than filling
        // it.
        if (i + 5 < triangles.size() && corner(i + 3) == shape[0] && corner(i + 4) == shape[2]) {
            shape[3] = corner(i + 5);
            if (IsConvex(shape)) {
                canvas.Add(shape);
                i += 3;
                continue;
            }
            shape[3] = shape[2];
        }
        if (HasArea(shape[0], shape[1], shape[2]))
            canvas.Add(shape);
    }
}

void PictureScreen::Present() {
    for (const auto& picture : waiting)
        Finish(*picture);
    waiting.clear();
    PixelsOf(*frame)->StartAnew();
    SetTarget(nullptr);
}

Image PictureScreen::Read() {
    Image image{Width(), Height(), Frame().Sizes.front().Pixels};
    std::ranges::transform(image.Pixels, image.Pixels.begin(), Straight);
    return image;
}

std::unique_ptr<Screen> MakePictureScreen(int width, int height) {
    return std::make_unique<PictureScreen>(width, height);
}

} // namespace engine
