#include "engine/platform/software/PictureScreen.h"

#include "engine/platform/Screens.h"

#include <algorithm>

namespace engine {

namespace {

struct MemorySurface : Surface {
    // The picture, and for one that was uploaded whole also its halves, for drawing it small.
    mutable std::vector<Pixmap> Sizes;
};

MemorySurface& InMemory(Surface& surface) { return static_cast<MemorySurface&>(surface); }

std::shared_ptr<Surface> ClearSurface(int width, int height) {
    auto surface = std::make_shared<MemorySurface>();
    surface->Width = width;
    surface->Height = height;
    surface->Sizes.push_back(
        {width, height, std::vector<std::uint32_t>(static_cast<std::size_t>(width) * height)});
    return surface;
}

} // namespace

PictureScreen::PictureScreen(int width, int height) { Resize(width, height); }

void PictureScreen::Resize(int width, int height) {
    frame = MakeTarget(width, height);
    SetTarget(nullptr);
}

Pixmap& PictureScreen::Canvas() const { return InMemory(*target).Sizes.front(); }

const Pixmap& PictureScreen::Frame() const { return InMemory(*frame).Sizes.front(); }

std::shared_ptr<Surface> PictureScreen::MakeTarget(int width, int height) {
    return ClearSurface(width, height);
}

std::shared_ptr<Surface> PictureScreen::Upload(const Image& image) {
    auto surface = ClearSurface(image.Width, image.Height);
    if (image.IsEmpty())
        return surface;
    Update(*surface, image, 0, 0);
    auto& sizes = InMemory(*surface).Sizes;
    while (std::max(sizes.back().Width, sizes.back().Height) > smallestHalvedSide)
        sizes.push_back(Halved(sizes.back()));
    return surface;
}

void PictureScreen::Update(Surface& surface, const Image& part, int left, int top) {
    auto& sizes = InMemory(surface).Sizes;
    sizes.resize(1);
    Pixmap& whole = sizes.front();
    for (int y = 0; y < part.Height; ++y)
        Premultiply(std::span(part.Pixels).subspan(static_cast<std::size_t>(y) * part.Width, part.Width),
                    &whole.Pixels[static_cast<std::size_t>(top + y) * whole.Width + left]);
}

void PictureScreen::SetTarget(Surface* newTarget) {
    target = newTarget ? newTarget : frame.get();
    SetClip(std::nullopt);
}

void PictureScreen::Clear(Colour colour) {
    std::ranges::fill(Canvas().Pixels, Premultiplied(PixelOf(colour)));
}

void PictureScreen::SetClip(std::optional<Rect> pixels) {
    clip = {0, 0, target->Width, target->Height};
    if (pixels)
        clip = Common(clip, BoxOf(*pixels, target->Height));
}

void PictureScreen::Draw(const Surface* picture, std::span<const Vertex> corners,
                         std::span<const int> triangles, Blend blend) {
    const Pixmap* source = nullptr;
    if (picture) {
        auto& sizes = static_cast<const MemorySurface*>(picture)->Sizes;
        sizes.front().IsPixelArt = picture->IsPixelArt;
        const int halvings = HalvingsFor(*picture, corners, triangles);
        source = &sizes[std::min<std::size_t>(halvings, sizes.size() - 1)];
    }
    const Vec2 texels = source ? Vec2(source->Width, source->Height) : Vec2(0);
    const auto corner = [&](int index) {
        const Vertex& vertex = corners[index];
        return RasterCorner{{vertex.Position.x, static_cast<float>(target->Height) - vertex.Position.y},
                            vertex.Uv * texels,
                            Premultiplied(vertex.Tint)};
    };
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3)
        raster.Triangle(Canvas(), clip, source,
                        {corner(triangles[i]), corner(triangles[i + 1]), corner(triangles[i + 2])}, blend);
}

void PictureScreen::Present() { SetTarget(nullptr); }

Image PictureScreen::Read() {
    Image image{Width(), Height(), Frame().Pixels};
    std::ranges::transform(image.Pixels, image.Pixels.begin(), Straight);
    return image;
}

std::unique_ptr<Screen> MakePictureScreen(int width, int height) {
    return std::make_unique<PictureScreen>(width, height);
}

} // namespace engine
