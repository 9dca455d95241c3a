#include "engine/platform/sdl/RendererScreen.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <stdexcept>
#include <string>

namespace engine {

namespace {

struct Texture : Surface {
    Texture(std::shared_ptr<SDL_Renderer> owner, int access, int width, int height) : Renderer(std::move(owner)) {
        Width = width;
        Height = height;
        Pixels = SDL_CreateTexture(Renderer.get(), SDL_PIXELFORMAT_RGBA32, access, width, height);
        if (!Pixels)
            throw std::runtime_error(std::string("no room for a picture: ") + SDL_GetError());
        SDL_SetTextureScaleMode(Pixels, SDL_ScaleModeLinear);
    }
    ~Texture() override { SDL_DestroyTexture(Pixels); }

    std::shared_ptr<SDL_Renderer> Renderer;
    SDL_Texture* Pixels;
};

SDL_Texture* PixelsOf(const Surface* surface) {
    return surface ? static_cast<const Texture*>(surface)->Pixels : nullptr;
}

SDL_BlendMode ModeOf(Blend blend) {
    switch (blend) {
    case Blend::Add: return SDL_BLENDMODE_ADD;
    case Blend::Solid: return SDL_BLENDMODE_NONE;
    default: return SDL_BLENDMODE_BLEND;
    }
}

Uint8 ByteOf(float share) {
    return static_cast<Uint8>(std::lround(std::clamp(share, 0.0f, 1.0f) * 255));
}

} // namespace

RendererScreen::RendererScreen(std::shared_ptr<SDL_Renderer> renderer) : renderer(std::move(renderer)) {
    FitWindow();
}

void RendererScreen::FitWindow() {
    int newWidth = 0;
    int newHeight = 0;
    SDL_GetRendererOutputSize(renderer.get(), &newWidth, &newHeight);
    if (!frame || newWidth != width || newHeight != height) {
        width = newWidth;
        height = newHeight;
        frame = MakeTarget(width, height);
    }
    SetTarget(nullptr);
}

std::shared_ptr<Surface> RendererScreen::Upload(const Image& image) {
    auto texture = std::make_shared<Texture>(renderer, SDL_TEXTUREACCESS_STATIC, image.Width, image.Height);
    Update(*texture, image, 0, 0);
    return texture;
}

void RendererScreen::Update(Surface& surface, const Image& part, int left, int top) {
    const SDL_Rect place{left, top, part.Width, part.Height};
    SDL_UpdateTexture(PixelsOf(&surface), &place, part.Pixels.data(), part.Width * 4);
}

std::shared_ptr<Surface> RendererScreen::MakeTarget(int width, int height) {
    return std::make_shared<Texture>(renderer, SDL_TEXTUREACCESS_TARGET, width, height);
}

void RendererScreen::SetTarget(Surface* target) {
    Surface* const drawnOn = target ? target : frame.get();
    targetHeight = drawnOn->Height;
    SDL_SetRenderTarget(renderer.get(), PixelsOf(drawnOn));
    SetClip(std::nullopt);
}

void RendererScreen::Clear(Colour colour) {
    SDL_SetRenderDrawColor(renderer.get(), ByteOf(colour.R), ByteOf(colour.G), ByteOf(colour.B), ByteOf(colour.A));
    SDL_RenderClear(renderer.get());
}

void RendererScreen::SetClip(std::optional<Rect> pixels) {
    if (!pixels) {
        SDL_RenderSetClipRect(renderer.get(), nullptr);
        return;
    }
    const int left = static_cast<int>(std::lround(pixels->Min.x));
    const int right = static_cast<int>(std::lround(pixels->Max.x));
    const int top = targetHeight - static_cast<int>(std::lround(pixels->Max.y));
    const int bottom = targetHeight - static_cast<int>(std::lround(pixels->Min.y));
    const SDL_Rect clip{left, top, std::max(right - left, 0), std::max(bottom - top, 0)};
    SDL_RenderSetClipRect(renderer.get(), &clip);
}

void RendererScreen::Draw(const Surface* picture, std::span<const Vertex> points, std::span<const int> triangles,
                          Blend blend) {
    corners.clear();
    for (const Vertex& point : points) {
        corners.push_back({{point.Position.x, static_cast<float>(targetHeight) - point.Position.y},
                           std::bit_cast<SDL_Color>(point.Tint),
                           {point.Uv.x, point.Uv.y}});
    }
    SDL_Texture* const pixels = PixelsOf(picture);
    if (pixels)
        SDL_SetTextureBlendMode(pixels, ModeOf(blend));
    else
        SDL_SetRenderDrawBlendMode(renderer.get(), ModeOf(blend));
    SDL_RenderGeometry(renderer.get(), pixels, corners.data(), static_cast<int>(corners.size()), triangles.data(),
                       static_cast<int>(triangles.size()));
}

void RendererScreen::Present() {
    SDL_SetRenderTarget(renderer.get(), nullptr);
    SDL_SetTextureBlendMode(PixelsOf(frame.get()), SDL_BLENDMODE_NONE);
    SDL_RenderCopy(renderer.get(), PixelsOf(frame.get()), nullptr, nullptr);
    SDL_RenderPresent(renderer.get());
    FitWindow();
}

Image RendererScreen::Read() {
    Image image{frame->Width, frame->Height, {}};
    image.Pixels.resize(static_cast<std::size_t>(image.Width) * image.Height);
    SDL_SetRenderTarget(renderer.get(), PixelsOf(frame.get()));
    SDL_RenderReadPixels(renderer.get(), nullptr, SDL_PIXELFORMAT_RGBA32, image.Pixels.data(), image.Width * 4);
    return image;
}

} // namespace engine
