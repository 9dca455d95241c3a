#include "engine/platform/sdl/RendererScreen.h"

#include "engine/platform/sdl/Window.h"
#include "engine/platform/software/Raster.h"

#include <bit>
#include <stdexcept>
#include <string>

namespace engine {

namespace {

// Colours are premultiplied with their alpha, here as in memory.
const SDL_BlendMode mixing = SDL_ComposeCustomBlendMode(
    SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
    SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
const SDL_BlendMode adding =
    SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE, SDL_BLENDOPERATION_ADD,
                               SDL_BLENDFACTOR_ZERO, SDL_BLENDFACTOR_ONE, SDL_BLENDOPERATION_ADD);

SDL_BlendMode ModeOf(Blend blend) {
    return blend == Blend::Mix ? mixing : blend == Blend::Add ? adding : SDL_BLENDMODE_NONE;
}

using TexturePointer = std::unique_ptr<SDL_Texture, decltype(&SDL_DestroyTexture)>;

struct CardSurface : Surface {
    explicit CardSurface(std::shared_ptr<SDL_Renderer> renderer) : Renderer(std::move(renderer)) {}

    void Add(int access, int width, int height) {
        TexturePointer texture(
            SDL_CreateTexture(Renderer.get(), SDL_PIXELFORMAT_RGBA32, access, width, height),
            SDL_DestroyTexture);
        if (!texture)
            throw std::runtime_error(std::string("no room for a picture: ") + SDL_GetError());
        SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
        Sizes.push_back(std::move(texture));
    }

