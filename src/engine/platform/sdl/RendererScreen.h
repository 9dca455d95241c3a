// A window's screen, drawn by the graphics card.
//
// Frames are drawn into a picture of their own and copied to the window, so that the last one can
// be read back. Surfaces keep the renderer alive: they may outlive the screen.
#pragma once

#include "engine/platform/Canvas.h"
#include "engine/platform/Screen.h"

#include <SDL.h>

namespace engine {

class RendererScreen : public Screen {
public:
    explicit RendererScreen(std::shared_ptr<SDL_Renderer> renderer);

    int Width() const override { return canvas.Width; }
    int Height() const override { return canvas.Height; }
    std::string DeviceName() const override;
    bool Draws() const override;
    bool KeepsPictures() const override { return true; }

    std::shared_ptr<Surface> Upload(const Image& image) override;
    void Update(Surface& surface, const Image& part, int left, int top) override;
    std::shared_ptr<Surface> MakeTarget(int width, int height) override;

    void SetTarget(Surface* target) override;
    void Clear(Colour colour) override;
    void SetClip(std::optional<Rect> pixels) override;
    void Draw(const Surface* picture, std::span<const Vertex> corners, std::span<const int> triangles,
              Blend blend) override;
    void Present() override;
    Image Read() override;

private:
    void FitWindow();

    std::shared_ptr<SDL_Renderer> renderer;
    std::shared_ptr<Surface> frame;
    CanvasPlace canvas;
    Surface* target = nullptr;
    std::vector<SDL_Vertex> corners;
};

} // namespace engine
