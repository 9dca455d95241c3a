/*
 * Stands in for a screen where nothing is shown: drawing calls do nothing, and surfaces have a
 * size but no pixels.
 */
#include "engine/platform/Screens.h"

namespace engine {

namespace {

class BlankScreen : public Screen {
public:
    BlankScreen(int width, int height) : width(width), height(height) {}

    int Width() const override { return width; }
    int Height() const override { return height; }
    bool Draws() const override { return false; }

    // Keeps only the image's size, so that code which asks a surface for its measures works as it
    // would with a real screen.
    std::shared_ptr<Surface> Upload(const Image& image) override {
        return MakeTarget(image.Width, image.Height);
    }
    void Update(Surface&, const Image&, int, int) override {}
    std::shared_ptr<Surface> MakeTarget(int width, int height) override {
        auto surface = std::make_shared<Surface>();
        surface->Width = width;
        surface->Height = height;
        return surface;
    }

    void SetTarget(Surface*) override {}
    void Clear(Colour) override {}
    void SetClip(std::optional<Rect>) override {}
    void Draw(const Surface*, std::span<const Vertex>, std::span<const int>, Blend) override {}
    void Present() override {}
    // Nothing was ever drawn, so callers have to cope with an empty image.
    Image Read() override { return {}; }

private:
    int width;
    int height;
};

} // namespace

std::unique_ptr<Screen> MakeBlankScreen(int width, int height) {
    return std::make_unique<BlankScreen>(width, height);
}

} // namespace engine