    std::shared_ptr<SDL_Renderer> Renderer; // outlives its textures
    // The picture, and for one that was uploaded whole also its halves, for drawing it small.
    std::vector<TexturePointer> Sizes;
};

CardSurface& OnCard(Surface& surface) { return static_cast<CardSurface&>(surface); }

void Fill(SDL_Texture* texture, const Pixmap& pixels, int left, int top) {
    const SDL_Rect place{left, top, pixels.Width, pixels.Height};
    SDL_UpdateTexture(texture, &place, pixels.Pixels.data(), pixels.Width * 4);
}

} // namespace

RendererScreen::RendererScreen(std::shared_ptr<SDL_Renderer> renderer) : renderer(std::move(renderer)) {
    FitWindow();
}

void RendererScreen::FitWindow() {
    int width = 0;
    int height = 0;
    SDL_GetRendererOutputSize(renderer.get(), &width, &height);
    canvas = CanvasPlace::In(width, height);
    if (!frame || frame->Width != canvas.Width || frame->Height != canvas.Height)
        frame = MakeTarget(canvas.Width, canvas.Height);
    SetTarget(nullptr);
}

std::shared_ptr<Surface> RendererScreen::Upload(const Image& image) {
    auto surface = std::make_shared<CardSurface>(renderer);
    surface->Width = image.Width;
    surface->Height = image.Height;
    Pixmap pixels = PixmapOf(image);
    pixels.Pixels.resize(static_cast<std::size_t>(image.Width) * image.Height); // clear, where it has none
    for (;;) {
        surface->Add(SDL_TEXTUREACCESS_STATIC, pixels.Width, pixels.Height);
        Fill(surface->Sizes.back().get(), pixels, 0, 0);
        if (image.IsEmpty() || std::max(pixels.Width, pixels.Height) <= smallestHalvedSide)
            return surface;
        pixels = Halved(pixels);
    }
}

void RendererScreen::Update(Surface& surface, const Image& part, int left, int top) {
    auto& sizes = OnCard(surface).Sizes;
    sizes.erase(sizes.begin() + 1, sizes.end());
    Fill(sizes.front().get(), PixmapOf(part), left, top);
}

std::shared_ptr<Surface> RendererScreen::MakeTarget(int width, int height) {
    auto surface = std::make_shared<CardSurface>(renderer);
    surface->Width = width;
    surface->Height = height;
    surface->Add(SDL_TEXTUREACCESS_TARGET, width, height);
    return surface;
}

void RendererScreen::SetTarget(Surface* newTarget) {
    target = newTarget ? newTarget : frame.get();
    SDL_SetRenderTarget(renderer.get(), OnCard(*target).Sizes.front().get());
    SetClip(std::nullopt);
}

void RendererScreen::Clear(Colour colour) {
    const auto clear = std::bit_cast<SDL_Color>(Premultiplied(PixelOf(colour)));
    SDL_SetRenderDrawColor(renderer.get(), clear.r, clear.g, clear.b, clear.a);
    SDL_RenderClear(renderer.get());
}

void RendererScreen::SetClip(std::optional<Rect> pixels) {
    if (!pixels) {
        SDL_RenderSetClipRect(renderer.get(), nullptr);
        return;
    }
    const PixelBox box = Common(BoxOf(*pixels, target->Height), {0, 0, target->Width, target->Height});
    const SDL_Rect clip{box.Left, box.Top, std::max(box.Right - box.Left, 0),
                        std::max(box.Bottom - box.Top, 0)};
    SDL_RenderSetClipRect(renderer.get(), &clip);
}

void RendererScreen::Draw(const Surface* picture, std::span<const Vertex> points,
                          std::span<const int> triangles, Blend blend) {
    corners.clear();
    for (const Vertex& point : points)
        corners.push_back({{point.Position.x, static_cast<float>(target->Height) - point.Position.y},
                           std::bit_cast<SDL_Color>(Premultiplied(point.Tint)),
                           {point.Uv.x, point.Uv.y}});
    SDL_Texture* pixels = nullptr;
    if (picture) {
        const auto& sizes = static_cast<const CardSurface*>(picture)->Sizes;
        pixels =
            sizes[std::min<std::size_t>(HalvingsFor(*picture, points, triangles), sizes.size() - 1)].get();
        SDL_SetTextureBlendMode(pixels, ModeOf(blend));
        if (picture->IsPixelArt)
            SDL_SetTextureScaleMode(pixels, SDL_ScaleModeNearest);
    } else {
        SDL_SetRenderDrawBlendMode(renderer.get(), ModeOf(blend));
    }
    SDL_RenderGeometry(renderer.get(), pixels, corners.data(), static_cast<int>(corners.size()),
                       triangles.data(), static_cast<int>(triangles.size()));
}

std::string RendererScreen::DeviceName() const {
    SDL_RendererInfo info{};
    return SDL_GetRendererInfo(renderer.get(), &info) == 0 ? info.name : "";
}

bool RendererScreen::Draws() const {
    SDL_Window* const window = SDL_RenderGetWindow(renderer.get());
    return !window || IsShown(*window);
}

void RendererScreen::Present() {
    if (!Draws())
        return;
    SDL_Texture* const drawn = OnCard(*frame).Sizes.front().get();
    SDL_SetRenderTarget(renderer.get(), nullptr);
    SDL_SetTextureBlendMode(drawn, SDL_BLENDMODE_NONE);
    SDL_SetRenderDrawColor(renderer.get(), CanvasPlace::BarRed, CanvasPlace::BarGreen, CanvasPlace::BarBlue,
                           0xFF);
    SDL_RenderClear(renderer.get());
    const SDL_Rect place{canvas.Left, canvas.Top, canvas.Width, canvas.Height};
    SDL_RenderCopy(renderer.get(), drawn, nullptr, &place);
    SDL_RenderPresent(renderer.get());
    FitWindow();
}

Image RendererScreen::Read() {
    Image image{frame->Width, frame->Height, {}};
    image.Pixels.resize(static_cast<std::size_t>(image.Width) * image.Height);
    SetTarget(nullptr);
    SDL_RenderReadPixels(renderer.get(), nullptr, SDL_PIXELFORMAT_RGBA32, image.Pixels.data(),
                         image.Width * 4);
    std::ranges::transform(image.Pixels, image.Pixels.begin(), Straight);
    return image;
}

} // namespace engine
